#include "engine/Simulation.h"

#include "engine/Animation/Animator.h"
#include "engine/Graphics/ParticleSystem.h"
#include "engine/Navigation/Navigation.h"
#include "engine/Physics/Physics.h"

namespace vantor::engine {

void RegisterSimulation() {
  Physics::Register();
  Navigation::Register();
  Types::Register<Animator>();
  Types::Register<ParticleSystem>();
}

}  // namespace vantor::engine
