#pragma once
#include "game/Core/Vectors.h"

namespace vantor::audio {
class AudioSourceObject;
}

namespace vantor::realtimeoperations {

// The sounds that the objects of a scene make together: one for all fires, and moans, of which only a few are heard at a time.
class SceneSounds : public Object {
 public:
  static SceneSounds& Current();  // the session's

  // Counted by the burning objects and by the injured in each frame.
  int VisibleFires = 0, Moaning = 0;

  bool MayMoan() const { return Moaning < 2; }
  void Update();
  void StopFireSound();

 private:
  Ref<audio::AudioSourceObject> fireSound;
  std::string_view fireSoundName;
};

}  // namespace vantor::realtimeoperations
