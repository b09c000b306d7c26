#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::core {

// An event on the bus: an enumeration value that identifies it, and its data.
struct GameEvent : Object {
  GameEvent() = default;
  template <class... Data>
  explicit GameEvent(EventWith<std::type_identity_t<Data>...> event, Data... data) : EventType(event), EventData(std::move(data)...) {}

  EnumValue EventType;
  Value EventData;

  // The data as a T; throws if it is missing or of another type.
  template <class T>
  T CastEventData() const {
    if (EventData.IsNone()) throw ArgumentNullError("eventData", "Can't cast event data because it's null");
    return EventData.As<T>();
  }
  // The data as a T, or T's default.
  template <class T>
  T CastEventDataAllowNull() const {
    return EventData.AsOr<T>({});
  }
  // "Event: ShopAction.BuyItem - Event data: …"
  std::string ToText() const override;
};

// An event for later use, such as a dialog's action.
template <class... Data>
Ptr<GameEvent> NewEvent(EventWith<std::type_identity_t<Data>...> event, Data... data) {
  return New<GameEvent>(event, std::move(data)...);
}

}  // namespace vantor::core
