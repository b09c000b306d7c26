#pragma once
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"

namespace vantor::realtimeoperations {

struct OpenableContainerType;

// A container or a car body whose passengers are trapped until a firefighter cuts it open.
class OpenableContainerObject : public VantorMobileObject {
 public:
  OpenableContainerObject() { Type = ActorType::AT_OPENABLE_OBJECT; }

  std::vector<Ref<SceneObject>> Doors;
  Ref<SceneObject> CuttingPosition;  // where the firefighter stands
  std::vector<Ref<SceneObject>> RescuedPassengerPositions;
  Ref<SceneObject> WreckedDoorOpened, WreckedDoorClosed;

  using VantorBaseObject::GetPrototype;
  Ptr<OpenableContainerType> GetPrototype() const;
  void SetWreckedDoorState(bool open);

  FIELDS(OpenableContainerObject, BASE(VantorMobileObject), Doors, CuttingPosition, RescuedPassengerPositions, WreckedDoorOpened,
         WreckedDoorClosed)
};

}  // namespace vantor::realtimeoperations
