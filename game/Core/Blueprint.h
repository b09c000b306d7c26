#pragma once
#include "game/Core/AttributeTable.h"

namespace vantor::core {

// The template of an entity: its components and their initial values, which override those of its parent.
class Blueprint : public Object {
 public:
  Ptr<IAttributeTable> AttributeTable = New<core::AttributeTable>();
  std::vector<const TypeInfo*> ComponentTypes;
  std::string ParentId;   // looked up in a blueprint manager
  Ptr<Blueprint> Parent;  // resolved from ParentId, or set by code

  Blueprint() = default;
  Blueprint(const Blueprint& other);  // copies the table too

  template <class... Components>
  void AddComponentTypes() {
    (ComponentTypes.push_back(&TypeOf<Components>()), ...);
  }
  std::vector<const TypeInfo*> GetAllComponentTypes() const;  // its own first, without duplicates
  Ptr<IAttributeTable> GetAttributeTable() const;             // the most derived blueprint's value wins
};

// Blueprints by id.
class IBlueprintManager : public Object {
 public:
  virtual void AddBlueprint(const std::string& blueprintId, Ptr<Blueprint> blueprint) = 0;
  virtual void ChangeBlueprintId(const std::string& oldBlueprintId, const std::string& newBlueprintId) = 0;
  virtual bool RemoveBlueprint(const std::string& blueprintId) = 0;
  virtual Ptr<Blueprint> FindBlueprint(const std::string& blueprintId) const = 0;  // null if there is none
  virtual std::vector<std::pair<std::string, Ptr<Blueprint>>> GetBlueprints() const = 0;

  bool ContainsBlueprint(const std::string& blueprintId) const { return bool(FindBlueprint(blueprintId)); }
  Ptr<Blueprint> GetBlueprint(const std::string& blueprintId) const;  // throws for an unknown id
};

class BlueprintManager : public IBlueprintManager {
 public:
  Event<> BlueprintsChanged;

  void AddBlueprint(const std::string& blueprintId, Ptr<Blueprint> blueprint) override;
  void ChangeBlueprintId(const std::string& oldBlueprintId, const std::string& newBlueprintId) override;
  bool RemoveBlueprint(const std::string& blueprintId) override;
  Ptr<Blueprint> FindBlueprint(const std::string& blueprintId) const override;
  std::vector<std::pair<std::string, Ptr<Blueprint>>> GetBlueprints() const override { return {blueprints.begin(), blueprints.end()}; }
  void AddBlueprints(const IBlueprintManager& other);  // adds copies
  void ClearBlueprints();

 private:
  std::map<std::string, Ptr<Blueprint>> blueprints;
};

// Resolves ParentId unless Parent is already set. Throws on an unknown id or a cycle.
void ResolveParent(Blueprint& blueprint, const IBlueprintManager& available);

}  // namespace vantor::core
