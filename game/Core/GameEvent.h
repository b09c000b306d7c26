#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::core {

// An event on the bus: an enumeration value that identifies it, and its data.
struct GameEvent : Object {
  GameEvent() = default;
  GameEvent(EnumValue type, Value data = {}) : EventType(type), EventData(std::move(data)) {}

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

}  // namespace vantor::core
