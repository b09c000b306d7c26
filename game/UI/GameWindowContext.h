#pragma once
#include "game/Core/EventManager.h"
#include "game/Shell/WindowContext.h"

namespace vantor::ui {

// The base of the game's window models. It gives access to the running game's events, and suspends the camera behind full-screen windows.
class GameWindowContext : public shell::WindowContext {
 public:
  bool IsFullscreen = false;  // set by constructors
  bool HasUpdate = false;     // Update is called every frame while the window is open

  static Ptr<core::EventManager> GetEventManager();  // null while no game runs
  static bool IsSceneCovered();                      // by a full-screen window
  // Whether play rests while the window is open. An operation waits for its commander, and the HQ goes on.
  virtual bool PausesPlay() const;
  virtual void Update(float seconds) {}
  void OnOpenCallback();
  void OnCloseCallback();         // however it is closed
  void CloseOn(EnumValue event);  // closes the window whenever this event comes
  FIELDS(GameWindowContext, BASE(shell::WindowContext))

 private:
  std::vector<EnumValue> closingEvents;
};

}  // namespace vantor::ui

namespace vantor {
using ui::GameWindowContext;
}
