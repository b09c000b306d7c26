/*
 * Serves objects that stay in place: it takes their actor type from the prototype on waking and
 * refreshes their status icons on each entity update. Derived classes can replace the set-up or
 * switch the icons off through the two virtual hooks.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"

#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Objects/RequirePrototype.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

Ptr<ObjectType> SimpleObject::GetPrototype() const { return RequirePrototype<ObjectType>(*this, "A SimpleObject", "an ObjectType"); }

// False without a prototype, as IsDefect is without a DefectComponent.
bool SimpleObject::IsHydrant() const {
  const auto prototype = GetPrototype<ObjectType>();
  return prototype && prototype->IsHydrant();
}

bool SimpleObject::IsDefect() const {
  const auto defect = Get<DefectComponent>();
  return defect && defect->IsDefect();
}

void SimpleObject::OnWake() {
  VantorGameObject::OnWake();
  PostInit();
}

// The prototype's actor type replaces the one set in the constructor. Without a prototype the
// constructor's type stays and an error is logged.
void SimpleObject::PostInit() {
  if (!Prototype) return Logger(this).LogError("No prototype set!");
  Type = Prototype->GetActorType();
}

void SimpleObject::EntityUpdate() {
  VantorGameObject::EntityUpdate();
  if (showSatusIcons()) StatusIcon->UpdateIcons();
}

}  // namespace vantor::realtimeoperations
