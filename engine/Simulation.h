#pragma once

namespace vantor::engine {

// Makes known to scene files, and to the frame loop, what moves and is moved by itself: colliders and triggers, persons and
// their ground, animators, particles.
void RegisterSimulation();

}  // namespace vantor::engine
