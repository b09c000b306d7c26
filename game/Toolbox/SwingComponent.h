#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::toolbox {

ENUM(SwingType, PULSE, BOAT, HELICOPTER, CAR)

// Keeps a vehicle's model in motion while it waits: boats rock, helicopters sway, and both lean as they travel.
// The model stands at its parent's origin.
class SwingComponent : public Behaviour {
 public:
  SwingType Type = SwingType::PULSE;
  Ref<SceneObject> ReferenceObject;  // the vehicle, whose speed makes the model lean
  float Cycle = 1;                   // seconds
  float TranslationIntensity = 1, RotationIntensity = 1;
  float SkewIntensity = 1;  // degrees per metre per second
  float MaxSpeed = 1;       // higher speeds add no more lean

  void OnTeleport(glm::vec3 position);  // keeps the jump from counting as speed

  void OnEnable() override;
  void OnUpdate() override;
  FIELDS(SwingComponent, BASE(Behaviour), Type, ReferenceObject, Cycle, TranslationIntensity, RotationIntensity, SkewIntensity, MaxSpeed)

 private:
  std::pair<glm::vec3, glm::vec3> GetSwing() const;  // the offset, and the angles in degrees

  float progress = 0;  // within the cycle
  float speed = 0;
  glm::vec3 oldPosition{0};
};

}  // namespace vantor::toolbox
