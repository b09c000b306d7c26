#pragma once

namespace vantor::engine {

// Registers the simulated behaviours and their frame steps: colliders and triggers, navigation, animators and particles.
void RegisterSimulation();

}  // namespace vantor::engine
