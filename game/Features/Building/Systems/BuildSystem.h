#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"

namespace vantor::backend::constructions {
struct BuildItemResponseData;
struct BuildResponseData;
struct FinishBuildResponseData;
}  // namespace vantor::backend::constructions

namespace vantor::building {

// Sends placed and paid constructions to the server, and finishes each build when its timer ends or emeralds are spent on it.
class BuildSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  void OnRegularSystemUpdate(float seconds) override;
  FIELDS(BuildSystem, BASE(BackendSystem))

 private:
  struct Building {
    int EntityId;
    Ptr<building::BuildComponent> BuildComponent;
  };
  using BuildItemResponseData = backend::constructions::BuildItemResponseData;
  using BuildResponseData = backend::constructions::BuildResponseData;
  using FinishBuildResponseData = backend::constructions::FinishBuildResponseData;

  void OnBuildComponentAdded(int entityId, const Ptr<BuildComponent>& component);
  void OnBuildComponentRemoved(int entityId, const Ptr<BuildComponent>& component);

  void OnBuildConstruction(const Ptr<BuildConstructionData>& data);
  void OnBuilt(const Ptr<BuildConstructionData>& data, const Ptr<BuildResponseData>& answer);
  void AddConstruction(const BuildConstructionData& data, const BuildItemResponseData& item);
  void OnBuildAnswered(const std::string& typeId);
  void OnBuildRefused(const BuildConstructionData& data);

  void OnFinishBuild(const Ptr<core::EntityIdData>& data);
  void CheckWork(int entityId, int constructionId, const Ptr<backend::Purchase>& purchase);
  void OnFinishedEarly(int entityId, const FinishBuildResponseData& answer);
  void FinishNow(Building building);
  void OnBuildFinished(int entityId);
  void OnNewsOfBuilding(int entityId);

  const Building* FindBuilding(int entityId) const;

  std::vector<Building> buildings;  // including finished ones
};

}  // namespace vantor::building
