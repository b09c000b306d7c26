#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Core/Game.h"

namespace vantor::toolbox {

// Holds the id of the entity that its object shows, for the object's other behaviours.
class EntityBehaviour : public Behaviour {
 public:
  int EntityId = 0;
  Ref<core::Game> Game;

  template <class T>
  Ptr<T> GetLogicComponent() const {
    return Game->EntityManager->GetComponent<T>(EntityId);
  }
  FIELDS(EntityBehaviour, BASE(Behaviour))
};

// An entity that is placed in a scene by hand: each new game creates it from a blueprint and the three parallel lists.
class EntityConfigurationBehaviour : public Behaviour {
 public:
  std::string BlueprintId;
  std::vector<std::string> Keys, ValueTypes, Values;  // the types as data files name them: "System.Int32"
  int EntityId = 0;

  void OnWake() override;
  FIELDS(EntityConfigurationBehaviour, BASE(Behaviour), BlueprintId, Keys, ValueTypes, Values)

 private:
  void OnGameChanged(const Ptr<core::Game>& game, const Ptr<core::Game>& oldGame);
};

}  // namespace vantor::toolbox
