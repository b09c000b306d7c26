#pragma once
#include "engine/Animation/Animator.h"
#include "game/Shell/WindowRoot.h"

namespace vantor::ui {

// Put on a window's root object: its animated parts fly in when the window opens, and out when it closes.
class OpenCloseAnimations : public shell::WindowCloseHandler {
 public:
  float CloseAnimationLength = 1;  // in real seconds, for code that waits for it

  void OnEnable() override;
  void OnClose() override;
  void Skip();  // closes a window that is still flying out
  FIELDS(OpenCloseAnimations, BASE(WindowCloseHandler), CloseAnimationLength)

 protected:
  std::vector<Ptr<Animator>> GetAnimators() const { return GetObject().GetAllBelow<Animator>(); }
  static void FlyIn(Animator& animator);
  static void FlyOut(Animator& animator, const char* state = "rausfahren");
  Routine Wait();  // waits for the animation, then closes the window
};

}  // namespace vantor::ui
