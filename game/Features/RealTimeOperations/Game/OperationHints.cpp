#include "game/Features/RealTimeOperations/Game/OperationHints.h"

#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {

using Task = OperationHints::Task;
using Badge = bool ui::StatusIcons::*;

void SetBadge(const Ptr<VantorGameObject>& object, Badge badge, bool isOn) {
  if (!object || (*object->StatusIcon).*badge == isOn) return;
  (*object->StatusIcon).*badge = isOn;
  object->StatusIcon->UpdateIcons();
}

bool IsWindowFree(const HouseRescuePersonComponent& window) {
  const auto house = window.GetObject().Get<VantorGameObject>();
  return !house || !house->IsBlockedByGaper();
}

// A kind of work: how to tell whether any is left, and how to toggle its badges.
struct HintRule {
  Task Which;
  int hqlevel::HintTimeData::* Delay;
  OperationHook Started, Finished;
  std::function<bool()> IsOpen;
  std::function<void(bool isOn)> SetBadges;
};

// The usual rule: the objects of one list of the registry wait for a unit, and carry the badge themselves.
template <class T, class Test>
HintRule ListRule(HintRule rule, std::vector<Ref<T>> VantorEnviroment::* list, Badge badge, Test waits) {
  rule.IsOpen = [=] {
    return std::ranges::any_of(VantorEnviroment::Current().*list, [&](const auto& each) { return each && waits(*each); });
  };
  rule.SetBadges = [=](bool isOn) {
    if (badge)
      for (const auto& each : VantorEnviroment::Current().*list)
        if (each && (!isOn || waits(*each))) SetBadge(each.Lock(), badge, isOn);
  };
  return rule;
}

bool IsWindowPersonWaiting() {
  for (const auto& window : VantorEnviroment::Current().WindowPersonList) {
    if (!window || !window->IsRunningObjectiveDone) continue;
    if (window->IsBlockedByDLF) return false;
    if (IsWindowFree(*window)) return true;
  }
  return false;
}

void SetWindowPersonBadges(bool isOn) {
  for (const auto& window : VantorEnviroment::Current().WindowPersonList)
    if (window && IsWindowFree(*window))
      SetBadge(window->TrappedHuman.Lock(), &ui::StatusIcons::ShowDLFInfo, isOn && window->IsRunningObjectiveDone);
}

const std::vector<HintRule>& GetHintRules() {
  using enum OperationHook;
  using Times = hqlevel::HintTimeData;
  using Icons = ui::StatusIcons;
  using Register = VantorEnviroment;
  static const std::vector<HintRule> rules = {
      {Task::WindowPerson, &Times::DLFHint, OnActionTurnTableStarted, OnActionTurnTableFinished, IsWindowPersonWaiting,
       SetWindowPersonBadges},
      ListRule(
          {Task::Gaper, &Times::GaperHint, OnActionGaperSendWayStarted, OnActionGaperSendWayFinished}, &Register::GaperList,
          &Icons::ShowGaperInfo,
          [](const Human& person) { return person.HumanTyp == VantorHumanTyp::EHT_GAFFER && !person.IsInjured() && !person.IsDead(); }),
      ListRule({Task::TowCar, &Times::TowHint, OnActionStartCarResolved, OnActionCarResolved}, &Register::TowCarList, &Icons::ShowTecInfo,
               [](const Car& car) { return car.IsTowable && car.IsAccessibleWreck() && car.PassengerList.empty(); }),
      ListRule({Task::Debris, &Times::ShatterHint, OnActionStartShatterResolved, OnActionShatterResolved}, &Register::LiftableObjects,
               &Icons::ShowTecInfo, [](const VantorGameObject& object) { return object.IsLiftable && object.IsAccessible(); }),
      ListRule({Task::Defect, &Times::DefectHint, OnActionRepairStarted, OnActionRepairFinished}, &Register::DefectObjects,
               &Icons::ShowTecInfo, [](const SimpleObject& object) { return !object.IsBurning() && object.IsDefect(); }),
      ListRule({Task::Bomb, &Times::DefuseHint, OnActionDefuseStarted, OnActionDefuseFinished}, &Register::BombList, &Icons::ShowTecInfo,
               std::mem_fn(&Bomb::CanBeDefused)),
      ListRule({Task::Cutting, &Times::CutHint, OnActionUseShearsStarted, OnActionUseShearsFinished}, &Register::CarList,
               &Icons::ShowFWInfo, [](const Car& car) { return car.IsAccessibleWreck() && !car.PassengerList.empty(); }),
      ListRule({Task::MissingPerson, &Times::MissingPersonHint, OnActionDogTrackStarted, OnActionDogTrackFinished},
               &Register::MissingPersonList, nullptr,
               [](const MissingPersonComponent& spot) { return spot.HidesSomebody() && !spot.IsSearchInProgress(); }),
  };
  return rules;
}

void ResetTriggerHintListFromObject(const Ptr<VantorGameObject>& target) {
  if (!target) return;
  for (const auto& object : target->TriggerList) SetBadge(object, &ui::StatusIcons::ShowTriggerInfo, false);
}

void ResetPassengerBadges() {
  for (const auto& car : VantorEnviroment::Current().CarList)
    for (const auto& passenger : car->PassengerList) SetBadge(passenger.Lock(), &ui::StatusIcons::ShowFWInfo, false);
}

}  // namespace

OperationHints::OperationHints() {
  if (const auto times = hqlevel::CurrentHqLevelData::GetInstance().HintTimeData)
    for (const auto& rule : GetHintRules()) GetTimer(rule.Which).Delay = static_cast<float>((*times).*rule.Delay);
}

void OperationHints::Update(float timeElapsed) {
  for (const auto& rule : GetHintRules()) {
    auto& timer = GetTimer(rule.Which);
    std::erase(timer.Running, nullptr);
    if (!timer.Running.empty()) continue;
    if (!timer.IsShown && rule.IsOpen()) {
      timer.Waited += timeElapsed;
      timer.IsShown = timer.Waited >= timer.Delay;
    }
    if (timer.IsShown) rule.SetBadges(true);  // also for work that became possible since, as at a wreck whose fire is out
  }
}

void OperationHints::OnReport(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target) {
  using enum OperationHook;
  const auto action = unit ? unit->GetCurrentAction() : nullptr;
  for (const auto& rule : GetHintRules()) {
    auto& timer = GetTimer(rule.Which);
    if (hook == rule.Started) {
      timer.Waited = 0;
      timer.IsShown = false;
      timer.Running.emplace_back(action);
      rule.SetBadges(false);
      ResetTriggerHintListFromObject(target);
    } else if (hook == rule.Finished) {
      std::erase(timer.Running, action.Get());
      timer.IsShown = false;
      if (rule.Which == Task::WindowPerson) timer.Delay = std::numeric_limits<float>::infinity();  // the player knows the ladder now
    }
  }
  if (hook == OnActionExtinguisStarted || hook == OnActionCoolingStarted || hook == OnActionHealPersonStarted)
    ResetTriggerHintListFromObject(target);
  if (hook == OnActionUseShearsStarted) ResetPassengerBadges();
}

}  // namespace vantor::realtimeoperations
