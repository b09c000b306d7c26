/*
 * Presents a list of blueprint managers as one and asks them in the order of Children. That order
 * is the precedence: finding, renaming and removing stop at the first child that succeeds, so an
 * id in two children resolves to the earlier one.
 */
#include "game/Core/HierarchicalBlueprintManager.h"

namespace vantor::core {

void HierarchicalBlueprintManager::AddBlueprint(const std::string& blueprintId, Ptr<Blueprint> blueprint) {
  if (Children.empty()) throw InvalidOperationError("No child blueprint manager to add blueprint to!");
  Children.front()->AddBlueprint(blueprintId, std::move(blueprint));
}

void HierarchicalBlueprintManager::ChangeBlueprintId(const std::string& oldBlueprintId, const std::string& newBlueprintId) {
  for (const auto& child : Children)
    if (child->ContainsBlueprint(oldBlueprintId)) return child->ChangeBlueprintId(oldBlueprintId, newBlueprintId);
  throw ArgumentError("Blueprint id '" + oldBlueprintId + "' not found.", "oldBlueprintId");
}

bool HierarchicalBlueprintManager::RemoveBlueprint(const std::string& blueprintId) {
  // Stops at the first child that removes the id. If a later child has it too, FindBlueprint
  // returns that one from then on.
  return std::ranges::any_of(Children, [&](const auto& child) { return child->RemoveBlueprint(blueprintId); });
}

Ptr<Blueprint> HierarchicalBlueprintManager::FindBlueprint(const std::string& blueprintId) const {
  for (const auto& child : Children)
    if (auto blueprint = child->FindBlueprint(blueprintId)) return blueprint;
  return nullptr;
}

std::vector<std::pair<std::string, Ptr<Blueprint>>> HierarchicalBlueprintManager::GetBlueprints() const {
  std::vector<std::pair<std::string, Ptr<Blueprint>>> all;
  // Unlike FindBlueprint, this doesn't filter by precedence: an id held by two children is listed
  // twice, the earlier child's entry first.
  for (const auto& child : Children)
    for (auto& entry : child->GetBlueprints()) all.push_back(std::move(entry));
  return all;
}

}  // namespace vantor::core
