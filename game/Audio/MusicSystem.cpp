#include "game/Audio/MusicSystem.h"

#include "engine/Scene/World.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Audio/FadeClipOnEvent.h"

namespace vantor::audio {

void MusicSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  const auto music = World::Find<FadeClipOnEvent>();
  if (!music) return;
  const auto listen = [&](MusicEvents event, auto method) {
    EventManager->RegisterListener(event, core::EventDelegate(music.Get(), method));
  };
  listen(MusicEvents::StartActionMusic, &FadeClipOnEvent::StartActionMusic);
  listen(MusicEvents::StartWinJingle, &FadeClipOnEvent::StartWinJingle);
  listen(MusicEvents::StartLoseJingle, &FadeClipOnEvent::StartLoseJingle);
}

}  // namespace vantor::audio
