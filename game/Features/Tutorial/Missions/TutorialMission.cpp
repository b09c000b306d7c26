#include "game/Features/Tutorial/Missions/TutorialMission.h"

#include "engine/Scene/World.h"
#include "game/Core/EventManager.h"
#include "game/Features/Cutscene/Contexts/CutsceneContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Objects/NonActiveObject.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Tutorial/Behaviours/RemoveFirefighterForTutorialBehaviour.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::tutorial {

using operations::RealTimeOperationEvent;

void TutorialMission::SetOperationData(Ptr<operations::OperationData> data) {
  RealTimeEvent::SetOperationData(std::move(data));
  const auto& id = OperationData->ServerId;
  if (id == TutorialState::MissionName01) MissionType = TutorialMissionType::Mission01;
  if (id == TutorialState::MissionName02) MissionType = TutorialMissionType::Mission02;
  if (id == TutorialState::MissionName03) MissionType = TutorialMissionType::Mission03;
  if (MissionType == TutorialMissionType::Mission01) UseEventSpecificBorderFog = false;
}

static cutscene::CutsceneContext& GetCutscene() { return *shell::FindModel<cutscene::CutsceneContext>(); }

void TutorialMission::OnPostInit() {
  RealTimeEvent::OnPostInit();
  GetCutscene().Init(this);
  for (const char* group : {"Tutorial_01", "Tutorial_03"}) ActivateNonActiveObject("Scenery", group);
}

void TutorialMission::OnHudOpened() {
  for (const auto& object : World::FindAll<rto::NonActiveObject>()) object->HideObject();
  GetCutscene().Start();
}

void TutorialMission::SetupInstantiatedUnit(const Ptr<rto::VantorMobileObject>& instance) {
  RealTimeEvent::SetupInstantiatedUnit(instance);
  const bool hasSmallCrew = MissionType == TutorialMissionType::Mission01 || MissionType == TutorialMissionType::Mission02;
  if (hasSmallCrew && As<rto::Car>(instance) && instance->GetSquadType() == rto::SquadType::SQUAD_RW)
    instance->GetObject().Add<RemoveFirefighterForTutorialBehaviour>();
}

void TutorialMission::UpdateOperation(float timeElapsed) {
  RealTimeEvent::UpdateOperation(timeElapsed);
  if (MissionType != TutorialMissionType::Mission02 && MissionType != TutorialMissionType::Mission03) return;
  if (allObjectivesAchieved || !AllObjectivesAchieved()) return;
  allObjectivesAchieved = true;
  Queue(TutorialEvent::AllObjectivesAchieved);
}

bool TutorialMission::AllObjectivesAchieved() const {
  return std::ranges::all_of(Objectives, [&](const auto& entry) { return IsObjectiveAchieved(entry.first); });
}

// --- Reports to the running step

template <class... Data>
void TutorialMission::Queue(core::EventWith<std::type_identity_t<Data>...> event, Data... data) const {
  GetEventManager()->QueueEvent(event, std::move(data)...);
}

void TutorialMission::OnReport(rto::OperationHook hook, const Ptr<rto::VantorGameObject>& unit, const Ptr<rto::VantorGameObject>& target) {
  using enum rto::OperationHook;
  RealTimeEvent::OnReport(hook, unit, target);
  switch (hook) {
    case OnCmdExtinguishObj:
      return Queue(TutorialEvent::ExtinguishCommandExecuted);
    case OnCmdHeal:
      return Queue(TutorialEvent::HealCommandExecuted);
    case OnCmdLoadPerson:
      return Queue(TutorialEvent::LoadPersonCommandExecuted);
    case OnCmdSendPatient:
      return Queue(TutorialEvent::SendPatientCommandExecuted);
    case OnCmdTowCar:
      return Queue(TutorialEvent::TowCarCommandExecuted);
    case OnActionHealPersonFinished:
      return Queue(TutorialEvent::PatientHealed);
    case OnActionEnterCarExecuted:
      if (unit->GetSquadType() == rto::SquadType::SQUAD_PARAMEDICS && target->GetSquadType() == rto::SquadType::SQUAD_RTW)
        Queue(TutorialEvent::ParamedicsEnteredCar);
      return;
    case OnActionUseShearsFinished:
      return Queue(TutorialEvent::ShearsUsed);
    case OnUnitExitCar:
      return Queue(TutorialEvent::UnitExitCar, unit);
    case OnUnitReachedHomePosition:
      return Queue(TutorialEvent::UnitReachedHomePosition, unit);
    default:
      return;
  }
}

void TutorialMission::OnCommandExecuted(const rto::CommandContext& context) {
  using enum rto::CommandType;
  switch (context.command->Type) {
    case CMD_EXTINGUISH_EXT:
    case CMD_EXTINGUISH_HOSE:
      return Queue(TutorialEvent::CmdExtinguish);
    case CMD_USESHEARS:
      return Queue(TutorialEvent::CmdUseShears);
    case CMD_OPENINFOSCREEN:
      return Queue(TutorialEvent::CmdOpenInfoScreen);
    default:
      return;
  }
}

void TutorialMission::OnCmdChangeEquipment(rto::EquipmentType type) {
  RealTimeEvent::OnCmdChangeEquipment(type);
  Queue(RealTimeOperationEvent::CmdEquipmentChanged, type);
}

void TutorialMission::OnChangeEquipment(rto::EquipmentType type) {
  RealTimeEvent::OnChangeEquipment(type);
  Queue(RealTimeOperationEvent::EquipmentChanged, type);
}

}  // namespace vantor::tutorial
