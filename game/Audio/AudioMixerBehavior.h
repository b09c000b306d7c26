#pragma once
#include "engine/Scene/Behaviour.h"
#include "game/Audio/Events/AudioEvents.h"

namespace vantor::audio {

// Gives both channels the volumes of the player's options, or silence while they are muted.
class AudioMixerBehavior : public Behaviour {
 public:
  void OnEnable() override;
  void OnDisable() override;
  FIELDS(AudioMixerBehavior, BASE(Behaviour))

 private:
  void OnAudioVolumeChanged(AudioChannelType channelType, float volume);
  void MuteOrUnmute(const MuteChannelData& muteData);
};

}  // namespace vantor::audio
