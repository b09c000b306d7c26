#pragma once
#include <glm/glm.hpp>

#include "engine/Audio/AudioClip.h"
#include "engine/Core/Enum.h"

namespace vantor::engine {

ENUM(AudioChannelType, Sound, Music);

// One source of sound: what it plays, how, and where it stands in it. AudioDevice moves it on, whether it can be heard or not.
class AudioVoice : public Object {
 public:
  Ptr<AudioClip> Clip;
  AudioChannelType Channel = AudioChannelType::Sound;
  bool IsLooping = false;
  float Volume = 1, Pitch = 1;
  bool IsSpatial = false;
  glm::vec3 Position{0};
  float FullDistance = 30, SilentDistance = 150;  // a spatial sound fades between these

  bool IsPlaying() const { return state == State::Playing; }
  float GetTime() const { return static_cast<float>(time); }

 private:
  friend class AudioDevice;
  friend class AudioOutput;
  enum class State { Stopped, Playing, Paused };

  State state = State::Stopped;
  double time = 0;
  int starts = 0;        // tells the output that the clip began anew
  bool isFresh = false;  // started since the last frame
};

}  // namespace vantor::engine
