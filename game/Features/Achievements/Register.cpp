#include "game/Features/Achievements/Register.h"

#include "game/Features/Achievements/Contexts/AchievementPopUpContext.h"

namespace vantor::achievements {

void Register() { Types::Register<AchievementPopUpContext>(); }

}  // namespace vantor::achievements
