#include "game/Toolbox/EntityObjectPool.h"

#include "game/Core/Logging/LogFactory.h"

namespace vantor::toolbox {

void EntityObjectPool::Grow(int count) {
  for (int i = 0; i < count && EntityPrefab; ++i) pool.emplace_back(EntityPrefab->Copy(&GetObject()))->SetActive(false);
}

Ptr<SceneObject> EntityObjectPool::Pop() {
  auto object = std::move(pool.back());
  pool.pop_back();
  return object;
}

Ptr<SceneObject> EntityObjectPool::Alloc() {
  if (!EntityPrefab) return nullptr;
  if (pool.empty()) Grow(1);
  auto object = Pop();
  object->SetActive(true);
  return object;
}

void EntityObjectPool::Free(const Ptr<SceneObject>& object) {
  if (std::ssize(pool) >= MaxCapacity) return object->Destroy();
  object->SetLocalPosition(glm::vec3(0));
  object->SetLocalRotation({1, 0, 0, 0});
  object->SetLocalScale(glm::vec3(1));
  object->SetActive(false);
  pool.push_back(object);
}

void EntityObjectPool::SetMaxCapacity(int capacity) {
  const int change = capacity - std::exchange(MaxCapacity, capacity);
  const int spare = std::min(-change, static_cast<int>(pool.size()));
  Logger(this).LogDebug("Adjusting object pool size, {0} {1} objects.", change > 0 ? "adding" : "removing", std::max(change, spare));
  Grow(change);
  for (int i = 0; i < spare; ++i) Pop()->Destroy();
}

}  // namespace vantor::toolbox
