#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/Audio/AudioVoice.h"

namespace vantor::engine {

class AudioOutput;

struct AudioListenerPlace {
  glm::vec3 Position{0}, Forward{0, 0, 1}, Up{0, 1, 0};
};

// Plays voices. Their course is reckoned here from the time that passes, so it is the same without a sound device.
class AudioDevice {
 public:
  explicit AudioDevice(bool isAudible);
  ~AudioDevice();

  void Play(const Ptr<AudioVoice>& voice);  // from the start, or on from a pause
  void Pause(AudioVoice& voice);
  void Stop(AudioVoice& voice);

  // Channels have a volume in decibels; -80 is silence.
  void SetVolume(AudioChannelType channel, float decibels) { volumes[static_cast<int>(channel)] = decibels; }
  float GetVolume(AudioChannelType channel) const { return volumes[static_cast<int>(channel)]; }

  void Update(float seconds);

  AudioListenerPlace Listener;

 private:
  void Advance(AudioVoice& voice, float seconds);

  std::array<float, 2> volumes{};
  std::vector<Ref<AudioVoice>> voices;  // those that play or pause
  std::unique_ptr<AudioOutput> output;  // none without a sound device
};

}  // namespace vantor::engine
