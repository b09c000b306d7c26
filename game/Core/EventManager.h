#pragma once
#include <deque>
#include <unordered_map>

#include "game/Core/GameEvent.h"

namespace vantor::core {

// An event listener: it takes the GameEvent, nothing, or the event's data: OnBought(const Ptr<ItemBoughtData>& data).
using EventDelegate = Delegate<const GameEvent&>;

// A listener of one event; with ReadEntityId, only for one entity.
struct Subscription {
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
    QueueEvent(GameEvent(EnumValue(event), Value(std::move(data))...));
  }
  void FireImmediately(const GameEvent& event);
  template <class... Data>
  void FireImmediately(EventWith<std::type_identity_t<Data>...> event, Data... data) {
    FireImmediately(GameEvent(EnumValue(event), Value(std::move(data))...));
  }
  // Dispatches after this much game time, which stops during a pause; immediately if the delay is 0.
  void FireDelayed(float seconds, GameEvent event);
  template <class... Data>
  void FireDelayed(float seconds, EventWith<std::type_identity_t<Data>...> event, Data... data) {
    FireDelayed(seconds, GameEvent(EnumValue(event), Value(std::move(data))...));
  }

  void RegisterListener(Subscription subscription);
  void RemoveListener(const Subscription& subscription);
  void RegisterListener(EnumValue type, EventDelegate listener);
  void RegisterListener(EventDelegate listener);                       // for all events
  void RemoveListener(EnumValue type, const EventDelegate& listener);  // removes its most recent registration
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
