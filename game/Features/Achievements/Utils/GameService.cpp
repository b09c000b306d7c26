#include "game/Features/Achievements/Utils/GameService.h"

#include "engine/Storage/Preferences.h"

namespace vantor::achievements {

void LocalGameService::ReportProgress(const std::string& achievementId, float progress) {
  const auto key = "GameService." + achievementId;
  const float reached = std::min(progress, 1.f);
  if (reached > engine::Preferences::Get(key, 0.f)) engine::Preferences::Set(key, reached);
}

}  // namespace vantor::achievements
