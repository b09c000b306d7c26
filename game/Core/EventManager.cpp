#include "game/Core/EventManager.h"

#include "game/Core/Logging/LogFactory.h"

namespace vantor::core {

static void CheckKey(EnumValue type) {
  if (!type) throw ArgumentNullError("eventType");
}

void EventManager::QueueEvent(GameEvent event) {
  CheckKey(event.EventType);
  newEvents.push_back(std::move(event));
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

void EventManager::RegisterListener(EnumValue type, EventDelegate listener) {
  CheckKey(type);
  if (!listener) throw ArgumentNullError("callback");
  listeners[type].Add(std::move(listener));
}

void EventManager::RegisterListener(EventDelegate listener) {
  if (!listener) throw ArgumentNullError("callback");
  allEventListeners.Add(std::move(listener));
}

void EventManager::RemoveListener(EnumValue type, const EventDelegate& listener) {
  CheckKey(type);
  if (auto found = listeners.find(type); found != listeners.end()) found->second.Remove(listener);
}

void EventManager::RemoveListener(const EventDelegate& listener) { allEventListeners.Remove(listener); }

void EventManager::RemoveListeners(const Object* owner) {
  for (auto& [type, list] : listeners) list.RemoveAll(owner);
  allEventListeners.RemoveAll(owner);
}

void EventManager::RemoveAllListeners() { retired.push_back(std::exchange(listeners, {})); }

void EventManager::Dispatch(const GameEvent& event) {
  try {
    allEventListeners(event);
    auto found = listeners.find(event.EventType);
    if (found == listeners.end())
      UnhandledEvent(event.EventType);
    else
      found->second(event);
  } catch (const AggregateError& error) {
    Logger(this).LogError("Game event " + event.ToText() + " caused an exception: " + error.what());
    throw;
  }
}

int EventManager::ProcessEvents(float seconds) {
  accumulatedPassedTime += seconds;
  if (isProcessing) return 0;
  struct Mark {
    bool& isSet;
    explicit Mark(bool& flag) : isSet(flag) { isSet = true; }
    ~Mark() { isSet = false; }
  } processing(isProcessing);
  retired.clear();

  int count = 0;
  for (; !newEvents.empty(); ++count) {
    const GameEvent event = std::move(newEvents.front());
    newEvents.pop_front();
    Dispatch(event);
  }
  return count + ProcessDelayed();
}

// A due event leaves the list before it is handed out, and each moment is booked once, also when a listener fails.
int EventManager::ProcessDelayed() {
  int count = 0;
  while (accumulatedPassedTime > 0) {
    const float passed = std::exchange(accumulatedPassedTime, 0);
    for (auto& delayed : delayedEvents) delayed.TimeRemaining -= passed;
    const auto due = [](const DelayedEvent& delayed) { return delayed.TimeRemaining <= 0; };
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

}  // namespace vantor::core
