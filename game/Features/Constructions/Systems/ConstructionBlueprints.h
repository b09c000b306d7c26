#pragma once
#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::backend::constructiontypes {
struct ServerConstructionType;
}

namespace vantor::constructions {

// Turns the server's construction types into blueprints, and their levels into upgrade entities.
class ConstructionBlueprints : public core::SubSystem<ConstructionSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

  // For what stands on the map although the server's table lacks it. False if this client doesn't know it either.
  bool AddUnlisted(const std::string& typeId) const;
  void CreateUpgradeEntities();
  const std::vector<int>& GetLevels(const std::string& typeId) { return constructionLevels[typeId]; }  // the upgrade entities

 private:
  using ServerConstructionType = backend::constructiontypes::ServerConstructionType;

  void OnInitConstructionTypes();
  void OnTypesLoaded();
  Ptr<core::Blueprint> CreateBlueprint(const ServerConstructionType& type) const;
  void AddDemolition(core::Blueprint& blueprint, const ServerConstructionType& type) const;
  void AddDecoBoost(core::Blueprint& blueprint, const std::string& typeId) const;

  Ptr<core::Blueprint> constructionBlueprint = New<core::Blueprint>();
  std::map<std::string, std::vector<int>> constructionLevels;
};

}  // namespace vantor::constructions
