#pragma once
#include "engine/Audio/AudioDevice.h"

namespace vantor::engine {

// Spatial sounds are heard from this object's position. The most recently enabled listener wins.
class AudioListener : public Behaviour {
 public:
  void OnEnable() override { AudioDevice::Get().Listener = &GetObject(); }
  void OnPause(bool isPaused) override { AudioDevice::Get().IsMuted = isPaused; }

  FIELDS(AudioListener, BASE(Behaviour))
};

}  // namespace vantor::engine
