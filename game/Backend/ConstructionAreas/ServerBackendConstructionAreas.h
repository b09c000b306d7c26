#pragma once
#include "game/Backend/ConstructionAreas/IBackendConstructionAreas.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend::constructionareas {

class ServerBackendConstructionAreas : public ServerService<IBackendConstructionAreas> {
 public:
  using ServerService::ServerService;

  int GetInitialUnlockedConstructionAreaCount() const override { return initialUnlockedConstructionAreaCount; }
  const Constructions& GetInitialServerConstructions() const override { return initialServerConstructions; }
  void SetInitialServerConstructions(Constructions constructions) override { initialServerConstructions = std::move(constructions); }
  std::set<std::string> GetLockingNeighbors(const std::string& typeId) const override;
  void Init(OnSuccess<> onSuccess, OnError onError) override;
  bool IsConstructionArea(const std::string& typeId) const override { return neighbors.contains(typeId); }

 private:
  using Grid = std::unordered_map<Vector2I, std::string>;

  void FindNeighbors(const PresetsData& presets);
  Grid LayOut(const PresetsData& presets);
  void AddAsNeighbors(const std::string& a, const std::string& b);

  std::set<std::string> areasAdjacentToBuildableArea;
  std::map<std::string, std::set<std::string>> neighbors;  // by area
  int initialUnlockedConstructionAreaCount = 0;
  Constructions initialServerConstructions;
};

}  // namespace vantor::backend::constructionareas
