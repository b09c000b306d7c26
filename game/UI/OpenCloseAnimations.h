#pragma once
#include "engine/Animation/Animator.h"
#include "game/Shell/WindowRoot.h"

namespace vantor::ui {

// On a window's outermost object: what has an animator flies in when the window opens, and out when it closes.
class OpenCloseAnimations : public shell::WindowCloseHandler {
 public:
  float CloseAnimationLength = 1;  // real seconds, for those who wait for it

  void OnEnable() override;
  void OnClose() override;
  void Skip();  // a window that still flies out is closed now
  FIELDS(OpenCloseAnimations, BASE(WindowCloseHandler), CloseAnimationLength)

 protected:
  std::vector<Ptr<Animator>> GetAnimators() const { return GetObject().GetAllBelow<Animator>(); }
  static void FlyIn(Animator& animator);
  static void FlyOut(Animator& animator, const char* state = "rausfahren");
  Routine Wait();  // then the window closes
};

}  // namespace vantor::ui
