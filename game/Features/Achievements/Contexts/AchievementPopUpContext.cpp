#include "game/Features/Achievements/Contexts/AchievementPopUpContext.h"

#include "game/Features/Achievements/Utils/AchievementTexts.h"

namespace vantor::achievements {

void AchievementPopUpContext::SetLevel(const std::string& typeId, int targetValue) {
  TypeId = typeId;
  TargetValue = targetValue;
  Name = AchievementTexts::GetName(typeId);
  Description = AchievementTexts::GetDescription(typeId, targetValue);
  Picture = AchievementTexts::GetPicture(typeId);
}

}  // namespace vantor::achievements
