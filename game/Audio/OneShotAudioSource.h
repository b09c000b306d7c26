#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// A sound that outlives scene changes and is destroyed when its clip ends. The creator sets the clip and plays it.
class OneShotAudioSource : public Behaviour {
 public:
  Ref<engine::AudioSource> AudioSource;

  static Ptr<OneShotAudioSource> Create();

  void OnStart() override { StartRoutine(UpdateAudioSource()); }
  FIELDS(OneShotAudioSource, BASE(Behaviour), AudioSource)

 private:
  Routine UpdateAudioSource();
};

}  // namespace vantor::audio
