#include "game/Shell/OperationBriefing.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Data/RealTimeServerEventData.h"
#include "game/Features/Operations/Util/EventEntityFactory.h"
#include "game/Features/Operations/Util/OperationUtils.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/RealTimeOperations/UI/HelicopterButtonContext.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Shell/GameRootContext.h"

namespace vantor::shell {

using operations::OperationUtils;
using realtimeoperations::LoadingScreenStartEventContext;
using realtimeoperations::LoadingScreenStartEventUnitContext;

static void SetOperation(LoadingScreenStartEventContext& briefing, const operations::OperationData& operation) {
  briefing.SetOperation(operation);
  briefing.ServerId = operation.ServerId;
  briefing.MapName = operation.MapName;
  briefing.Cost = operations::EventEntityFactory::GetExpectedUnitCosts(operation);
  briefing.RepeatNumber = std::clamp(operation.RepeatNumber, 0, std::max(operation.RepeatBonusLimit - 1, 0));
  briefing.RepeatBonusLimit = operation.RepeatBonusLimit;
  briefing.RepeatBonusFactor = operation.RepeatBonusFactor;
  briefing.Objectives.Assign(OperationUtils::GetStartEventObjectiveContexts(operation));
  for (const auto& [condition, limit] : operation.LooseConditions) {
    briefing.FailConditions.Add(condition);
    if (condition == "MAX_BURNING_OBJECTS") briefing.FireLimit = limit;
  }
}

// Where the two differ, the server's counter wins.
static void CorrectRepeatNumber(operations::OperationData& operation, const operations::RealTimeServerEventData& stored) {
  const auto counter = stored.RTECounters.find(operation.ServerId);
  if (counter == stored.RTECounters.end() || counter->second == operation.RepeatNumber) return;
  operation.RepeatNumber = counter->second;
  Logger<GameRootContext>().LogWarning("Code | RepeatNumber from OperationData is not set right, RTECounter is used instead");
}

static void SetRewards(LoadingScreenStartEventContext& briefing, const operations::OperationReward& reward, const GameRootContext& root) {
  float credits = OperationUtils::GetScaledCreditsValue(reward.Credits, briefing.EventDifficulty);
  float experience = reward.Experience;
  if (hqlevel::CurrentHqLevelData::GetInstance().IsInALeague()) {
    briefing.RewardOperationPoints = reward.OperationPoints;
    credits += root.RealTime->GetLeagueBonusReward("coins");
    experience += root.RealTime->GetLeagueBonusReward("exp");
  }
  const auto booster = player::GetPlayerComponent<player::ExperienceBoostComponent>();
  if (booster && booster->BoosterActive()) {
    briefing.ExperienceBoosterActive = true;
    briefing.ActiveExperienceBoostIdentifier = booster->TypeId;
    credits *= booster->Factor;
    experience *= booster->Factor;
  }
  briefing.RewardCredits = int(std::round(credits));
  briefing.RewardExperience = int(std::round(experience));
}

static void SetRequiredUnits(LoadingScreenStartEventContext& briefing, locking::LockedByRescueTeamsComponent& requirements,
                             rescueteamoverview::RescueTeamOverviewContext& teams) {
  requirements.sortRescueTeams();
  for (const auto& requirement : requirements.RequiredRescueTeams) {
    const auto& type = requirement->TypeId;
    const auto item = teams.windowContext->GetUnitItemContext(type);
    const bool hasEnough = teams.GetMaximumCountOfAvailableUnit(type) + teams.GetBorrowedCountOfAvailableUnit(type) >= requirement->Count;
    const bool lacksStreet = hasEnough && !requirement->IsFulfilled && item->LockedReason.Get() == "not_connected";
    const bool isAvailable = hasEnough && !lacksStreet;
    if (!isAvailable) briefing.RequirementsFulfilled = false;
    if (!hasEnough) briefing.LacksUnits = true;
    const auto unit = New<LoadingScreenStartEventUnitContext>(type, requirement->Count, item->DisplayLevel, isAvailable);
    unit->LacksStreet = lacksStreet;
    briefing.Units.Add(unit);
    diagnostics::CheatCallInPresets::RequiredUnits[type] = requirement->Count;
  }
}

Ptr<LoadingScreenStartEventContext> MakeOperationBriefing(const GameRootContext& root, int operationEntityId) {
  auto briefing = New<LoadingScreenStartEventContext>();
  briefing->EventManager = root.EventManager;
  briefing->OperationEntityId = operationEntityId;

  const auto& entities = *root.EntityManager;
  if (const auto view = entities.GetComponent<shop::ItemViewComponent>(operationEntityId)) {
    briefing->EventId = view->Name;
    briefing->EventDescriptionId = LoadingScreenStartEventContext::GetDescriptionKey(view->Name);
  }
  if (const auto icon = entities.GetComponent<shop::MapIconComponent>(operationEntityId)) briefing->EventIcon = icon->Name;
  const auto operation = entities.GetComponent<operations::OperationDataComponent>(operationEntityId);
  if (operation && root.ServerEventData) CorrectRepeatNumber(*operation->Data, *root.ServerEventData);
  if (operation) SetOperation(*briefing, *operation->Data);
  if (const auto rewards = entities.GetComponent<operations::RewardsComponent>(operationEntityId); rewards && !rewards->Rewards.empty())
    SetRewards(*briefing, *rewards->Rewards.front(), root);
  if (const auto requirements = entities.GetComponent<locking::LockedByRescueTeamsComponent>(operationEntityId))
    SetRequiredUnits(*briefing, *requirements, *root.RealTime->RescueTeamContext);
  briefing->AmountLH = root.RealTime->AlertingContext->FireHeli->Count;
  briefing->AmountRH = root.RealTime->AlertingContext->RescueHeli->Count;

  const auto& region = *root.RescueBase->Region;
  briefing->Credits = region.Credits;
  briefing->EMeralds = region.EMeralds;
  briefing->TYP = region.TYP;
  briefing->REP = region.REP;
  return briefing;
}

}  // namespace vantor::shell
