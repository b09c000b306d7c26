#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::player {
struct ProfileData;
}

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

// What the loading screen shows. One method fills each layout; those of an operation are in OperationLoadingContext.
class LoadingScreenContext : public GameContext {
 public:
  Property<LoadingScreenType> LoadingScreenTypeId;
  Property<std::string> LoadingScreenImage{"Title"};  // the name of the backdrop scene
  Property<int> LoadingScreenIndex;                   // the time of day in the title scene: morning, noon or evening
  Property<std::string> LoadingScreenSprite;          // a picture that covers that scene, or empty
  Property<bool> LoadingShowBackgroundImage{true};
  Property<float> LoadingProgress;
  Property<bool> LoadingShowProgressBar{true};
  Property<bool> IgnoreTouch{true};      // until everything is loaded
  Property<std::string> HintId, HelpId;  // text keys
  Property<std::string> WaitingReason;   // the key of what takes its place while the server lets the player wait

  // The card of the player whose HQ loads.
  Property<std::string> PlayerNameText, PlayerFlagImageName, SyndicateNameText;
  Property<int> SyndicateFlagId, PlayerLeaguePreviousRank, Level, ParagonLevel, HqLevel;

  void ShowPlain(const std::string& background);  // empty where something else is behind it
  void ShowTip();                                 // while the HQ loads
  void ShowAfterTutorialMission();
  void ShowPlayer(const player::ProfileData& profile);  // whose HQ loads
  FIELDS(LoadingScreenContext, BASE(GameContext), LoadingScreenTypeId, LoadingScreenImage, LoadingScreenIndex, LoadingScreenSprite,
         LoadingShowBackgroundImage, LoadingProgress, LoadingShowProgressBar, IgnoreTouch, HintId, HelpId, WaitingReason, PlayerNameText,
         PlayerFlagImageName, SyndicateNameText, SyndicateFlagId, PlayerLeaguePreviousRank, Level, ParagonLevel, HqLevel)

 protected:
  enum class Progress { Hidden, Shown };
  void SetLayout(LoadingScreenType layout, const std::string& background, Progress progress);

 private:
  void DrawHint();
};

}  // namespace vantor::shell
