#pragma once
#include <algorithm>

#include "game/Core/Blueprint.h"
#include "game/Core/EventManager.h"
#include "game/Core/FrameworkEvent.h"

namespace vantor::core {

// The components of one class, by entity.
class ComponentManager {
 public:
  explicit ComponentManager(const TypeInfo& type) : Type(type) {}
  const TypeInfo& Type;
  std::map<int, Ptr<EntityComponent>> Components;
  Event<int, const Ptr<EntityComponent>&> ComponentAdded, ComponentRemoved;  // called during the change

  Ptr<EntityComponent> GetComponent(int entityId) const;
  void AddComponent(int entityId, const Ptr<EntityComponent>& component);
  Ptr<EntityComponent> RemoveComponent(int entityId);  // null if there is none
};

// The game's entities: ids with at most one component of each class. Removal is deferred: until the step's clean-up
// a removed entity can still be read.
class EntityManager : public Object {
 public:
  EntityManager(Ref<EventManager> events) : events(std::move(events)) {}
  Ptr<IBlueprintManager> BlueprintManager;  // where blueprint ids are looked up

  int CreateEntity();
  int CreateEntity(int id);  // creates the entity with this id
  int CreateEntity(const Ptr<Blueprint>& blueprint, const Ptr<IAttributeTable>& configuration = nullptr,
                   const std::vector<const TypeInfo*>& additionalComponents = {});
  int CreateEntity(const std::string& blueprintId, const Ptr<IAttributeTable>& configuration = nullptr);
  // Creates and fills the blueprint's components; the configuration's values override the blueprint's.
  void InitEntity(int entityId, const Ptr<Blueprint>& blueprint, const Ptr<IAttributeTable>& configuration = nullptr,
                  const std::vector<const TypeInfo*>& additionalComponents = {});
  void InitEntity(int entityId, const std::vector<Ptr<EntityComponent>>& components);
  void RemoveEntity(int entityId);
  void RemoveEntities();
  void CleanUpEntities();
  void DeactivateEntity(int entityId);  // its components are stored until it is activated again
  void ActivateEntity(int entityId);

  bool EntityIsAlive(int entityId) const;
  bool EntityIsBeingRemoved(int entityId) const { return std::ranges::find(removedEntities, entityId) != removedEntities.end(); }
  bool EntityIsInactive(int entityId) const { return inactiveEntities.contains(entityId); }
  std::vector<int> GetEntities() const { return {entities.begin(), entities.end()}; }
  int GetEntityCount() const { return static_cast<int>(entities.size()); }

  void AddComponent(int entityId, const Ptr<EntityComponent>& component, bool sendEvent = true);
  template <class T>
  Ptr<T> AddComponent(int entityId) {
    auto component = New<T>();
    AddComponent(entityId, component);
    return component;
  }
  bool RemoveComponent(int entityId, const TypeInfo& type);
  template <class T>
  bool RemoveComponent(int entityId) {
    return RemoveComponent(entityId, TypeOf<T>());
  }
  // The component of exactly this class, or optionally of a derived one; null if there is none.
  Ptr<EntityComponent> GetComponent(int entityId, const TypeInfo& type, bool considerDerivedTypes = false) const;
  template <class T>
  Ptr<T> GetComponent(int entityId, bool considerDerivedTypes = false) const {
    auto component = GetComponent(entityId, TypeOf<T>(), considerDerivedTypes);
    return static_cast<T*>(component.Get());
  }
  std::vector<Ptr<EntityComponent>> GetComponents(int entityId) const;
  template <class T>
  bool TryGetComponent(int entityId, Ptr<T>& component) const {
    return bool(component = GetComponent<T>(entityId));
  }

  // Snapshots of all components of exactly this class, and of the entities that have one.
  template <class T>
  std::vector<Ptr<T>> ComponentsOfType() const {
    std::vector<Ptr<T>> found;
    if (const auto* store = FindStore(TypeOf<T>()))
      for (const auto& [entity, component] : store->Components) found.push_back(static_cast<T*>(component.Get()));
    return found;
  }
  std::vector<int> EntitiesWithComponent(const TypeInfo& type) const;
  template <class T>
  std::vector<int> EntitiesWithComponent() const {
    return EntitiesWithComponent(TypeOf<T>());
  }

  // Which of two entities has a T; 0 and null if neither does.
  template <class T>
  std::pair<int, Ptr<T>> GetEntityComponent(const Entity2Data& data) const {
    for (int id : {data.First, data.Second})
      if (auto component = GetComponent<T>(id)) return {id, component};
    return {};
  }

  // Orders two entities so that the first has an A and the second a B; nullopt if neither order fits.
  template <class A, class B>
  std::optional<Entity2Data> GetEntityComponents(const Entity2Data& data) const {
    for (const auto& pair : {data, Entity2Data(data.Second, data.First)})
      if (GetComponent<A>(pair.First) && GetComponent<B>(pair.Second)) return pair;
    return std::nullopt;
  }

  // Calls owner's methods (int entityId, const Ptr<T>& component) whenever a component of exactly class T is added or removed.
  template <class T, class Owner>
  void RegisterComponentListeners(Owner* owner, void (Owner::*onAdded)(int, const Ptr<T>&),
                                  void (Owner::*onRemoved)(int, const Ptr<T>&) = nullptr) {
    auto& store = GetStore(TypeOf<T>());
    if (onAdded) store.ComponentAdded.Add(owner, onAdded);
    if (onRemoved) store.ComponentRemoved.Add(owner, onRemoved);
  }
  template <class T>
  void RemoveComponentListeners(const Object* owner) {
    auto& store = GetStore(TypeOf<T>());
    store.ComponentAdded.RemoveAll(owner);
    store.ComponentRemoved.RemoveAll(owner);
  }

 private:
  const ComponentManager* FindStore(const TypeInfo& type) const;
  ComponentManager& GetStore(const TypeInfo& type);
  void CheckAlive(int entityId) const;

  Ref<EventManager> events;
  int nextEntityId = 1;
  std::set<int> entities;
  std::vector<int> removedEntities;  // marked for removal, in order
  std::map<int, std::vector<Ptr<EntityComponent>>> inactiveEntities;
  std::vector<std::unique_ptr<ComponentManager>> componentManagers;
  std::unordered_map<const TypeInfo*, ComponentManager*> componentManagersByType;
};

}  // namespace vantor::core
