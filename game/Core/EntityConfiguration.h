#pragma once
#include "game/Core/AttributeTable.h"

namespace vantor::core {

// Describes an entity to create. Used in an attribute table, it fills its field with the new entity's id.
struct EntityConfiguration : Object {
  std::string BlueprintId;
  Ptr<AttributeTable> Configuration = New<AttributeTable>();  // overrides the blueprint's values
  std::vector<std::string> AdditionalComponentTypes;
  FIELDS(EntityConfiguration, AdditionalComponentTypes, BlueprintId, Configuration)
};

}  // namespace vantor::core
