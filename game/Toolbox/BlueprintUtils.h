#pragma once
#include "game/Core/Game.h"

namespace vantor::toolbox {

// Like ResolveParent, but an unknown parent is not an error.
bool TryResolveParent(Blueprint& blueprint, const IBlueprintManager& available);
void TryResolveParents(const IBlueprintManager& blueprints, const IBlueprintManager& available);

std::vector<int> CreateEntities(core::Game& game, const std::vector<std::string>& blueprintIds);

// Gives each blueprint its own text key, "ID.Class.Field", in those of the fields that its components have.
void UpdateLocalizationKeys(const IBlueprintManager& blueprints, const std::vector<const Member*>& localizedFields);

}  // namespace vantor::toolbox
