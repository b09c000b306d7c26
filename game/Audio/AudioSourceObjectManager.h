#pragma once
#include "game/Audio/AudioSourceObject.h"

namespace vantor::audio {

// Keeps a template for each sound that was asked for by name, and the sounds that play.
class AudioSourceObjectManager {
 public:
  static AudioSourceObjectManager& Instance();

  // None when there is no such sound or it still cools down.
  Ptr<AudioSourceObject> PlayAndAddSoundOnObject(const Ptr<SceneObject>& parent, const std::string& sound);
  // Softly where the sound can fade out, else at once.
  void FadeOutAndDestroyAudiSourceObject(const Ptr<AudioSourceObject>& audioSourceObject);

 private:
  Ptr<SceneObject> FindPrefab(const std::string& sound);
  bool CheckIsSoundInCoolDown(const std::string& sound);

  std::map<std::string, Ptr<SceneObject>> audioSourcePrefabs;
  std::vector<Ref<AudioSourceObject>> audioSourceObjects;  // in the order in which they began
};

}  // namespace vantor::audio
