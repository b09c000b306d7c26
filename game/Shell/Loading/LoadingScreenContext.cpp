#include "game/Shell/Loading/LoadingScreenContext.h"

#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::shell {

FIELDS_OF(LoadingScreenContext, BASE(GameContext), StartEvent, FinishEvent, LoadingScreenTypeId, LoadingScreenImage, LoadingScreenIndex,
          LoadingScreenSprite, LoadingShowBackgroundImage, LoadingProgress, LoadingShowProgressBar, LoadingBackToHQ, BackToHQArrowActive,
          LoadingTouchHandlerActive, IgnoreTouch, HintId, HelpId, HintArrowContext, PlayerNameText, PlayerFlagImageName, SyndicateNameText,
          SyndicateFlagId, PlayerLeaguePreviousRank, Level, ParagonLevel, HqLevel, RepeatNumber, ShowRepeatButton, ShowReplayButton,
          OnTouch, OnReplay, OnREPReplay, OnBackToHQ)

LoadingScreenContext::LoadingScreenContext()
    : StartEvent(New<realtimeoperations::LoadingScreenStartEventContext>()),
      FinishEvent(New<realtimeoperations::LoadingScreenFinishEventContext>()) {}

void LoadingScreenContext::SetRepeatNumber(int number) {
  RepeatNumber = number;
  UpdateShowRepeatButton();
}

void LoadingScreenContext::UpdateShowRepeatButton() { ShowRepeatButton = RepeatNumber <= MaxRepeat && TutorialState::Allows(Gate::Replay); }

}  // namespace vantor::shell
