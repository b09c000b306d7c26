#pragma once
#include "game/Core/Blueprint.h"

namespace vantor::core::data {

// A blueprint as stored in data files, with component types by name.
struct Blueprint : Object {
  Blueprint() = default;
  explicit Blueprint(const core::Blueprint& blueprint);

  Ptr<core::AttributeTable> AttributeTable = New<core::AttributeTable>();
  std::vector<std::string> ComponentTypes;
  std::string ParentId;
  FIELDS(Blueprint, AttributeTable, ComponentTypes, ParentId)

  Ptr<core::Blueprint> Create() const;  // throws for an unknown component type
};

using Blueprints = std::map<std::string, Ptr<Blueprint>>;
Blueprints Describe(const IBlueprintManager& manager);

}  // namespace vantor::core::data
