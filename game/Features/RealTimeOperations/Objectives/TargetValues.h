#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Reads the values that the server gives with a target. If an id occurs twice, the later value wins.
class TargetValues {
 public:
  explicit TargetValues(const ObjectiveTarget& target) : target(target) {}

  // A value that is not a number is skipped with a warning.
  std::optional<float> GetNumber(std::string_view id, std::string_view otherId = "") const;
  void Read(std::string_view id, float& field) const { field = GetNumber(id).value_or(field); }
  std::vector<std::string> GetTexts(std::string_view id) const;

 private:
  const ObjectiveTarget& target;
};

}  // namespace vantor::realtimeoperations
