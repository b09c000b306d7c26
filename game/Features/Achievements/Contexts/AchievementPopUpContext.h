#pragma once
#include "game/Features/LevelUpInfo/Contexts/QueuedWindowContext.h"

namespace vantor::achievements {

// A level of an achievement was reached. Play is paused while it is shown.
class AchievementPopUpContext : public levelupinfo::QueuedWindowContext {
 public:
  static constexpr const char* WindowId = "AchievementPopUp";

  Property<std::string> TypeId;
  Property<int> TargetValue;
  Property<std::string> Name, Description;  // in the player's language
  Property<std::string> Picture;

  void SetLevel(const std::string& typeId, int targetValue);
  std::string GetWindowId() const override { return WindowId; }
  std::string GetNote() const override { return TypeId.Get() + " " + std::to_string(TargetValue); }
  bool ClosesItself() const override { return true; }
  bool PausesPlay() const override { return true; }
  FIELDS(AchievementPopUpContext, BASE(levelupinfo::QueuedWindowContext), TypeId, TargetValue, Name, Description, Picture)
};

}  // namespace vantor::achievements
