#pragma once
#include "game/Features/Trigger/Data/TriggerData.h"

namespace vantor::realtimeoperations {

class NonActiveObject;
class VantorGameObject;

// One event of a running trigger script: turns a prepared scene object into an incident.
struct TriggerEvent {
  Ptr<trigger::TriggerEventData> Data;
  Ref<VantorGameObject> GameObject;
  Ref<NonActiveObject> NonActiveGameObject;  // used if no game object has the name

  // Returns whether the object joins its script's trigger list.
  bool Apply() const;
};

}  // namespace vantor::realtimeoperations
