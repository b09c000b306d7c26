#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Audio/AudioSourceObject.h"

namespace vantor::realtimeoperations {

// The noise of a fist fight: one clip after the other, for as long as the fight keeps calling.
class FightSound {
 public:
  void KeepPlaying(SceneObject& fighter);

 private:
  Ref<audio::AudioSourceObject> sound;
};

}  // namespace vantor::realtimeoperations
