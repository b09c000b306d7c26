#include "game/Backend/ConstructionAreas/ServerBackendConstructionAreas.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Constructions/ServerBackendConstructions.h"

namespace vantor::backend::constructionareas {

using constructions::ServerBackendConstructions;

std::set<std::string> ServerBackendConstructionAreas::GetLockingNeighbors(const std::string& typeId) const {
  const auto found = neighbors.find(typeId);
  if (found == neighbors.end() || areasAdjacentToBuildableArea.contains(typeId)) return {};
  return found->second;
}

void ServerBackendConstructionAreas::Init(OnSuccess<> onSuccess, OnError onError) {
  initialServerConstructions.clear();
  neighbors.clear();
  backend->GameRegistry->GetOrDefault<PresetsData>(
      "presets",
      [=, this](const PresetsData& presets) {
        FindNeighbors(presets);
        backend->Constructions->FindAll(
            [=, this](const Ptr<constructions::FindAllResponseData>& hq) {
              initialServerConstructions = hq->Constructions;
              std::set<std::string> present;
              for (const auto& [id, construction] : initialServerConstructions) present.insert(construction->TypeId);
              initialUnlockedConstructionAreaCount =
                  static_cast<int>(std::ranges::count_if(presets.Buildings, [&](const PresetBuildingData& preset) {
                    return IsConstructionArea(preset.Identifier) && !present.contains(preset.Identifier);
                  }));
              onSuccess();
            },
            onError, false);
      },
      backend->DefaultError(MessageErrorCodes::BACKEND_GET_REGISTRY));
}

// Checks every pair of adjacent tiles in the buildable part of the map.
void ServerBackendConstructionAreas::FindNeighbors(const PresetsData& presets) {
  areasAdjacentToBuildableArea.clear();
  const auto grid = LayOut(presets);
  const auto areaAt = [&](int x, int y) {
    const auto found = grid.find({x, y});
    return found == grid.end() ? std::string() : found->second;
  };
  const auto start = positioning::HqMap::BuildableStart;
  const auto end = start + positioning::HqMap::BuildableSize;
  for (int x = start.X; x < end.X; ++x)
    for (int y = start.Y; y < end.Y; ++y) {
      if (x + 1 < end.X) AddAsNeighbors(areaAt(x, y), areaAt(x + 1, y));
      if (y + 1 < end.Y) AddAsNeighbors(areaAt(x, y), areaAt(x, y + 1));
    }
}

// Which area covers which tile. The tiles of the HQ and of the streets count as building land.
ServerBackendConstructionAreas::Grid ServerBackendConstructionAreas::LayOut(const PresetsData& presets) {
  Grid grid;
  const auto& types = *backend->ConstructionTypes;
  for (const auto& preset : presets.Buildings) {
    if (preset.Identifier == types.GetHeadquarterTypeId() || preset.Identifier == types.GetStreetTypeId()) continue;
    neighbors[preset.Identifier];
    const auto type = types.GetConstructionType(preset.Identifier);
    if (!type) {
      Console::Warn("The construction area " + preset.Identifier + " is of an unknown type");
      continue;
    }
    for (const auto tile : type->Tiles) {
      auto& area = grid[Vector2I(preset.X, preset.Y) + tile];
      if (!area.empty()) Console::Error("Tile is not free, do construction areas overlap? " + preset.Identifier + " and " + area);
      area = preset.Identifier;
    }
  }
  return grid;
}

void ServerBackendConstructionAreas::AddAsNeighbors(const std::string& a, const std::string& b) {
  if (a == b) return;
  if (a.empty() || b.empty()) {
    areasAdjacentToBuildableArea.insert(a.empty() ? b : a);
    return;
  }
  neighbors[a].insert(b);
  neighbors[b].insert(a);
}

}  // namespace vantor::backend::constructionareas
