/*
 * Stores entity templates by id and combines each with its ancestors. ResolveParent turns a
 * ParentId into a Parent link, which GetAllComponentTypes and GetAttributeTable follow up the
 * chain, so a parent known only by id has no effect until then. The manager raises
 * BlueprintsChanged after its map has changed.
 */
#include "game/Core/Blueprint.h"

namespace vantor::core {

// The new table is flat and holds its own pairs, while Parent still points to the same blueprint.
Blueprint::Blueprint(const Blueprint& other)
    : Object(other),
      AttributeTable(New<core::AttributeTable>(*other.AttributeTable)),
      ComponentTypes(other.ComponentTypes),
      ParentId(other.ParentId),
      Parent(other.Parent) {}

std::vector<const TypeInfo*> Blueprint::GetAllComponentTypes() const {
  std::vector<const TypeInfo*> all;
  for (auto* blueprint = this; blueprint; blueprint = blueprint->Parent.Get())
    for (const auto* type : blueprint->ComponentTypes)
      if (std::ranges::find(all, type) == all.end()) all.push_back(type);
  return all;
}

Ptr<IAttributeTable> Blueprint::GetAttributeTable() const {
  // Here the caller gets the blueprint's own table, so writing to it changes the template; a
  // hierarchical result takes writes itself.
  if (!Parent) return AttributeTable;
  auto table = New<HierarchicalAttributeTable>();
  for (auto* blueprint = this; blueprint; blueprint = blueprint->Parent.Get())
    if (blueprint->AttributeTable) table->AddParent(blueprint->AttributeTable);
  return table;
}

Ptr<Blueprint> IBlueprintManager::GetBlueprint(const std::string& blueprintId) const {
  if (auto blueprint = FindBlueprint(blueprintId)) return blueprint;
  throw KeyNotFoundError("Blueprint with id '" + blueprintId + "' wasn't found.");
}

void BlueprintManager::AddBlueprint(const std::string& blueprintId, Ptr<Blueprint> blueprint) {
  if (blueprintId.empty()) throw ArgumentNullError("blueprintId", "No blueprint id provided.");
  if (!blueprint) throw ArgumentNullError("blueprint", "No blueprint provided.");
  if (!blueprints.emplace(blueprintId, std::move(blueprint)).second)
    throw ArgumentError("A blueprint with this id already exists: " + blueprintId, "blueprintId");
  BlueprintsChanged();
}

void BlueprintManager::ChangeBlueprintId(const std::string& oldBlueprintId, const std::string& newBlueprintId) {
  auto found = blueprints.find(oldBlueprintId);
  if (found == blueprints.end()) throw ArgumentError("Blueprint id '" + oldBlueprintId + "' not found.", "oldBlueprintId");
  if (blueprints.contains(newBlueprintId))
    throw ArgumentError("A blueprint with this id already exists: " + newBlueprintId, "newBlueprintId");
  // Moves the entry without copying the blueprint, since a map's keys cannot be changed in place.
  // A ParentId elsewhere that names the old id is not updated.
  auto node = blueprints.extract(found);
  node.key() = newBlueprintId;
  blueprints.insert(std::move(node));
  BlueprintsChanged();
}

bool BlueprintManager::RemoveBlueprint(const std::string& blueprintId) {
  if (!blueprints.erase(blueprintId)) return false;
  BlueprintsChanged();
  return true;
}

Ptr<Blueprint> BlueprintManager::FindBlueprint(const std::string& blueprintId) const {
  auto found = blueprints.find(blueprintId);
  return found == blueprints.end() ? nullptr : found->second;
}

void BlueprintManager::AddBlueprints(const IBlueprintManager& other) {
  // Goes through AddBlueprint, so the event is raised for each copy, and a duplicate id stops the
  // loop with the earlier copies added.
  for (const auto& [id, blueprint] : other.GetBlueprints()) AddBlueprint(id, New<Blueprint>(*blueprint));
}

void BlueprintManager::ClearBlueprints() {
  blueprints.clear();
  BlueprintsChanged();
}

void ResolveParent(Blueprint& blueprint, const IBlueprintManager& available) {
  if (blueprint.ParentId.empty() || blueprint.Parent) return;
  const auto parent = available.GetBlueprint(blueprint.ParentId);
  // Starts at the parent itself, which also catches a blueprint naming itself. If A already has
  // parent B, resolving B to A meets B again and throws before a loop forms that the chain walks
  // would never leave.
  for (auto* ancestor = parent.Get(); ancestor; ancestor = ancestor->Parent.Get())
    if (ancestor == &blueprint) throw InvalidOperationError("The blueprint is its own ancestor through '" + blueprint.ParentId + "'.");
  blueprint.Parent = parent;
}

}  // namespace vantor::core
