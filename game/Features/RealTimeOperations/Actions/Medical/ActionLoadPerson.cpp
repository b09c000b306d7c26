#include "game/Features/RealTimeOperations/Actions/Medical/ActionLoadPerson.h"

#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/ReservedPosition.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

namespace {
using LoadStep = Vantor_LOAD_PATIENT_STATE;
}

ActionLoadPerson::ActionLoadPerson(const Ptr<VantorGameObject>& owner, ActionInsertMode mode) : Action(owner, mode) {
  TimeConsuming = true;
}

void ActionLoadPerson::Init(const Ptr<VantorGameObject>& target) {
  Target = target;
  const auto patient = GetTarget<Human>();
  const auto skills = Owner->GetPrototype<Paramedics>();
  if (!patient || !skills) return;
  const float work = patient->PatientLoadValue * ScalingFactorDatas::Get(&scalings::ScalingFactors::ParamedicsScalingFactor);
  PatientLoadTime = work / skills->PatientLoadRate + GO_UP_TIME;
  patient->IgnoredBySquad = true;
}

float ActionLoadPerson::GetPatientLoadPercent() const { return PatientLoadTime > 0 ? std::min(timeActive / PatientLoadTime, 1.f) : 1; }

void ActionLoadPerson::StartAction() {
  ReleasePatient();
  const auto team = GetOwner<Human>();
  if (!Target || IsTargetInvalid(CommandType::CMD_LOAD_PERSON)) {
    ReturnDONE = true;
    team->Queue<ActionGoto>(AIM_NEWLIST)->Init(team->ConnectedCarHomePosition);
    return;
  }
  Target->IgnoredBySquad = true;
  team->IsSelectable = false;
  LoadPatientState = LoadStep::GO_DOWN;
}

ActionResult ActionLoadPerson::UpdateAction(float timeElapsed) {
  const auto team = GetOwner<Human>(), patient = GetTarget<Human>();
  if (!patient || IsTakenByOthers(*patient)) {
    Abort(*team);
    return AR_CONTINUE;
  }

  switch (LoadPatientState) {
    case LoadStep::NONE:
      break;
    case LoadStep::GO_DOWN:
      team->SetAnimatorTrigger("GoDown");
      LoadPatientState = LoadStep::TREAT;
      break;
    case LoadStep::TREAT:
      team->ActionDoneInPercent = GetPatientLoadPercent();
      if (timeActive + GO_UP_TIME >= PatientLoadTime) LoadPatientState = LoadStep::TREATED;
      break;
    case LoadStep::TREATED:
      PutOnStretcher(*team, *patient);
      LoadPatientState = LoadStep::GO_UP;
      break;
    case LoadStep::GO_UP:
      team->SetAnimatorTrigger("GoUp");
      LoadPatientState = LoadStep::FINISH;
      break;
    case LoadStep::FINISH:
      const bool isUp = GetPatientLoadPercent() >= 1;
      team->ActionDoneInPercent = isUp ? 0 : GetPatientLoadPercent();
      if (isUp) return AR_DONE;
  }
  return AR_CONTINUE;
}

bool ActionLoadPerson::IsTakenByOthers(const Human& patient) const {
  const bool isStillOnGround = LoadPatientState == LoadStep::GO_DOWN || LoadPatientState == LoadStep::TREAT;
  return patient.BlockedBySpecialForce || (patient.CarriedByUnit && isStillOnGround);
}

// Gets up and returns to the ambulance empty-handed.
void ActionLoadPerson::Abort(Human& team) {
  team.SetAnimatorTrigger("GoUp");
  team.ActionDoneInPercent = 0;
  if (const auto patient = GetTarget<Human>(); patient && patient->ReservedPosition) {
    patient->ReservedPosition->Unregister(patient);
    patient->ReservedPosition = nullptr;
  }
  Target = nullptr;  // the reservation now belongs to whoever took the patient
  team.Queue<ActionWait>(AIM_NEWLIST)->Init(GO_UP_TIME);
  team.Queue<ActionGoto>()->InitRetreat(team.ConnectedCarHomePosition, team.ConnectedCarHomeRotation);
}

void ActionLoadPerson::PutOnStretcher(Human& team, Human& patient) {
  team.GetPrototype<Paramedics>()->SetLoaded(true);
  team.SetParamedicsState(false);
  patient.GetObject().SetActive(false);
  patient.GetObject().SetParent(&team.GetObject());
  team.CarriedPerson = &patient;
  patient.CarriedByUnit = true;
  team.SetAnimatorBool("IsLoaded", true);
  Report(OperationHook::OnActionLoadPatientOnStretcher);
}

void ActionLoadPerson::CancelAction() {
  ReleasePatient();
  Owner->IsSelectable = true;
}

void ActionLoadPerson::ReleasePatient() {
  if (Target) Target->IgnoredBySquad = false;
}

}  // namespace vantor::realtimeoperations
