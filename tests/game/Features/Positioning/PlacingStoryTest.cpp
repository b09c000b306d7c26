#include "engine/Graphics/Camera.h"
#include "game/Features/Positioning/Contexts/PositioningContext.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::positioning {

using constructions::ConstructionContext;
using constructions::MapContext;
using test::GameDriver;
using test::Ui;

// With the finger, as a player does it.
struct PlacingStoryTest : test::PlacingFixture {
  static glm::vec2 ToScreen(const ConstructionContext& construction, Vector2I offset = {}) {
    const auto place = MapContext::CalculateBuildingWorldPosition(construction) + glm::vec3(offset.X * 2, 0, -offset.Y * 2);
    return *Camera::GetMain()->ToScreen(place);
  }
  static void Drag(const ConstructionContext& construction, Vector2I tiles) {
    Ui::Drag(ToScreen(construction), ToScreen(construction, tiles));
    GameDriver::Settle();
  }
  static Ptr<PositioningContext> Menu() {
    const auto window = shell::WindowManager::Instance->GetWindow("ringmenu");
    return window ? As<PositioningContext>(window->Context) : nullptr;
  }
  static bool CanConfirm() { return Menu()->CmdList[0]->Enabled; }
};

TEST_F(PlacingStoryTest, ABoughtDepotIsDraggedTurnedAndBuilt) {
  constexpr const char* type = "B_DEPOT_F_CAR_RW";
  const auto depot = Choose(type, 400, {155, 115});
  GameDriver::Settle();  // the camera comes to it
  ASSERT_TRUE(Menu());
  EXPECT_TRUE(CanConfirm());
  EXPECT_EQ(Menu()->CmdList.GetCount(), 3);
  EXPECT_EQ(depot->Rotation.Get(), GridRotation::East) << "its door faces the nearest street";

  Drag(*depot, {2, 0});
  EXPECT_EQ(depot->Position.Get(), Vector2I(157, 115));
  EXPECT_TRUE(CanConfirm());
  for (int i = 0; i < 6; ++i) Drag(*depot, {2, 0});  // onto the street
  EXPECT_TRUE(depot->InvalidPosition);
  EXPECT_FALSE(CanConfirm());
  EXPECT_FALSE(Ui::IsShown("Refusal")) << "A missing street is not what is wrong here.";
  for (int i = 0; i < 6; ++i) Drag(*depot, {-2, 0});
  EXPECT_TRUE(CanConfirm());

  const auto turn = Ui::Find("ringmenu/Menu/Buttons")->GetInner()[2]->GetScreenCentre();
  for (const auto direction : {GridRotation::South, GridRotation::West, GridRotation::North, GridRotation::East, GridRotation::South}) {
    Ui::Tap(turn);  // the button stays under the finger
    GameDriver::Settle();
    EXPECT_EQ(depot->Rotation.Get(), direction);
  }
  const auto place = depot->Position.Get();
  TapRingMenu("Place");
  EXPECT_FALSE(Menu());
  GameDriver::Until([] { return Find(type)->GetConstructionId() > 0; }, 60);
  EXPECT_EQ(Find(type)->Position.Get(), place);
  EXPECT_EQ(Credits(), 3600);
}

TEST_F(PlacingStoryTest, TheMenuOffersWhatApplies) {
  const struct {
    const char* Type;
    std::string Buttons;  // a minus stands for one that can't be used
    int Level;            // 0 for what has only one
  } cases[]{{"D_ANTENNA_01", "Confirm Cancel Rotate ", 1},
            {"D_HEDGE_LONG_01", "Confirm Cancel Rotate- ", 0},
            {"B_DEPOT_F_CAR_LB", "Confirm- Cancel ", 1}};  // away from the water
  for (const auto& [type, buttons, level] : cases) {
    Choose(type, 0, {157, 120});
    std::string offered;
    for (const auto& button : Menu()->CmdList) offered += button->Name.Get().substr(9) + (button->Enabled ? " " : "- ");
    EXPECT_EQ(offered, buttons) << type;
    EXPECT_EQ(Menu()->EntityLevel, level) << type;
    Send(building::BuildingContextMenuEvent::OnBuildAbort);
    GameDriver::Settle();
  }
}

TEST_F(PlacingStoryTest, ALongPressLiftsABuildingWhichReturnsWhenThePlayerCancels) {
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  const auto place = depot->Position.Get();
  const auto from = ToScreen(*depot), to = ToScreen(*depot, {-4, 2});
  Ui::Touch(TouchPhase::Began, from);
  GameDriver::Step(20);  // a long press
  EXPECT_EQ(Map().PositionedConstruction.Get(), depot);
  for (int i = 1; i <= 10; ++i) Ui::Touch(TouchPhase::Moved, glm::mix(from, to, i / 10.f));
  EXPECT_FALSE(Menu());
  Ui::Touch(TouchPhase::Ended, to);
  GameDriver::Settle();
  EXPECT_NE(depot->Position.Get(), place);
  TapRingMenu("Cancel");
  EXPECT_EQ(depot->Position.Get(), place);
  EXPECT_FALSE(Map().PositionedConstruction.Get());
}

TEST_F(PlacingStoryTest, TheBackKeyGivesItUp) {
  Choose("B_DEPOT_F_CAR_RW", 400, {155, 115});
  GameDriver::Settle();
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_FALSE(Menu());
  EXPECT_FALSE(Map().PositionedConstruction.Get());
  EXPECT_FALSE(GameDriver::IsOpen("Information"));  // would ask whether to quit
}

TEST_F(PlacingStoryTest, ATapOnABuildingWhileTheShopClosesIsForgotten) {
  Select("B_HQ");
  Choose("B_DEPOT_F_CAR_RW", 400, {155, 115});
  GameDriver::Settle();
  EXPECT_TRUE(Menu()) << "its buttons are those of the depot";
}

TEST_F(PlacingStoryTest, ASecondFingerPutsTheBuildingDown) {
  const auto depot = Choose("B_DEPOT_F_CAR_RW", 400, {155, 115});
  GameDriver::Settle();
  const auto point = ToScreen(*depot);
  Ui::Touch(TouchPhase::Began, point);
  Ui::Touch(TouchPhase::Moved, point + glm::vec2(30, 0));
  GameDriver::Step(2);
  EXPECT_FALSE(Menu());
  Ui::Touch(TouchPhase::Began, {300, 500}, 2);
  GameDriver::Step(3);
  EXPECT_TRUE(Menu());
}

TEST_F(PlacingStoryTest, ABuildingSiteIsFinishedAndMovedFromItsRingMenu) {
  constexpr const char* type = "B_DEPOT_F_CAR_RW";
  Choose(type, 400, {155, 115});
  Send(building::BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([] { return Find(type)->GetConstructionId() > 0; }, 60);
  GameDriver::Settle();
  const auto depot = Find(type);
  const auto open = [&] {
    GameDriver::TapGround(MapContext::CalculateBuildingWorldPosition(*depot));
    GameDriver::Settle();
  };
  open();
  TapRingMenu("Finish");
  Ui::Tap("ConfirmEmeraldsAction/Dialog/Frame/Content/Buttons/Pay");
  GameDriver::Until([&] { return depot->Level == 1; }, 60);

  GameDriver::Settle();
  open();
  TapRingMenu("Move");
  GameDriver::Until([] { return bool(Menu()); }, 60);
  GameDriver::Settle();
  Drag(*depot, {2, 0});
  TapRingMenu("Place");
  EXPECT_EQ(depot->Position.Get(), Vector2I(157, 115));
  EXPECT_FALSE(Map().PositionedConstruction.Get());
}

// By the border of the screen the map moves on under the resting finger.
TEST_F(PlacingStoryTest, ADragScrollsTheMap) {
  const auto depot = Choose("B_DEPOT_F_CAR_RW", 400, {155, 115});
  GameDriver::Settle();
  const auto place = depot->Position.Get();
  Ui::Touch(TouchPhase::Began, ToScreen(*depot));
  Ui::Touch(TouchPhase::Moved, {300, 360});
  Ui::Touch(TouchPhase::Moved, {20, 360});
  GameDriver::Step(5);
  const auto soon = depot->Position.Get();
  EXPECT_LT(soon.X, place.X);
  GameDriver::Step(30);
  EXPECT_LT(depot->Position.Get().X, soon.X);
  Ui::Touch(TouchPhase::Ended, {20, 360});
}

}  // namespace vantor::positioning
