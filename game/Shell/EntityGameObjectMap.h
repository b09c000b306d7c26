#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::shell {

// Which scene object shows an entity. It lives with its scene.
class EntityGameObjectMap : public Behaviour {
 public:
  static inline Ref<EntityGameObjectMap> Instance;

  Ptr<SceneObject> Find(int entityId) const;  // or none
  void Set(int entityId, const Ptr<SceneObject>& object) { entityToGameObject[entityId] = object; }
  void Remove(int entityId) { entityToGameObject.erase(entityId); }

  void OnWake() override;
  FIELDS(EntityGameObjectMap, BASE(Behaviour))

 private:
  std::map<int, Ref<SceneObject>> entityToGameObject;
};

}  // namespace vantor::shell
