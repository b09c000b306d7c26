/*
 * Keeps one sound at a time running for a unit, however often the Keep methods are called.
 */
#include "game/Features/RealTimeOperations/Actions/WorkSound.h"

#include "game/Audio/AudioUtils.h"
#include "game/Core/Random.h"

namespace vantor::realtimeoperations {

void WorkSound::KeepPlaying(SceneObject& unit, const std::string& soundName) {
  if (!sound) sound = AudioUtils::OnPlay3DSound(&unit, soundName);
}

void WorkSound::KeepFighting(SceneObject& fighter) {
  if (!sound) KeepPlaying(fighter, core::Random::Chance(.5f) ? "fistfight01" : "fistfight02");
}

// Clears the reference at once, so the next Keep call can start a new sound.
void WorkSound::FadeOut() { AudioUtils::FadeAndDestroy(std::exchange(sound, nullptr)); }

}  // namespace vantor::realtimeoperations
