#include "game/Audio/MusicSystem.h"

#include "engine/Scene/World.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Audio/FadeClipOnEvent.h"

namespace vantor::audio {

void MusicSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  const auto music = World::Find<FadeClipOnEvent>();
  if (!music) return;
  EventManager->RegisterListener({MusicEvents::StartActionMusic, music.Get(), &FadeClipOnEvent::StartActionMusic});
  EventManager->RegisterListener({MusicEvents::StartWinJingle, music.Get(), &FadeClipOnEvent::StartWinJingle});
  EventManager->RegisterListener({MusicEvents::StartLoseJingle, music.Get(), &FadeClipOnEvent::StartLoseJingle});
}

}  // namespace vantor::audio
