#include "game/Features/Operations/Contexts/RealTimeOperationContext.h"

#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Results/MedalWindowContext.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/RealTimeOperations/Objectives/ObjectiveTypes.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Shell/WindowManager.h"

namespace vantor::operations {

using realtimeoperations::MedalType;
using realtimeoperations::ObjectivesKind;
using realtimeoperations::ObjectiveTypes;

void RealTimeOperationContext::SetEventListeners() {
  Listen(RealTimeOperationEvent::HighlightEvent, &RealTimeOperationContext::OnHighlightEvent);
}

void RealTimeOperationContext::Load() {
  const auto& operation = *GetComponent<OperationDataComponent>()->Data;
  Path = "Icons/Events/";
  ServerId = operation.ServerId;
  ContextGameObject->Index = operation.AreaSlotIndex;
  RTELevel = std::max(operation.Difficulty, 1);
  EventStrength = OperationUtils::ToStrength(RTELevel);
  LoadNames(operation);
  LoadObjectives(operation);
  OnUpdateExpectedCost();
  if (const auto rewards = GetBaseRewards(); !rewards.empty()) Reward = rewards.back();
  UpdateLockConditions();
  const auto lockable = GetComponent<locking::LockableComponent>();
  Locked = lockable && lockable->IsLocked;
  SetIsSelected(false);
}

void RealTimeOperationContext::LoadNames(const OperationData& operation) {
  const auto view = GetComponent<shop::ItemViewComponent>();
  const auto icon = GetComponent<shop::MapIconComponent>();
  if (!view || !icon) return;
  const auto prefix = operation.OperationType + ".";
  Name = prefix + view->Name + ".Name";
  Description = prefix + view->Name + ".Description";
  SpriteName = Path.Get() + prefix + icon->Name;
  SpriteNameHeadLine = SpriteName.Get() + "_HL";
  OktoberfestEvent = icon->Name == "Oktoberfest";
  SetAchievedMedal(operation.AchievedMedal);
}

static Ptr<OperationObjectiveContext> MakeObjectiveEntry(ObjectivesKind kind, const Ptr<realtimeoperations::ObjectiveTarget>& target) {
  auto entry = New<OperationObjectiveContext>();
  entry->Name = "Operation.Objective." + ToName(kind) + ".Name";
  for (const auto& name : OperationUtils::GetCommandIconNames(*ObjectiveTypes::Create(kind, target))) {
    auto icon = New<ObjectiveIconContext>();
    icon->SpriteName = OperationUtils::CommandSprites + name;
    icon->SpriteNameOpMap = "Icons/OperationMapSprites/" + name;
    entry->SpriteList.Add(icon);
  }
  return entry;
}

// One entry for each state; the first target that has it decides its kind.
void RealTimeOperationContext::LoadObjectives(const OperationData& operation) {
  std::set<backend::realtimeoperations::TargetStates> shown;
  for (const auto& objective : operation.Objectives)
    for (const auto& target : objective->Targets)
      for (const auto state : target->TargetStates) {
        if (shown.contains(state)) continue;
        const auto kind = ObjectiveTypes::DetermineObjectiveKind(state, target->Type);
        if (kind == ObjectivesKind::Undefined || kind == ObjectivesKind::MakeActive || kind == ObjectivesKind::Decoration) continue;
        shown.insert(state);
        Objectives.Add(MakeObjectiveEntry(kind, target));
      }
}

std::vector<Ptr<OperationRewardContext>> RealTimeOperationContext::GetBaseRewards() const {
  std::vector<Ptr<OperationRewardContext>> rewards;
  if (const auto component = GetComponent<RewardsComponent>())
    for (const auto& source : component->Rewards) {
      auto& reward = *rewards.emplace_back(New<OperationRewardContext>());
      reward.Credits = source->Credits;
      reward.EMeralds = source->EMeralds;
      reward.Experience = source->Experience;
      reward.OperationPoints = source->OperationPoints;
    }
  return rewards;
}

// Shows the highest reward that the event can pay.
void RealTimeOperationContext::ReCalculateRewards() {
  if (!Reward.Get()) return;
  const auto& base = *GetComponent<RewardsComponent>()->Rewards.back();
  Reward->Credits = OperationUtils::CalculateMaxCreditsBonusValue(base.Credits, RTELevel);
  Reward->Experience = OperationUtils::GetTimeBonusValueForEXP(base.Experience);
  Reward->OperationPoints = OperationUtils::GetTimeBonusValueForOP(base.OperationPoints);
}

void RealTimeOperationContext::UpdateLockConditions() {
  const auto add = [this](const std::string& name, bool isFulfilled) {
    auto requirement = New<RealTimeMissionRequirementContext>();
    requirement->SpriteName = name;
    requirement->Fulfilled = isFulfilled;
    Requirements.Add(requirement);
  };
  Requirements.Clear();
  if (const auto teams = GetComponent<locking::LockedByRescueTeamsComponent>())
    for (const auto& team : teams->RequiredRescueTeams) add(team->TypeId, team->IsFulfilled);
  if (const auto operations = GetComponent<locking::LockedByOperationsComponent>())
    for (const auto& operation : operations->RequiredOperations) add(operation->OperationName, operation->IsFulfilled);
}

void RealTimeOperationContext::SetAchievedMedal(MedalType medal) {
  AchievedMedal = medal;
  const bool isWon = medal >= MedalType::MEDAL_BRONZE && medal <= MedalType::MEDAL_DIAMOND;
  MedalSpriteName = "Icons/Medals/icon_medal_" + (isWon ? "0" + std::to_string(static_cast<int>(medal)) + "_small" : "empty");
}

void RealTimeOperationContext::SetIsSelected(bool isSelected) {
  IsSelected = isSelected;
  Highlight = false;
  EventManager->QueueEvent(RealTimeOperationEvent::ArrowEvent, false);
}

void RealTimeOperationContext::OnSelectOperation() {
  SetIsSelected(true);
  ReCalculateRewards();
  OnUpdateExpectedCost();
  OnOperationSelected();
  EventManager->QueueEvent(RealTimeOperationAction::SelectOperation);
  EventManager->QueueEvent(supervisors::SupervisorsEvent::DismissHint);
  EventManager->QueueEvent(hintarrow::HintArrowEvents::ShowRequestNewEventArrow, false);
}

void RealTimeOperationContext::OnStart() { EventManager->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, EntityId); }

void RealTimeOperationContext::OnUpdateExpectedCost() {
  if (const auto costs = GetComponent<ExpectedCostsComponent>()) ExpectedCosts = costs->Credits;
}

void RealTimeOperationContext::OnShowMedal() {
  shell::WindowManager::Instance->OpenWindow(MedalWindowContext::WindowId, New<MedalWindowContext>(AchievedMedal));
}

void RealTimeMissionContext::Load() {
  RealTimeOperationContext::Load();
  Rewards.Assign(GetBaseRewards());
  if (const auto best = GetComponent<MissionHighscoreComponent>()) {
    Highscore = best->Highscore;
    BestOutcome = static_cast<int>(best->Outcome);
  }
  Locked = true;
}

}  // namespace vantor::operations
