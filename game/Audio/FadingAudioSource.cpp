#include "game/Audio/FadingAudioSource.h"

#include "engine/Scene/Time.h"

namespace vantor::audio {

void FadingAudioSource::Change(const std::string& clip, bool looping, bool fade, bool playTillEnd) {
  const bool isPlaying = CurrentAudioSource->IsPlaying();
  if (isPlaying && clip == CurrentAudioSource->Clip) {
    CurrentAudioSource->Loop = looping;
    if (fadeState == FadeState::FadingOut) fadeState = FadeState::FadingIn;
    return;
  }
  CurrentAudioSource->Loop = false;
  if (isPlaying && currentClipPlayTillEnd) {
    followingClip = clip;
    return;
  }
  PreLoadSource->Clip = clip;
  PreLoadSource->Loop = looping;
  nextClipPlayTillEnd = playTillEnd;
  if (isPlaying && fade) {
    fadeState = FadeState::FadingOut;
    return;
  }
  if (!fade) PreLoadSource->Volume = TargetVolume;
  FadeToNextClip();
}

void FadingAudioSource::Fade(const std::string& intro, const std::string& clip) {
  Change(intro, false, true, false);
  followingClip = clip;
}

void FadingAudioSource::FadeToNextClip() {
  CurrentAudioSource->Stop();
  std::swap(CurrentAudioSource, PreLoadSource);
  currentClipPlayTillEnd = nextClipPlayTillEnd;
  CurrentAudioSource->Play();
  fadeState = CurrentAudioSource->IsPlaying() ? FadeState::FadingIn : FadeState::None;
}

void FadingAudioSource::OnUpdate() {
  if (!CurrentAudioSource->IsEnabled()) return;
  float& volume = CurrentAudioSource->Volume;
  if (fadeState == FadeState::FadingOut) {
    if (volume > FadeOutThreshold) {
      volume -= FadeSpeed * Time::FrameTime();
    } else {
      volume = 0;
      FadeToNextClip();
    }
  } else if (fadeState == FadeState::FadingIn) {
    if (volume < TargetVolume)
      volume += FadeSpeed * Time::FrameTime();
    else
      fadeState = FadeState::None;
  } else if (!CurrentAudioSource->IsPlaying() && !followingClip.empty()) {
    currentClipPlayTillEnd = false;
    CurrentAudioSource->Clip = std::exchange(followingClip, "");
    CurrentAudioSource->Loop = true;
    CurrentAudioSource->Play();
    fadeState = FadeState::FadingIn;
  }
}

}  // namespace vantor::audio
