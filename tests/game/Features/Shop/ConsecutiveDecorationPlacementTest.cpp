#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Shop/Utils/ConsecutiveDecorationPlacement.h"

namespace vantor::shop {

using constructions::ConsecutiveDecorationData;

struct Offers : Object {
  std::vector<Vector2I> Positions;
  void OnOffer(const Ptr<ConsecutiveDecorationData>& offer) { Positions.push_back(offer->Position); }
};

TEST(ConsecutiveDecorationPlacementTest, ARowGoesOnAsItWasBegun) {
  const auto events = New<core::EventManager>();
  const auto offers = New<Offers>();
  events->RegisterListener({constructions::ConstructionEvent::ConsecutiveDecorationPlaced, offers.Get(), &Offers::OnOffer});
  positioning::GridTileUsage grid({230, 252});
  const auto place = [&](Vector2I position, const std::string& typeId = "D_HEDGE_LONG_01") {
    grid.SetTileUsage(position, 1);
    ConsecutiveDecorationPlacement::FireNext(*events, position, 1, typeId, grid);
    events->ProcessEvents();
    return offers->Positions.back();
  };
  EXPECT_EQ(place({150, 110}), Vector2I(151, 110)) << "to the east at first";
  EXPECT_EQ(place({150, 111}), Vector2I(150, 112));
  EXPECT_EQ(place({151, 120}), Vector2I(152, 120)) << "a new row";
  grid.SetTileUsage({160, 131}, 1);
  EXPECT_EQ(place({160, 130}), Vector2I(160, 129)) << "away from its only neighbour";
  EXPECT_EQ(place({170, 130}, "D_TREE_01"), Vector2I(160, 129)) << "trees make no rows";
}

}  // namespace vantor::shop
