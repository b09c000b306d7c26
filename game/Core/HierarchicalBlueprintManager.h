#pragma once
#include "game/Core/Blueprint.h"

namespace vantor::core {

// Combines several blueprint managers. Lookups use the first that knows the id; new blueprints go to the first manager.
class HierarchicalBlueprintManager : public IBlueprintManager {
 public:
  explicit HierarchicalBlueprintManager(std::vector<Ptr<IBlueprintManager>> children) : Children(std::move(children)) {}
  std::vector<Ptr<IBlueprintManager>> Children;

  void AddBlueprint(const std::string& blueprintId, Ptr<Blueprint> blueprint) override;
  void ChangeBlueprintId(const std::string& oldBlueprintId, const std::string& newBlueprintId) override;
  bool RemoveBlueprint(const std::string& blueprintId) override;
  Ptr<Blueprint> FindBlueprint(const std::string& blueprintId) const override;
  std::vector<std::pair<std::string, Ptr<Blueprint>>> GetBlueprints() const override;
};

}  // namespace vantor::core
