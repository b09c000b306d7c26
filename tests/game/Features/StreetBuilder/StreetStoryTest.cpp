#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Constructions/Systems/StreetConnections.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Data/GridRotationUtils.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/StreetBuilder/Contexts/StreetsContext.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/UI/RingMenu/RingMenuContext.h"
#include "tests/Support/Haste.h"
#include "tests/Support/View.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::streetbuilder {

using building::BuildingContextMenuEvent;
using constructions::ConstructionContext;
using test::GameDriver;
using test::Ui;

struct StreetStoryTest : test::PlacingFixture {
  static const auto& GetTempStreet() { return test::Story::Root()->Streets->TempStreet; }
  static Ptr<ConstructionContext> FindStreet(Vector2I position) {
    for (const auto& construction : Map().Constructions)
      if (construction->TypeId.Get() == "D_STREET_01" && construction->Position.Get() == position) return construction;
    return nullptr;
  }

  static glm::vec3 ToScene(Vector2I street) { return constructions::GridWorldConverter().ToWorldPosition(street + Vector2I(1, 1)); }
  static void SetHandle(Vector2I street) { Send(StreetBuildingEvent::SetHandle, ToScene(street)); }
  static void MoveHandle(Vector2I way) {
    auto data = New<positioning::MovePositionData>();
    data->Move = data->MoveX4 = way;
    Send(StreetBuildingEvent::MoveSelectedHandel, data);
  }
  static Ptr<ui::RingMenuContext> Menu() { return As<ui::RingMenuContext>(ui::RingMenuContext::RingMenu->Context); }

  // The shapes of the pieces, from the upper left on.
  static std::vector<std::string> GetDrawnStreet() {
    std::map<std::pair<int, int>, std::string> pieces;
    for (const auto& piece : GetTempStreet()) {
      const Vector2I position = piece->Position;
      pieces[{position.Y, position.X}] = piece->Visualization.Get().substr(std::string("D_STREET_").size());
    }
    std::vector<std::string> shapes;
    for (const auto& [position, shape] : pieces) shapes.push_back(shape);
    return shapes;
  }
};

TEST_F(StreetStoryTest, APlayerDrawsAStreetToHisDepot) {
  Choose("B_DEPOT_F_CAR_RW", 400, {159, 116}, GridRotation::East);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  Send(positioning::PositioningEvent::PositioningForced, FindStreet({173, 119})->EntityId.Get());
  GameDriver::Settle();
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  EXPECT_TRUE(depot->NotConnectedToExit);
  const int credits = Credits();

  Ui::Tap("HUD_HQ/Roads");
  Ui::Tap(ToScreen({168, 120}));  // too short to begin a street
  DragLong({168, 120}, {171, 120});
  Ui::Tap(ToScreen({168, 124}));
  DragLong({170, 120}, {175, 120});
  EXPECT_EQ(GetDrawnStreet(), (std::vector<std::string>{"DEADEND_O", "O", "O", "DEADEND_W"}));
  TapRingMenu("Place");
  GameDriver::Until([&] { return GetDrawnStreet().empty(); });
  EXPECT_FALSE(Ui::IsShown("ringmenu"));
  EXPECT_FALSE(depot->NotConnectedToExit);
  EXPECT_EQ(FindStreet({167, 119})->Visualization.Get(), "D_STREET_DEADEND_O");
  EXPECT_EQ(FindStreet({173, 119})->Visualization.Get(), "D_STREET_T_CROSSING_W");
  EXPECT_EQ(Credits(), credits);

  DragLong({168, 120}, {168, 124});  // the mode has stayed on for a corner
  Ui::Tap("HUD_HQ/Roads");           // a green tick
  GameDriver::Until([&] { return GetDrawnStreet().empty(); });
  EXPECT_TRUE(FindStreet({167, 123}));
  EXPECT_FALSE(GameDriver::Read("UI.IsInStreetBuildMode").As<bool>());
}

struct SlowStreetStory : StreetStoryTest {
  test::GameServer server;
};

TEST_F(SlowStreetStory, ThePlayerGoesOnBeforeTheStreetIsBuilt) {
  Send(positioning::PositioningEvent::PositioningForced, FindStreet({173, 119})->EntityId.Get());
  GameDriver::Settle();
  Ui::Tap("HUD_HQ/Roads");
  DragLong({170, 120}, {175, 120});
  server.FramesToAnswer = 300;
  Send(StreetBuildingEvent::OnBuildConfirm);
  EXPECT_FALSE(FindStreet({169, 119}));
  GameDriver::Step(30);
  EXPECT_TRUE(GameDriver::Read("UI.ShopButtonInteractable").As<bool>());
  Ui::Tap(ToScreen({168, 110}));
  EXPECT_TRUE(Find("B_DEPOT_F_CAR_RW")->IsSelected);
  EXPECT_FALSE(FindStreet({169, 119}));
  GameDriver::Until([] { return bool(FindStreet({169, 119})); }, 400);
}

TEST_F(StreetStoryTest, ADoubleTapMarksAStreetForRemoval) {
  Ui::Tap("HUD_HQ/RemoveRoads");
  GameDriver::Settle();
  const auto street = ToScreen({174, 110});
  Ui::Tap(street);
  GameDriver::Step(2);
  test::TapInHaste(street);
  GameDriver::Settle();
  EXPECT_TRUE(FindStreet({173, 109})->ReadyToDestroy);
  Ui::Tap(street);
  GameDriver::Settle();
  EXPECT_FALSE(FindStreet({173, 109})->ReadyToDestroy);
}

TEST_F(StreetStoryTest, ADepotLosesItsWayWithTheStreetsThatThePlayerRemoves) {
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  EXPECT_FALSE(depot->NotConnectedToExit);
  Ui::Tap("HUD_HQ/RemoveRoads");
  DragLong({174, 110}, {174, 112});
  EXPECT_TRUE(FindStreet({173, 109})->ReadyToDestroy);
  EXPECT_TRUE(FindStreet({173, 111})->ReadyToDestroy);
  EXPECT_FALSE(FindStreet({173, 113})->ReadyToDestroy);
  TapRingMenu("Remove");
  GameDriver::Until([&] { return !FindStreet({173, 109}); });
  EXPECT_TRUE(depot->NotConnectedToExit);
  EXPECT_EQ(FindStreet({173, 113})->Visualization.Get(), "D_STREET_CURVE_O");
  EXPECT_FALSE(Ui::IsShown("ringmenu"));

  GameDriver::Kill();
  Enter();
  EXPECT_FALSE(FindStreet({173, 111}));
}

TEST_F(StreetStoryTest, TapsMarkStreetsForRemoval) {
  Send(operations::RealTimeOperationEvent::SetEntityName, "Unit.NEF");  // the last operation's last unit
  Ui::Tap("HUD_HQ/RemoveRoads");
  for (const Vector2I tile : {Vector2I(174, 110), Vector2I(174, 112), Vector2I(174, 114), Vector2I(174, 114)}) {  // the third by mistake
    Ui::Tap(ToScreen(tile));
    GameDriver::Settle();
  }
  EXPECT_FALSE(Ui::IsShown("Titles/Title"));
  const auto before = ToScreen({174, 110});
  test::View::Drag({-40, 0});
  EXPECT_LT(ToScreen({174, 110}).x, before.x) << "the map can be scrolled to the next street";
  Ui::Tap("HUD_HQ/RemoveRoads");  // a green tick by now
  GameDriver::Until([] { return !FindStreet({173, 109}) && !FindStreet({173, 111}); });
  EXPECT_TRUE(FindStreet({173, 113}));
}

TEST_F(StreetStoryTest, WhoeverTapsSomethingElseIsToldThatOnlyStreetsCanBeRemoved) {
  const Vector2I depot(168, 110), tree(168, 116);
  Choose("D_TREE_01", 100, tree);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  Ui::Tap("HUD_HQ/RemoveRoads");
  GameDriver::Settle();
  for (const auto& tile : {depot, tree}) {
    Ui::Tap(ToScreen(tile));
    GameDriver::Settle();
    EXPECT_EQ(GameDriver::Read("RescueBase.Supervisors.HintText").As<std::string>(), "Hud.RemoveRoads.OnlyRoads");
    GameDriver::Picture("only-streets");
    Send(supervisors::SupervisorsEvent::ShowHintSmall, std::string("Hud.RemoveRoads"));
  }
  Ui::Tap(ToScreen({174, 110}));
  GameDriver::Settle();
  EXPECT_TRUE(FindStreet({173, 109})->ReadyToDestroy) << "the player goes on";
}

// Streets lie on every second tile only.
TEST_F(StreetStoryTest, AStreetReachesTheGateOfADepotOnAnyTile) {
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  const Vector2I size = depot->SizeInTiles;
  for (const auto& [rotation, corner] : {std::pair(GridRotation::North, Vector2I(160, 118)),
                                         {GridRotation::East, {156, 118}},
                                         {GridRotation::South, {160, 114}},
                                         {GridRotation::West, {161, 118}}}) {
    for (const Vector2I offset : {Vector2I(0, 0), Vector2I(1, 0), Vector2I(0, 1), Vector2I(1, 1)}) {
      const auto place = corner + offset;
      auto move = New<positioning::StartPositioningData>();
      move->EntityId = depot->EntityId;
      move->StartPosition = place;
      move->StartRotation = rotation;
      Send(positioning::PositioningAction::StartPositioning, move);
      Send(BuildingContextMenuEvent::OnBuildConfirm);

      const auto ahead = positioning::GridRotationUtils::GetDirection(rotation);
      const auto door = constructions::StreetConnections::CalculateDoorPosition({3, 0}, rotation, size.X - 1, size.Y - 1);
      const int streets = Count("D_STREET_01");
      Send(StreetBuildingEvent::SetHandle, constructions::GridWorldConverter().ToWorldPosition(place + door) + glm::vec3(1, 0, -1));
      MoveHandle(ahead * 2);
      EXPECT_FALSE(GetTempStreet()[0]->InvalidPosition);
      Send(StreetBuildingEvent::OnBuildConfirm);
      GameDriver::Until([&] { return Count("D_STREET_01") == streets + 2; });
      EXPECT_TRUE(depot->ConnectedToStreet) << ToName(rotation) << Value(place).ToText();
      for (int i = 0; i < 2; ++i) {
        auto removed = New<demolishing::DemolishData>();
        removed->EntityId = Find("D_STREET_01")->EntityId;
        Send(demolishing::DemolishAction::Demolish, removed);
      }
      GameDriver::Settle();
    }
  }
}

TEST_F(StreetStoryTest, AStreetFollowsItsHandle) {
  const struct {
    std::vector<Vector2I> Ways;
    std::vector<std::string> Pieces;
  } cases[]{
      {{}, {"DEADEND_DOUBLE"}},
      {{{2, 0}}, {"DEADEND_O", "DEADEND_W"}},
      {{{0, -4}}, {"DEADEND_S", "S", "DEADEND_N"}},
      {{{6, 2}}, {"DEADEND_O", "O", "O", "DEADEND_W"}},
      {{{4, 0}, {0, 2}}, {"DEADEND_O", "O", "CURVE_S", "DEADEND_N"}},
      {{{0, 2}, {-2, 0}, {0, 2}}, {"DEADEND_S", "CURVE_O", "CURVE_W", "DEADEND_N"}},
      {{{4, 0}, {0, 2}, {0, -2}}, {"DEADEND_O", "O", "DEADEND_W"}},
      {{{4, 0}, {-4, 0}}, {"DEADEND_DOUBLE"}},
      {{{4, 4}}, {"DEADEND_DOUBLE"}},
  };
  Send(StreetBuildingEvent::StartStreetBuilding);
  for (const auto& [ways, pieces] : cases) {
    SetHandle({181, 121});
    SetHandle({185, 121});  // there is only one street at a time
    for (const auto& way : ways) MoveHandle(way);
    EXPECT_EQ(GetDrawnStreet(), pieces);
    Send(StreetBuildingEvent::OnBuildAbort);
    EXPECT_TRUE(GetDrawnStreet().empty());
  }
}

TEST_F(StreetStoryTest, AHandleThatWasOnlyPutDownGoesAgain) {
  Send(StreetBuildingEvent::StartStreetBuilding);
  SetHandle({180, 122});
  EXPECT_EQ(GetTempStreet()[0]->Position, Vector2I(181, 123));
  Send(StreetBuildingEvent::DeselectHandel);
  EXPECT_TRUE(GetDrawnStreet().empty());
  EXPECT_FALSE(Ui::IsShown("ringmenu"));
}

TEST_F(StreetStoryTest, AStreetOnlyLeadsOverFreeLandAndOtherStreets) {
  const struct {
    Vector2I From, Way;
    bool IsInvalid;
    Vector2I End;  // once the finger has let go
    bool CanBeBuilt;
  } cases[]{
      {{179, 121}, {4, 0}, false, {183, 121}, true},   {{179, 121}, {-10, 0}, false, {169, 121}, true},  // over a street
      {{181, 125}, {4, 0}, false, {185, 125}, true},                                                     // out of a building
      {{185, 119}, {0, -14}, true, {185, 105}, false},                                                   // through the HQ
      {{185, 119}, {0, -8}, true, {185, 113}, true},                                                     // to its door
      {{185, 101}, {0, -2}, true, {185, 101}, true},                                                     // into the water
      {{183, 125}, {0, 4}, true, {183, 127}, true},                                                      // into the woods
  };
  for (const auto& [from, way, isInvalid, end, canBeBuilt] : cases) {
    Send(StreetBuildingEvent::StartStreetBuilding);
    SetHandle(from);
    MoveHandle(way);
    EXPECT_EQ(GetTempStreet()[0]->InvalidPosition, isInvalid) << Value(from).ToText();
    Send(StreetBuildingEvent::DeselectHandel);
    GameDriver::Settle();
    EXPECT_EQ(GetTempStreet()[1]->Position.Get(), end);
    EXPECT_EQ(Menu()->CmdList[0]->Enabled, canBeBuilt) << Value(from).ToText();
    Send(StreetBuildingEvent::OnBuildAbort);
    GameDriver::Settle();
    EXPECT_FALSE(Ui::IsShown("ringmenu"));
  }
}

TEST_F(StreetStoryTest, TheTutorialsStreetHasItsPlace) {
  TutorialState::IsTutorialActive = true;
  TutorialState::CurrentStep = tutorial::MainStep::FirstDepots;
  Send(StreetBuildingEvent::SetHandle, glm::vec3(-34, 0, 46));
  MoveHandle({-112, -112});
  EXPECT_EQ(GetTempStreet().GetCount(), 13);
  for (const auto& piece : GetTempStreet()) EXPECT_TRUE(TutorialState::IsValidStreetPosition(piece->Position));
}

// Whenever the program dies, the whole street is there or nothing of it.
TEST_F(StreetStoryTest, AKilledProgramLeavesNoHalfStreet) {
  for (int frames = 0; frames < 4; ++frames) {
    const int streets = Count("D_STREET_01");
    SetHandle({183 + 2 * frames, 117});
    MoveHandle({0, 6});
    Events()->QueueEvent(StreetBuildingEvent::OnBuildConfirm);
    GameDriver::Step(frames);
    GameDriver::Kill();
    Enter();
    EXPECT_THAT(Count("D_STREET_01") - streets, ::testing::AnyOf(0, 4)) << frames;
  }
}

}  // namespace vantor::streetbuilder
