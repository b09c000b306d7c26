#pragma once
#include <optional>
#include <typeinfo>

#include "engine/Core/Value.h"

namespace vantor::core {

// A source location. As a defaulted parameter it identifies the caller.
struct CallSite {
  explicit CallSite(const char* file = __builtin_FILE(), int line = __builtin_LINE()) : File(file), Line(line) {}
  const char* File;
  int Line;
};

// The type of the data that an event carries or a listener takes.
struct EventDataType {
  enum class Kind { None, Any, Plain, Record };
  Kind Is = Kind::None;
  const std::type_info* Type = nullptr;   // for a record, the pointer type, which also exists for forward-declared classes
  bool (*Holds)(const Value&) = nullptr;  // for plain types
  bool MayBeMissing = false;
};

template <class T>
struct EventDataTraits {
  static EventDataType Get() {
    return {EventDataType::Kind::Plain, &typeid(T), [](const Value& data) { return data.Is<T>(); }};
  }
};
template <>
struct EventDataTraits<Value> {
  static EventDataType Get() { return {EventDataType::Kind::Any}; }
};
template <class T>
struct EventDataTraits<Ptr<T>> {
  static EventDataType Get() { return {EventDataType::Kind::Record, &typeid(T*)}; }
};
template <class T>
struct EventDataTraits<Ref<T>> : EventDataTraits<Ptr<T>> {};
template <class T>
struct EventDataTraits<std::optional<T>> {
  static EventDataType Get() {
    auto type = EventDataTraits<T>::Get();
    type.MayBeMissing = true;
    return type;
  }
};

// The table of what each event carries. A mismatch is logged as an error with the caller's file and line.
class EventData {
 public:
  static bool Declare(EnumValue event, const EventDataType& type);
  static void CheckSender(EnumValue event, const Value& data, const CallSite& caller);
  static void CheckListener(EnumValue event, const EventDataType& taken, const CallSite& caller);
};

}  // namespace vantor::core

// Declares an event's data, below its ENUM: CARRIES(DemolishAction::Demolish, Ptr<DemolishData>). A record may be forward-declared.
// Data that may be missing is std::optional<…>, data whose type varies is Value. An event without this line carries nothing.
#define CARRIES(event, ...) CARRIES_AS(__COUNTER__, event, __VA_ARGS__)
#define CARRIES_AS(number, event, ...) CARRIES_NUMBERED(number, event, __VA_ARGS__)
#define CARRIES_NUMBERED(number, event, ...)           \
  [[maybe_unused]] static const bool carries##number = \
      ::vantor::core::EventData::Declare(event, ::vantor::core::EventDataTraits<__VA_ARGS__>::Get());
