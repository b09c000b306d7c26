/*
 * Looks up named values, converts them and fills objects from them. The shared lookups rest on
 * Find, which a plain table answers from a map and a hierarchical one from its own values and then
 * its parents, so the first hit decides. InitFromAttributeTable fetches a value for each described
 * field and passes it through Resolve, which may fill a nested record by calling back or create
 * entities. Filling an object can therefore add entities as a side effect.
 */
#include "game/Core/AttributeTable.h"

#include "engine/Core/RoundTo.h"
#include "engine/Core/TextValue.h"
#include "game/Core/EntityConfiguration.h"
#include "game/Core/EntityManager.h"

namespace vantor::core {

const Value& IAttributeTable::GetValue(const std::string& key) const {
  if (const auto* value = Find(key)) return *value;
  throw KeyNotFoundError("Attribute key not found: " + key);
}

void IAttributeTable::AddValue(const std::string& key, Value value) {
  if (Contains(key)) throw ArgumentError("The key " + key + " is in the table already.", "key");
  SetValue(key, std::move(value));
}

void IAttributeTable::AddRange(const IAttributeTable& other) {
  other.ForEach([&](const std::string& key, const Value& value) { SetValue(key, value); });
}

// --- Conversions

template <class T>
static T ConvertNumber(double number) {
  if constexpr (std::is_floating_point_v<T>) {
    return static_cast<T>(number);
  } else {
    if (const auto rounded = RoundTo<T>(number)) return *rounded;
    throw OverflowError("Value was either too large or too small.");
  }
}

template <class T>
static T Convert(const Value& value) {
  // The branches are tried in order. An empty value becomes zero or false, not the caller's
  // default, which applies only to an absent key.
  return std::visit(
      [&](const auto& held) -> T {
        using Held = std::decay_t<decltype(held)>;
        if constexpr (std::is_same_v<Held, std::monostate>)
          return {};
        else if constexpr (std::is_same_v<Held, T>)
          return held;
        else if constexpr (std::is_same_v<T, bool> && std::is_arithmetic_v<Held>)
          return held != 0;
        else if constexpr (std::is_same_v<Held, bool>)
          return static_cast<T>(held);
        else if constexpr (std::is_integral_v<Held> && std::is_integral_v<T>) {
          // Bools are handled above because std::in_range does not accept them. An int64_t of
          // 3000000000 does not fit an int and throws.
          if (!std::in_range<T>(held)) throw OverflowError("Value was either too large or too small.");
          return static_cast<T>(held);
        } else if constexpr (std::is_arithmetic_v<Held>)
          return ConvertNumber<T>(held);
        else if constexpr (std::is_same_v<Held, EnumValue> && std::is_integral_v<T> && !std::is_same_v<T, bool>)
          return held.Number;
        else if constexpr (std::is_same_v<Held, std::string>)
          return FromText<T>(Trim(held));
        else
          throw InvalidCastError("Unable to cast '" + value.GetTypeName() + "' to '" + TypeName<T>() + "'");
      },
      value.GetData());
}

int IAttributeTable::GetIntOrDefault(const std::string& key, int otherwise) const {
  const auto* value = Find(key);
  return value ? Convert<int>(*value) : otherwise;
}
int64_t IAttributeTable::GetLongOrDefault(const std::string& key, int64_t otherwise) const {
  const auto* value = Find(key);
  return value ? Convert<int64_t>(*value) : otherwise;
}
float IAttributeTable::GetFloatOrDefault(const std::string& key, float otherwise) const {
  const auto* value = Find(key);
  return value ? Convert<float>(*value) : otherwise;
}
bool IAttributeTable::GetBoolOrDefault(const std::string& key, bool otherwise) const {
  const auto* value = Find(key);
  return value ? Convert<bool>(*value) : otherwise;
}

// --- The plain table

const Value* AttributeTable::Find(const std::string& key) const {
  // The pointer stays valid while other keys come and go, because std::map does not move its
  // elements.
  auto found = values.find(key);
  return found == values.end() ? nullptr : &found->second;
}

void AttributeTable::ForEach(const Visitor& visitor) const {
  for (const auto& [key, value] : values) visitor(key, value);
}

static bool AreEqual(const Value& a, const Value& b) {
  if (a == b) return true;
  // Values that differ as they stand can still match by content if both hold objects of exactly
  // the same type: plain tables, or lists of ints, floats or strings.
  const auto left = a.AsOr<Ptr<Object>>({}), right = b.AsOr<Ptr<Object>>({});
  if (!left || !right || typeid(*left) != typeid(*right)) return false;
  if (auto table = As<AttributeTable>(left)) return table->Equals(*As<AttributeTable>(right));
  const auto equalLists = [&]<class T>(T*) {
    auto list = As<List<T>>(left);
    return list && static_cast<std::vector<T>&>(*list) == static_cast<std::vector<T>&>(*As<List<T>>(right));
  };
  return equalLists(static_cast<int*>(nullptr)) || equalLists(static_cast<float*>(nullptr)) ||
         equalLists(static_cast<std::string*>(nullptr));
}

bool AttributeTable::Equals(const AttributeTable& other) const {
  return std::ranges::equal(values, other.values,
                            [](const auto& a, const auto& b) { return a.first == b.first && AreEqual(a.second, b.second); });
}

// --- The table with parents

HierarchicalAttributeTable::HierarchicalAttributeTable(const std::vector<Ptr<IAttributeTable>>& given) {
  // Skips nulls, so a caller can pass an optional table; AddParent and InsertParent throw instead.
  for (const auto& parent : given)
    if (parent) parents.push_back(parent);
}

void HierarchicalAttributeTable::AddParent(Ptr<IAttributeTable> parent) {
  InsertParent(static_cast<int>(parents.size()), std::move(parent));
}

void HierarchicalAttributeTable::InsertParent(int priority, Ptr<IAttributeTable> parent) {
  if (!parent) throw ArgumentNullError("parent", "Parent is null.");
  // A priority equal to the number of parents appends: with two parents, 0, 1 and 2 are allowed.
  if (priority < 0 || priority > static_cast<int>(parents.size()))
    throw OutOfRangeError("There is no such place among the parents.", "priority");
  parents.insert(parents.begin() + priority, std::move(parent));
}

const Value* HierarchicalAttributeTable::Find(const std::string& key) const {
  // An empty value counts as found and so hides the parents' values for the key.
  if (const auto* value = own.Find(key)) return value;
  for (const auto& parent : parents)
    if (const auto* value = parent->Find(key)) return value;
  return nullptr;
}

int HierarchicalAttributeTable::GetCount() const {
  // Two own keys and a plain parent with three give 5 even if one is shared, while ForEach visits
  // 4.
  int count = own.GetCount();
  for (const auto& parent : parents) count += parent->GetCount();
  return count;
}

void HierarchicalAttributeTable::ForEach(const Visitor& visitor) const {
  std::set<std::string> given;
  // Lets through the first value of each key. Own values come first and parents follow in order,
  // so the visitor sees what Find would return.
  const Visitor once = [&](const std::string& key, const Value& value) {
    if (given.insert(key).second) visitor(key, value);
  };
  own.ForEach(once);
  for (const auto& parent : parents) parent->ForEach(once);
}

// --- Filling objects from tables

static int CreateEntity(EntityManager* entities, const EntityConfiguration& configuration) {
  return configuration.BlueprintId.empty() ? 0 : Ptr(entities)->CreateEntity(configuration.BlueprintId, configuration.Configuration);
}

// Converts a value of the table for a field.
static Value Resolve(const ValueType& field, const Value& value, EntityManager* entities) {
  if (const auto table = value.AsOr<Ptr<IAttributeTable>>({}); table && field.Kind == ValueKind::Pointer && field.Record().Create) {
    const auto record = field.Record().Create();
    // A field that wants a table gets the given one itself, not a record filled from it.
    if (As<IAttributeTable>(record)) return value;
    InitFromAttributeTable(*record, *table, entities);
    return record;
  }
  if (const auto configuration = value.AsOr<Ptr<EntityConfiguration>>({})) {
    const int id = CreateEntity(entities, *configuration);
    // An int field takes the id; for another kind, entity 7 becomes the list {7}.
    return field.Kind == ValueKind::Int ? Value(id) : New<List<int>>(1, id);
  }
  if (const auto several = value.AsOr<Ptr<List<Ptr<EntityConfiguration>>>>({})) {
    // A configuration without a blueprint id yields 0 and is left out, so the list can be shorter
    // than the input.
    auto ids = New<List<int>>();
    for (const auto& configuration : *several)
      if (const int id = CreateEntity(entities, *configuration)) ids->push_back(id);
    return ids;
  }
  return value;
}

void InitFromAttributeTable(Object& object, const IAttributeTable& table, EntityManager* entities) {
  // Goes up through the base types, so inherited fields are filled too, with keys built from the
  // type that declares them.
  for (const auto* type = &object.GetType(); type; type = type->Base)
    for (const auto& member : type->Members) {
      if (member.Kind != MemberKind::Field) continue;
      const auto* value = table.Find(AttributeKey(*type, member));
      // An empty value is treated like a missing key and leaves the field as it was.
      if (value && !value->IsNone()) member.Type->Set(member.Locate(object), Resolve(*member.Type, *value, entities));
    }
}

}  // namespace vantor::core
