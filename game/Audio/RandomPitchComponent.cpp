#include "game/Audio/RandomPitchComponent.h"

#include "game/Audio/RandomChoice.h"

namespace vantor::audio {

void RandomPitchComponent::OnWake() {
  if (const auto source = GetObject().Get<AudioSource>()) source->Pitch = DrawBetween(minPitchValue, maxPitchValue);
}

}  // namespace vantor::audio
