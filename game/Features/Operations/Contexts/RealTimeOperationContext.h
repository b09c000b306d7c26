#pragma once
#include "game/Features/Operations/Contexts/OperationObjectiveContexts.h"
#include "game/Features/Operations/Contexts/OperationRewardContext.h"
#include "game/Features/RealTimeOperations/Data/MedalType.h"
#include "game/UI/GameEntityContext.h"

namespace vantor::operations {

struct RealTimeMissionRequirementContext : Context {
  std::string SpriteName;
  bool Fulfilled = false;
  FIELDS(RealTimeMissionRequirementContext, BASE(Context), SpriteName, Fulfilled)
};

// An event on the map.
class RealTimeOperationContext : public ui::GameEntityContext {
 public:
  int RTELevel = 0;  // the difficulty that its reward follows

  Property<std::string> ServerId, Name, Description;  // texts are keys
  Property<std::string> Path, SpriteName, SpriteNameHeadLine;
  Property<bool> OktoberfestEvent;
  Property<realtimeoperations::MedalType> AchievedMedal;
  Property<std::string> MedalSpriteName;
  Property<int> ExpectedCosts;

  Collection<Ptr<OperationObjectiveContext>> Objectives;
  Collection<Ptr<RealTimeMissionRequirementContext>> Requirements;
  Property<Ptr<OperationRewardContext>> Reward;
  Property<bool> Locked, Highlight, IsSelected, IsActive;
  FIELDS(RealTimeOperationContext, BASE(ui::GameEntityContext), ServerId, Name, Description, Path, SpriteName, SpriteNameHeadLine,
         OktoberfestEvent, AchievedMedal, MedalSpriteName, ExpectedCosts, Objectives, Requirements, Reward, Locked, Highlight, IsSelected,
         IsActive)
};

class RealTimeMissionContext : public RealTimeOperationContext {
 public:
  Property<int> BestOutcome, Highscore;
  Collection<Ptr<OperationRewardContext>> Rewards;
  FIELDS(RealTimeMissionContext, BASE(RealTimeOperationContext), BestOutcome, Highscore, Rewards)
};

}  // namespace vantor::operations
