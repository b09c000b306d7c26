#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::shell {

// Maps entities to the scene objects that show them. It lives as long as its scene.
class EntityGameObjectMap : public Behaviour {
 public:
  static inline Ref<EntityGameObjectMap> Instance;

  Ptr<SceneObject> Find(int entityId) const;  // null if not found
  void Set(int entityId, const Ptr<SceneObject>& object) { entityToGameObject[entityId] = object; }
  void Remove(int entityId) { entityToGameObject.erase(entityId); }

  void OnWake() override;
  FIELDS(EntityGameObjectMap, BASE(Behaviour))

 private:
  std::map<int, Ref<SceneObject>> entityToGameObject;
};

}  // namespace vantor::shell
