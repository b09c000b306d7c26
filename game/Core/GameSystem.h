#pragma once
#include "game/Core/EntityManager.h"
#include "game/Core/Listening.h"

namespace vantor::core {

// A feature's rules. A game has one system of each class; all are initialised, updated and shut down in one fixed order.
class GameSystem : public Object, public Listening {
 public:
  Ptr<IBlueprintManager> BlueprintManager;
  Ptr<core::EntityManager> EntityManager;
  Ptr<core::EventManager> EventManager;
  float RegularUpdateRate = 0;  // seconds of fixed steps between two regular updates

  // Fills the system's described fields from the game's configuration; derived systems add their listeners after it.
  virtual void Init(const Ptr<IAttributeTable>& configuration);
  virtual void DeInit() {}
  virtual void UpdateSystem(float seconds);
  virtual void LateUpdate(float seconds) {}  // repeated for as long as it raises events
  virtual void OnRegularSystemUpdate(float seconds) {}

  FIELDS(GameSystem)

 protected:
  void AddListener(const Subscription& subscription) override { EventManager->RegisterListener(subscription); }

 private:
  float timeSinceLastRegularSystemUpdate = 0;
};

// A system that others can access directly while its game runs.
template <class T, class Base = GameSystem>
class GameSystemSingleton : public Base {
 public:
  static inline Ref<T> Instance;

  void Init(const Ptr<IAttributeTable>& configuration) override {
    if (!Instance) Instance = static_cast<T*>(this);
    Base::Init(configuration);
  }
  void DeInit() override {
    Base::DeInit();
    Instance = nullptr;
  }
};

// A part of a large system, which owns it and controls its lifetime.
template <class T>
class SubSystem : public Object, public Listening {
 public:
  explicit SubSystem(T* system) : BaseSystem(system), EventManager(system->EventManager), EntityManager(system->EntityManager) {}
  virtual void Init() {}
  virtual void DeInit() {}

 protected:
  void AddListener(const Subscription& subscription) override { EventManager->RegisterListener(subscription); }

  Ref<T> BaseSystem;
  Ptr<core::EventManager> EventManager;
  Ptr<core::EntityManager> EntityManager;
};

}  // namespace vantor::core
