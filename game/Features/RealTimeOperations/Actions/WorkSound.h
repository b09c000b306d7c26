#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::audio {
class AudioSourceObject;
}

namespace vantor::realtimeoperations {

// The sound that a unit makes for as long as it works.
class WorkSound {
 public:
  void KeepPlaying(SceneObject& unit, const std::string& soundName);  // starts it unless it is playing
  void KeepFighting(SceneObject& fighter);                            // one random fist fight clip after the other
  void FadeOut();

 private:
  Ref<audio::AudioSourceObject> sound;
};

}  // namespace vantor::realtimeoperations
