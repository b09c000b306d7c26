#pragma once
#include "engine/Core/Core.h"

namespace vantor::achievements {

// The platform's own list of the player's achievements.
class IGameService : public engine::Object {
 public:
  virtual void ReportProgress(const std::string& achievementId, float progress) = 0;  // 1 unlocks it
};

// For devices without a game service: keeps each achievement's best progress in the preferences.
class LocalGameService : public IGameService {
 public:
  void ReportProgress(const std::string& achievementId, float progress) override;
};

}  // namespace vantor::achievements
