#include "engine/Audio/AudioSource.h"

#include "engine/Audio/AudioDevice.h"

namespace vantor::engine {

void AudioSource::OnEnable() {
  if (PlayOnAwake) Play();
}

void AudioSource::Play() {
  if (Clip.empty()) return;
  if (state != State::Paused) {
    playing = AudioClip::Find(Clip);
    if (!playing) return Console::Warn("There is no sound " + Clip);
    time = 0;
    ++starts;
  }
  state = State::Playing;
  isFresh = true;
  AudioDevice::Get().Add(this);
}

void AudioSource::Pause() {
  if (IsPlaying()) state = State::Paused;
}

void AudioSource::Stop() {
  state = State::Stopped;
  time = 0;
}

void AudioSource::Prepare() {
  Stop();
  Play();
  Pause();
}

bool AudioSource::IsLoading() const { return state != State::Stopped && !AudioDevice::Get().Load(playing); }

float AudioSource::GetClipLength() const {
  const auto clip = Clip.empty() ? nullptr : AudioClip::Find(Clip);
  return clip ? clip->GetLength() : 0;
}

void AudioSource::Advance(float seconds) {
  if (!IsPlaying() || std::exchange(isFresh, false)) return;
  time += seconds * Pitch;
  if (time < playing->GetLength()) return;
  if (Loop)
    time = std::fmod(time, playing->GetLength());
  else
    state = State::Stopped;
}

}  // namespace vantor::engine
