#pragma once
#include <array>
#include <optional>

#include "engine/Core/Value.h"

namespace vantor::core {

// The type of an event's data, as a constant that can be compared.
struct EventDataType {
  const void* Id = nullptr;  // null for no data
  bool MayBeMissing = false;
  bool Varies = false;

  constexpr bool Accepts(const EventDataType& data) const { return Varies || Id == data.Id || (MayBeMissing && !data.Id); }
};

template <class... Data>
struct EventDataTypeOf {
  static constexpr char Mark = 0;  // its address stands for the type
  static constexpr EventDataType Value{&Mark};
};
template <class Data>
struct EventDataTypeOf<std::optional<Data>> {
  static constexpr EventDataType Value{EventDataTypeOf<Data>::Value.Id, true};
};
template <>
struct EventDataTypeOf<engine::Value> {
  static constexpr char Mark = 0;
  static constexpr EventDataType Value{&Mark, true, true};
};
template <>
struct EventDataTypeOf<const char*> : EventDataTypeOf<std::string> {};
template <>
struct EventDataTypeOf<> {
  static constexpr EventDataType Value{};
};

// An event without a CARRIES line carries nothing.
template <class Event>
constexpr EventDataType CarriedBy(Event) {
  return {};
}

template <NamedEnum E, int... number>
constexpr std::array<EventDataType, sizeof...(number)> ListDataOf(std::integer_sequence<int, number...>) {
  return {CarriedBy(std::integral_constant<E, E(number)>())...};
}
template <NamedEnum E>
constexpr auto EventDataOf = ListDataOf<E>(std::make_integer_sequence<int, EndOf(E())>());

void ThisEventCarriesOtherData();  // only exists for the compiler's message

// Whether all events of the enumeration carry this data.
template <class E, class... Data>
concept AllCarry =
    NamedEnum<E> &&
    std::ranges::all_of(EventDataOf<E>, [](const EventDataType& event) { return event.Accepts(EventDataTypeOf<Data...>::Value); });

// An event that is sent or heard with this data. It is made from an enumerator, and only compiles if that carries such data.
template <class... Data>
class EventWith {
 public:
  EventWith() = default;  // no event
  template <NamedEnum E>
  consteval EventWith(E event) : number(static_cast<int>(event)), toValue([](int number) { return EnumValue(static_cast<E>(number)); }) {
    if (!EventDataOf<E>[number].Accepts(EventDataTypeOf<Data...>::Value)) ThisEventCarriesOtherData();
  }
  // Any of these will do, so it may be chosen at run time.
  template <AllCarry<Data...> E>
  constexpr EventWith(E event) : number(static_cast<int>(event)), toValue([](int number) { return EnumValue(static_cast<E>(number)); }) {}
  operator EnumValue() const { return toValue ? toValue(number) : EnumValue(); }
  explicit operator bool() const { return toValue; }
  bool operator==(const EventWith& other) const { return EnumValue(*this) == EnumValue(other); }

 private:
  int number = 0;
  EnumValue (*toValue)(int number) = nullptr;
};

}  // namespace vantor::core

// Declares an event's data, below its ENUM: CARRIES(DemolishAction::Demolish, Ptr<DemolishData>). A record may be forward-declared.
// Data that may be missing is std::optional<…>, data whose type varies is Value. An event without this line carries nothing.
#define CARRIES(event, ...)                                                                           \
  constexpr ::vantor::core::EventDataType CarriedBy(std::integral_constant<decltype(event), event>) { \
    return ::vantor::core::EventDataTypeOf<__VA_ARGS__>::Value;                                       \
  }
