#pragma once
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"

namespace vantor::shell {

// The layouts of the loading screen.
ENUM(LoadingScreenType,
     Hint,  // the HQ loads
     Help,
     StartEvent,            // what an operation is about
     FinishEvent,           // what it brought
     HQScreen,              // whose HQ loads
     AfterTutorialMission)  // the HQ loads after the first mission

class LoadingScreenContext : public GameContext {
 public:
  static constexpr int MaxRepeat = 1;  // repetitions of an operation that can be paid for

  Event<> Touch, Replay, REPReplay, BackToHq;  // the player's answers

  Property<LoadingScreenType> LoadingScreenTypeId;
  Property<std::string> LoadingScreenImage{"Title"};  // of the scenes behind it
  Property<float> LoadingProgress;
  Property<bool> LoadingShowProgressBar{true}, LoadingShowBackgroundImage{true};
  Property<bool> LoadingBackToHQ, BackToHQArrowActive;
  Property<bool> LoadingTouchHandlerActive;
  Property<std::string> HintId;  // a text key
  Property<Ptr<hintarrow::HintArrowContext>> HintArrowContext;

  // The card of the player whose HQ loads.
  Property<std::string> PlayerNameText, PlayerFlagImageName, SyndicateNameText;
  Property<int> SyndicateFlagId, PlayerLeaguePreviousRank, Level, ParagonLevel, HqLevel;
  Property<bool> PlayerHasSyndicate, HasParagonLevel;

  Property<int> RepeatNumber{1};
  Property<bool> ShowRepeatButton{true};

  void SetRepeatNumber(int number);
  void UpdateShowRepeatButton();
  void OnTouch() { Touch(); }
  void OnReplay() { Replay(); }
  void OnREPReplay() { REPReplay(); }
  void OnBackToHQ() { BackToHq(); }
  FIELDS(LoadingScreenContext, BASE(GameContext), LoadingScreenTypeId, LoadingScreenImage, LoadingProgress, LoadingShowProgressBar,
         LoadingShowBackgroundImage, LoadingBackToHQ, BackToHQArrowActive, LoadingTouchHandlerActive, HintId, HintArrowContext,
         PlayerNameText, PlayerFlagImageName, SyndicateNameText, SyndicateFlagId, PlayerLeaguePreviousRank, Level, ParagonLevel, HqLevel,
         PlayerHasSyndicate, HasParagonLevel, RepeatNumber, ShowRepeatButton, OnTouch, OnReplay, OnREPReplay, OnBackToHQ)
};

}  // namespace vantor::shell
