/*
 * Keeps a burnable building's list of persons and makes it selectable only if it can burn.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/House.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/RequirePrototype.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"

namespace vantor::realtimeoperations {

FIELDS_OF(House, BASE(BurnableObject), HumanList)

Ptr<HouseType> House::GetPrototype() const { return RequirePrototype<HouseType>(*this, "A House", "a HouseType"); }

// A null human changes nothing; otherwise every entry for that human goes, duplicates too.
void House::RemoveHumanFromList(const Ptr<Human>& human) {
  if (human) std::erase(HumanList, Ref(human));
}

// IsBurnable is asked just once, after the base has woken.
void House::OnWake() {
  BurnableObject::OnWake();
  IsSelectable = IsBurnable();
}

}  // namespace vantor::realtimeoperations
