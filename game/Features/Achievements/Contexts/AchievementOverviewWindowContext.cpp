#include "game/Features/Achievements/Contexts/AchievementOverviewWindowContext.h"

#include "game/Features/Player/Contexts/PlayerStatusContext.h"

namespace vantor::achievements {

FIELDS_OF(AchievementOverviewWindowContext, BASE(GameWindowContext), Achievements, Player)

AchievementOverviewWindowContext::~AchievementOverviewWindowContext() = default;

AchievementOverviewWindowContext::AchievementOverviewWindowContext() { IsFullscreen = true; }

}  // namespace vantor::achievements
