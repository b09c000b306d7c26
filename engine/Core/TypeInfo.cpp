/*
 * Builds the description of a class and keeps a table of descriptions by name. The constructor
 * hands a builder to the describe callback, which appends to Members in the order of its calls.
 * Lookups walk from a class to its bases. The registry stores plain pointers, so a registered
 * description must outlive it.
 */
#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

TypeInfo::TypeInfo(const std::type_info& type, Ptr<Object> (*create)(), void (*describe)(TypeBuilder& builder))
    : Name(TypeName(type)), Create(create), Class(&type) {
  TypeBuilder builder(*this);
  describe(builder);
}

void TypeBuilder::AddCommand(const char* name, bool hasKey, decltype(Member::Invoke) invoke, bool takesArgument) {
  type.Members.push_back({name, MemberKind::Command, nullptr, nullptr, invoke, takesArgument, hasKey});
}

void TypeBuilder::AddPlace(const char* name, bool hasKey, MemberKind kind, decltype(Member::Locate) locate, const ValueType& (*getType)()) {
  // Type is set for plain fields; properties and collections pass no getType and leave it null.
  type.Members.push_back({name, kind, getType ? &getType() : nullptr, locate, nullptr, false, hasKey});
}

const Member* TypeInfo::Find(std::string_view name) const {
  // The nearest class is searched first, so a member hides one of the same name in a base.
  for (const auto* type = this; type; type = type->Base)
    for (const auto& member : type->Members)
      if (member.Name == name) return &member;
  return nullptr;
}

bool TypeInfo::DerivesFrom(const TypeInfo& ancestor) const {
  for (const auto* type = this; type; type = type->Base)
    if (type == &ancestor) return true;
  return false;
}

static auto& Registry() {
  static std::map<std::string, const TypeInfo*, std::less<>> types;
  return types;
}

void Types::Register(const TypeInfo& type) {
  // Registering the same description again changes nothing.
  auto [place, isNew] = Registry().try_emplace(type.Name, &type);
  if (!isNew && place->second != &type) throw ArgumentError("Two classes are called " + type.Name + ".", "type");
}

const TypeInfo* Types::Find(std::string_view name) {
  auto found = Registry().find(name);
  return found == Registry().end() ? nullptr : found->second;
}

const TypeInfo& Types::Get(std::string_view name) {
  if (const auto* type = Find(name)) return *type;
  throw TypeNotFoundError("No class called " + std::string(name) + " is registered.");
}

}  // namespace vantor::engine
