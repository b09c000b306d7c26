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

void ActionLoadPerson::Init(const Ptr<VantorGameObject>& target) {
  ReserveTarget(target);
  const auto patient = GetTarget<Human>();
  const auto skills = Owner->GetPrototype<Paramedics>();
  if (!patient || !skills) return;
  SetWork(patient->PatientLoadValue, skills->PatientLoadRate, ScalingFactorDatas::Get(&scalings::ScalingFactors::ParamedicsScalingFactor));
  duration += GO_UP_TIME;
}

void ActionLoadPerson::StartAction() {
  const auto team = GetOwner<Human>();
  if (!ConfirmTarget(CommandType::CMD_LOAD_PERSON)) return team->Queue<ActionGoto>(AIM_NEWLIST)->Init(team->ConnectedCarHomePosition);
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
      team->SetActionProgress(timeActive, duration);
      if (timeActive + GO_UP_TIME >= duration) LoadPatientState = LoadStep::TREATED;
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
      team->SetActionProgress(timeActive, duration);
      if (!IsWorkDone()) break;
      team->ActionDoneInPercent = 0;
      return AR_DONE;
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
  const auto patient = GetTarget<Human>();
  if (patient && patient->ReservedPosition) {
    patient->ReservedPosition->Unregister(patient);
    patient->ReservedPosition = nullptr;
  }
  if (patient && !patient->CarriedByUnit) ReleaseTarget();
  Target = nullptr;  // otherwise the reservation now belongs to the unit that took the patient
  team.Queue<ActionWait>(AIM_NEWLIST)->Init(GO_UP_TIME);
  team.Queue<ActionGoto>()->InitRetreat(team.ConnectedCarHomePosition, team.ConnectedCarHomeRotation);
}

void ActionLoadPerson::PutOnStretcher(Human& team, Human& patient) {
  team.ShowOnStretcher(patient);
  patient.GetObject().SetActive(false);
  patient.GetObject().SetParent(&team.GetObject());
  team.CarriedPerson = &patient;
  patient.CarriedByUnit = true;
  team.SetAnimatorBool("IsLoaded", true);
  Report(OperationHook::OnActionLoadPatientOnStretcher);
}

void ActionLoadPerson::CancelAction() {
  ReleaseTarget();
  Owner->IsSelectable = true;
}

}  // namespace vantor::realtimeoperations
