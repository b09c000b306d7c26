#include "game/Audio/FadeClipOnSceneChange.h"

#include "game/Core/Random.h"

namespace vantor::audio {

void FadeClipOnSceneChange::fadeToRandomMusic() { AudioSource->Change(Clips.empty() ? "" : core::Random::Item(Clips), true, true, false); }

void FadeClipOnSceneChange::OnLevelLoaded(const std::string& scene) {
  StopRoutines();
  if (scene == SceneName && scene != "RealTimeScene") StartRoutine(PlayInTurn());
}

Routine FadeClipOnSceneChange::PlayInTurn() {
  fadeToRandomMusic();
  while (Clips.size() > 1) {
    co_await RealSeconds(180);
    const size_t place = std::ranges::find(Clips, AudioSource->CurrentAudioSource->Clip) - Clips.begin();
    AudioSource->Fade(Clips[(place + 1) % Clips.size()], true);
  }
}

void FadeOutClipOnSceneChange::OnLevelLoaded(const std::string& scene) {
  if (scene == SceneName) AudioSource->FadeOut();
}

}  // namespace vantor::audio
