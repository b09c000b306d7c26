/*
 * Handles debris with persons buried under it: showing them, ending their burial, and reporting
 * the rescue. These are separate calls, and none of them triggers another here.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"

#include "engine/Graphics/Model.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/RequirePrototype.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

Ptr<ShatterType> ShatterObject::GetPrototype() const { return RequirePrototype<ShatterType>(*this, "A ShatterObject", "an ShatterType"); }

// Moves the persons from the debris to the debris' own parent, so they become its siblings and no
// longer follow it. Empty entries are skipped.
void ShatterObject::RevealBurriedPersons() {
  for (const auto& person : BurriedPersons) {
    if (!person) continue;
    for (const auto& model : person->GetAllBelow<Model>(true)) model->SetEnabled(true);
    person->SetParent(GetObject().GetParent());
  }
  // The debris' highlight and soot must no longer reach them.
  UpdateRenderers();
}

// Entries that are empty or hold no Human are passed over.
void ShatterObject::EnableBurriedPersons() {
  for (const auto& object : BurriedPersons)
    if (const auto person = object ? object->Get<Human>() : nullptr) person->GetHealthComponent()->IsBurried = false;
}

// Only reports the event; the persons and the debris stay as they are.
void ShatterObject::completeObjective() { BehaviourEventHubs::Report(BurriedBehaviourEvent::BecomeRescued, this); }

void ShatterObject::OnStart() {
  BurnableObject::OnStart();
  // Set after the base has started, so that nothing the base does there can override it.
  IsLiftable = true;
}

void ShatterObject::UpdateBars() {
  BurnableObject::UpdateBars();
  if (IsLiftable && NewLiftable) StatusIcon->ShowTecInfo = true;
}

}  // namespace vantor::realtimeoperations
