#include "game/Audio/CooldownSoundComponent.h"

#include "engine/Audio/AudioSource.h"
#include "engine/Scene/Time.h"

namespace vantor::audio {

void CooldownSoundComponent::OnWake() {
  if (const auto source = GetObject().Get<AudioSource>(); source && useClipLength) coolDownTime = source->GetClipLength();
  CoolDown = coolDownTime > 0;
}

void CooldownSoundComponent::OnUpdate() {
  if (CoolDown) CoolDown = (coolDownTime -= Time::FrameTime()) > 0;
}

}  // namespace vantor::audio
