#pragma once
#include "engine/Core/TextFormat.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

// A player who spends some time in the HQ.
class HqFixture : public PlacingFixture {
 protected:
  static void Tap(const ConstructionContext& construction) {
    Send(positioning::PositioningEvent::PositioningForced, construction.EntityId.Get());
    GameDriver::Settle();
    GameDriver::TapGround(constructions::MapContext::CalculateBuildingWorldPosition(construction));
    GameDriver::Settle();
  }

  // All that the player owns, a line each.
  static std::vector<std::string> ListPossessions() {
    std::vector<std::string> lines = {Format("{0} credits", Credits()),
                                      Format("{0} emeralds", GameDriver::Read("RescueBase.Region.EMeralds").As<int>())};
    for (const auto& owned : Map().Constructions)
      lines.push_back(Describe(owned->GetConstructionId(), owned->TypeId, owned->Level, owned->Position, owned->Rotation));
    std::ranges::sort(lines);
    return lines;
  }
  static std::string Describe(int id, const std::string& typeId, int level, Vector2I position, GridRotation rotation) {
    if (typeId.starts_with("D_HEDGE")) rotation = {};  // on the screen a hedge turns to its neighbours
    return Format("{0} {1} of level {2} at {3} {4}, {5}", id, typeId, level, position.X, position.Y, ToName(rotation));
  }
  static std::vector<std::string> Differences(const std::vector<std::string>& a, const std::vector<std::string>& b) {
    std::vector<std::string> lines;
    std::ranges::set_symmetric_difference(a, b, std::back_inserter(lines));
    return lines;
  }
};

}  // namespace vantor::test
