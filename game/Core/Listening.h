#pragma once
#include "game/Core/EventManager.h"

namespace vantor::core {

// Provides Listen for systems, contexts and behaviours. The method takes nothing, the GameEvent, or the event's data.
class Listening {
 protected:
  ~Listening() = default;

  // Listen(ShopEvent::ItemBought, &ShopSystem::OnItemBought). The subscription ends when the listener is destroyed.
  template <class T, class... P>
  void Listen(EnumValue event, void (T::*method)(P...), CallSite caller = CallSite()) {
    (CheckParameter<P>(event, caller), ...);
    AddListener({event, EventDelegate(static_cast<T*>(this), method)});
  }

  // Listens only for events about this entity: their data is its id, or a record with an EntityId that is passed to the method. These
  // listeners run after those of Listen.
  template <class T, class... P>
  void ListenFor(int entityId, EnumValue event, void (T::*method)(P...), CallSite caller = CallSite()) {
    using Data = std::decay_t<std::tuple_element_t<0, std::tuple<P..., int>>>;
    CheckParameter<Data>(event, caller);
    AddListener({event, EventDelegate(static_cast<T*>(this), method), &ReadEntityId<Data>, entityId});
  }

  virtual void AddListener(Subscription subscription) = 0;

 private:
  template <class P>
  static void CheckParameter(EnumValue event, const CallSite& caller) {
    using Data = std::decay_t<P>;
    if constexpr (!std::same_as<Data, GameEvent>) EventData::CheckListener(event, EventDataTraits<Data>::Get(), caller);
  }
  template <class Data>
  static int ReadEntityId(const Value& data) {
    if constexpr (std::same_as<Data, int>)
      return data.As<int>();
    else
      return data.As<Data>()->EntityId;
  }
};

}  // namespace vantor::core
