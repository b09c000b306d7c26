#include "game/Features/RealTimeOperations/Objects/Fire/FireEffectGroup.h"

#include "engine/Graphics/ParticleSystem.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireParticleManager.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

void FireEffectGroup::Show(bool burning) {
  if (!Root) return;
  if (burning && state != State::On) Start();
  if (!burning && state != State::Off) Stop();
}

void FireEffectGroup::Prewarm(float seconds) {
  if (!Root) return;
  Activate();
  for (const auto& effect : Root->GetAllBelow<ParticleSystem>(true))
    if (!effect->IsPlaying() || effect->GetParticleCount() == 0) effect->Simulate(seconds, true);
}

void FireEffectGroup::SetSize(float newSize) {
  if (!Root || newSize == size) return;
  const float growth = newSize / std::exchange(size, newSize);
  for (const auto& flame : Root->GetChildren()) flame->SetLocalScale(flame->GetLocalScale() * growth);
}

void FireEffectGroup::Activate() {
  GameSession::Instance().FireParticleManager->ReplacePlaceholders(*Root);
  Root->SetActive(true);
}

void FireEffectGroup::Start() {
  Activate();
  for (const auto& effect : Root->GetAllBelow<ParticleSystem>()) effect->Play();
  state = State::On;
}

void FireEffectGroup::Stop() {
  state = State::Off;
  for (const auto& effect : Root->GetAllBelow<ParticleSystem>()) {
    effect->Stop();
    if (effect->GetParticleCount() > 0) state = State::Fading;
  }
  if (state == State::Off) Root->SetActive(false);
}

}  // namespace vantor::realtimeoperations
