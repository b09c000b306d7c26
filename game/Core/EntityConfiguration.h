#pragma once
#include "game/Core/AttributeTable.h"

namespace vantor::core {

// Names an entity to be created. Where it stands in an attribute table, the field that it fills gets the entity's id.
struct EntityConfiguration : Object {
  std::string BlueprintId;
  Ptr<AttributeTable> Configuration = New<AttributeTable>();  // its values come before the blueprint's
  std::vector<std::string> AdditionalComponentTypes;
  FIELDS(EntityConfiguration, AdditionalComponentTypes, BlueprintId, Configuration)
};

}  // namespace vantor::core
