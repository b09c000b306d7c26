#include "game/Audio/FadeClipOnSceneChange.h"

#include "game/Core/Random.h"

namespace vantor::audio {

void FadeClipOnSceneChange::fadeToRandomMusic() { AudioSource->Change(Clips.empty() ? "" : core::Random::Item(Clips), true, true, false); }

void FadeClipOnSceneChange::OnLevelLoaded(const std::string& scene) {
  if (scene == SceneName && scene != "RealTimeScene") fadeToRandomMusic();
}

void FadeOutClipOnSceneChange::OnLevelLoaded(const std::string& scene) {
  if (scene == SceneName) AudioSource->FadeOut();
}

}  // namespace vantor::audio
