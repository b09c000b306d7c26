#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// One sound that was asked for by name. Its object goes when the sound has ended.
class AudioSourceObject : public Behaviour {
 public:
  Event<> ObjectDestroyAction;  // the sound has ended, or was ended

  bool IsPlaying() const;
  bool IsCoolDownRunning() const;

  void OnUpdate() override;
  void OnDestroy() override { ObjectDestroyAction(); }
  FIELDS(AudioSourceObject, BASE(Behaviour))
};

}  // namespace vantor::audio
