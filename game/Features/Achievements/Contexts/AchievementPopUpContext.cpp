#include "game/Features/Achievements/Contexts/AchievementPopUpContext.h"

#include "game/Core/Localization.h"

namespace vantor::achievements {

void AchievementPopUpContext::SetLevel(const std::string& typeId, int targetValue) {
  TypeId = typeId;
  TargetValue = targetValue;
  Name = Localization::Get("Achievement." + typeId + ".Name");
  Description = Localization::Format("Achievement." + typeId + ".Description", targetValue);
}

}  // namespace vantor::achievements
