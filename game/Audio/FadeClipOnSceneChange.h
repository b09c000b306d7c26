#pragma once
#include "game/Audio/FadingAudioSource.h"

namespace vantor::audio {

// Plays one of its clips, drawn at random, whenever its scene is entered, and every few minutes the next one. An operation's music waits
// for the start of play.
class FadeClipOnSceneChange : public Behaviour {
 public:
  Ref<FadingAudioSource> AudioSource;
  std::vector<std::string> Clips;  // empty for silence
  std::string SceneName;

  void fadeToRandomMusic();
  void OnLevelLoaded(const std::string& scene) override;
  FIELDS(FadeClipOnSceneChange, BASE(Behaviour), AudioSource, Clips, SceneName)

 private:
  Routine PlayInTurn();
};

class FadeOutClipOnSceneChange : public Behaviour {
 public:
  Ref<FadingAudioSource> AudioSource;
  std::string SceneName;

  void OnLevelLoaded(const std::string& scene) override;
  FIELDS(FadeOutClipOnSceneChange, BASE(Behaviour), AudioSource, SceneName)
};

}  // namespace vantor::audio
