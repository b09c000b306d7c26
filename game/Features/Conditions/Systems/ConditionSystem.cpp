#include "game/Features/Conditions/Systems/ConditionSystem.h"

#include "game/Backend/Achievements/ConditionTypes.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Conditions/Events/ConditionEvents.h"
#include "game/Features/Conditions/Systems/ConstructionConditionSubSystem.h"
#include "game/Features/Conditions/Systems/PlayerConditionSubSystems.h"
#include "game/Features/Conditions/Systems/UpgradeConditionSubSystem.h"
#include "game/Features/ConstructionAreas/Events/ConstructionAreaEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::conditions {

namespace ConditionTypes = backend::achievements::ConditionTypes;
using namespace backend::playerstatus;
using backend::MessageErrorCodes;
using player::Counter;
using player::PlayerEvent;
using visiting::VisitPlayerEvent;

ConditionSystem::ConditionSystem() = default;
ConditionSystem::~ConditionSystem() = default;

void ConditionSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(PlayerEvent::PlayerAdded, &ConditionSystem::OnPlayerAdded);  // before the subsystems' listeners
  Listen(PlayerEvent::OperationPointsChanged, &ConditionSystem::OnOperationPointsChanged);
  Listen(PlayerEvent::CountersReceived, &ConditionSystem::OnCountersReceived);
  Listen(constructionareas::ConstructionAreaEvent::UnlockedAreasCountChanged, &ConditionSystem::OnUnlockedAreasCountChanged);
  Listen(operations::RealTimeOperationEvent::OperationFinished, &ConditionSystem::OnOperationFinished);
  Listen(VisitPlayerEvent::VisitingPlayer, &ConditionSystem::ResetConditions);
  Listen(VisitPlayerEvent::LeavingPlayer, &ConditionSystem::OnLeavingPlayer);
  EntityManager->RegisterComponentListeners<ConditionComponent>(this, &ConditionSystem::OnConditionAdded,
                                                                &ConditionSystem::OnConditionRemoved);

  constructionSubSystem = New<ConstructionConditionSubSystem>(this);
  upgradeSubSystem = New<UpgradeConditionSubSystem>(this);
  subSystems = {New<PlayerLevelConditionSubSystem>(this), constructionSubSystem, New<CreditsConditionSubSystem>(this), upgradeSubSystem};
  for (const auto& subSystem : subSystems) subSystem->Init();
}

void ConditionSystem::DeInit() {
  EntityManager->RemoveComponentListeners<ConditionComponent>(this);
  for (const auto& subSystem : subSystems) subSystem->DeInit();
  GameSystemSingleton::DeInit();
}

// --- Counters

std::optional<int> ConditionSystem::CheckCondition(const std::string& type) {
  if (type == ConditionTypes::PlayerLevel || type == ConditionTypes::HqLevel || type == ConditionTypes::GainedCredits)
    return ValueOfSubSystem;
  if (type == ConditionTypes::FinishedResearchUpgrades) return upgradeSubSystem->GetFinishedUpgradeCount();
  if (type == ConditionTypes::DepotsBuilt) return constructionSubSystem->GetBuiltDepotsCount();
  if (type == ConditionTypes::MaxDecorationsPlaced) return GetMaxDecorationCount();
  if (type == ConditionTypes::MaxLeagueOp) return GetMaxOperationPoints();
  if (!Player) return std::nullopt;
  if (type == ConditionTypes::UnlockedConstructionAreas) return Player->ConstructionAreas->UnlockedAreasCount;
  const auto& counters = Player->Counters->Counters;
  const auto found = counters.find(player::CounterId::FromKey(type));
  return found != counters.end() && IsShowable(found->first) ? std::optional(found->second) : std::nullopt;
}

int ConditionSystem::GetMaxDecorationCount() {
  const int count = constructionSubSystem->GetDecorationsCount();
  if (count <= maxDecorationCount) return maxDecorationCount;
  if (Player && !visiting::Visit::IsOn) Player->Counters->SetCounter(Counter::MaxDecorationsPlaced, count);  // as the server does
  return maxDecorationCount = count;
}

// Points reset every season, but the all-time maximum is kept.
int ConditionSystem::GetMaxOperationPoints() {
  const int points = Player ? Player->OperationPoints->LeagueOperationPoints : 0;
  if (!maxOpPoints || points <= *maxOpPoints) return std::max(points, maxOpPoints.value_or(0));
  maxOpPoints = points;
  if (!visiting::Visit::IsOn) Backend->UserRegistry->Put("max_op", points);
  return points;
}

void ConditionSystem::LoadMaxOperationPoints() {
  const auto onLoaded = [this](int points) {
    maxOpPoints = points;
    CheckConditions(ConditionTypes::MaxLeagueOp);
  };
  Backend->UserRegistry->GetOrDefault<int>("max_op", Then(onLoaded), Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

// --- Progress

void ConditionSystem::CheckConditions(const std::string& conditionType) {
  std::vector<Condition> found;
  std::ranges::copy_if(conditions, std::back_inserter(found),
                       [&](const Condition& condition) { return condition.ConditionComponent->ConditionType == conditionType; });
  if (found.empty()) return;
  const auto value = CheckCondition(conditionType);
  if (!value) return Logger(this).LogError("No condition value found for counter of type '{0}'.", conditionType);
  if (*value == ValueOfSubSystem) return;
  for (const auto& condition : found) UpdateConditionProgress(condition, *value);
}

void ConditionSystem::CheckConditions() {
  std::set<std::string> types;
  for (const auto& condition : conditions) types.insert(condition.ConditionComponent->ConditionType);
  for (const auto& type : types) CheckConditions(type);
}

void ConditionSystem::UpdateConditionProgress(const Condition& condition, int value, bool checkWithServer) {
  auto& component = *condition.ConditionComponent;
  const float progress = static_cast<float>(value) / static_cast<float>(std::max(component.TargetValue, 1));
  if (progress == component.Progress) return;
  EventManager->QueueEvent(ConditionEvent::ProgressChanged, condition.EntityId);
  if (progress >= 1 && component.Progress < 1) {
    if (checkWithServer) return CheckWithServer(condition);
    EventManager->QueueEvent(ConditionEvent::Fulfilled, condition.EntityId);
  } else if (progress < 1 && component.Progress >= 1) {
    EventManager->QueueEvent(ConditionEvent::NotFulfilled, condition.EntityId);
  }
  component.Progress = progress;
  component.CurrentValue = value;
}

void ConditionSystem::CheckWithServer(const Condition& condition) {
  const auto onCounted = [=, this](const Ptr<CountersResponseData>& answer) {
    const auto& type = condition.ConditionComponent->ConditionType;
    const auto counted = answer->ToDictionary();
    const auto found = counted.find(type);
    if (found == counted.end()) return;
    if (type == ConditionTypes::GainedCredits)
      Player->Counters->GainedCredits = found->second;
    else
      Player->Counters->SetCounter(player::CounterId::FromKey(type), found->second);
    UpdateConditionProgress(condition, found->second);
  };
  Backend->PlayerStatus->GetCounters(Then(onCounted), {}, false);  // the next change asks again
}

void ConditionSystem::OnConditionAdded(int entityId, const Ptr<ConditionComponent>& component) {
  conditions.emplace_back(entityId, component);
  CheckConditions(component->ConditionType);
}

void ConditionSystem::OnConditionRemoved(int entityId, const Ptr<ConditionComponent>&) {
  std::erase_if(conditions, [=](const Condition& condition) { return condition.EntityId == entityId; });
}

// --- The player

void ConditionSystem::OnPlayerAdded(int entityId) {
  Player = New<conditions::Player>();
  Player->EntityId = entityId;
  Player->Counters = EntityManager->GetComponent<player::CountersComponent>(entityId);
  Player->Experience = EntityManager->GetComponent<player::ExperienceComponent>(entityId);
  Player->OperationPoints = EntityManager->GetComponent<player::OperationPointsComponent>(entityId);
  Player->ConstructionAreas = EntityManager->GetComponent<constructionareas::PlayerConstructionAreasComponent>(entityId);
  LoadMaxOperationPoints();
}

bool ConditionSystem::IsPlayer(int entityId, std::string_view caller) const {
  if (Player && entityId == Player->EntityId) return true;
  Logger(this).LogError("{0}No player found with id {1}", caller, entityId);
  return false;
}

void ConditionSystem::OnOperationPointsChanged(int entityId) {
  if (!visiting::Visit::IsOn && IsPlayer(entityId)) CheckConditions(ConditionTypes::MaxLeagueOp);
}

void ConditionSystem::OnUnlockedAreasCountChanged() { CheckConditions(ConditionTypes::UnlockedConstructionAreas); }

void ConditionSystem::OnCountersReceived(const Ptr<CountersResponseData>& counters) {
  UpdateCounters(*counters->GetOperationCountersResponseData());
  CheckConditions();
}

// Medals come with the next counters of the server.
void ConditionSystem::OnOperationFinished() {
  const auto onCounted = [this](const Ptr<OperationCountersResponseData>& counters) {
    UpdateCounters(*counters);
    for (const auto& [counter, value] : counters->OperationCounters)
      if (player::IsBackendCounter(counter) || counter == Counter::SuccessfulOperations) CheckConditions(player::CounterId::ToKey(counter));
  };
  Backend->PlayerStatus->GetOperationCounters(Then(onCounted), {}, true);  // the next operation counts this one, too
}

void ConditionSystem::UpdateCounters(const OperationCountersResponseData& counters) {
  if (!Player) return;
  for (const auto& [counter, value] : counters.OperationCounters) Player->Counters->SetCounter(counter, value);
  maxDecorationCount = Player->Counters->GetCounter(Counter::MaxDecorationsPlaced);
  EventManager->QueueEvent(PlayerEvent::CountersChanged, Player->EntityId);
}

// --- Visits: another player's HQ fulfils nothing

void ConditionSystem::OnLeavingPlayer() {
  ResetConditions();
  if (!Player) return;
  maxDecorationCount = Player->Counters->GetCounter(Counter::MaxDecorationsPlaced);
  LoadMaxOperationPoints();
}

void ConditionSystem::ResetConditions() {
  for (const auto& condition : std::vector(conditions)) UpdateConditionProgress(condition, 0);
  constructionSubSystem->ClearConstructions();
  maxOpPoints.reset();
}

}  // namespace vantor::conditions
