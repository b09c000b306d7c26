#include "game/Shell/Loading/LoadingScreenContext.h"

#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::shell {

void LoadingScreenContext::SetRepeatNumber(int number) {
  RepeatNumber = number;
  UpdateShowRepeatButton();
}

void LoadingScreenContext::UpdateShowRepeatButton() { ShowRepeatButton = RepeatNumber <= MaxRepeat && !TutorialState::IsTutorialActive; }

}  // namespace vantor::shell
