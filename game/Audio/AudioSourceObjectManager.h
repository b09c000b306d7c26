#pragma once
#include "game/Audio/AudioSourceObject.h"

namespace vantor::audio {

// Caches a template for each sound played by name, and tracks the playing sounds.
class AudioSourceObjectManager {
 public:
  static AudioSourceObjectManager& Instance();

  // Null if there is no such sound or it is still cooling down.
  Ptr<AudioSourceObject> PlayAndAddSoundOnObject(const Ptr<SceneObject>& parent, const std::string& sound);
  // Fades the sound out if it supports that; otherwise stops it at once.
  void FadeOutAndDestroyAudiSourceObject(const Ptr<AudioSourceObject>& audioSourceObject);

 private:
  Ptr<SceneObject> FindPrefab(const std::string& sound);
  bool CheckIsSoundInCoolDown(const std::string& sound);

  std::map<std::string, Ptr<SceneObject>> audioSourcePrefabs;
  std::vector<Ref<AudioSourceObject>> audioSourceObjects;  // oldest first
};

}  // namespace vantor::audio
