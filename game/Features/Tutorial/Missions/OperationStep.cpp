#include "game/Features/Tutorial/Missions/OperationStep.h"

#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::tutorial {

void OperationStep::SetEventListeners() {
  TutorialStep::SetEventListeners();
  Listen(TutorialEvent::UnitReachedHomePosition, &OperationStep::OnUnitReachedHome);
  Listen(TutorialEvent::UnitExitCar, &OperationStep::OnUnitExitCar);
  Listen(Screen::CmdEquipmentChanged, &OperationStep::OnCmdEquipmentChanged);
  Listen(Screen::EquipmentChanged, &OperationStep::OnEquipmentChanged);
}

Ptr<TutorialHintController> OperationStep::CreateHintController() { return New<OperationHintController>(this); }

void OperationStep::Update() {
  ApplyUnitLocks();
  TutorialStep::Update();
}

void OperationStep::OnEnded() {
  AllowAllUnits();
  ApplyUnitLocks();
  BlockCommands({});
}

// --- Locks

std::function<void()> OperationStep::Allowing(std::set<rto::SquadType> kinds) {
  return [this, kinds = std::move(kinds)] { AllowUnits(kinds); };
}

std::function<void()> OperationStep::AskingFor(rto::SquadType kind, EventWith<> selection) {
  return [=, this] {
    AllowUnits({kind});
    Queue(selection);
  };
}

// Units also lock themselves, for example while they drive; only locks made here are lifted here.
void OperationStep::ApplyUnitLocks() {
  const auto isAllowed = [this](const rto::VantorGameObject& unit) { return !allowedUnits || allowedUnits->contains(unit.GetSquadType()); };
  std::erase_if(lockedUnits, [&](const Ref<rto::VantorGameObject>& unit) {
    if (unit && isAllowed(*unit)) unit->IsSelectable = true;
    return !unit || unit->IsSelectable;
  });
  if (!allowedUnits) return;
  for (const auto& unit : rto::VantorEnviroment::Current().GetAllSquads())
    if (!isAllowed(*unit) && std::exchange(unit->IsSelectable, false)) lockedUnits.emplace_back(unit);
}

void OperationStep::BlockCommands(std::initializer_list<rto::CommandType> commands) {
  auto& manager = *rto::GameSession::Instance().GameCommandManager;
  manager.UnBlockAllCommands();
  for (const auto command : commands) manager.BlockCommand(command);
}

void OperationStep::SetAll(std::initializer_list<EventWith<bool>> switches, bool isOn) {
  for (const auto event : switches) Queue(event, isOn);
}

// --- Waiting for units

void OperationStep::OnUnitReachedHome(const Ptr<rto::VantorGameObject>& vehicle) { arrived.insert(vehicle->GetSquadType()); }
void OperationStep::OnUnitExitCar(const Ptr<rto::VantorGameObject>& vehicle) { leftByCrew.insert(vehicle->GetSquadType()); }

bool OperationStep::HaveArrived(std::initializer_list<rto::SquadType> vehicles) const {
  return std::ranges::all_of(vehicles, [this](rto::SquadType kind) { return arrived.contains(kind); });
}

bool OperationStep::HaveCrewsLeft(std::initializer_list<rto::SquadType> vehicles) const {
  return std::ranges::all_of(vehicles, [this](rto::SquadType kind) { return leftByCrew.contains(kind); });
}

void OperationStep::EndWhen(TutorialStepEvent id, bool condition, EventWith<> endEvent) {
  if (condition && IsInStep(id)) Queue(endEvent);
}

}  // namespace vantor::tutorial
