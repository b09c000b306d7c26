#include "game/Features/RealTimeOperations/WaterJet/SpawningView.h"

namespace vantor::realtimeoperations {

namespace {

Routine DestroyAfter(Ref<SceneObject> object, float seconds) {
  co_await Seconds(seconds);
  if (object) object->Destroy();
}

}  // namespace

void SpawningView::UpdateElement(float seconds) {
  if (!particleSystemPrefab.empty()) Draw(*geometryProvider, seconds);
}

Ptr<ParticleSystem> SpawningView::CreateParticleSystem(glm::vec3 position) const {
  const auto object = SceneObject::Create(particleSystemPrefab, &GetObject());
  object->SetPosition(position);
  const auto effect = New<ParticleSystem>();
  effect->Effect = particleSystemPrefab;
  object->Add(effect);
  return effect;
}

bool SpawningView::DoesEffectLoop() const { return ParticleEffect::Get(particleSystemPrefab)->Loops; }

void SpawningView::DisableEmission() const {
  for (const auto& effect : GetObject().GetAllBelow<ParticleSystem>()) effect->Emits = false;
}

void SpawningView::DestroyWhenPlayed(ParticleSystem& effect, float extraSeconds) {
  effect.StartRoutine(DestroyAfter(&effect.GetObject(), effect.GetDuration() + extraSeconds));
}

}  // namespace vantor::realtimeoperations
