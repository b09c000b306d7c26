/*
 * Supplies the working parts of the person prototypes: difficulty scaling, voice clip names, the
 * doctors' diagnoses and the setup of dogs and criminals. The voice getters list base names and
 * let InVoiceOf add the gender. The diagnosis list sits in the Doctor prototype itself, which is
 * why doctors of that prototype share it, and a newly created prototype starts with an empty list.
 */
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

#include "engine/Navigation/Navigation.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/TerroristBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Police/ThugBehaviour.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float DogGroundSearchRadius = 100;

// Takes the clips by value and so changes its own copy: TOVIK_COUGH becomes TOVIK_COUGH_MALE for
// GT_MALE and TOVIK_COUGH_FEMALE for any other value.
HealthBasedType::Clips InVoiceOf(VantorGenderType gender, HealthBasedType::Clips clips) {
  for (auto& clip : clips) clip += gender == VantorGenderType::GT_MALE ? "_MALE" : "_FEMALE";
  return clips;
}

}  // namespace

// SetUnit decides this: while squadType is SQUAD_NONE the value is scaled, so 100 at a factor of
// 1.5 gives 150, but a Firefighter keeps 100.
float HealthBasedType::Scale(float value) const { return IsSquad() ? value : value * ScalingFactorDatas::GetMain(); }

std::string HealthBasedType::GetClipBreakDown(VantorGenderType gender) { return InVoiceOf(gender, {"TOVIK_BREAKDOWN_01"}).front(); }

HealthBasedType::Clips HealthBasedType::GetClipsPatientMoan(VantorGenderType gender) {
  return InVoiceOf(gender, {"TOVIK_PATIENT_MOAN_01", "TOVIK_PATIENT_MOAN_02", "TOVIK_PATIENT_MOAN_03"});
}

HealthBasedType::Clips HealthBasedType::GetClipsGettingHit(VantorGenderType gender) {
  return InVoiceOf(gender, {"TOVIK_GETTING_HIT_01", "TOVIK_GETTING_HIT_02"});
}

HealthBasedType::Clips HealthBasedType::GetClipCoughing(VantorGenderType gender) { return InVoiceOf(gender, {"TOVIK_COUGH"}); }

HealthBasedType::Clips GaperType::GetClipsGaping(VantorGenderType gender) {
  return InVoiceOf(gender, {"TOVIK_GAPING_01", "TOVIK_GAPING_02"});
}

void Doctor::AddDiagnosedPatient(Human& person) {
  if (!IsPatientDiagnosed(person)) diagnosedPatients.push_back(&person);
}

bool Doctor::IsPatientDiagnosed(const Human& person) const { return std::ranges::count(diagnosedPatients, &person, &Ref<Human>::Get) > 0; }

void RescueDog::setUpNavAgent(SceneObject& dog, const SceneObject& beside) {
  if (const auto agent = dog.Get<NavigationAgent>()) {
    const auto wanted = beside.GetPosition() + beside.GetRight();
    const auto ground = Navigation::FindNearestPoint(wanted, DogGroundSearchRadius);
    // With no ground inside the radius, or if Warp refuses, the dog is put straight at the wanted
    // point.
    if (!ground || !agent->Warp(*ground)) dog.SetPosition(wanted);
  }
  dog.SetRotation(beside.GetRotation());
}

void TerroristType::InitTerrorist(Human& person) const { person.GetObject().GetOrAdd<TerroristBehaviour>(); }

void ThugType::InitThug(Human& person) const { person.GetObject().GetOrAdd<ThugBehaviour>(); }

}  // namespace vantor::realtimeoperations
