#pragma once
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

namespace vantor::realtimeoperations {

struct ObjectType;

// An object of an operation that doesn't move by itself: a hydrant, a fence, a junction box, and the base of all that burns in place.
class SimpleObject : public VantorGameObject {
 public:
  SimpleObject() { Type = ActorType::AT_OBJECT; }

  bool IsUseable = false;
  bool IsCuttable = false;
  float LiftValue = 1;             // the work that a crane needs for it
  Ref<SceneObject> ActorPosition;  // where a unit stands to act on it

  using VantorBaseObject::GetPrototype;
  Ptr<ObjectType> GetPrototype() const;
  bool IsHydrant() const;
  bool IsDefect() const;

  void OnWake() override;
  void EntityUpdate() override;
  FIELDS(SimpleObject, BASE(VantorGameObject), IsUseable, IsCuttable, LiftValue, ActorPosition)

 protected:
  virtual void PostInit();
  virtual bool showSatusIcons() const { return true; }
};

}  // namespace vantor::realtimeoperations
