#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// Lets its object's sound begin a little higher or lower each time, so that it never tires.
class RandomPitchComponent : public Behaviour {
 public:
  float minPitchValue = 0.9f, maxPitchValue = 1.1f;

  void OnWake() override;
  FIELDS(RandomPitchComponent, BASE(Behaviour), minPitchValue, maxPitchValue)
};

}  // namespace vantor::audio
