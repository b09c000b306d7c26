/*
 * Holds a fixed list of building lots for each kind of building and returns the first whose tiles
 * are all free. The order of a list is therefore the order of building.
 */
#include "tests/Support/Career/TownPlan.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/Positioning/Data/GridTileUsage.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"

namespace vantor::test {

static std::vector<TownPlan::Lot> GetLots(const std::string& typeId) {
  using enum GridRotation;
  if (TypeIdComparator::IsWaterDepot(typeId)) return {{{157, 101}, East}, {{183, 101}, East}, {{149, 101}, East}};
  if (typeId == "B_DEV") return {{{183, 115}, South}};
  if (typeId == "B_DEPOT_T_CAR_BH") return {{{183, 121}, West}};
  return {{{175, 115}, West}, {{175, 121}, West}, {{165, 127}, East}, {{175, 127}, West},
          {{165, 133}, East}, {{175, 133}, West}, {{175, 139}, West}};
}

static bool IsFree(const TownPlan::Lot& lot) {
  // A lot at (175, 115) covers x 175 to 182 and y 115 to 120, so the next can begin at y 121. Lots
  // at x 165 end at 172, just before StreetX. New lots must keep these distances.
  constexpr int width = 8, depth = 6;  // of every building, as it is turned here
  for (int y = 0; y < depth; ++y)
    for (int x = 0; x < width; ++x)
      if (!positioning::PositioningSystem::GridTileUsage->IsFree(lot.Position + Vector2I(x, y))) return false;
  return true;
}

std::optional<TownPlan::Lot> TownPlan::FindFreeLot(const std::string& typeId) {
  for (const auto& lot : GetLots(typeId))
    if (IsFree(lot)) return lot;
  return std::nullopt;
}

}  // namespace vantor::test
