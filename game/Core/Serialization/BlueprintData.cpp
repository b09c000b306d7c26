/*
 * Converts blueprints between the live form, which points to component types, and the stored form,
 * which names them. The attribute table is copied in both directions, so the two forms do not
 * share one.
 */
#include "game/Core/Serialization/BlueprintData.h"

namespace vantor::core::data {

Blueprint::Blueprint(const core::Blueprint& blueprint)
    : AttributeTable(New<core::AttributeTable>(*blueprint.AttributeTable)), ParentId(blueprint.ParentId) {
  for (const auto* type : blueprint.ComponentTypes) ComponentTypes.push_back(type->Name);
}

Ptr<core::Blueprint> Blueprint::Create() const {
  auto blueprint = New<core::Blueprint>();
  blueprint->AttributeTable = New<core::AttributeTable>(*AttributeTable);
  blueprint->ParentId = ParentId;
  // Component types must be registered before this, as they are looked up by name.
  for (const auto& name : ComponentTypes) blueprint->ComponentTypes.push_back(&Types::Get(name));
  return blueprint;
}

Blueprints Describe(const IBlueprintManager& manager) {
  Blueprints described;
  for (const auto& [id, blueprint] : manager.GetBlueprints()) described[id] = New<Blueprint>(*blueprint);
  return described;
}

}  // namespace vantor::core::data
