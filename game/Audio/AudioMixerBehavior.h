#pragma once
#include "engine/Audio/AudioChannelType.h"
#include "engine/Scene/Behaviour.h"

namespace vantor::audio {

// Gives both channels the volumes of the player's options.
class AudioMixerBehavior : public Behaviour {
 public:
  void OnEnable() override;
  void OnDisable() override;
  FIELDS(AudioMixerBehavior, BASE(Behaviour))

 private:
  void OnAudioVolumeChanged(AudioChannelType channelType, float volume);
};

}  // namespace vantor::audio
