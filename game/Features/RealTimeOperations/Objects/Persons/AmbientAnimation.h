#pragma once
#include "engine/Animation/Animator.h"
#include "game/Core/Random.h"

namespace vantor::realtimeoperations {

// Puts a decorative person into one state of its animator, out of step with its neighbours.
struct AmbientAnimation : Behaviour {
  std::string State;

  void OnEnable() override { GetObject().Get<Animator>()->Play(State, core::Random::Between(0.f, 1.f), 0); }

  // Turns there and drops work and pastimes. Who talks, phones or takes pictures goes on: now it is about what he sees.
  void Watch(glm::vec3 place) {
    GetObject().LookAt({place.x, GetObject().GetPosition().y, place.z});
    if (State != "Angle" && State != "Hammer" && State != "Sweep") return;
    State = "Idle";
    OnEnable();
  }
  FIELDS(AmbientAnimation, BASE(Behaviour), State)
};

}  // namespace vantor::realtimeoperations
