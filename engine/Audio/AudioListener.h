#pragma once
#include "engine/Audio/AudioDevice.h"

namespace vantor::engine {

// Spatial sounds are heard from where its object stands. The last one that was switched on counts.
class AudioListener : public Behaviour {
 public:
  void OnEnable() override { AudioDevice::Get().Listener = &GetObject(); }

  FIELDS(AudioListener, BASE(Behaviour))
};

}  // namespace vantor::engine
