#include "game/Toolbox/EntityGameObjectsBehaviour.h"

#include <unordered_set>

#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Toolbox/EntityBehaviour.h"

namespace vantor::toolbox {

static void DestroyBehaviours(const SceneObject& object, const TypeInfo& type) {
  for (const auto& behaviour : std::vector(object.GetBehaviours()))
    if (&behaviour->GetType() == &type) behaviour->Destroy();
}

void EntityGameObjectsBehaviour::OnWake() { pool = World::Find<EntityObjectPool>(); }

void EntityGameObjectsBehaviour::SetupForGame(const Ptr<core::Game>& newGame) {
  game = newGame;
  if (!newGame) return;
  for (const auto& mapping : Mappings)
    if (!mapping.LogicType->DerivesFrom(TypeOf<EntityComponent>()))
      throw ArgumentError("Logic type '" + mapping.LogicType->Name + "' doesn't implement IEntityComponent.", "logicType");
  using Self = EntityGameObjectsBehaviour;
  const auto& listeners = game->EventManager;
  listeners->RegisterListener({FrameworkEvent::EntityCreated, this, &Self::OnEntityCreated});
  listeners->RegisterListener({FrameworkEvent::EntityRemoved, this, &Self::OnEntityRemoved});
  listeners->RegisterListener({FrameworkEvent::ComponentAdded, this, &Self::OnComponentAdded});
  listeners->RegisterListener({FrameworkEvent::ComponentRemoved, this, &Self::OnComponentRemoved});
  std::unordered_set<EnumValue> events;
  for (const auto& delegate : Delegates)
    if (events.insert(delegate.Event).second) listeners->RegisterListener({delegate.Event, this, &Self::OnVisualEvent});
}

Ptr<SceneObject> EntityGameObjectsBehaviour::FindEntityObject(int entityId) const {
  const auto found = entities.find(entityId);
  return found == entities.end() ? nullptr : found->second;
}

void EntityGameObjectsBehaviour::ClearEntities() {
  for (const auto& [id, object] : std::exchange(entities, {})) Release(object);
}

void EntityGameObjectsBehaviour::Release(const Ptr<SceneObject>& object) {
  if (object->IsGone()) return;
  for (const auto& mapping : Mappings) DestroyBehaviours(*object, *mapping.VisualType);
  pool ? pool->Free(object) : object->Destroy();
}

void EntityGameObjectsBehaviour::OnEntityCreated(int entityId) {
  if (entities.contains(entityId)) return Logger(this).LogError("Entity object for entity with id '{0}' already exists.", entityId);
  auto object = pool ? pool->Alloc() : nullptr;
  if (!object) {
    Logger(this).LogWarning("No entity object pool available, creating dummy entity object.");
    object = SceneObject::Create("Entity");
  }
  if (const auto entity = object->Get<EntityBehaviour>()) {
    entity->EntityId = entityId;
    entity->Game = game;
  }
  entities[entityId] = object;
}

void EntityGameObjectsBehaviour::OnEntityRemoved(int entityId) {
  const auto entry = entities.extract(entityId);
  if (!entry) return Logger(this).LogError("Entity object for entity with id '{0}' wasn't found.", entityId);
  Release(entry.mapped());
}

void EntityGameObjectsBehaviour::OnComponentAdded(const Ptr<EntityComponentData>& data) {
  const auto object = FindEntityObject(data->EntityId);
  for (const auto& mapping : Mappings)
    if (object && mapping.LogicType == &data->Component->GetType()) object->Add(As<Behaviour>(mapping.VisualType->Create()));
}

void EntityGameObjectsBehaviour::OnComponentRemoved(const Ptr<EntityComponentData>& data) {
  const auto object = FindEntityObject(data->EntityId);
  const auto mapping = std::ranges::find(Mappings, &data->Component->GetType(), &LogicToVisualMapping::LogicType);
  if (object && mapping != Mappings.end()) DestroyBehaviours(*object, *mapping->VisualType);
}

void EntityGameObjectsBehaviour::OnVisualEvent(const GameEvent& event) {
  if (const auto one = event.CastEventDataAllowNull<Ptr<EntityEventData>>()) return DelegateVisualEvent(one->EntityId, event);
  const auto two = event.CastEventDataAllowNull<Ptr<Entity2Data>>();
  if (!two)
    return Logger(this).LogError(
        "Received event {0} for visual behaviour, but event data {1} wasn't derived from EntityEventData or Entity2Data to get "
        "entity id(s).",
        event.EventType.ToText(), event.EventData.GetTypeName());
  DelegateVisualEvent(two->First, event);
  DelegateVisualEvent(two->Second, event);
}

void EntityGameObjectsBehaviour::DelegateVisualEvent(int entityId, const GameEvent& event) {
  const auto object = FindEntityObject(entityId);
  if (!object)
    return Logger(this).LogError("Received event {0} for visual behaviour, but no entity object with id {1} was found.",
                                 event.EventType.ToText(), entityId);
  for (const auto& delegate : Delegates)
    if (delegate.Event == event.EventType) object->Send(delegate.CallbackName, New<GameEvent>(event));
}

}  // namespace vantor::toolbox
