#pragma once
#include <string>

namespace vantor::achievements {

// An achievement's texts and picture, by type id.
struct AchievementTexts {
  static std::string GetName(const std::string& typeId);                          // in the player's language
  static std::string GetDescription(const std::string& typeId, int targetValue);  // likewise
  static std::string GetPicture(const std::string& typeId);
};

}  // namespace vantor::achievements
