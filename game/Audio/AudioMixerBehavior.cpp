#include "game/Audio/AudioMixerBehavior.h"

#include "engine/Audio/AudioDevice.h"
#include "game/Features/Options/Data/OptionsStorage.h"

namespace vantor::audio {

using options::OptionsStorage;

static constexpr float QuietestVolume = -29;

void AudioMixerBehavior::OnEnable() {
  OptionsStorage::AudioVolumeChanged.Add(this, &AudioMixerBehavior::OnAudioVolumeChanged);
  for (const auto channel : ValuesOf<AudioChannelType>()) OnAudioVolumeChanged(channel, OptionsStorage::GetAudioVolume(channel));
}

void AudioMixerBehavior::OnDisable() { OptionsStorage::AudioVolumeChanged.Remove(this, &AudioMixerBehavior::OnAudioVolumeChanged); }

void AudioMixerBehavior::OnAudioVolumeChanged(AudioChannelType channelType, float volume) {
  AudioDevice::Get().SetVolume(channelType, volume < QuietestVolume ? AudioDevice::Silence : volume);
}

}  // namespace vantor::audio
