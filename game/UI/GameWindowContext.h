#pragma once
#include "game/Core/EventManager.h"
#include "game/Shell/WindowContext.h"

namespace vantor::ui {

// The base of the game's window models: the route to the running game's events, and the camera that rests
// while a window covers the whole screen.
class GameWindowContext : public shell::WindowContext {
 public:
  bool IsFullscreen = false;  // set by constructors
  bool HasUpdate = false;     // Update is called every frame while the window is open

  static Ptr<core::EventManager> GetEventManager();  // none while no game runs
  virtual void Update(float seconds) {}
  void OnOpenCallback();
  void Close(const Value& returnValue = {}) override;

  FIELDS(GameWindowContext, BASE(shell::WindowContext))
};

}  // namespace vantor::ui

namespace vantor {
using ui::GameWindowContext;
}
