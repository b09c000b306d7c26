#pragma once
#include "game/Core/FrameworkEvent.h"
#include "game/Core/Game.h"
#include "game/Toolbox/EntityObjectPool.h"

namespace vantor::toolbox {

// An entity with the logic component gets the visual behaviour on its object.
struct LogicToVisualMapping {
  const TypeInfo *LogicType, *VisualType;
};

// The event is passed to the method of this name on the object of the entity that it concerns.
struct LogicToVisualDelegate {
  EnumValue Event;
  std::string CallbackName;
};

// Gives every entity of a game a scene object, and keeps that object's behaviours in step with the entity's components.
class EntityGameObjectsBehaviour : public Behaviour {
 public:
  std::vector<LogicToVisualMapping> Mappings;
  std::vector<LogicToVisualDelegate> Delegates;

  void SetupForGame(const Ptr<core::Game>& newGame);  // call after filling the two lists
  Ptr<SceneObject> FindEntityObject(int entityId) const;
  void ClearEntities();
  void OnWake() override;
  void OnDestroy() override { ClearEntities(); }
  FIELDS(EntityGameObjectsBehaviour, BASE(Behaviour))

 private:
  void OnEntityCreated(int entityId);
  void OnEntityRemoved(int entityId);
  void OnComponentAdded(const Ptr<EntityComponentData>& data);
  void OnComponentRemoved(const Ptr<EntityComponentData>& data);
  void OnVisualEvent(const GameEvent& event);
  void DelegateVisualEvent(int entityId, const GameEvent& event);
  void Release(const Ptr<SceneObject>& object);

  Ref<core::Game> game;
  Ref<EntityObjectPool> pool;
  std::map<int, Ptr<SceneObject>> entities;
};

}  // namespace vantor::toolbox
