#pragma once
#include "game/Core/EntityManager.h"

namespace vantor::core {

// The base of plain objects that hear events without being systems. Their owner calls Init and DeInit.
class EventListener : public Object {
 public:
  EventListener(Ptr<core::EventManager> eventManager, Ptr<core::EntityManager> entityManager)
      : EventManager(std::move(eventManager)), EntityManager(std::move(entityManager)) {}
  virtual void Init() {}
  virtual void DeInit() { EventManager->RemoveListeners(this); }

 protected:
  template <class T, class... P>
  void Listen(EnumValue event, void (T::*method)(P...)) {
    EventManager->RegisterListener(event, EventDelegate(static_cast<T*>(this), method));
  }

  Ptr<core::EventManager> EventManager;
  Ptr<core::EntityManager> EntityManager;
};

}  // namespace vantor::core
