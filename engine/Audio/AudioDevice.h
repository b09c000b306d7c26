#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/Audio/AudioSource.h"

namespace vantor::engine {

class AudioOutput;

// All sources that play. Their course is reckoned from the time that passes, so it is the same where nothing can be heard.
class AudioDevice {
 public:
  static AudioDevice& Get();
  // Makes the behaviours known to scene files and lets the sources play on with each frame.
  static void Register();

  ~AudioDevice();
  void Open();  // lets them be heard; without it the program is silent

  // Channels have a volume in decibels; -80 is silence.
  void SetVolume(AudioChannelType channel, float decibels) { volumes[static_cast<int>(channel)] = decibels; }
  float GetVolume(AudioChannelType channel) const { return volumes[static_cast<int>(channel)]; }

  void Add(const Ref<AudioSource>& source);
  void Update(float seconds);

  Ref<SceneObject> Listener;

 private:
  AudioDevice();

  std::array<float, 2> volumes{};
  std::vector<Ref<AudioSource>> sources;  // those that play or pause
  std::unique_ptr<AudioOutput> output;
};

}  // namespace vantor::engine
