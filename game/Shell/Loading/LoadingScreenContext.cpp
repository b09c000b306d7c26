#include "game/Shell/Loading/LoadingScreenContext.h"

#include "game/Backend/IBackend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/Localization.h"
#include "game/Core/Random.h"
#include "game/Features/Player/Events/PlayerEvents.h"

namespace vantor::shell {

void LoadingScreenContext::SetLayout(LoadingScreenType layout, const std::string& background, Progress progress) {
  LoadingScreenTypeId = layout;
  if (!background.empty()) LoadingScreenImage = background;
  LoadingShowBackgroundImage = !background.empty();
  LoadingScreenSprite = "";
  LoadingShowProgressBar = progress == Progress::Shown;
}

void LoadingScreenContext::ShowPlain(const std::string& background) { SetLayout(LoadingScreenType::Plain, background, Progress::Hidden); }

void LoadingScreenContext::ShowTip() {
  constexpr int timesOfDay = 3;
  SetLayout(LoadingScreenType::Hint, "Title", Progress::Shown);
  LoadingScreenIndex = (LoadingScreenIndex + 1) % timesOfDay;
  DrawHint();
}

void LoadingScreenContext::ShowAfterTutorialMission() {
  SetLayout(LoadingScreenType::AfterTutorialMission, "Title", Progress::Shown);
  HintId = "TUT_008";
}

void LoadingScreenContext::ShowPlayer(const player::ProfileData& profile) {
  SetLayout(LoadingScreenType::HQScreen, "Title", Progress::Shown);
  PlayerNameText = profile.Name;
  Level = profile.Level;
  ParagonLevel = GetBackend()->PlayerStatus->GetParagonLevel(profile.Level);
  PlayerFlagImageName = profile.Flag;
  SyndicateNameText = profile.SyndicateName;
  SyndicateFlagId = profile.SyndicateFlagId;
  const auto rank = profile.Counters.find(player::Counter::PreviousOverallRank);
  PlayerLeaguePreviousRank = rank == profile.Counters.end() ? 0 : rank->second;
  DrawHint();
}

void LoadingScreenContext::DrawHint() {
  const auto key = [](int id) { return "LoadingScreen.Hint" + std::to_string(id); };
  int count = 1;
  while (Localization::Exists(key(count + 1))) ++count;
  HintId = key(core::Random::Between(1, count + 1));
}

}  // namespace vantor::shell
