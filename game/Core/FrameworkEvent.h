/*
 * Names the events that the framework reports and defines records about entities, components and
 * types, some of which these events carry. The CARRIES lines tie an event to its data, so that
 * senders and listeners can be held to it; they have to follow the enumeration, whose values they
 * name.
 */
#pragma once
#include <optional>

#include "game/Core/EntityComponent.h"
#include "game/Core/EventData.h"
#include "game/Core/RecordText.h"

namespace vantor::core {

// Enough for the Ptr<GameSystem> in a CARRIES line below, without including the class itself.
class GameSystem;

// What the framework itself reports.
ENUM(FrameworkEvent, EntityCreated, EntityRemoved, EntityInitialized, GameStarted, GamePaused, GameResumed, SystemAdded, ComponentAdded,
     ComponentRemoved, ComponentEnabled, ComponentDisabled, Logging, Cheat)

struct EntityComponentData : Object {
  EntityComponentData(int entityId, Ptr<EntityComponent> component) : EntityId(entityId), Component(std::move(component)) {}
  // A Subscription for one entity reads the record's member of exactly this name.
  int EntityId;
  Ptr<EntityComponent> Component;

  std::string ToText() const override { return RecordText({{"Entity id", EntityId}, {"component", Component}}); }
};

// A component was switched on or off, for a while if there is a duration.
struct ComponentStatusChangedEventData : EntityComponentData {
  using EntityComponentData::EntityComponentData;
  std::optional<float> Duration;  // seconds
  bool IsEnabled = false;

  std::string ToText() const override;
};

// Two entities, in no particular order.
struct Entity2Data : Object {
  Entity2Data(int first, int second) : First(first), Second(second) {}
  int First, Second;

  // Compares by position: (3, 5) does not equal (5, 3).
  bool operator==(const Entity2Data& other) const { return First == other.First && Second == other.Second; }
  std::string ToText() const override { return RecordText({{"First", First}, {"Second", Second}}); }
};

struct EntityEventData : Object {
  int EntityId = 0;

  std::string ToText() const override { return RecordText({{"EntityId", EntityId}}); }
};

struct EntityIdData : Object {
  explicit EntityIdData(int entityId = 0) : EntityId(entityId) {}
  int EntityId;
};

struct TypeIdData : Object {
  std::string TypeID;  // a construction type
};

// GameStarted, GamePaused and GameResumed have no line here and so carry nothing. Where the data
// is an int, it is the entity's id itself, which a Subscription for one entity reads directly.
CARRIES(FrameworkEvent::EntityCreated, int)
CARRIES(FrameworkEvent::EntityRemoved, int)
CARRIES(FrameworkEvent::EntityInitialized, int)
CARRIES(FrameworkEvent::SystemAdded, Ptr<GameSystem>)
CARRIES(FrameworkEvent::ComponentAdded, Ptr<EntityComponentData>)
CARRIES(FrameworkEvent::ComponentRemoved, Ptr<EntityComponentData>)
CARRIES(FrameworkEvent::ComponentEnabled, Ptr<ComponentStatusChangedEventData>)
CARRIES(FrameworkEvent::ComponentDisabled, Ptr<ComponentStatusChangedEventData>)
CARRIES(FrameworkEvent::Logging, Value)
CARRIES(FrameworkEvent::Cheat, std::string)  // one of CheatNames

}  // namespace vantor::core
