#include "game/Audio/FadeClipOnSceneChange.h"

#include "game/Audio/RandomChoice.h"

namespace vantor::audio {

void FadeClipOnSceneChange::fadeToRandomMusic() {
  AudioSource->Change(Clips.empty() ? "" : Clips[DrawIndex(Clips.size())], true, true, false);
}

void FadeClipOnSceneChange::OnLevelLoaded(const std::string& scene) {
  if (scene == SceneName && scene != "RealTimeScene") fadeToRandomMusic();
}

void FadeOutClipOnSceneChange::OnLevelLoaded(const std::string& scene) {
  if (scene == SceneName) AudioSource->FadeOut();
}

}  // namespace vantor::audio
