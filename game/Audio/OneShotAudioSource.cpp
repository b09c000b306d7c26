#include "game/Audio/OneShotAudioSource.h"

#include "engine/Scene/World.h"

namespace vantor::audio {

Ptr<OneShotAudioSource> OneShotAudioSource::Create() {
  auto object = SceneObject::Create("OneShotAudioSource");
  World::KeepAlive(object);
  auto self = object->Add<OneShotAudioSource>();
  self->AudioSource = object->Add<engine::AudioSource>();
  return self;
}

Routine OneShotAudioSource::UpdateAudioSource() {
  co_await RealSeconds(AudioSource->GetClipLength());
  while (AudioSource->IsPlaying()) co_await NextFrame();
  GetObject().Destroy();
}

}  // namespace vantor::audio
