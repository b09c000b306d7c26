#pragma once
#include <deque>
#include <unordered_map>

#include "game/Core/GameEvent.h"

namespace vantor::core {

using EventDelegate = Delegate<const GameEvent&>;

// The events that a listener with these parameters can take: all, unless it takes their data.
template <class... P>
struct HeardBy {
  using Event = EnumValue;
};
template <class P>
  requires(!std::same_as<std::decay_t<P>, GameEvent>)
struct HeardBy<P> {
  using Event = EventWith<std::decay_t<P>>;
};

// Tells an event to a method, which takes the GameEvent, nothing, or the event's data: OnBought(const Ptr<ItemBoughtData>& data).
class Subscription {
 public:
  template <class T, class... P>
  Subscription(typename HeardBy<P...>::Event event, std::type_identity_t<T>* listener, void (T::*method)(P...))
      : Event(event), Listener(listener, method) {}
  // Only if the event is about this entity: its data is the id, or a record with an EntityId.
  template <class T, class Data, class... P>
  Subscription(int entityId, EventWith<Data> event, std::type_identity_t<T>* listener, void (T::*method)(P...))
      : Event(event), Listener(listener, method), ReadEntityId(&ReadId<Data>), EntityId(entityId) {}

 private:
  friend class EventManager;

  template <class Data>
  static int ReadId(const Value& data) {
    if constexpr (std::same_as<Data, int>)
      return data.As<int>();
    else
      return data.As<Data>()->EntityId;
  }

  EnumValue Event;
  EventDelegate Listener;
  int (*ReadEntityId)(const Value& data) = nullptr;
  int EntityId = 0;
};

// The event bus of a game: features ask each other for work and report results through it. Catch-all listeners run before an event's own;
// each list is snapshotted when its dispatch begins.
class EventManager : public Object {
 public:
  // Dispatches later in this step, first in, first out.
  void QueueEvent(GameEvent event);
  template <class... Data>
  void QueueEvent(EventWith<std::type_identity_t<Data>...> event, Data... data) {
    QueueEvent(GameEvent(event, std::move(data)...));
  }
  void FireImmediately(const GameEvent& event);
  template <class... Data>
  void FireImmediately(EventWith<std::type_identity_t<Data>...> event, Data... data) {
    FireImmediately(GameEvent(event, std::move(data)...));
  }
  // Dispatches after this much game time, which stops during a pause; immediately if the delay is 0.
  void FireDelayed(float seconds, GameEvent event);
  template <class... Data>
  void FireDelayed(float seconds, EventWith<std::type_identity_t<Data>...> event, Data... data) {
    FireDelayed(seconds, GameEvent(event, std::move(data)...));
  }

  // RegisterListener({ShopEvent::ItemBought, this, &Shelf::OnItemBought})
  void RegisterListener(const Subscription& subscription);
  void RegisterListener(const EventDelegate& listener);   // for all events
  void RemoveListener(const Subscription& subscription);  // removes its most recent registration
  void RemoveListener(const EventDelegate& listener);
  void RemoveListeners(const Object* owner);
  void RemoveAllListeners() { listeners.clear(); }  // keeps the catch-all listeners
  Event<const EnumValue&> UnhandledEvent;           // raised for events that never had a listener

  // Dispatches the queue until it is empty and advances the delayed events. Returns the number of events dispatched.
  // Called from a listener, it only records the elapsed time.
  int ProcessEvents(float seconds = 0);
  void ClearEventQueue();
  void DumpEventQueue() const;  // to the console, with the listeners of each event
  int GetEventCount() const { return static_cast<int>(newEvents.size()); }

 private:
  struct DelayedEvent {
    float TimeRemaining;
    GameEvent Event;
  };
  struct EventListeners {
    Event<const GameEvent&> All;
    int (*ReadEntityId)(const Value& data) = nullptr;
    std::unordered_map<int, Event<const GameEvent&>> ByEntity;

    void Notify(const GameEvent& event) const;
  };

  void Dispatch(const GameEvent& event);
  int ProcessDelayed();

  std::deque<GameEvent> newEvents;
  std::vector<DelayedEvent> delayedEvents;
  std::unordered_map<EnumValue, EventListeners> listeners;
  Event<const GameEvent&> allEventListeners;
  float accumulatedPassedTime = 0;
  bool isProcessing = false;
  int newEventCounter = 0;  // how many were queued since all were dispatched
};

}  // namespace vantor::core
