#pragma once
#include "game/Features/Achievements/Platforms/IPlatformAchievements.h"

namespace vantor::achievements {

// Stands in for a device's game service. It knows every id, counts in percent, and keeps its list in the preferences.
class LocalPlatformAchievements : public IPlatformAchievements {
 public:
  bool IsConnected() const override;
  int GetLoadedCount() const override;
  void Load() override { LoadEnded(); }

  std::optional<PlatformAchievement> Find(const std::string& id) const override;
  void Reveal(const std::string& id) override { SetSteps(id, 0); }
  void SetSteps(const std::string& id, int steps) override;  // never lowers them
  void Unlock(const std::string& id) override;
};

}  // namespace vantor::achievements
