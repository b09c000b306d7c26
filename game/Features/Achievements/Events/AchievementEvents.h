#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::achievements {

struct AchievementPopUpData;
struct InitializedData;

ENUM(AchievementAction, Init, ClaimReward)

ENUM(AchievementEvent, Initialized, ProgressChanged, GrantAchievementFinished, LevelChanged, AchievementReached, RewardClaimed,
     AchievementPointsChanged, UpdateCollectibleAchievementCount, ShowAchievementPopUp)

CARRIES(AchievementAction::ClaimReward, int)  // the level's entity id

CARRIES(AchievementEvent::Initialized, std::optional<Ptr<InitializedData>>)
CARRIES(AchievementEvent::ProgressChanged, int)           // the level's entity id
CARRIES(AchievementEvent::LevelChanged, int)              // the achievement's entity id
CARRIES(AchievementEvent::AchievementReached, int)        // the achievement's entity id
CARRIES(AchievementEvent::GrantAchievementFinished, int)  // the level's entity id
CARRIES(AchievementEvent::RewardClaimed, int)             // likewise
CARRIES(AchievementEvent::AchievementPointsChanged, int)  // the player's entity id
CARRIES(AchievementEvent::UpdateCollectibleAchievementCount, int)
CARRIES(AchievementEvent::ShowAchievementPopUp, Ptr<AchievementPopUpData>)

}  // namespace vantor::achievements
