#include "game/Audio/FadeClipOnEvent.h"

#include "engine/Audio/AudioDevice.h"
#include "game/Core/Random.h"

namespace vantor::audio {

void FadeClipOnEvent::OnStart() {
  if (ActionLowClips.empty()) Console::Error("No Action Low clips set");
  if (ActionHighClips.empty()) Console::Error("No Action High clips set");
}

void FadeClipOnEvent::StartActionMusic(bool high) {
  const auto& clips = high ? ActionHighClips : ActionLowClips;
  if (!clips.empty()) AudioSource->Change(core::Random::Item(clips), true, true, false);
  for (const auto& jingle : {WinJingle, LoseJingle}) AudioDevice::Get().Prepare(jingle);
}

}  // namespace vantor::audio
