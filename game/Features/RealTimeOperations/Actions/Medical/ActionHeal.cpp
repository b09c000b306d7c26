#include "game/Features/RealTimeOperations/Actions/Medical/ActionHeal.h"

#include "game/Audio/AudioUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {

using HealStep = Vantor_HEAL_PERSON_STATE;

constexpr float TreatmentStartRange = 5, TreatmentRange = 20;

}  // namespace

void ActionHeal::Init(const Ptr<Human>& patient) { ReserveTarget(patient); }

void ActionHeal::StartAction() {
  const auto patient = GetTarget<Human>();
  if (!patient || !(patient->IsInjured() || patient->IsDead()) ||
      glm::distance(Owner->GetPosition(), patient->GetPosition()) > TreatmentStartRange) {
    ReleaseTarget();
    ReturnDONE = true;
    return;
  }
  HealState = HealStep::GO_DOWN;
  ReserveTarget(patient);
  Report(OperationHook::OnActionHealPersonStarted);
}

ActionResult ActionHeal::UpdateAction(float timeElapsed) {
  const auto doctor = GetOwner<Human>(), patient = GetTarget<Human>();
  if (!patient || !doctor || doctor->SquadType != SquadType::SQUAD_DOCTOR || doctor->IsDead()) return AR_DONE;
  if (!CheckTarget() && HealState != HealStep::GO_UP && HealState != HealStep::FINISH) {
    if (IsFirstUpdate()) return AR_DONE;
    HealState = HealStep::GO_UP;
  }

  PutCaseDown(*doctor);
  switch (HealState) {
    case HealStep::NONE:
      break;
    case HealStep::GO_DOWN:
      HoldHealth(*patient->GetHealthComponent());
      GoDown(*doctor);
      break;
    case HealStep::EXAMINE:
      Examine(*doctor, *patient, timeElapsed);
      break;
    case HealStep::USE:
      WaitForFullHealth(*patient);
      break;
    case HealStep::GO_UP:
      LeavePosture(*doctor);
      HealState = HealStep::FINISH;
      break;
    case HealStep::FINISH:
      return Finish(*doctor, *patient);
  }
  return AR_CONTINUE;
}

bool ActionHeal::CheckTarget() const {
  const auto patient = GetTarget<Human>();
  if (!patient || patient->GetTransporter() || (patient->IsDead() && patient->GetHealthComponent()->CheckedByDoc)) return false;
  return glm::distance(Owner->GetPosition(), patient->GetPosition()) <= TreatmentRange;
}

void ActionHeal::PutCaseDown(Human& doctor) {
  if (TargetStateAction == Vantor_INJURED_TYPE::STANDING) {
    if (doctor.CheckAnimationName("EquipmentOneHanded.PutObjDown")) doctor.UnlinkEquipment();
  } else if (doctor.HasEquipmentLinked && doctor.CheckAnimationName("EquipmentOneHanded.PutCase")) {
    doctor.UnlinkEquipment();
    doctor.TriggerEquipmentAnimation("OpenCase");
  }
}

void ActionHeal::GoDown(Human& doctor) {
  TargetStateAction = Vantor_INJURED_TYPE::LAYING;
  doctor.SetAnimatorBool("TreatInjuredLaying", true);
  PlayCaseSoundIn(doctor, "PutCase");
  if (doctor.CheckAnimationName("TreatInjuredLaying")) HealState = HealStep::EXAMINE;
}

void ActionHeal::Examine(Human& doctor, Human& patient, float timeElapsed) {
  canPlayPutCaseAudio = true;
  patient.StatusIcon->ShowBecomeInjured = false;

  const auto skills = doctor.GetPrototype<Doctor>();
  if (!skills->IsPatientDiagnosed(patient)) {
    HoldHealth(*patient.GetHealthComponent());
    const float work = patient.GetHealthComponent()->ExamineValue;
    const float percentPerSecond =
        skills->ExamineRate / ((work > 1 ? work : HealthComponent::ExamineStrengthDefault) * ScalingFactorDatas::GetMain());
    examinePercent += percentPerSecond * timeElapsed;
    patient.SetActionProgress(examinePercent, 100);
    if (examinePercent < 100) return;
    skills->AddDiagnosedPatient(patient);
  }
  patient.ActionDoneInPercent = 0;
  StartHealing(*skills, patient);
}

// Nobody dies in a doctor's hands.
void ActionHeal::HoldHealth(HealthComponent& health) {
  health.HealRate = 0;
  health.IsHealing = !health.IsDead;
}

void ActionHeal::StartHealing(const Doctor& skills, Human& patient) {
  auto& health = *patient.GetHealthComponent();
  health.CheckedByDoc = true;
  health.NewInjury = false;
  health.HealRate = skills.HealRate;
  health.IsHealing = !health.IsDead;
  HealState = health.IsDead ? HealStep::GO_UP : HealStep::USE;
  if (health.IsHealing) Logger(this).LogDebug("{0} needs {1} s of treatment", patient.Name, health.GetHealTime());
}

void ActionHeal::WaitForFullHealth(Human& patient) {
  auto& health = *patient.GetHealthComponent();
  health.IsHealing = health.IsInjured;  // even if another doctor's interrupted treatment has just switched it off
  if (health.IsInjured) return;
  Report(OperationHook::OnActionHealPersonFullHealth);
  ReleaseTarget();
  HealState = HealStep::GO_UP;
}

void ActionHeal::LeavePosture(Human& doctor) const {
  doctor.SetAnimatorBool(TargetStateAction == Vantor_INJURED_TYPE::LAYING ? "TreatInjuredLaying" : "TreatInjuredStanding", false);
}

ActionResult ActionHeal::Finish(Human& doctor, Human& patient) {
  if (TargetStateAction == Vantor_INJURED_TYPE::LAYING) doctor.TriggerEquipmentAnimation("CloseCase");
  PlayCaseSoundIn(doctor, "TakeCase");
  if (doctor.CheckAnimationName("EquipmentOneHanded.GoUp")) doctor.LinkEquipment();
  if (!doctor.CheckAnimationName("Idle")) return AR_CONTINUE;
  patient.GetHealthComponent()->Examination = true;
  Report(OperationHook::OnActionHealPersonFinished);
  return AR_DONE;
}

void ActionHeal::PlayCaseSoundIn(Human& doctor, std::string_view animation) {
  if (doctor.CheckAnimationName(animation) && std::exchange(canPlayPutCaseAudio, false))
    AudioUtils::OnPlay3DSound(&doctor.GetObject(), "TOVIK_DOCTOR_CASE_02");
}

void ActionHeal::FinishAction() {
  ReleaseTarget();
  // If the patient has vanished, the doctor is still kneeling beside the case.
  if (const auto doctor = GetOwner<Human>()) {
    LeavePosture(*doctor);
    doctor->TriggerEquipmentAnimation("CloseCase");
    doctor->LinkEquipment();
  }
}

void ActionHeal::CancelAction() {
  ReleaseTarget();
  if (const auto patient = GetTarget<Human>()) {
    patient->ActionDoneInPercent = 0;
    patient->GetHealthComponent()->IsHealing = false;
  }
}

}  // namespace vantor::realtimeoperations
