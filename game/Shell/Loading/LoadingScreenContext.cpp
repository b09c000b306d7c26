#include "game/Shell/Loading/LoadingScreenContext.h"

#include "game/Backend/IBackend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/Localization.h"
#include "game/Core/Random.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/Player/Events/PlayerEvents.h"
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

// --- Content

void LoadingScreenContext::ShowBackground(const std::string& scene) {
  LoadingScreenImage = scene;
  LoadingScreenSprite = "";
  LoadingShowBackgroundImage = true;
}

void LoadingScreenContext::ShowBackgroundOfMap(const std::string& mapName) {
  static const std::map<std::string, std::string> scenes = {
      {"converted_map01_village_new", "Village"},  {"converted_map02_highway", "Highway"},
      {"converted_map03_trainstation", "Station"}, {"converted_map04_shopping", "Shopping"},
      {"converted_map05_industryport", "Harbour"}, {"converted_map06_forest", "Forest"},
      {"converted_map07_airport", "Airport"},      {"converted_map01_snow", "Snow"},
  };
  const auto found = scenes.find(mapName);
  ShowBackground(found == scenes.end() ? "Title" : found->second);
}

void LoadingScreenContext::ShowPlayer(const player::ProfileData& profile, int playerId) {
  PlayerNameText = player::PlayerConversion::ToGuestIfNecessary(profile.Name, playerId);
  Level = profile.Level;
  ParagonLevel = std::max(profile.Level - GetBackend()->PlayerStatus->GetParagonThreshold(), 0);
  PlayerFlagImageName = profile.Flag;
  SyndicateNameText = profile.SyndicateName;
  SyndicateFlagId = profile.SyndicateFlagId;
  const auto rank = profile.Counters.find(player::Counter::PreviousOverallRank);
  PlayerLeaguePreviousRank = rank == profile.Counters.end() ? 0 : rank->second;
  DrawHint();
  LoadingScreenTypeId = LoadingScreenType::HQScreen;
  ShowBackground("Title");
  LoadingShowProgressBar = true;
  LoadingBackToHQ = false;
}

void LoadingScreenContext::DrawHint() {
  const auto key = [](int id) { return "LoadingScreen.Hint" + std::to_string(id); };
  int count = 1;
  while (Localization::Exists(key(count + 1))) ++count;
  HintId = key(core::Random::Between(1, count + 1));
}

}  // namespace vantor::shell
