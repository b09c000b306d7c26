#include "engine/Core/Enum.h"

#include <algorithm>

#include "engine/Core/TextValue.h"

namespace vantor::engine {

// A number, a shift of two numbers, or the name of an earlier entry; several joined by "|".
static int Evaluate(const EnumType& type, std::string_view text) {
  text = Trim(text);
  if (auto bar = text.find('|'); bar != text.npos) return Evaluate(type, text.substr(0, bar)) | Evaluate(type, text.substr(bar + 1));
  if (auto shift = text.find("<<"); shift != text.npos)
    return Evaluate(type, text.substr(0, shift)) << Evaluate(type, text.substr(shift + 2));
  if (const auto* entry = type.Find(text)) return entry->Number;
  return static_cast<int>(std::stoll(std::string(text), nullptr, 0));
}

EnumType::EnumType(std::string_view name, std::string_view list) : Name(name) {
  int next = 0;
  while (!(list = Trim(list)).empty()) {
    const auto end = std::min(list.find(','), list.size());
    const auto item = list.substr(0, end);
    const auto equals = item.find('=');
    if (equals != item.npos) next = Evaluate(*this, item.substr(equals + 1));
    Entries.push_back({std::string(Trim(item.substr(0, equals))), next++});
    list.remove_prefix(std::min(end + 1, list.size()));
  }
}

const EnumType::Entry* EnumType::Find(int number) const {
  if (number >= 0 && number < static_cast<int>(Entries.size()) && Entries[number].Number == number) return &Entries[number];
  auto found = std::ranges::find(Entries, number, &Entry::Number);
  return found == Entries.end() ? nullptr : &*found;
}

const EnumType::Entry* EnumType::Find(std::string_view name) const {
  auto found = std::ranges::find(Entries, name, &Entry::Name);
  return found == Entries.end() ? nullptr : &*found;
}

std::string EnumType::ToName(int number) const {
  const auto* entry = Find(number);
  return entry ? entry->Name : std::to_string(number);
}

std::string EnumValue::ToText() const { return Type ? Type->Name + "." + Type->ToName(Number) : ""; }

}  // namespace vantor::engine
