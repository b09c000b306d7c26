/*
 * Carries game events from senders to listeners: at once, from a queue, or after a delay. All
 * three ways end in Dispatch, which calls the catch-all listeners, then those of the event, then
 * those bound to the entity it is about. ProcessEvents needs regular calls with the elapsed time;
 * it empties the queue first and only then advances the delayed events.
 */
#include "game/Core/EventManager.h"

#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::core {

static void CheckKey(EnumValue type) {
  if (!type) throw ArgumentNullError("eventType");
}

void EventManager::QueueEvent(GameEvent event) {
  CheckKey(event.EventType);
  newEvents.push_back(std::move(event));
  ++newEventCounter;
}

void EventManager::FireImmediately(const GameEvent& event) {
  CheckKey(event.EventType);
  Dispatch(event);
}

void EventManager::FireDelayed(float seconds, GameEvent event) {
  CheckKey(event.EventType);
  if (seconds > 0)
    delayedEvents.push_back({seconds, std::move(event)});
  else
    Dispatch(event);
}

void EventManager::RegisterListener(const Subscription& subscription) {
  CheckKey(subscription.Event);
  if (!subscription.Listener) throw ArgumentNullError("callback");
  auto& list = listeners[subscription.Event];
  if (!subscription.ReadEntityId) return list.All.Add(subscription.Listener);
  // One reader serves all entity listeners of an event, and the latest registration sets it, so
  // they must all read the same kind of data.
  list.ReadEntityId = subscription.ReadEntityId;
  list.ByEntity[subscription.EntityId].Add(subscription.Listener);
}

void EventManager::RemoveListener(const Subscription& subscription) {
  CheckKey(subscription.Event);
  const auto list = listeners.find(subscription.Event);
  if (list == listeners.end()) return;
  if (!subscription.ReadEntityId) return list->second.All.Remove(subscription.Listener);
  const auto ofEntity = list->second.ByEntity.find(subscription.EntityId);
  if (ofEntity != list->second.ByEntity.end()) ofEntity->second.Remove(subscription.Listener);
}

void EventManager::RegisterListener(const EventDelegate& listener) {
  if (!listener) throw ArgumentNullError("callback");
  allEventListeners.Add(listener);
}

void EventManager::RemoveListener(const EventDelegate& listener) { allEventListeners.Remove(listener); }

void EventManager::RemoveListeners(const Object* owner) {
  for (auto& [type, list] : listeners) {
    list.All.RemoveAll(owner);
    for (auto& [entityId, ofEntity] : list.ByEntity) ofEntity.RemoveAll(owner);
    std::erase_if(list.ByEntity, [](const auto& entry) { return entry.second.Count() == 0; });
  }
  allEventListeners.RemoveAll(owner);
}

void EventManager::EventListeners::Notify(const GameEvent& event) const {
  // ReadEntityId may still be null here, as only an entity listener sets it.
  if (ByEntity.empty()) return All(event);
  // A copy, because the entity's entry is erased with its last listener.
  const auto found = ByEntity.find(ReadEntityId(event.EventData));
  const auto ofEntity = found == ByEntity.end() ? Event<const GameEvent&>() : found->second;
  ErrorCollector errors;
  errors.Run([&] { All(event); });
  errors.Run([&] { ofEntity(event); });
  errors.Finish();
}

void EventManager::Dispatch(const GameEvent& event) {
  try {
    allEventListeners(event);
    // Looked up after the catch-all listeners have run, so that a listener they register is found.
    // An entry stays when its listeners are removed one by one, and then UnhandledEvent is not
    // raised.
    auto found = listeners.find(event.EventType);
    if (found == listeners.end())
      UnhandledEvent(event.EventType);
    else
      found->second.Notify(event);
  } catch (const AggregateError& error) {
    Logger(this).LogError("Game event {0} caused an exception: {1}", event.ToText(), error.what());
    throw;
  }
}

int EventManager::ProcessEvents(float seconds) {
  // Added before the check, so that time passed in by a listener's nested call reaches the outer
  // run.
  accumulatedPassedTime += seconds;
  if (isProcessing) return 0;
  struct Mark {
    bool& isSet;
    explicit Mark(bool& flag) : isSet(flag) { isSet = true; }
    // Resets the flag even if a listener throws; otherwise every later call would return 0.
    ~Mark() { isSet = false; }
  } processing(isProcessing);

  int count = 0;
  for (; !newEvents.empty(); ++count) {
    const GameEvent event = std::move(newEvents.front());
    newEvents.pop_front();
    Dispatch(event);
  }
  // With 3 events queued and the second one throwing, the counter stays 3; the next call
  // dispatches the last one and logs 3 against 1.
  if (count != newEventCounter)  // a listener has thrown, and its event is lost
    Logger(this).LogWarning("New event counter: {0} Processed events: {1}", newEventCounter, count);
  newEventCounter = 0;
  // Events that delayed listeners queue wait for the next call.
  return count + ProcessDelayed();
}

// A due event is removed before it is dispatched, and elapsed time is counted once, even if a listener throws.
int EventManager::ProcessDelayed() {
  int count = 0;
  while (accumulatedPassedTime > 0) {
    const float passed = std::exchange(accumulatedPassedTime, 0);
    // After 0.5 seconds, an event with 0.3 left is at -0.2 and due. One that a listener adds
    // during the dispatch below is not shortened by this time.
    for (auto& delayed : delayedEvents) delayed.TimeRemaining -= passed;
    const auto due = [](const DelayedEvent& delayed) { return delayed.TimeRemaining <= 0; };
    // Searches from the start each time, because erasing and a listener's FireDelayed can
    // invalidate iterators. Due events go in the order they were added, not by due time.
    for (auto next = std::ranges::find_if(delayedEvents, due); next != delayedEvents.end();
         next = std::ranges::find_if(delayedEvents, due)) {
      const GameEvent event = std::move(next->Event);
      delayedEvents.erase(next);
      ++count;
      Dispatch(event);
    }
  }
  return count;
}

void EventManager::ClearEventQueue() {
  // If 5 were queued and the second is being dispatched, 3 are dropped and the counter becomes 2,
  // which matches the final count.
  newEventCounter -= GetEventCount();  // those already dispatched still count
  newEvents.clear();
}

void EventManager::DumpEventQueue() const {
  const auto frame = "[" + std::to_string(Time::FrameCount()) + "]";
  Console::Print(frame + "[EventManager.DumpEventQueue] Dump " + std::to_string(newEvents.size()) + " events currently enqueued.");
  for (const auto& event : newEvents) {
    const auto found = listeners.find(event.EventType);
    if (found == listeners.end()) continue;
    for (const auto& listener : found->second.All.GetListeners())
      if (const auto& target = listener.GetTarget())
        Console::Print(frame + "> " + event.EventType.ToText() + " => " + TypeName(typeid(*target)));
  }
}

}  // namespace vantor::core
