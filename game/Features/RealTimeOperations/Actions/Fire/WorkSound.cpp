#include "game/Features/RealTimeOperations/Actions/Fire/WorkSound.h"

#include "game/Audio/AudioUtils.h"

namespace vantor::realtimeoperations {

void WorkSound::KeepPlaying(SceneObject& unit, const std::string& soundName) {
  if (!sound) sound = AudioUtils::OnPlay3DSound(&unit, soundName);
}

void WorkSound::FadeOut() { AudioUtils::FadeAndDestroy(std::exchange(sound, nullptr)); }

}  // namespace vantor::realtimeoperations
