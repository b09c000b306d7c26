#pragma once
#include <set>

#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Turns placeholders into the particle templates of their names. Effects are made only when first needed, and only as far as the
// graphics quality allows, so a scene with many possible fires stays light.
class FireParticleManager : public Object {
 public:
  FireParticleManager() { LoadPrefabsFromResourceFolder(); }

  // Does nothing if there is no template of that name. Returns the effect, if the quality level allows it.
  Ptr<SceneObject> ReplaceGameObjectWithParticle(const Ptr<SceneObject>& placeholder, const std::string& particleName) const;
  // Replaces the placeholders below the group, unless it already holds an effect.
  void ReplacePlaceholders(SceneObject& group) const;

 private:
  void LoadPrefabsFromResourceFolder();

  std::set<std::string> particleSystems;
};

}  // namespace vantor::realtimeoperations
