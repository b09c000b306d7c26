#pragma once
#include "game/Core/EntityManager.h"
#include "game/Core/Listening.h"

namespace vantor::core {

// The base of plain objects that listen to events but are not systems. Their owner calls Init and DeInit.
class EventListener : public Object, public Listening {
 public:
  EventListener(Ptr<core::EventManager> eventManager, Ptr<core::EntityManager> entityManager)
      : EventManager(std::move(eventManager)), EntityManager(std::move(entityManager)) {}
  virtual void Init() {}
  virtual void DeInit() { EventManager->RemoveListeners(this); }

 protected:
  void AddListener(const Subscription& subscription) override { EventManager->RegisterListener(subscription); }

  Ptr<core::EventManager> EventManager;
  Ptr<core::EntityManager> EntityManager;
};

}  // namespace vantor::core
