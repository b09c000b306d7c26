/*
 * Remembers which data an event is declared to carry and logs an error where a sender or a
 * listener disagrees. Declarations fill one map; CheckSender and CheckListener look the event up
 * there, compare with one of the two Fits overloads and hand a mismatch to LogMismatch. The checks
 * only log, so they stop neither an event nor a registration.
 */
#include "game/Core/EventData.h"

#include <cxxabi.h>

#include <unordered_map>

#include "game/Core/Logging/LogFactory.h"

namespace vantor::core {

namespace {

using DataKind = EventDataType::Kind;

// A local static is constructed on first use, so Declare may already run while globals are being
// initialised.
std::unordered_map<EnumValue, EventDataType>& GetDeclaredData() {
  static std::unordered_map<EnumValue, EventDataType> declared;
  return declared;
}

const EventDataType& FindDeclaredData(EnumValue event) {
  static const EventDataType none;
  const auto found = GetDeclaredData().find(event);
  return found == GetDeclaredData().end() ? none : found->second;
}

// Only for a Record, whose Type describes a pointer: the cast is unchecked, and the pointee is the
// record's class.
const std::type_info& GetRecordClass(const EventDataType& type) {
  return *static_cast<const abi::__pbase_type_info*>(type.Type)->__pointee;
}

// Compares by name, because a forward-declared class has a type_info of its own in each source.
bool IsOrDerivesFrom(const std::type_info& type, const std::type_info& base) {
  if (type.name() == base.name() || std::strcmp(type.name(), base.name()) == 0) return true;
  // A class with one public, non-virtual base has this kind of type_info, other inheritance the
  // next one; a class without bases has neither and ends at false.
  if (const auto* single = dynamic_cast<const abi::__si_class_type_info*>(&type)) return IsOrDerivesFrom(*single->__base_type, base);
  if (const auto* several = dynamic_cast<const abi::__vmi_class_type_info*>(&type)) {
    const abi::__base_class_type_info* bases = several->__base_info;
    return std::any_of(bases, bases + several->__base_count, [&](const auto& each) { return IsOrDerivesFrom(*each.__base_type, base); });
  }
  return false;
}

bool Fits(const Value& data, const EventDataType& declared) {
  if (declared.Is == DataKind::Any) return true;
  if (data.IsNone()) return declared.Is == DataKind::None || declared.MayBeMissing;
  if (declared.Is == DataKind::Plain) return declared.Holds(data);
  const auto record = data.AsOr<Ptr<Object>>(nullptr);
  const Object* object = record.Get();
  // typeid looks at the object itself, so a record of a derived class fits; a null record does
  // not.
  return declared.Is == DataKind::Record && object && IsOrDerivesFrom(typeid(*object), GetRecordClass(declared));
}

bool Fits(const EventDataType& taken, const EventDataType& declared) {
  if (declared.Is == DataKind::Any) return true;
  if (taken.Is != declared.Is) return false;
  if (taken.Is == DataKind::Plain) return *taken.Type == *declared.Type;
  // Either may be the base: where EntityComponentData is declared, a listener that takes
  // ComponentStatusChangedEventData fits too.
  return IsOrDerivesFrom(GetRecordClass(taken), GetRecordClass(declared)) ||
         IsOrDerivesFrom(GetRecordClass(declared), GetRecordClass(taken));
}

std::string DescribeData(const EventDataType& type) {
  if (type.Is == DataKind::None) return "nothing";
  if (*type.Type == typeid(std::string)) return "string";
  return TypeName(type.Is == DataKind::Record ? GetRecordClass(type) : *type.Type);
}

void LogMismatch(EnumValue event, const std::string& found, const CallSite& caller) {
  Logger<EventData>().LogError("{0}:{1}: {2} carries {3}, but {4}", caller.File, caller.Line, event.ToText(),
                               DescribeData(FindDeclaredData(event)), found);
}

}  // namespace

// The first declaration of an event wins; a repeated one changes nothing and returns false.
bool EventData::Declare(EnumValue event, const EventDataType& type) { return GetDeclaredData().try_emplace(event, type).second; }

void EventData::CheckSender(EnumValue event, const Value& data, const CallSite& caller) {
  if (!Fits(data, FindDeclaredData(event))) LogMismatch(event, "is sent with " + (data ? data.GetTypeName() : "nothing"), caller);
}

void EventData::CheckListener(EnumValue event, const EventDataType& taken, const CallSite& caller) {
  if (!Fits(taken, FindDeclaredData(event))) LogMismatch(event, "its listener takes " + DescribeData(taken), caller);
}

}  // namespace vantor::core
