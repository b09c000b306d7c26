#pragma once
#include "game/Core/EventManager.h"

namespace vantor::core {

// Provides Listen for systems, contexts and behaviours. The method takes nothing, the GameEvent, or the event's data.
class Listening {
 protected:
  template <class... P>
  using EntityData = std::tuple_element_t<0, std::tuple<std::decay_t<P>..., int>>;

  ~Listening() = default;

  // Listen(ShopEvent::ItemBought, &ShopSystem::OnItemBought). The subscription ends when the listener is destroyed.
  template <class T, class... P>
  void Listen(typename HeardBy<P...>::Event event, void (T::*method)(P...)) {
    AddListener({event, static_cast<T*>(this), method});
  }

  // Listens only for events about this entity: their data is its id, or a record with an EntityId that is passed to the method. These
  // listeners run after those of Listen.
  template <class T, class... P>
  void ListenFor(int entityId, EventWith<EntityData<P...>> event, void (T::*method)(P...)) {
    AddListener({entityId, event, static_cast<T*>(this), method});
  }

  virtual void AddListener(const Subscription& subscription) = 0;
};

}  // namespace vantor::core
