#pragma once
#include "game/Core/Vectors.h"

namespace vantor::achievements {

ENUM(AchievementAction, Init,
     ClaimReward)  // int: the level's entity id

ENUM(AchievementEvent,
     Initialized,      // InitializedData
     ProgressChanged,  // int: the level's entity id
     GrantAchievementFinished,
     LevelChanged,                       // int: the achievement's entity id
     AchievementReached,                 // int: the achievement's entity id
     RewardClaimed,                      // int: the level's entity id
     AchievementPointsChanged,           // int: the player's entity id
     UpdateCollectibleAchievementCount,  // int
     ShowAchievementPopUp)               // AchievementPopUpData

}  // namespace vantor::achievements
