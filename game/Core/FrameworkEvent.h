#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::core {

// What the framework itself reports. Entity events carry the entity's id (int), SystemAdded the system,
// ComponentAdded and ComponentRemoved an EntityComponentData.
ENUM(FrameworkEvent, EntityCreated, EntityRemoved, EntityInitialized, GameStarted, GamePaused, GameResumed, SystemAdded, ComponentAdded,
     ComponentRemoved, ComponentEnabled, ComponentDisabled, Logging, Cheat)

struct EntityComponentData : Object {
  EntityComponentData(int entityId, Ptr<EntityComponent> component) : EntityId(entityId), Component(std::move(component)) {}
  int EntityId;
  Ptr<EntityComponent> Component;
};

// Two entities, in no particular order.
struct Entity2Data : Object {
  Entity2Data(int first, int second) : First(first), Second(second) {}
  int First, Second;
};

struct EntityEventData : Object {
  int EntityId = 0;
};

struct EntityIdData : Object {
  int EntityId = 0;
};

struct TypeIdData : Object {
  std::string TypeID;  // a construction type
};

}  // namespace vantor::core
