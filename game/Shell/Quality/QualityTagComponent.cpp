/*
 * Destroys a tagged object at its start, or at a later change of level, unless its flag for the
 * current TaggedObjects setting is on. Nothing here brings it back at a higher level.
 */
#include "game/Shell/Quality/QualityTagComponent.h"

#include "game/Shell/Quality/QualityManager.h"

namespace vantor::shell {

bool QualityTagComponent::IsToRemain() const {
  // In the order of the TaggedObjects values.
  const bool stays[] = {NoQuality, LowQuality, MediumQuality, HighQuality};
  return stays[static_cast<int>(QualityManager::GetSetting().TaggedObjects)];
}

bool QualityTagComponent::IsToRemain(const SceneObject& object) {
  const auto tag = object.Get<QualityTagComponent>();
  return !tag || tag->IsToRemain();
}

void QualityTagComponent::OnStart() {
  QualityManager::LevelChanged.Add(this, &QualityTagComponent::Apply);
  Apply();
}

void QualityTagComponent::Apply() {
  if (!IsToRemain()) GetObject().Destroy();
}

}  // namespace vantor::shell
