#include "game/Backend/Mock/MockDecoBoost.h"

#include <unordered_set>

#include "game/Backend/ConstructionTypes/TileList.h"
#include "game/Backend/Mock/MockGameData.h"
#include "game/Features/Positioning/Utils/GridRotationUtils.h"

namespace vantor::backend::mock {

using decoboost::Boost;
using positioning::GridRotationUtils;
using Tiles = std::vector<Vector2I>;

static Tiles GetFootprint(const MockGameData& gameData, const std::string& typeId) {
  const auto* type = gameData.FindBuilding(typeId);
  return type ? constructiontypes::ConvertToTileList(type->BaseData.Shape) : Tiles();
}

static bool CanBeBoosted(const MockConstruction& building) {
  const auto& type = building.TypeId;
  return !building.IsInventory && type.starts_with("B_") && !type.starts_with("B_HQ") && !type.starts_with("B_DEV");
}

// The tiles of the map that a decoration reaches.
static std::unordered_set<Vector2I> GetRange(const MockGameData& gameData, const MockConstruction& decoration, const Boost& boost) {
  auto range = constructiontypes::ConvertToTileList(boost.ObjectShape);
  for (auto& tile : range) tile += {boost.XOffset, boost.YOffset};
  const auto size = GridRotationUtils::GetSize(GetFootprint(gameData, decoration.TypeId));
  range = GridRotationUtils::RotateAround(size, range, decoration.Rotation);
  for (auto& tile : range) tile += decoration.Position;
  return {range.begin(), range.end()};
}

MockDecoBoost::MockDecoBoost(const MockGameData& gameData, const std::map<int, MockConstruction>& constructions) {
  const auto raise = [](float& factor, float boost) { factor = std::max(factor, boost); };
  for (const auto& [id, decoration] : constructions) {
    const auto record = std::ranges::find(gameData.DecoBoosts, decoration.TypeId, &decoboost::DecoBoostResponse::Identifier);
    if (decoration.IsInventory || record == gameData.DecoBoosts.end() || record->Boosts.empty()) continue;
    const float scaling = gameData.GetScaling(decoration.TypeId, decoration.Level);
    const auto& first = record->Boosts.front();

    if (first.CreditsGainFactor > 1) {
      const auto range = GetRange(gameData, decoration, first);
      for (const auto& [buildingId, building] : constructions) {
        if (!CanBeBoosted(building)) continue;
        const auto footprint = GridRotationUtils::Rotate(GetFootprint(gameData, building.TypeId), building.Rotation);
        const bool isReached = first.ObjectShape.empty() ||
                               std::ranges::any_of(footprint, [&](Vector2I tile) { return range.contains(building.Position + tile); });
        if (isReached) raise(factors[buildingId].CreditsGain, scaling * first.CreditsGainFactor);
      }
    }

    if (first.CreditsCapacityFactor > 1)
      for (const auto& boost : record->Boosts)
        for (const auto& [buildingId, building] : constructions) {
          if (building.IsInventory || (!boost.Identifier.empty() && building.TypeId != boost.Identifier)) continue;
          raise(factors[buildingId].CreditsCapacity, scaling * first.CreditsCapacityFactor);
          if (!boost.Identifier.empty()) break;
        }
  }
}

MockDecoBoost::Factors MockDecoBoost::GetFactors(int constructionId) const {
  const auto found = factors.find(constructionId);
  return found == factors.end() ? Factors() : found->second;
}

}  // namespace vantor::backend::mock
