#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RealTimeOperations/Commands/CommandContext.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;
using supervisors::SupervisorsEvent;
using tutorial::TutorialEvent;

// --- Input in the scene

void RealTimeContext::SimpleScreenTouch() { EventManager->QueueEvent(RealTimeOperationEvent::SceenTouch); }
void RealTimeContext::ClearSelection() { EventManager->QueueEvent(RealTimeOperationEvent::ClearSelection); }
void RealTimeContext::CloseRingMenu() { EventManager->QueueEvent(RealTimeOperationEvent::CloseRingMenu); }
void RealTimeContext::HideActionMenu() { EventManager->QueueEvent(RealTimeOperationEvent::HideActionMenu); }
void RealTimeContext::StopSpecialUnitHighlight() { EventManager->QueueEvent(RealTimeOperationEvent::StopSpecialUnitHighligting); }
void RealTimeContext::SpecialForcesWasNotUsed() { EventManager->QueueEvent(RealTimeOperationEvent::SpezialUnitWasNotUse); }

void RealTimeContext::SelectUnit(const Ptr<VantorGameObject>& unit) {
  EventManager->QueueEvent(RealTimeOperationEvent::UnitSelected, unit);
}

void RealTimeContext::TabInScene(const Ptr<VantorGameObject>& object) {
  EventManager->QueueEvent(RealTimeOperationEvent::TabInScene, object);
}

void RealTimeContext::OpenRingMenu(const Ptr<AvailableCommandList>& commands) {
  EventManager->QueueEvent(RealTimeOperationEvent::OpenRingMenu, commands);
}

void RealTimeContext::SetRingMenuPosition(const Ptr<SceneObject>& anchor) {
  EventManager->QueueEvent(RealTimeOperationEvent::SetRingMenuPosition, anchor);
}

void RealTimeContext::SetRingMenuEntityName(const Ptr<VantorGameObject>& unit) {
  const auto& prototype = unit->Prototype;
  EventManager->QueueEvent(RealTimeOperationEvent::SetEntityLevel, prototype ? prototype->DisplayLevel : 0);
  EventManager->QueueEvent(RealTimeOperationEvent::SetEntityLevelName, "Unit.Level");
  EventManager->QueueEvent(RealTimeOperationEvent::SetEntityName, prototype ? "Unit." + prototype->Slug : "-");
}

void RealTimeContext::SpecialForcesWasUsed(const std::string& forceName) {
  if (forceName == "S_CAR_LH") EventManager->QueueEvent(RealTimeOperationEvent::UnitFireHeliWasUse);
  if (forceName == "S_CAR_RH") EventManager->QueueEvent(RealTimeOperationEvent::UnitRescueHeliWasUse);
}

// --- Hints

void RealTimeContext::ShowSupervisorWithTextID(const std::string& textId, bool bigSupervisor) {
  EventManager->QueueEvent(bigSupervisor ? SupervisorsEvent::ShowHint : SupervisorsEvent::ShowHintSmallWithAutoSkip, textId);
}

void RealTimeContext::OnOutsideViewHint(const Ptr<SceneObject>& target) {
  if (target) EventManager->QueueEvent(positioning::PositioningEvent::PositioningForced, target);
}

// --- The tutorial

void RealTimeContext::OnExtinguishObj() { EventManager->QueueEvent(TutorialEvent::ExtinguishCommandExecuted); }
void RealTimeContext::OnHeal() { EventManager->QueueEvent(TutorialEvent::HealCommandExecuted); }
void RealTimeContext::OnHealPersonFinished() { EventManager->QueueEvent(TutorialEvent::PatientHealed); }
void RealTimeContext::OnLoadPerson() { EventManager->QueueEvent(TutorialEvent::LoadPersonCommandExecuted); }
void RealTimeContext::OnSendPatient() { EventManager->QueueEvent(TutorialEvent::SendPatientCommandExecuted); }
void RealTimeContext::OnCameraZoomMax() { EventManager->QueueEvent(TutorialEvent::CameraIsZoomedToMax); }
void RealTimeContext::OnCameraZoomMin() { EventManager->QueueEvent(TutorialEvent::CameraIsZoomedToMin); }
void RealTimeContext::OnAllObjectivesAchieved() { EventManager->QueueEvent(TutorialEvent::AllObjectivesAchieved); }
void RealTimeContext::OnAllObjectivesExceptTowCarAchieved() { EventManager->QueueEvent(TutorialEvent::AllObjectivesExceptTowCarAchieved); }
void RealTimeContext::OnCmdPreExtinguish() { EventManager->QueueEvent(TutorialEvent::CmdPreExtinguish); }
void RealTimeContext::OnCmdExtinguish() { EventManager->QueueEvent(TutorialEvent::CmdExtinguish); }
void RealTimeContext::OnCmdTowCar() { EventManager->QueueEvent(TutorialEvent::CmdTowCar); }
void RealTimeContext::OnCmdPreHeal() { EventManager->QueueEvent(TutorialEvent::CmdPreHeal); }
void RealTimeContext::OnCmdPreLoad() { EventManager->QueueEvent(TutorialEvent::CmdPreLoad); }
void RealTimeContext::OnCmdDogTrack() { EventManager->QueueEvent(TutorialEvent::CmdDogTrack); }
void RealTimeContext::OnToCloseToFire() { EventManager->QueueEvent(TutorialEvent::ToCloseToFire); }
void RealTimeContext::OnCameraScroll(float delta) { EventManager->QueueEvent(TutorialEvent::CameraWasScrolled, delta); }
void RealTimeContext::OnCameraZoom(float delta) { EventManager->QueueEvent(TutorialEvent::CameraWasZoomed, delta); }

void RealTimeContext::UnitReachedHomePosition(const Ptr<VantorGameObject>& unit) {
  EventManager->QueueEvent(TutorialEvent::UnitReachedHomePosition, unit);
}

void RealTimeContext::OnActionEnterCarExecuted(const Ptr<VantorGameObject>& owner, const Ptr<VantorGameObject>& target) {
  if (owner->GetSquadType() == SquadType::SQUAD_PARAMEDICS && target->GetSquadType() == SquadType::SQUAD_RTW)
    EventManager->QueueEvent(TutorialEvent::ParamedicsEnteredCar);
}

void RealTimeContext::OnCmdTowCar(const Ptr<VantorGameObject>&, const Ptr<VantorGameObject>&) {
  EventManager->QueueEvent(TutorialEvent::TowCarCommandExecuted);
}

}  // namespace vantor::realtimeoperations
