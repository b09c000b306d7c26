#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"
#include "game/Core/Random.h"

namespace vantor::dressing {

// Blinks a light: it is on while a wave between 0 and 1 is above a threshold. Also runs during a pause.
class BlinkingLights : public Behaviour {
 public:
  Ref<SceneObject> Light;
  glm::vec2 RiseTime{.59f, .61f};  // in seconds; each light picks a random value in this range
  float Threshold = .95f;

  void OnStart() override { randomFrequency = core::Random::Between(RiseTime.x, RiseTime.y); }
  void OnUpdate() override { Light->SetActive(std::abs(std::remainder(Time::RealNow() / randomFrequency, 2)) > Threshold); }
  FIELDS(BlinkingLights, BASE(Behaviour), Light, RiseTime, Threshold)

 private:
  float randomFrequency = 1;
};

}  // namespace vantor::dressing
