#include "game/Backend/Mock/MockDecoBoost.h"

#include <unordered_set>

#include "game/Backend/ConstructionTypes/TileList.h"
#include "game/Backend/Mock/MockGameData.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Positioning/Data/GridRotationUtils.h"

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
  return !building.IsInventory && TypeIdComparator::IsBuilding(type) && !TypeIdComparator::IsHQ(type) &&
         !TypeIdComparator::IsDevCenter(type);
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

static void Raise(float& factor, float boost) { factor = std::max(factor, boost); }

MockDecoBoost::MockDecoBoost(const MockGameData& gameData, const Constructions& constructions) {
  for (const auto& [id, decoration] : constructions) {
    const auto record = std::ranges::find(gameData.DecoBoosts, decoration.TypeId, &decoboost::DecoBoostResponse::Identifier);
    if (decoration.IsInventory || record == gameData.DecoBoosts.end() || record->Boosts.empty()) continue;
    const float scaling = gameData.GetScaling(decoration.TypeId, decoration.Level);
    const auto& first = record->Boosts.front();
    if (first.CreditsGainFactor > 1) RaiseGain(gameData, constructions, decoration, first, scaling * first.CreditsGainFactor);
    if (first.CreditsCapacityFactor > 1)
      for (const auto& boost : record->Boosts) RaiseCapacity(constructions, boost.Identifier, scaling * first.CreditsCapacityFactor);
  }
}

void MockDecoBoost::RaiseGain(const MockGameData& gameData, const Constructions& constructions, const MockConstruction& antenna,
                              const Boost& boost, float factor) {
  const auto range = GetRange(gameData, antenna, boost);
  for (const auto& [id, building] : constructions) {
    if (!CanBeBoosted(building)) continue;
    const auto footprint = GridRotationUtils::Rotate(GetFootprint(gameData, building.TypeId), building.Rotation);
    const auto isInRange = [&](Vector2I tile) { return range.contains(building.Position + tile); };
    if (boost.ObjectShape.empty() || std::ranges::any_of(footprint, isInRange)) Raise(factors[id].CreditsGain, factor);
  }
}

void MockDecoBoost::RaiseCapacity(const Constructions& constructions, const std::string& typeId, float factor) {
  for (const auto& [id, building] : constructions) {
    if (building.IsInventory || (!typeId.empty() && building.TypeId != typeId)) continue;
    Raise(factors[id].CreditsCapacity, factor);
    if (!typeId.empty()) return;
  }
}

MockDecoBoost::Factors MockDecoBoost::GetFactors(int constructionId) const {
  const auto found = factors.find(constructionId);
  return found == factors.end() ? Factors() : found->second;
}

}  // namespace vantor::backend::mock
