#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Core/Random.h"

namespace vantor::dressing {

// Shows something with a certain probability, decided each time this is enabled.
class RandomActiveBehaviour : public Behaviour {
 public:
  float Chance = 1;
  Ref<SceneObject> Target;

  void OnEnable() override { Target->SetActive(core::Random::Chance(Chance)); }
  FIELDS(RandomActiveBehaviour, BASE(Behaviour), Chance, Target)
};

}  // namespace vantor::dressing
