#include "game/Shell/OperationBriefing.h"

#include "game/Backend/ServerTime.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Util/OperationUtils.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Shell/GameRootContext.h"

namespace vantor::shell {

using operations::OperationUtils;
using realtimeoperations::LoadingScreenStartEventContext;
using realtimeoperations::LoadingScreenStartEventUnitContext;

static void SetOperation(LoadingScreenStartEventContext& briefing, const operations::OperationData& operation) {
  briefing.LoadingScreenMedals::SetOperation(operation);
  briefing.ServerId = operation.ServerId;
  briefing.MapName = operation.MapName;
  briefing.Cost = operation.ExpectedCosts;
  briefing.RepeatNumber = std::clamp(operation.RepeatNumber, 0, std::max(operation.RepeatBonusLimit - 1, 0));
  briefing.RepeatBonusLimit = operation.RepeatBonusLimit;
  briefing.RepeatBonusFactor = operation.RepeatBonusFactor;
  briefing.Objectives.Assign(OperationUtils::GetStartEventObjectiveContexts(operation));
  for (const auto& [condition, limit] : operation.LooseConditions) briefing.FailConditions.Add(condition);
}

static void SetRewards(LoadingScreenStartEventContext& briefing, const operations::OperationReward& reward, int difficulty,
                       const player::ExperienceBoostComponent* booster) {
  float credits = OperationUtils::GetScaledCreditsValue(reward.Credits, difficulty);
  float experience = reward.Experience;
  if (hqlevel::CurrentHqLevelData::GetInstance().CurrentHqLevel >= 2) briefing.RewardOperationPoints = reward.OperationPoints;
  if (booster && booster->DisabledUnixTimestamp > ServerTime::UnixTimestamp()) {
    briefing.ExperienceBoosterActive = true;
    briefing.ActiveExperienceBoostIdentifier = booster->TypeId;
    credits *= booster->Factor;
    experience *= booster->Factor;
  }
  briefing.RewardCredits = int(std::round(credits));
  briefing.RewardExperience = int(std::round(experience));
}

static void SetRequiredUnits(LoadingScreenStartEventContext& briefing, const locking::LockedByRescueTeamsComponent& requirements) {
  for (const auto& requirement : requirements.RequiredRescueTeams) {
    auto unit = New<LoadingScreenStartEventUnitContext>();
    unit->Type = requirement->TypeId;
    unit->Count = requirement->Count;
    unit->Available = requirement->IsFulfilled;
    if (!requirement->IsFulfilled) briefing.RequirementsFulfilled = false;
    briefing.Units.Add(unit);
  }
}

Ptr<LoadingScreenStartEventContext> MakeOperationBriefing(const GameRootContext& root, int operationEntityId) {
  auto briefing = New<LoadingScreenStartEventContext>();
  briefing->EventManager = root.EventManager;
  briefing->OperationEntityId = operationEntityId;

  const auto& entities = *root.EntityManager;
  if (const auto view = entities.GetComponent<shop::ItemViewComponent>(operationEntityId)) {
    briefing->EventId = view->Name;
    auto description = view->Name;
    for (size_t at = 0; (at = description.find("_T", at)) != description.npos;) description[++at] = 'D';
    briefing->EventDescriptionId = description;
  }
  if (const auto icon = entities.GetComponent<shop::MapIconComponent>(operationEntityId)) briefing->EventIcon = icon->Name;
  const auto operation = entities.GetComponent<operations::OperationDataComponent>(operationEntityId);
  if (operation) SetOperation(*briefing, *operation->Data);
  if (const auto rewards = entities.GetComponent<operations::RewardsComponent>(operationEntityId); rewards && !rewards->Rewards.empty())
    SetRewards(*briefing, *rewards->Rewards.front(), briefing->EventDifficulty,
               entities.GetComponent<player::ExperienceBoostComponent>(root.Player->EntityId).Get());
  if (const auto requirements = entities.GetComponent<locking::LockedByRescueTeamsComponent>(operationEntityId))
    SetRequiredUnits(*briefing, *requirements);

  const auto& region = *root.RescueBase->Region;
  briefing->Credits = region.Credits;
  briefing->EMeralds = region.EMeralds;
  briefing->TYP = region.TYP;
  briefing->REP = region.REP;
  return briefing;
}

}  // namespace vantor::shell
