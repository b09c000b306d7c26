#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// Raises the volume of its object's sound from the start, within a few frames.
class FadeInComponent : public Behaviour {
 public:
  float startVolume = 0;
  float fadeSpeed = 0.25f;  // volume a frame, besides one a second
  bool fade = true;

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(FadeInComponent, BASE(Behaviour), startVolume, fadeSpeed)

 private:
  Ref<AudioSource> audioSource;
};

// Lowers the volume once it is asked to, and stops the sound at the end.
class FadeOutComponent : public Behaviour {
 public:
  float fadeOutThreshold = 0.05f;
  float fadeSpeed = 0.25f;
  bool fade = false;

  void StartFadeOut();
  void OnUpdate() override;
  FIELDS(FadeOutComponent, BASE(Behaviour), fadeOutThreshold, fadeSpeed)

 private:
  Ref<AudioSource> audioSource;
};

}  // namespace vantor::audio
