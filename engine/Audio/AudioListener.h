#pragma once
#include "engine/Audio/AudioDevice.h"

namespace vantor::engine {

// Spatial sounds are heard from this object's position. The most recently enabled listener wins.
class AudioListener : public Behaviour {
 public:
  void OnEnable() override { AudioDevice::Get().Listener = &GetObject(); }
  FIELDS(AudioListener, BASE(Behaviour))
};

}  // namespace vantor::engine
