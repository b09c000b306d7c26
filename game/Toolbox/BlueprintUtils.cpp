#include "game/Toolbox/BlueprintUtils.h"

namespace vantor::toolbox {

bool TryResolveParent(Blueprint& blueprint, const IBlueprintManager& available) {
  if (!blueprint.Parent && !blueprint.ParentId.empty() && !available.ContainsBlueprint(blueprint.ParentId)) return false;
  ResolveParent(blueprint, available);
  return true;
}

void TryResolveParents(const IBlueprintManager& blueprints, const IBlueprintManager& available) {
  for (const auto& [id, blueprint] : blueprints.GetBlueprints()) TryResolveParent(*blueprint, available);
}

std::vector<int> CreateEntities(core::Game& game, const std::vector<std::string>& blueprintIds) {
  std::vector<int> entities;
  for (const auto& id : blueprintIds) entities.push_back(game.EntityManager->CreateEntity(id));
  return entities;
}

void UpdateLocalizationKeys(const IBlueprintManager& blueprints, const std::vector<const Member*>& localizedFields) {
  for (const auto& [id, blueprint] : blueprints.GetBlueprints()) {
    ResolveParent(*blueprint, blueprints);
    for (const auto* type : blueprint->GetAllComponentTypes())
      for (const auto& member : type->Members)
        if (const auto key = AttributeKey(*type, member); std::ranges::count(localizedFields, &member))
          blueprint->AttributeTable->SetValue(key, id + "." + key);
  }
}

}  // namespace vantor::toolbox
