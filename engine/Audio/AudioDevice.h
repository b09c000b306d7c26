#pragma once
#include <array>
#include <memory>
#include <vector>

#include "engine/Audio/AudioSource.h"
#include "engine/Audio/Mute.h"
#include "engine/Scene/World.h"

namespace vantor::engine {

class AudioOutput;

// Tracks all playing sources. Playback is computed from elapsed time, so it behaves the same without a sound device.
class AudioDevice {
 public:
  static AudioDevice& Get();
  // Registers the audio behaviours and advances the sources every frame.
  static void Register();

  ~AudioDevice();
  void Open();  // opens the sound device; until then the program is silent

  // Channels have a volume in decibels.
  static constexpr float Silence = -80;
  void SetVolume(AudioChannelType channel, float decibels) { volumes[static_cast<int>(channel)] = decibels; }
  float GetVolume(AudioChannelType channel) const { return Mute::IsOn(channel) ? Silence : volumes[static_cast<int>(channel)]; }

  bool IsMuted() const { return World::IsPaused(); }  // while the game is in the background

  void Add(const Ref<AudioSource>& source);
  bool Load(const Ptr<AudioClip>& clip);  // renders it in the background; true once it can be heard, and always without a sound device
  void Prepare(const std::string& clip);  // renders it ahead, to be heard the moment it is due
  void Update(float seconds);

  Ref<SceneObject> Listener;

 private:
  AudioDevice();

  std::array<float, 2> volumes{};
  std::vector<Ref<AudioSource>> sources;  // playing or paused
  std::unique_ptr<AudioOutput> output;
};

}  // namespace vantor::engine
