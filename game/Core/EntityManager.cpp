/*
 * Keeps entities as plain ids and their components in one store per exact type. Creation takes the
 * next id, fills components from the configuration and the blueprint, and attaches them; framework
 * events are queued, while each store also raises its own events directly. RemoveEntity only
 * announces the removal and lists the id, so components can still be read until CleanUpEntities
 * takes them out. Deactivation uses the same removal but sets the components aside, so that
 * ActivateEntity can bring the entity back under its old id.
 */
#include "game/Core/EntityManager.h"

namespace vantor::core {

// --- ComponentManager

Ptr<EntityComponent> ComponentManager::GetComponent(int entityId) const {
  auto found = Components.find(entityId);
  return found == Components.end() ? nullptr : found->second;
}

void ComponentManager::AddComponent(int entityId, const Ptr<EntityComponent>& component) {
  if (!Components.emplace(entityId, component).second)
    throw InvalidOperationError("There is already a component of type " + Type.Name + " attached to entity with id " +
                                std::to_string(entityId) + ".");
  ComponentAdded(entityId, component);
}

Ptr<EntityComponent> ComponentManager::RemoveComponent(int entityId) {
  // Taken out before the event, so a listener no longer finds it here, while the node keeps it
  // alive.
  auto node = Components.extract(entityId);
  if (!node) return nullptr;
  ComponentRemoved(entityId, node.mapped());
  return node.mapped();
}

const ComponentManager* EntityManager::FindStore(const TypeInfo& type) const {
  auto found = componentManagersByType.find(&type);
  return found == componentManagersByType.end() ? nullptr : found->second;
}

ComponentManager& EntityManager::GetStore(const TypeInfo& type) {
  auto& store = componentManagersByType[&type];
  // The stores are held through unique_ptr, so the pointers in the map stay valid when the vector
  // grows.
  if (!store) store = componentManagers.emplace_back(std::make_unique<ComponentManager>(type)).get();
  return *store;
}

// --- Entities

bool EntityManager::EntityIsAlive(int entityId) const {
  if (entityId < 1) throw OutOfRangeError("Entity ids are always positive.", "entityId");
  // If the next id is 5, asking for 5 throws, while 1 to 4 get an answer.
  if (entityId >= nextEntityId) throw OutOfRangeError("Entity id " + std::to_string(entityId) + " has not yet been assigned.", "entityId");
  return entities.contains(entityId);
}

void EntityManager::CheckAlive(int entityId) const {
  if (!EntityIsAlive(entityId)) throw ArgumentError("The entity with id " + std::to_string(entityId) + " has already been removed.", "id");
}

int EntityManager::CreateEntity() { return CreateEntity(nextEntityId++); }

int EntityManager::CreateEntity(int id) {
  entities.insert(id);
  events->QueueEvent(FrameworkEvent::EntityCreated, id);
  return id;
}

int EntityManager::CreateEntity(const Ptr<Blueprint>& blueprint, const Ptr<IAttributeTable>& configuration,
                                const std::vector<const TypeInfo*>& additionalComponents) {
  const int id = CreateEntity();
  InitEntity(id, blueprint, configuration, additionalComponents);
  return id;
}

int EntityManager::CreateEntity(const std::string& blueprintId, const Ptr<IAttributeTable>& configuration) {
  return CreateEntity(BlueprintManager->GetBlueprint(blueprintId), configuration);
}

void EntityManager::InitEntity(int entityId, const Ptr<Blueprint>& blueprint, const Ptr<IAttributeTable>& configuration,
                               const std::vector<const TypeInfo*>& additionalComponents) {
  if (!blueprint) throw ArgumentNullError("blueprint", "Blueprint is null.");
  // The configuration comes first and so overrides the blueprint; if it is null, the constructor
  // skips it.
  const HierarchicalAttributeTable attributes({configuration, blueprint->GetAttributeTable()});
  auto types = blueprint->GetAllComponentTypes();
  for (const auto* type : additionalComponents)
    if (std::ranges::find(types, type) == types.end()) types.push_back(type);
  for (const auto* type : types) {
    auto component = As<EntityComponent>(type->Create());
    InitFromAttributeTable(*component, attributes, this);
    // Runs before the component is attached, so it cannot find itself on the entity yet, only
    // components of the types earlier in the list.
    component->InitComponent(attributes);
    AddComponent(entityId, component);
  }
  events->QueueEvent(FrameworkEvent::EntityInitialized, entityId);
}

void EntityManager::InitEntity(int entityId, const std::vector<Ptr<EntityComponent>>& components) {
  for (const auto& component : components) AddComponent(entityId, component);
  events->QueueEvent(FrameworkEvent::EntityInitialized, entityId);
}

void EntityManager::RemoveEntity(int entityId) {
  // An inactive entity has its removal events behind it, so dropping the kept components is
  // enough.
  if (inactiveEntities.erase(entityId)) return;
  CheckAlive(entityId);
  if (EntityIsBeingRemoved(entityId)) return;
  for (size_t i = 0; i < componentManagers.size(); ++i)
    if (auto component = componentManagers[i]->GetComponent(entityId))
      events->QueueEvent(FrameworkEvent::ComponentRemoved, New<EntityComponentData>(entityId, component));
  events->QueueEvent(FrameworkEvent::EntityRemoved, entityId);
  removedEntities.push_back(entityId);
}

// Goes on if a listener throws, because nothing would remove the others later.
void EntityManager::CleanUpEntities() {
  ErrorCollector errors;
  // Empties the list first: an entity that a listener removes during the loop waits for the next
  // call.
  for (int id : std::exchange(removedEntities, {})) {
    // A listener may add a store here, which could invalidate iterators of the vector but not an
    // index.
    for (size_t i = 0; i < componentManagers.size(); ++i) errors.Run([&] { componentManagers[i]->RemoveComponent(id); });
    entities.erase(id);
  }
  errors.Finish();
}

void EntityManager::RemoveEntities() {
  for (int id : GetEntities()) {
    if (EntityIsBeingRemoved(id)) continue;
    // Unlike RemoveEntity, this takes the components out at once and queues EntityRemoved ahead of
    // their events.
    events->QueueEvent(FrameworkEvent::EntityRemoved, id);
    for (size_t i = 0; i < componentManagers.size(); ++i)
      if (auto component = componentManagers[i]->RemoveComponent(id))
        events->QueueEvent(FrameworkEvent::ComponentRemoved, New<EntityComponentData>(id, component));
    removedEntities.push_back(id);
  }
}

void EntityManager::DeactivateEntity(int entityId) {
  if (EntityIsInactive(entityId)) return;
  CheckAlive(entityId);
  std::vector<Ptr<EntityComponent>> kept;
  for (size_t i = 0; i < componentManagers.size(); ++i)
    if (auto component = componentManagers[i]->RemoveComponent(entityId)) {
      kept.push_back(component);
      events->QueueEvent(FrameworkEvent::ComponentRemoved, New<EntityComponentData>(entityId, component));
    }
  RemoveEntity(entityId);
  // Must follow RemoveEntity, which would otherwise take the entity for inactive, discard the kept
  // components and return.
  inactiveEntities[entityId] = std::move(kept);
}

void EntityManager::ActivateEntity(int entityId) {
  const auto kept = inactiveEntities.extract(entityId);
  if (!kept) return;
  // If no clean-up has run since the deactivation, the id is still listed and the next one would
  // remove the revived entity.
  std::erase(removedEntities, entityId);
  CreateEntity(entityId);
  // The same component objects return with their state; fields are not filled again and
  // InitComponent is not called.
  InitEntity(entityId, kept.mapped());
}

// --- Components

void EntityManager::AddComponent(int entityId, const Ptr<EntityComponent>& component, bool sendEvent) {
  CheckAlive(entityId);
  if (!component) throw ArgumentNullError("component");
  // Such a class would report its base's type and land in the base's store.
  if (*component->GetType().Class != typeid(*component))
    throw InvalidOperationError(TypeName(typeid(*component)) + " has no FIELDS of its own.");
  GetStore(component->GetType()).AddComponent(entityId, component);
  if (sendEvent) events->QueueEvent(FrameworkEvent::ComponentAdded, New<EntityComponentData>(entityId, component));
}

bool EntityManager::RemoveComponent(int entityId, const TypeInfo& type) {
  CheckAlive(entityId);
  // Throws if no store exists for the type, but the method returns false if only this entity lacks
  // the component.
  if (!FindStore(type)) throw ArgumentError("A component of type " + type.Name + " has never been added before.", "componentType");
  auto component = GetStore(type).RemoveComponent(entityId);
  if (component) events->QueueEvent(FrameworkEvent::ComponentRemoved, New<EntityComponentData>(entityId, component));
  return bool(component);
}

Ptr<EntityComponent> EntityManager::GetComponent(int entityId, const TypeInfo& type, bool considerDerivedTypes) const {
  CheckAlive(entityId);
  if (!considerDerivedTypes) {
    const auto* store = FindStore(type);
    return store ? store->GetComponent(entityId) : nullptr;
  }
  // With several matches, the store created first wins.
  for (const auto& store : componentManagers)
    if (store->Type.DerivesFrom(type))
      if (auto component = store->GetComponent(entityId)) return component;
  return nullptr;
}

std::vector<Ptr<EntityComponent>> EntityManager::GetComponents(int entityId) const {
  std::vector<Ptr<EntityComponent>> found;
  for (const auto& store : componentManagers)
    if (auto component = store->GetComponent(entityId)) found.push_back(component);
  return found;
}

std::vector<int> EntityManager::EntitiesWithComponent(const TypeInfo& type) const {
  std::vector<int> found;
  // Matches the exact type only, and still includes entities that RemoveEntity has listed until
  // they are cleaned up.
  if (const auto* store = FindStore(type))
    for (const auto& [entity, component] : store->Components) found.push_back(entity);
  return found;
}

}  // namespace vantor::core
