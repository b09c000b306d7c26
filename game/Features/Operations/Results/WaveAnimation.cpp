/*
 * Offsets the object from its start position by a sine wave on each axis.
 */
#include "game/Features/Operations/Results/WaveAnimation.h"

#include <numbers>

#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"
#include "game/Core/Random.h"

namespace vantor::operations {

void WaveAnimation::OnWake() {
  for (int axis = 0; axis < 3; ++axis) progress[axis] = core::Random::Between(0.f, 1.f);
}

// Taken anew on each enabling and restored on disabling, so the sway never shifts the resting
// place.
void WaveAnimation::OnEnable() { startPosition = GetObject().GetLocalPosition(); }

void WaveAnimation::OnDisable() { GetObject().SetLocalPosition(startPosition); }

void WaveAnimation::OnUpdate() {
  // Keeps only the fraction, as whole cycles change nothing: 1.25 becomes 0.25, the peak.
  progress = glm::fract(progress + Time::FrameTime() * frequency);
  GetObject().SetLocalPosition(startPosition + amplitude * glm::sin(2 * std::numbers::pi_v<float> * progress));
}

}  // namespace vantor::operations
