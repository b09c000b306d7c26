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

namespace vantor::tutorial {

using operations::RealTimeOperationEvent;

void TutorialMission::SetOperationData(Ptr<operations::OperationData> data) {
  RealTimeEvent::SetOperationData(std::move(data));
  const auto& id = OperationData->ServerId;
  if (id == TutorialState::MissionName01) MissionType = TutorialMissionType::Mission01;
  if (id == TutorialState::MissionName02) MissionType = TutorialMissionType::Mission02;
  if (id == TutorialState::MissionName03) MissionType = TutorialMissionType::Mission03;
  if (IsFirstTutorialMission()) UseEventSpecificBorderFog = false;
}

void TutorialMission::OnPostInit(const Ptr<rto::RealTimeContext>& realTimeContext) {
  RealTimeEvent::OnPostInit(realTimeContext);
  realTimeContext->Cutscene->Init(this);
  for (const char* group : {"Tutorial_01", "Tutorial_03"}) ActivateNonActiveObject("Scenery", group);
}

// The objectives start when the cutscene has ended.
void TutorialMission::OnHudOpened() {
  for (const auto& object : World::FindAll<rto::NonActiveObject>()) object->HideObject();
  GetRealTime()->Cutscene->Start();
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
  if (!allObjectivesAchieved && AllObjectivesAchieved(false)) {
    allObjectivesAchieved = true;
    GetRealTime()->OnAllObjectivesAchieved();
  } else if (MissionType == TutorialMissionType::Mission03 && !allObjectivesExceptTowCarAchieved && AllObjectivesAchieved(true)) {
    allObjectivesExceptTowCarAchieved = true;
    GetRealTime()->OnAllObjectivesExceptTowCarAchieved();
  }
}

bool TutorialMission::AllObjectivesAchieved(bool exceptTowCar) const {
  return std::ranges::all_of(Objectives, [&](const auto& entry) {
    return IsObjectiveAchieved(entry.first) || (exceptTowCar && entry.second->GetDefinition() == rto::ObjectivesKind::TowCar);
  });
}

// --- Reports to the running step

void TutorialMission::Queue(EnumValue event, Value data) const { GetEventManager()->QueueEvent(event, std::move(data)); }

void TutorialMission::OnReport(rto::OperationHook hook, const Ptr<rto::VantorGameObject>& unit, const Ptr<rto::VantorGameObject>& target) {
  using enum rto::OperationHook;
  RealTimeEvent::OnReport(hook, unit, target);
  const auto screen = GetRealTime();
  switch (hook) {
    case OnCmdExtinguishObj:
      return screen->OnExtinguishObj();
    case OnCmdHeal:
      return screen->OnHeal();
    case OnCmdLoadPerson:
      return screen->OnLoadPerson();
    case OnCmdSendPatient:
      return screen->OnSendPatient();
    case OnCmdTowCar:
      return screen->OnCmdTowCar(unit, target);
    case OnActionHealPersonFinished:
      return screen->OnHealPersonFinished();
    case OnActionEnterCarExecuted:
      return screen->OnActionEnterCarExecuted(unit, target);
    case OnActionUseShearsFinished:
      return Queue(TutorialEvent::ShearsUsed);
    case OnStartUnitExitCar:
      return Queue(TutorialEvent::StartUnitExitCar, unit);
    case OnUnitExitCar:
      return Queue(TutorialEvent::UnitExitCar, unit);
    case OnUnitReachedHomePosition:
      return screen->UnitReachedHomePosition(unit);
    default:
      return;
  }
}

void TutorialMission::OnCommandPreExecuted(const rto::Command& command, const Ptr<rto::VantorMobileObject>&) {
  using enum rto::CommandType;
  switch (command.Type) {
    case CMD_EXTINGUISH_EXT:
    case CMD_EXTINGUISH_HOSE:
      return GetRealTime()->OnCmdPreExtinguish();
    case CMD_HEAL_PERSON:
      return GetRealTime()->OnCmdPreHeal();
    case CMD_LOAD_PERSON:
      return GetRealTime()->OnCmdPreLoad();
    case CMD_USESHEARS:
      return Queue(TutorialEvent::CmdPreUseShears);
    case CMD_TOWCAR:
      return Queue(TutorialEvent::CmdPreTowCar);
    default:
      return;
  }
}

void TutorialMission::OnCommandExecuted(const rto::CommandContext& context) {
  using enum rto::CommandType;
  switch (context.command->Type) {
    case CMD_EXTINGUISH_EXT:
    case CMD_EXTINGUISH_HOSE:
      return GetRealTime()->OnCmdExtinguish();
    case CMD_EQUIP_HOSE:
      return Queue(TutorialEvent::CmdEquipHose);
    case CMD_TOWCAR:
      return GetRealTime()->OnCmdTowCar();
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
  if (type == rto::EquipmentType::EQUIP_SHEARS) Queue(TutorialEvent::CmdEquipShears);
  if (type == rto::EquipmentType::EQUIP_FIREHOSE) Queue(TutorialEvent::CmdEquipHose);
  if (type == rto::EquipmentType::EQUIP_EXTINGUISHER) Queue(TutorialEvent::CmdEquipExtinguisher);
  Queue(RealTimeOperationEvent::CmdEquipmentChanged, type);
}

void TutorialMission::OnChangeEquipment(rto::EquipmentType type) {
  RealTimeEvent::OnChangeEquipment(type);
  if (type == rto::EquipmentType::EQUIP_SHEARS) Queue(TutorialEvent::EquipmentChangedToShears);
  if (type == rto::EquipmentType::EQUIP_FIREHOSE) Queue(TutorialEvent::EquipmentChangedToHose);
  if (type == rto::EquipmentType::EQUIP_EXTINGUISHER) Queue(TutorialEvent::EquipmentChangedToExtinguisher);
  Queue(RealTimeOperationEvent::EquipmentChanged, type);
}

}  // namespace vantor::tutorial
