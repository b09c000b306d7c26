#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// Fades its object's sound in over the first few frames.
class FadeInComponent : public Behaviour {
 public:
  float startVolume = 0;
  float fadeSpeed = 0.25f;  // volume per frame, in addition to 1 per second
  bool fade = true;

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(FadeInComponent, BASE(Behaviour), startVolume, fadeSpeed)

 private:
  Ref<AudioSource> audioSource;
};

// Fades the sound out on request, then stops it.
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
