#include "game/Audio/AudioUtils.h"

#include "engine/Scene/World.h"
#include "game/Audio/AudioSourceObjectManager.h"
#include "game/Audio/FadeComponents.h"

namespace vantor::audio {

Ptr<AudioSourceObject> AudioUtils::OnPlaySound(const std::string& soundName) {
  const auto cameras = World::FindTagged("MainCamera");
  return cameras.empty() ? nullptr : OnPlay3DSound(cameras.front(), soundName);
}

Ptr<AudioSourceObject> AudioUtils::OnPlay3DSound(const Ptr<SceneObject>& parent, const std::string& soundName) {
  return AudioSourceObjectManager::Instance().PlayAndAddSoundOnObject(parent, soundName);
}

void AudioUtils::FadeAndDestroy(const Ptr<AudioSourceObject>& audioSourceObject) {
  if (!audioSourceObject || audioSourceObject->IsGone()) return;
  if (const auto fadeIn = audioSourceObject->GetObject().Get<FadeInComponent>()) fadeIn->Destroy();
  AudioSourceObjectManager::Instance().FadeOutAndDestroyAudiSourceObject(audioSourceObject);
}

}  // namespace vantor::audio
