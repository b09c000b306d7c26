#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::toolbox {

// Keeps inactive copies of an object ready for use.
class EntityObjectPool : public Behaviour {
 public:
  Ref<SceneObject> EntityPrefab;
  int InitialCapacity = 500, MaxCapacity = 500;

  Ptr<SceneObject> Alloc();  // null without a prefab
  void Free(const Ptr<SceneObject>& object);
  void SetMaxCapacity(int capacity);
  void OnWake() override { Grow(InitialCapacity); }
  FIELDS(EntityObjectPool, BASE(Behaviour), EntityPrefab, InitialCapacity, MaxCapacity)

 private:
  void Grow(int count);
  Ptr<SceneObject> Pop();

  std::vector<Ptr<SceneObject>> pool;
};

}  // namespace vantor::toolbox
