#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"

namespace vantor::realtimeoperations {

struct HouseType;
class Human;

// A building that can burn and may hold persons.
class House : public BurnableObject {
 public:
  House() { Type = ActorType::AT_HOUSE; }

  std::vector<Ref<Human>> HumanList;

  using VantorBaseObject::GetPrototype;
  Ptr<HouseType> GetPrototype() const;
  void RemoveHumanFromList(const Ptr<Human>& human);

  void OnWake() override;
  FIELDS_IN_SOURCE(House)
};

}  // namespace vantor::realtimeoperations
