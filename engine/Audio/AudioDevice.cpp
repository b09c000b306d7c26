#include "engine/Audio/AudioDevice.h"

#include "engine/Audio/AudioOutput.h"
#include "engine/Core/Console.h"

namespace vantor::engine {

AudioDevice::AudioDevice(bool isAudible) : output(isAudible ? AudioOutput::Open() : nullptr) {
  if (isAudible && !output) Console::Warn("There is no sound device: the game stays silent.");
}

AudioDevice::~AudioDevice() = default;

void AudioDevice::Play(const Ptr<AudioVoice>& voice) {
  if (!voice->Clip) return;
  if (voice->state == AudioVoice::State::Stopped) voices.push_back(voice);
  if (voice->state != AudioVoice::State::Paused) voice->time = 0, ++voice->starts;
  voice->state = AudioVoice::State::Playing;
  voice->isFresh = true;
}

void AudioDevice::Pause(AudioVoice& voice) {
  if (voice.IsPlaying()) voice.state = AudioVoice::State::Paused;
}

void AudioDevice::Stop(AudioVoice& voice) {
  voice.state = AudioVoice::State::Stopped;
  voice.time = 0;
}

void AudioDevice::Update(float seconds) {
  for (const auto& voice : voices)
    if (voice) Advance(*voice, seconds);
  if (output) output->Update(*this, voices);
  std::erase_if(voices, [](const Ref<AudioVoice>& voice) { return !voice || voice->state == AudioVoice::State::Stopped; });
}

void AudioDevice::Advance(AudioVoice& voice, float seconds) {
  if (!voice.Clip) return Stop(voice);
  const bool isLoading = output && !output->IsLoaded(voice.Clip);
  if (!voice.IsPlaying() || isLoading || std::exchange(voice.isFresh, false)) return;
  voice.time += seconds * voice.Pitch;
  const double length = voice.Clip->GetLength();
  if (voice.time < length) return;
  if (voice.IsLooping)
    voice.time = std::fmod(voice.time, length);
  else
    voice.state = AudioVoice::State::Stopped;
}

}  // namespace vantor::engine
