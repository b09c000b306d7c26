#pragma once
#include "engine/Audio/AudioSource.h"

namespace vantor::audio {

// Switches music by fading the current clip out and the next one in. One source plays while the other renders and holds the next clip.
class FadingAudioSource : public Behaviour {
 public:
  Ref<AudioSource> CurrentAudioSource, PreLoadSource;
  float FadeSpeed = 0.05f;  // volume per second
  float FadeOutThreshold = 0.05f;
  float TargetVolume = 1;

  // An empty clip means silence. A clip with playTillEnd, such as a jingle, is never cut off; the latest change requested meanwhile follows
  // it.
  void Change(const std::string& clip, bool looping, bool fade, bool playTillEnd);
  void Fade(const std::string& clip, bool looping) { Change(clip, looping, true, false); }
  void Fade(const std::string& intro, const std::string& clip);  // the intro plays once, then the clip in a loop
  void FadeOut() { Change("", false, true, false); }

  void OnUpdate() override;
  FIELDS(FadingAudioSource, BASE(Behaviour), CurrentAudioSource, PreLoadSource, FadeSpeed, FadeOutThreshold, TargetVolume)

 private:
  enum class FadeState { None, FadingOut, FadingIn };

  void HoldNext(const std::string& clip, bool looping, bool playTillEnd);
  void FadeToNextClip();

  FadeState fadeState = FadeState::None;
  std::string followingClip;  // after the next one
  bool currentClipPlayTillEnd = false, nextClipPlayTillEnd = false;
};

}  // namespace vantor::audio
