#include "game/Audio/AudioSourceObject.h"

#include "game/Audio/CooldownSoundComponent.h"

namespace vantor::audio {

bool AudioSourceObject::IsPlaying() const {
  const auto source = GetObject().Get<AudioSource>();
  return source && source->IsPlaying();
}

bool AudioSourceObject::IsCoolDownRunning() const {
  const auto component = GetObject().Get<CooldownSoundComponent>();
  return component && component->CoolDown;
}

void AudioSourceObject::OnUpdate() {
  if (!IsPlaying()) GetObject().Destroy();
}

}  // namespace vantor::audio
