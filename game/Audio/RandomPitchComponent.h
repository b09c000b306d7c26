#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// Randomises the pitch of its object's sound, so that repeats are less tiring.
class RandomPitchComponent : public Behaviour {
 public:
  float minPitchValue = 0.9f, maxPitchValue = 1.1f;

  void OnWake() override;
  FIELDS(RandomPitchComponent, BASE(Behaviour), minPitchValue, maxPitchValue)
};

}  // namespace vantor::audio
