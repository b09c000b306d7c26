#pragma once
#include "game/Core/Vectors.h"

namespace vantor::core {

class IAttributeTable;

// A part of an entity's state. Its described fields are filled from attribute tables under the key "Class.Field", or under an explicit KEY.
class EntityComponent : public Object {
 public:
  // Called once the fields are filled.
  virtual void InitComponent(const IAttributeTable& attributes) {}
  FIELDS(EntityComponent)
};

// The key of a component's or system's field in attribute tables: AttributeKey<&TypeComponent::TypeId>() is "TypeComponent.TypeId".
std::string AttributeKey(const TypeInfo& type, const Member& member);
template <auto M>
const std::string& AttributeKey() {
  static const std::string key = AttributeKey(TypeOf<typename engine::detail::MemberPointer<M>::Class>(), MemberOf<M>());
  return key;
}

}  // namespace vantor::core
