#include "game/Audio/FadingAudioSource.h"

#include "engine/Scene/Time.h"

namespace vantor::audio {

void FadingAudioSource::Change(const std::string& clip, bool looping, bool fade, bool playTillEnd) {
  const bool isPlaying = CurrentAudioSource->IsPlaying();
  followingClip.clear();
  if (isPlaying && clip == CurrentAudioSource->Clip) {
    CurrentAudioSource->Loop = looping;
    HoldNext("", false, false);
    if (fadeState == FadeState::FadingOut) fadeState = FadeState::FadingIn;
    return;
  }
  HoldNext(clip, looping, playTillEnd);
  if (isPlaying && currentClipPlayTillEnd) {
    CurrentAudioSource->Loop = false;
  } else if (isPlaying && fade) {
    fadeState = FadeState::FadingOut;
  } else {
    if (!fade) PreLoadSource->Volume = TargetVolume;
    FadeToNextClip();
  }
}

void FadingAudioSource::Fade(const std::string& intro, const std::string& clip) {
  Change(intro, false, true, false);
  if (CurrentAudioSource->Clip == intro)
    HoldNext(clip, true, false);
  else
    followingClip = clip;
}

void FadingAudioSource::HoldNext(const std::string& clip, bool looping, bool playTillEnd) {
  PreLoadSource->Clip = clip;
  PreLoadSource->Loop = looping;
  PreLoadSource->Volume = 0;
  PreLoadSource->Prepare();
  nextClipPlayTillEnd = playTillEnd;
}

void FadingAudioSource::FadeToNextClip() {
  std::swap(CurrentAudioSource, PreLoadSource);
  currentClipPlayTillEnd = nextClipPlayTillEnd;
  CurrentAudioSource->Play();
  fadeState = CurrentAudioSource->IsPlaying() ? FadeState::FadingIn : FadeState::None;
  HoldNext(std::exchange(followingClip, ""), true, false);  // this stops the old clip
}

// A pause stops play, not the music. No clip makes way for one that can't be heard yet.
void FadingAudioSource::OnUpdate() {
  if (!CurrentAudioSource->IsEnabled()) return;
  const float step = FadeSpeed * Time::UnscaledFrameTime();
  float& volume = CurrentAudioSource->Volume;
  if (fadeState == FadeState::FadingOut) {
    if (PreLoadSource->IsLoading()) return;
    volume -= step;
    if (volume <= FadeOutThreshold) FadeToNextClip();
  } else if (fadeState == FadeState::FadingIn) {
    if (CurrentAudioSource->IsLoading()) return;
    volume = std::min(volume + step, TargetVolume);
    if (volume == TargetVolume) fadeState = FadeState::None;
  } else if (!CurrentAudioSource->IsPlaying() && !PreLoadSource->Clip.empty()) {
    FadeToNextClip();
  }
}

}  // namespace vantor::audio
