/*
 * Finds prepared objects in the event groups of a map and turns them into incidents: visible,
 * buried, liftable or hostile. The functions keep no state of their own; they change the objects
 * passed in and, for debris, the list of liftable objects in the environment.
 */
#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"

#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HumanPlaceHolder.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

// A group without the object does not end the search: further groups of the same name are tried
// too. The result is null if none has it.
Ptr<VantorBaseObject> EventTargets::Find(const SceneObject& root, const std::string& groupName, const std::string& objectName) {
  for (const auto& group : root.GetAllBelow<EventGroup>())
    if (group->Name == groupName)
      for (const auto& object : group->GetObject().GetAllBelow<VantorBaseObject>(true))
        if (object->Name == objectName) return object;
  return nullptr;
}

void EventTargets::ReplacePlaceHolder(SceneObject& object) {
  if (const auto placeHolder = object.Get<HumanPlaceHolder>()) placeHolder->Instantiate();
}

void EventTargets::ShowWithAncestors(SceneObject& object) {
  // The parents are activated as well, because an active object under an inactive parent would
  // stay hidden.
  for (Ptr<SceneObject> each = &object; each; each = each->GetParent()) each->SetActive(true);
}

void EventTargets::MarkPersonsBuried(const ShatterObject& debris) {
  for (const auto& object : debris.BurriedPersons) {
    if (!object) continue;
    // The placeholder must be replaced first, otherwise there may be no Human yet to mark.
    ReplacePlaceHolder(*object);
    if (const auto person = object->Get<Human>()) person->GetHealthComponent()->IsBurried = true;
  }
}

void EventTargets::MakeLiftable(const Ptr<ShatterObject>& debris) {
  MarkPersonsBuried(*debris);
  debris->IsLiftable = true;
  VantorEnviroment::Current().AddLiftable(debris);
  // Hidden persons are still marked as buried by the call above; only showing them is skipped.
  if (debris->HideBurriedPersons) return;
  for (const auto& person : debris->BurriedPersons)
    if (person) person->SetActive(true);
}

// The person is changed before its prototype is checked, so after a false result it keeps the
// gangster component, type and refilled health.
bool EventTargets::MakeGangster(const Ptr<Human>& person, GangsterTyp type) {
  person->GetObject().GetOrAdd<GangsterComponent>()->GangsterTyp = type;
  person->HumanTyp = VantorHumanTyp::EHT_GANGSTER;
  person->InitiatePrototype();
  person->GetHealthComponent()->ResetShields();
  person->GetHealthComponent()->SetMaximalVitalEnergy();

  // Prototype and requested type must agree: a ThugType asked to be a TERRORIST matches neither
  // branch and gives false.
  if (const auto thug = person->GetPrototype<ThugType>(); thug && type == GangsterTyp::THUG)
    thug->InitThug(*person);
  else if (const auto terrorist = person->GetPrototype<TerroristType>(); terrorist && type == GangsterTyp::TERRORIST)
    terrorist->InitTerrorist(*person);
  else
    return false;
  return true;
}

}  // namespace vantor::realtimeoperations
