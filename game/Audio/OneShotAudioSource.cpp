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

Routine OneShotAudioSource::UpdateAudioSource(Ptr<OneShotAudioSource> self) {
  co_await RealSeconds(self->AudioSource->GetClipLength());
  while (self->AudioSource->IsPlaying()) co_await NextFrame();
  self->GetObject().Destroy();
}

}  // namespace vantor::audio
