/*
 * Turns the server's records of events and missions into entities. Each record first becomes an
 * OperationData, from a base that both kinds share, with its objectives looked up by identifier in
 * the server data. CreateOperationEntity then attaches the components that both kinds have, and a
 * mission gets its required operations and highscore on top. Components are filled before they are
 * attached, and the data must be complete before the entity is made, since the expected costs are
 * copied from it.
 */
#include "game/Features/Operations/Utils/EventEntityFactory.h"

#include "engine/Core/TextValue.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Research/Systems/ResearchSystem.h"
#include "game/Features/Shop/Components/ItemComponents.h"

namespace vantor::operations {

using backend::realtimeoperations::ServerRealTimeOperationReward;

template <class T>
static T FindOrDefault(const std::map<std::string, T>& values, const std::string& key) {
  // The map is const, so operator[] is no choice here; a missing key gives a value-initialized T,
  // which is 0 for a number.
  const auto found = values.find(key);
  return found == values.end() ? T() : found->second;
}

static Ptr<OperationReward> CreateRewardData(const ServerRealTimeOperationReward& source) {
  auto reward = New<OperationReward>();
  reward->Credits = source.Credits;
  reward->EMeralds = source.EMeralds;
  reward->Experience = source.Experience;
  reward->OperationPoints = source.OperationPoints;
  return reward;
}

// What events and missions have in common.
static Ptr<OperationData> CreateBaseData(const ServerRealTimeOperation& source, const char* operationType) {
  auto operation = New<OperationData>();
  operation->OperationType = operationType;
  operation->ServerId = source.ServerId;
  operation->MapName = source.MapName;
  operation->CameraStartPosition = source.CameraStartPosition;
  operation->SpawnType = source.SpawnType;
  operation->UnitsPreset = source.UnitsPreset;
  operation->LooseConditions = source.LooseConditions;
  return operation;
}

static void AddObjectivesToOperationData(const ServerRealTimeOperation& event, OperationData& operation,
                                         const RealTimeServerEventData& data) {
  // Keeps the order of the event's own list. An identifier that the server data does not know is
  // skipped, so the operation can end up with fewer objectives than the event names.
  for (const auto& identifier : event.Objectives) {
    const auto found = std::ranges::find_if(data.Objectives, [&](const auto& objective) { return objective->Identifer == identifier; });
    if (found == data.Objectives.end()) continue;
    operation.Objectives.push_back(*found);
    operation.OperationTriggerEntityID = Split((*found)->OperationTrigger, ';');
    // A list such as "a;;b" or "a;b;" can leave empty parts, which would otherwise stand among the
    // ids.
    std::erase(operation.OperationTriggerEntityID, "");
  }
}

static Ptr<OperationData> CreateOperationData(const ServerRealTimeOperation& event, const RealTimeServerEventData& data) {
  auto operation = CreateBaseData(event, "Event");
  operation->AreaId = event.AreaId;
  operation->AreaSlotIndex = event.OperationAreaSlotIndex;
  operation->EventType = event.EventType;
  operation->BonusTimeBronze = event.BonusTimeBronze;
  operation->BonusTimeSilver = event.BonusTimeSilver;
  operation->BonusTimeGold = event.BonusTimeGold;
  operation->BonusTimePlatin = event.BonusTimePlatinum;
  operation->BonusTimeDiamond = event.BonusTimeDiamond;
  operation->HQMin = event.HQMin;
  operation->HQMax = event.HQMax;
  operation->RepeatBonusLimit = event.RepeatBonusLimit;
  operation->RepeatBonusFactor = event.RepeatBonusFactor;
  operation->MaxVehicles = event.MaxVehicles;
  operation->MaxShips = event.MaxShips;
  operation->MaxHelicopter = event.MaxHelicopter;
  operation->MaxAirplanes = event.MaxAirplanes;
  // The requirements are copied twice from the same source: here for the operation's data and its
  // costs, and in CreateOperationEntity for the lock by rescue teams. A new field has to be added
  // in both places if both need it.
  for (const auto& needed : event.NeededUnits) {
    const auto& required = operation->RequiredUnits.emplace_back(New<backend::automissions::ServerUnitRequirement>());
    required->TypeId = needed.TypeId;
    required->Count = needed.Count;
  }
  // The player's record is kept apart from the event and joined by server id. An event without an
  // entry gets default values.
  operation->BestTime = FindOrDefault(data.EventBestTimes, event.ServerId);
  operation->RepeatNumber = FindOrDefault(data.RTECounters, event.ServerId);
  operation->AchievedMedal = FindOrDefault(data.Medals, event.ServerId);
  // Has to follow the loop above, because the costs are summed from RequiredUnits; before it the
  // sum would be 0.
  operation->ExpectedCosts = EventEntityFactory::GetExpectedUnitCosts(*operation);
  AddObjectivesToOperationData(event, *operation, data);
  return operation;
}

// Each component is complete when it is added: the lock system checks it at that moment.
template <class Component, class Field>
static void AddFilled(core::EntityManager& entities, int entityId, Field Component::* field, std::type_identity_t<Field> value) {
  // The field's type is deduced from the member pointer alone, and the value is converted to it,
  // so callers can pass whatever the field can be built from.
  auto component = New<Component>();
  (*component).*field = std::move(value);
  entities.AddComponent(entityId, component);
}

static int CreateOperationEntity(core::EntityManager& entities, const ServerRealTimeOperation& source, const Ptr<OperationData>& operation,
                                 const std::string& icon, std::vector<Ptr<OperationReward>> rewards) {
  // The teams are built and sorted in full before they are attached further down, for the same
  // reason as in AddFilled. A source that needs no units still gets the component, with an empty
  // list.
  const auto teams = New<locking::LockedByRescueTeamsComponent>();
  for (const auto& needed : source.NeededUnits) {
    const auto& team = teams->RequiredRescueTeams.emplace_back(New<locking::RescueTeamRequirement>());
    team->TypeId = needed.TypeId;
    team->Count = needed.Count;
  }
  teams->sortRescueTeams();
  const int id = entities.CreateEntity();
  entities.AddComponent<shop::ServerIdComponent>(id);
  AddFilled(entities, id, &OperationIdComponent::OperationId, source.ServerId);
  AddFilled(entities, id, &shop::ItemViewComponent::Name, source.Name);
  AddFilled(entities, id, &shop::MapIconComponent::Name, icon);
  AddFilled(entities, id, &OperationDataComponent::Data, operation);
  AddFilled(entities, id, &ObjectivesComponent::Objectives, source.Objectives);
  AddFilled(entities, id, &RewardsComponent::Rewards, std::move(rewards));
  entities.AddComponent<locking::LockableComponent>(id);
  entities.AddComponent(id, teams);
  // Copied once: a later change to the operation's ExpectedCosts does not reach this component.
  AddFilled(entities, id, &ExpectedCostsComponent::Credits, operation->ExpectedCosts);
  return id;
}

int EventEntityFactory::CreateRealTimeEventEntity(core::EntityManager& entities, const ServerRealTimeOperation& event,
                                                  const RealTimeServerEventData& data) {
  // An event without a reward gets an empty OperationReward, so its list of rewards has exactly
  // one entry.
  const auto reward = event.Reward ? CreateRewardData(*event.Reward) : New<OperationReward>();
  return CreateOperationEntity(entities, event, CreateOperationData(event, data), ToName(event.EventType), {reward});
}

int EventEntityFactory::CreateRealTimeMission(core::EntityManager& entities, const ServerRealTimeMission& mission,
                                              const RealTimeServerEventData& data) {
  // The fields that CreateOperationData sets for events, such as the area, the bonus times and the
  // required units, keep their defaults in a mission.
  const auto operation = CreateBaseData(mission, "Mission");
  for (const auto& identifier : mission.Objectives)
    for (const auto& objective : data.Objectives)
      if (objective->Identifer == identifier) operation->Objectives.push_back(objective);

  std::vector<Ptr<OperationReward>> rewards;
  // One reward per tier, in the server's order; a mission without tiers gets an empty list.
  for (const auto& tier : mission.TierRewards) rewards.push_back(CreateRewardData(tier));
  // The mission's own name serves as the name of its map icon, where an event uses its type.
  const int id = CreateOperationEntity(entities, mission, operation, mission.Name, std::move(rewards));

  std::vector<Ptr<locking::OperationRequirement>> requirements;
  for (const auto& name : mission.RequiredCompletedOperations)
    requirements.emplace_back(New<locking::OperationRequirement>())->OperationName = name;
  // Added even if the list is empty. The entity already has its teams and its LockableComponent by
  // now.
  AddFilled(entities, id, &locking::LockedByOperationsComponent::RequiredOperations, std::move(requirements));

  // Set up completely before it is attached, like the components that go through AddFilled.
  auto highscore = New<MissionHighscoreComponent>();
  highscore->Outcome = mission.BestOutcome;
  highscore->Highscore = mission.Highscore;
  entities.AddComponent(id, highscore);
  return id;
}

int EventEntityFactory::GetExpectedUnitCosts(const OperationData& operation) {
  // Two units at 300 credits and one at 500 give 1100; no required units give 0. The
  // ResearchSystem instance must exist before this is called with any.
  int costs = 0;
  for (const auto& required : operation.RequiredUnits)
    costs += research::ResearchSystem::Instance->GetCallInCost(required->TypeId) * required->Count;
  return costs;
}

}  // namespace vantor::operations
