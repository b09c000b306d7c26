#pragma once
#include "engine/Audio/AudioChannelType.h"
#include "engine/Audio/AudioClip.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Plays a sound, either globally or from its object's position.
class AudioSource : public Behaviour {
 public:
  std::string Clip;  // "SFX/TAP"
  AudioChannelType Channel = AudioChannelType::Sound;
  bool PlayOnAwake = true;  // each time it is switched on
  bool Loop = false;
  float Volume = 1, Pitch = 1;
  bool Spatial = false;
  float FullDistance = 30, SilentDistance = 150;  // a spatial sound fades between these

  void Play();  // starts, or resumes after a pause
  void Pause();
  void Stop();
  void Prepare();  // renders the clip ahead, so that Play is heard at once
  bool IsPlaying() const { return state == State::Playing; }
  bool IsLoading() const;  // playing or prepared, but still being rendered
  float GetTime() const { return static_cast<float>(time); }
  float GetClipLength() const;  // seconds; 0 without a clip

  void OnEnable() override;
  void OnDisable() override { Stop(); }

 private:
  friend class AudioDevice;
  friend class AudioOutput;
  enum class State { Stopped, Playing, Paused };

  void Advance(float seconds);

  Ptr<AudioClip> playing;
  State state = State::Stopped;
  double time = 0;
  int starts = 0;        // lets the output detect a restart
  bool isFresh = false;  // started since the last frame

  FIELDS(AudioSource, BASE(Behaviour), Clip, Channel, PlayOnAwake, Loop, Volume, Pitch, Spatial, FullDistance, SilentDistance)
};

}  // namespace vantor::engine
