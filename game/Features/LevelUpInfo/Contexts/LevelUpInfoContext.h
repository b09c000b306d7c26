#pragma once
#include "game/Features/LevelUpInfo/Contexts/QueuedWindowContext.h"

namespace vantor::levelupinfo {

// The player has reached a new level.
class LevelUpInfoContext : public QueuedWindowContext {
 public:
  static constexpr const char* WindowId = "LevelUpInfo";

  Property<int> PlayerLevel, ParagonLevel;
  Property<bool> HasParagonLevel;
  // What the levels are good for: the headquarters grow with them. Set when the card is shown, and 0 at their last level.
  Property<int> NextHqLevel, RequiredLevel;
  Property<bool> CanUpgradeHq, HqNeedsLevel;

  void SetLevel(int level);
  std::string GetWindowId() const override { return WindowId; }
  bool ClosesItself() const override { return true; }
  std::string GetNote() const override { return std::string(WindowId) + " " + std::to_string(PlayerLevel); }
  bool IsOutdated() const override;  // the player has reached yet another level
  void OnShown() override;
  void OnRead() override;
  FIELDS(LevelUpInfoContext, BASE(QueuedWindowContext), PlayerLevel, ParagonLevel, HasParagonLevel, NextHqLevel, RequiredLevel,
         CanUpgradeHq, HqNeedsLevel)

 private:
  void DescribeNextHqLevel();
};

}  // namespace vantor::levelupinfo
