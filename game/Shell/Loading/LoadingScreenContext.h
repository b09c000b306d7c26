#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::hintarrow {
class HintArrowContext;
}
namespace vantor::player {
struct ProfileData;
}
namespace vantor::realtimeoperations {
class LoadingScreenFinishEventContext;
class LoadingScreenStartEventContext;
}  // namespace vantor::realtimeoperations

namespace vantor::shell {

// The layouts of the loading screen.
ENUM(LoadingScreenType,
     Hint,                  // while the HQ loads, with the tip HintId
     Help,                  // the same, with the explanation HelpId
     StartEvent,            // an operation's briefing
     FinishEvent,           // an operation's rewards
     HQScreen,              // while a visited HQ loads
     AfterTutorialMission,  // while the HQ loads after the first mission
     Plain)                 // nothing but the background

class LoadingScreenContext : public GameContext {
 public:
  static constexpr int MaxRepeat = 1;  // how many paid repeats of an operation are allowed

  Event<> Touch, Replay, REPReplay, BackToHq;  // the player's choices

  Ptr<realtimeoperations::LoadingScreenStartEventContext> StartEvent;
  Ptr<realtimeoperations::LoadingScreenFinishEventContext> FinishEvent;

  Property<LoadingScreenType> LoadingScreenTypeId;
  Property<std::string> LoadingScreenImage{"Title"};  // the name of the backdrop scene
  Property<int> LoadingScreenIndex;                   // the time of day in the title scene: morning, noon or evening
  Property<std::string> LoadingScreenSprite;          // a picture that covers that scene, or empty
  Property<bool> LoadingShowBackgroundImage{true};
  Property<float> LoadingProgress;
  Property<bool> LoadingShowProgressBar{true};
  Property<bool> LoadingBackToHQ, BackToHQArrowActive;
  Property<bool> LoadingTouchHandlerActive;  // touching it begins the operation
  Property<bool> IgnoreTouch{true};          // until everything is loaded
  Property<std::string> HintId, HelpId;      // text keys
  Property<Ptr<hintarrow::HintArrowContext>> HintArrowContext;

  // The card of the player whose HQ loads.
  Property<std::string> PlayerNameText, PlayerFlagImageName, SyndicateNameText;
  Property<int> SyndicateFlagId, PlayerLeaguePreviousRank, Level, ParagonLevel, HqLevel;

  Property<int> RepeatNumber{1};
  Property<bool> ShowRepeatButton{true}, ShowReplayButton{true};

  LoadingScreenContext();
  void SetRepeatNumber(int number);
  void UpdateShowRepeatButton();
  void ShowBackground(const std::string& scene);
  void ShowBackgroundOfMap(const std::string& mapName);
  void ShowPlayer(const player::ProfileData& profile, int playerId);  // whose HQ loads
  void DrawHint();
  void OnTouch() { Touch(); }
  void OnReplay() { Replay(); }
  void OnREPReplay() { REPReplay(); }
  void OnBackToHQ() { BackToHq(); }
  FIELDS_IN_SOURCE(LoadingScreenContext)
};

}  // namespace vantor::shell
