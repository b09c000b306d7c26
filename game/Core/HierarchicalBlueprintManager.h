#pragma once
#include "game/Core/Blueprint.h"

namespace vantor::core {

// Several blueprint managers as one. The first that knows an id answers; new blueprints go to the first of all.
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
