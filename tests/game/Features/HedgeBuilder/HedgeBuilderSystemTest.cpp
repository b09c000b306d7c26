/*
 * Plants hedges through the building menu and checks which model and rotation each one takes from
 * its neighbours. Plant runs the whole placing sequence, and GetLook turns a hedge's model name
 * and rotation into a short text. The single test adds hedges step by step and then moves one,
 * since old and new neighbours both have to change.
 */
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::hedgebuilder {

using building::BuildingContextMenuEvent;
using test::GameDriver;

struct HedgeBuilderSystemTest : test::PlacingFixture {
  static void Plant(Vector2I place) {
    Choose("D_HEDGE_LONG_01", 30 + Count("D_HEDGE_LONG_01"), place);
    Send(BuildingContextMenuEvent::OnBuildConfirm);
    GameDriver::Step(5);
    Send(BuildingContextMenuEvent::OnBuildAbort);  // the next one is offered at once
    GameDriver::Step(5);
  }
  // "SINGLE North"
  static std::string GetLook(Vector2I place) {
    for (const auto& hedge : Map().Constructions) {
      if (hedge->TypeId.Get() != "D_HEDGE_LONG_01" || hedge->Position.Get() != place) continue;
      const std::string model = hedge->Visualization;
      // Cuts the fixed beginning and end off the model's name: D_HEDGE_SYSTEM_SINGLE_01 becomes
      // SINGLE.
      constexpr size_t begin = std::string_view("D_HEDGE_SYSTEM_").size(), end = std::string_view("_01").size();
      return model.substr(begin, model.size() - begin - end) + " " + std::string(ToName(hedge->Rotation.Get()));
    }
    return "none";
  }
};

TEST_F(HedgeBuilderSystemTest, HedgesJoinTheirNeighbours) {
  Plant({157, 115});
  EXPECT_EQ(GetLook({157, 115}), "SINGLE North");
  Plant({158, 115});
  Plant({159, 115});
  EXPECT_EQ(GetLook({157, 115}), "ONESIDED North");
  EXPECT_EQ(GetLook({158, 115}), "TWOSIDED South");
  EXPECT_EQ(GetLook({159, 115}), "ONESIDED South");
  Plant({158, 116});
  EXPECT_EQ(GetLook({158, 115}), "TCROSSING South");
  Plant({158, 114});
  EXPECT_EQ(GetLook({158, 115}), "CROSSING North");

  // One is moved away.
  auto request = New<positioning::StartPositioningData>();
  // Positioning works on an entity id, so the hedge is looked up by its place first.
  for (const auto& hedge : Map().Constructions)
    if (hedge->Position.Get() == Vector2I(159, 115)) request->EntityId = hedge->EntityId;
  Send(positioning::PositioningAction::StartPositioning, request);
  auto target = New<positioning::ChangePositionData>();
  // From {159, 115} to {159, 116}: {158, 115} keeps three neighbours, {158, 116} now has two at a
  // right angle and the moved hedge has one.
  target->Position = {159, 116};
  Send(positioning::PositioningAction::ChangePosition, target);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Step(5);
  EXPECT_EQ(GetLook({158, 115}), "TCROSSING West");
  EXPECT_EQ(GetLook({158, 116}), "CORNER West");
  EXPECT_EQ(GetLook({159, 116}), "ONESIDED South");
}

}  // namespace vantor::hedgebuilder
