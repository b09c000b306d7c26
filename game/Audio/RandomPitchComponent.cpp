#include "game/Audio/RandomPitchComponent.h"

#include "game/Core/Random.h"

namespace vantor::audio {

void RandomPitchComponent::OnWake() {
  if (const auto source = GetObject().Get<AudioSource>()) source->Pitch = core::Random::Between(minPitchValue, maxPitchValue);
}

}  // namespace vantor::audio
