#include "game/Features/Achievements/Utils/AchievementTexts.h"

#include "engine/Graphics/Pictures.h"
#include "game/Core/Localization.h"

namespace vantor::achievements {

std::string AchievementTexts::GetName(const std::string& typeId) { return Localization::Get("Achievement." + typeId + ".Name"); }

std::string AchievementTexts::GetDescription(const std::string& typeId, int targetValue) {
  const auto key = "Achievement." + typeId + ".Description", singular = key + ".One";
  return Localization::Format(targetValue == 1 && Localization::Exists(singular) ? singular : key, targetValue);
}

// The server may know achievements that came after this version.
std::string AchievementTexts::GetPicture(const std::string& typeId) {
  const auto own = "Icons/Achievements/" + typeId;
  return engine::Pictures::Exists(own) ? own : "Icons/Achievements/Other";
}

}  // namespace vantor::achievements
