#include "game/Audio/AudioMixerBehavior.h"

#include "engine/Audio/AudioDevice.h"
#include "game/Audio/AudioUtils.h"
#include "game/Features/Options/Data/OptionsStorage.h"

namespace vantor::audio {

using options::OptionsStorage;

static constexpr float Silence = -80, QuietestVolume = -29;

void AudioMixerBehavior::OnEnable() {
  OptionsStorage::AudioVolumeChanged.Add(this, &AudioMixerBehavior::OnAudioVolumeChanged);
  AudioUtils::MuteOrUnmuteAction.Add(this, &AudioMixerBehavior::MuteOrUnmute);
  for (const auto channel : ValuesOf<AudioChannelType>()) OnAudioVolumeChanged(channel, OptionsStorage::GetAudioVolume(channel));
}

void AudioMixerBehavior::OnDisable() {
  OptionsStorage::AudioVolumeChanged.Remove(this, &AudioMixerBehavior::OnAudioVolumeChanged);
  AudioUtils::MuteOrUnmuteAction.Remove(this, &AudioMixerBehavior::MuteOrUnmute);
}

void AudioMixerBehavior::OnAudioVolumeChanged(AudioChannelType channelType, float volume) {
  AudioDevice::Get().SetVolume(channelType, volume < QuietestVolume ? Silence : volume);
}

void AudioMixerBehavior::MuteOrUnmute(const MuteChannelData& muteData) {
  OnAudioVolumeChanged(muteData.ChannelType, muteData.Mute ? Silence : OptionsStorage::GetAudioVolume(muteData.ChannelType));
}

}  // namespace vantor::audio
