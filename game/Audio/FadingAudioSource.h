#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// Changes the music: what plays fades out, then the next clip fades in. Of its two sources one plays, the other holds what comes next.
class FadingAudioSource : public Behaviour {
 public:
  Ref<AudioSource> CurrentAudioSource, PreLoadSource;
  float FadeSpeed = 0.05f;  // volume a second
  float FadeOutThreshold = 0.05f;
  float TargetVolume = 1;

  // No clip is silence. What plays till its end, such as a jingle, is not cut: the last change that came meanwhile follows it.
  void Change(const std::string& clip, bool looping, bool fade, bool playTillEnd);
  void FadeOut() { Change("", false, true, false); }

  void OnUpdate() override;
  FIELDS(FadingAudioSource, BASE(Behaviour), CurrentAudioSource, PreLoadSource, FadeSpeed, FadeOutThreshold, TargetVolume)

 private:
  enum class FadeState { None, FadingOut, FadingIn };

  void FadeToNextClip();

  FadeState fadeState = FadeState::None;
  std::string followingClip;
  bool currentClipPlayTillEnd = false, nextClipPlayTillEnd = false;
};

}  // namespace vantor::audio
