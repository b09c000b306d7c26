#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::ui {

// The base of screen models that show one entity.
class GameEntityContext : public shell::GameContext {
 public:
  int EntityId = 0;

  using GameContext::Init;
  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId) {
    EntityId = entityId;  // first, because the listeners name it
    Init(eventManager, entityManager);
  }
  template <class T>
  Ptr<T> GetComponent(bool considerDerivedTypes = false) const {
    return EntityManager->GetComponent<T>(EntityId, considerDerivedTypes);
  }

  FIELDS(GameEntityContext, BASE(GameContext))
};

}  // namespace vantor::ui
