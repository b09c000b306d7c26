#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// One sound played by name. Its object is destroyed when the sound ends.
class AudioSourceObject : public Behaviour {
 public:
  Event<> ObjectDestroyAction;  // the sound has finished or was stopped

  bool IsPlaying() const;
  bool IsCoolDownRunning() const;

  void OnUpdate() override;
  void OnDestroy() override { ObjectDestroyAction(); }
  FIELDS(AudioSourceObject, BASE(Behaviour))
};

}  // namespace vantor::audio
