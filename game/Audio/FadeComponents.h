#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// Fades its object's sound in, so that a loop doesn't begin with a click.
class FadeInComponent : public Behaviour {
 public:
  float startVolume = 0;
  float fadeSpeed = 8;  // volume per second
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
  float fadeSpeed = 8;
  bool fade = false;

  void StartFadeOut();
  void OnUpdate() override;
  FIELDS(FadeOutComponent, BASE(Behaviour), fadeOutThreshold, fadeSpeed)

 private:
  Ref<AudioSource> audioSource;
};

}  // namespace vantor::audio
