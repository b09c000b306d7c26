#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::toolbox {

// Takes one step towards a place with each call of Move.
class MoveObject : public Behaviour {
 public:
  float Speed = 5;
  bool LookRotation = false;  // moves forwards and turns towards the place

  void Move(glm::vec3 place);
  FIELDS(MoveObject, BASE(Behaviour), Speed, LookRotation, Move)
};

// Steers the rigid body of its object towards a place.
class MoveObjectPhysically : public Behaviour {
 public:
  float Speed = 5;
  float RotationSpeed = 20;  // percent of the remaining turn per call

  void Move(glm::vec3 place);
  FIELDS(MoveObjectPhysically, BASE(Behaviour), Speed, RotationSpeed, Move)
};

}  // namespace vantor::toolbox
