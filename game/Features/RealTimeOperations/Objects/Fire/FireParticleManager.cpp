#include "game/Features/RealTimeOperations/Objects/Fire/FireParticleManager.h"

#include "engine/Graphics/ParticleSystem.h"
#include "engine/Scene/SceneFile.h"
#include "engine/Storage/Resources.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireParticleActivation.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FlameLayout.h"
#include "game/Shell/Quality/QualityTagComponent.h"

namespace vantor::realtimeoperations {

namespace {
const std::string ParticleFolder = "Particle/Fire/";
}

void FireParticleManager::LoadPrefabsFromResourceFolder() {
  for (const auto& file : Resources::List("templates/" + ParticleFolder)) {
    const std::string name = std::filesystem::path(file).stem();
    if (!particleSystems.insert(name).second) throw ArgumentError("Particle System " + name + " is already loaded.");
  }
}

Ptr<SceneObject> FireParticleManager::ReplaceGameObjectWithParticle(const Ptr<SceneObject>& placeholder,
                                                                    const std::string& particleName) const {
  if (!particleSystems.contains(particleName)) return nullptr;
  auto effect = SceneFile::BuildTemplate(ParticleFolder + particleName);
  if (shell::QualityTagComponent::IsToRemain(*effect)) {
    effect->SetLocalPosition(placeholder->GetLocalPosition());
    effect->SetLocalRotation(placeholder->GetLocalRotation());
    effect->SetLocalScale(placeholder->GetLocalScale());
    effect->SetParent(placeholder->GetParent(), false);
  } else {
    effect = nullptr;
  }
  placeholder->DestroyNow();
  return effect;
}

void FireParticleManager::ReplacePlaceholders(SceneObject& group) const {
  if (group.GetBelow<ParticleSystem>(true)) return;
  if (const auto layout = group.Get<FlameLayout>()) layout->AddPlaceholders();
  for (const auto& child : std::vector(group.GetChildren())) {
    ReplacePlaceholders(*child);
    if (FireParticleActivation::NeedsActivation(*child)) ReplaceGameObjectWithParticle(child, std::string(child->Name));
  }
}

}  // namespace vantor::realtimeoperations
