#include "game/Features/Constructions/Contexts/DecoBoostContexts.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Ground/Events/GroundEvents.h"
#include "game/Features/Positioning/Data/HqMap.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Shell/EntityGameObjectMap.h"
#include "game/UI/ScreenPlan.h"
#include "tests/Support/View.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::positioning {

using building::BuildingContextMenuEvent;
using test::GameDriver;
using test::Ui;

struct PositioningSystemTest : test::PlacingFixture {
  static void TakeUp(int entityId) {
    auto request = New<StartPositioningData>();
    request->EntityId = entityId;
    Send(PositioningAction::StartPositioning, request);
  }
  static void Drag(Vector2I tiles) {
    auto step = New<MovePositionData>();
    step->Move = tiles;
    step->MoveX4 = tiles / 2 * 2;
    Send(PositioningAction::MovePosition, step);
  }
  static void BuildAntenna() {                                                                   // beside a depot
    Server().State.Constructions.Constructions.at(Find("B_HQ")->GetConstructionId()).Level = 2;  // it needs that
    Choose("D_ANTENNA_01", 2500, {163, 113});
    Send(BuildingContextMenuEvent::OnBuildConfirm);
    GameDriver::Until([] { return Find("D_ANTENNA_01")->BuildTime > 0; }, 60);
    PassTime(31);
    GameDriver::Until([] { return Find("D_ANTENNA_01")->Level == 1; }, 60);
    Send(decoboost::DecoBoostEvent::RecalculateAllDecoBoostEffects);
  }
  static int UsedBy(Vector2I tile) { return PositioningSystem::GridTileUsage->GetTileUsage(tile); }
};

TEST_F(PositioningSystemTest, AMovedAndTurnedConstructionStaysThereForGood) {
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  const Vector2I old = depot->Position;
  TakeUp(depot->EntityId);
  EXPECT_TRUE(depot->Positioning);
  EXPECT_EQ(UsedBy(old), 0);
  Drag({-5, 10});
  Send(BuildingContextMenuEvent::OnBuildRotate);
  EXPECT_FALSE(depot->InvalidPosition);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  const Vector2I moved = old + Vector2I(-5, 10);
  EXPECT_EQ(depot->Position, moved);
  EXPECT_EQ(depot->Rotation, GridRotation::South);
  EXPECT_FALSE(depot->Positioning);
  EXPECT_EQ(UsedBy(moved), depot->EntityId);

  GameDriver::Settle();
  GameDriver::Kill();
  Enter();
  EXPECT_EQ(Find("B_DEPOT_F_CAR_RW")->Position, moved);
  EXPECT_EQ(Find("B_DEPOT_F_CAR_RW")->Rotation, GridRotation::South);
}

// Only a server throttles requests.
struct ThrottledPositioningTest : PositioningSystemTest {
  test::GameServer server;
};

TEST_F(ThrottledPositioningTest, ARowGoesOnWhileTheServerIsSilent) {
  Choose("D_HEDGE_LONG_01", 30, Vector2I(165, 113));
  GameDriver::Settle();
  server.FramesToAnswer = 1000;
  for (int pieces = 2; pieces < 5; ++pieces) {
    Ui::Tap(*Ui::FindAll("RingButton")[0]);
    GameDriver::Until([&] { return Count("D_HEDGE_LONG_01") == pieces; }, 60);
    GameDriver::Step(30);
  }
  server.FramesToAnswer = 1;
  GameDriver::Until([&] { return std::ranges::count(server.Endpoints, "hq/build") == 3; }, 3000);
}

TEST_F(ThrottledPositioningTest, ARepeatedMoveDoesNotUndoALaterOne) {
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  const Vector2I place = depot->Position;
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/move"};
  for (const Vector2I step : {Vector2I(-5, 10), Vector2I(5, -10)}) {
    TakeUp(depot->EntityId);
    Drag(step);
    Send(BuildingContextMenuEvent::OnBuildConfirm);
  }
  GameDriver::Until([&] { return std::ranges::count(server.Endpoints, "hq/move") == 3; }, 300);
  EXPECT_EQ(Server().State.Constructions.Constructions.at(depot->GetConstructionId()).Position, place);
}

TEST_F(ThrottledPositioningTest, ARefusedMoveIsTakenBackAlsoFromUnderTheFinger) {
  const auto provoked = test::ExpectLogged("refused to move");
  server.RefusalCode = "UNHEARD_OF";
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  const Vector2I place = depot->Position;
  const auto height = [&] { return shell::EntityGameObjectMap::Instance->Find(depot->EntityId)->GetLocalPosition().y; };
  for (const bool isLiftedAgain : {false, true}) {
    server.RefuseNext = {"hq/move"};
    TakeUp(depot->EntityId);
    Drag({-5, 10});
    Send(BuildingContextMenuEvent::OnBuildConfirm);
    if (isLiftedAgain) TakeUp(depot->EntityId);
    GameDriver::Until([] { return Ui::IsShown("Information"); }, 300);
    GameDriver::Settle();
    Press("Okay");
    if (isLiftedAgain) Send(BuildingContextMenuEvent::OnBuildAbort);
    EXPECT_EQ(depot->Position, place);
    EXPECT_EQ(UsedBy(place), depot->EntityId);
    EXPECT_EQ(height(), 0) << "floats as if it were being placed";
  }
}

TEST_F(ThrottledPositioningTest, WhatWasSentStaysUntilTheServerAnswers) {
  const Vector2I place(160, 120);
  server.FramesToAnswer = 150;
  Choose("D_TREE_01", 100, place);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Step(10);
  Ui::Tap("HUD_HQ/Units");  // ends whatever is being placed
  GameDriver::Step(10);
  EXPECT_EQ(Count("D_TREE_01"), 1);
  EXPECT_NE(Choose("D_TREE_02", 150, place)->Position.Get(), place);
  Send(BuildingContextMenuEvent::OnBuildAbort);
  GameDriver::Until([] { return Find("D_TREE_01")->GetConstructionId() > 0; }, 300);
  EXPECT_EQ(Count("D_TREE_01"), 1);
  EXPECT_EQ(Find("D_TREE_01")->Position.Get(), place);
  EXPECT_EQ(UsedBy(place), Find("D_TREE_01")->EntityId);
}

TEST_F(ThrottledPositioningTest, TheMenuOfWhatWasSentStaysOpenWhenTheServerAnswers) {
  server.FramesToAnswer = 1'000'000;
  Choose("D_TREE_01", 100, {160, 120});
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Step(20);
  Find("D_TREE_01")->OpenContextMenu();
  GameDriver::Step(20);
  EXPECT_TRUE(Find("D_TREE_01")->IsTemporary());
  EXPECT_TRUE(GameDriver::IsOpen("ringmenu"));
  server.FramesToAnswer = 1;
  GameDriver::Until([] { return !Find("D_TREE_01")->IsTemporary(); }, 300);
  TapRingMenu("Put away");
  EXPECT_EQ(Count("D_TREE_01"), 0);
}

TEST_F(ThrottledPositioningTest, ARefusalLeavesTheOperationMapAlone) {
  const auto provoked = test::ExpectLogged("refused to build");
  server.FramesToAnswer = 100;
  server.RefuseNext = {"hq/build"};
  Choose("D_TREE_01", 100, {160, 120});
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([] { return Ui::IsShown("HUD_HQ/Operations"); });
  Ui::Tap("HUD_HQ/Operations");
  GameDriver::Until([] { return Count("D_TREE_01") == 0; }, 300);
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("HUD_HQ")) << "over the map";
}

TEST_F(PositioningSystemTest, ATapOnADisabledButtonSaysWhyUntilItIsMovedOn) {
  const Vector2I street(173, 113);
  const auto tree = Choose("D_TREE_01", 10, street);
  GameDriver::Settle();
  const Vector2I free = tree->Position;
  DragLong(free, street);
  Ui::Tap(*Ui::FindAll("RingButton")[0]);
  EXPECT_EQ(Ui::Text("Refusal/Text"), "There is no room here.");
  GameDriver::Picture("no-room");
  DragLong(street, free);
  EXPECT_FALSE(Ui::IsShown("Refusal"));
}

TEST_F(PositioningSystemTest, ARowThatMeetsAStreetWaitsThere) {
  Vector2I street(165, 113);
  while (PositioningSystem::GridTileUsage->IsFree(street)) ++street.X;
  Choose("D_HEDGE_LONG_01", 30, street - Vector2I(1, 0));
  GameDriver::Settle();
  for (int taps = 0; taps < 3; ++taps) {
    Ui::Tap(*Ui::FindAll("RingButton")[0]);
    GameDriver::Settle();
  }
  EXPECT_EQ(Count("D_HEDGE_LONG_01"), 2) << "the one that was asked for, and the next one's offer";
  const auto offered = core::Game::Current->EntityManager->GetComponent<constructions::PositionComponent>(Placing::EntityId);
  EXPECT_EQ(offered->Position, street);
}

TEST_F(ThrottledPositioningTest, TwoRefusedMovesEndWhereTheFirstBegan) {
  const auto provoked = test::ExpectLogged("refused to move");
  server.RefusalCode = "UNHEARD_OF";
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  const Vector2I place = depot->Position;
  server.FramesToAnswer = 60;
  for (const Vector2I step : {Vector2I(-5, 10), Vector2I(0, 3)}) {
    TakeUp(depot->EntityId);
    Drag(step);
    Send(BuildingContextMenuEvent::OnBuildConfirm);
  }
  for (int refusals = 0; refusals < 2; ++refusals) {
    server.RefuseNext = {"hq/move"};
    GameDriver::Until([this] { return server.RefuseNext.empty(); }, 300);
  }
  GameDriver::Settle();
  EXPECT_EQ(depot->Position, place);
}

TEST_F(PositioningSystemTest, TheHudComesBackWheneverItIsGivenUp) {
  for (int frames = 1; frames < 10; ++frames) {
    Choose("D_TREE_01", 10, {165, 115});
    GameDriver::Step(frames);
    Ui::Press("Escape");
    GameDriver::Settle();
    ASSERT_TRUE(Ui::IsShown("HUD_HQ/Shop")) << frames;
  }
}

TEST_F(PositioningSystemTest, WhatIsGivenUpOrDoesNotFitGoesBack) {
  const auto provoked = test::ExpectLogged("not possible");
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  const Vector2I old = depot->Position;
  TakeUp(depot->EntityId);
  Drag({-5, 0});
  Send(BuildingContextMenuEvent::OnBuildAbort);
  EXPECT_EQ(depot->Position, old);
  GameDriver::Until([&] { return Ui::IsShown("HUD_HQ"); });

  TakeUp(depot->EntityId);
  Drag({0, -3});  // onto the other depot
  EXPECT_TRUE(depot->InvalidPosition);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("Information"));
  EXPECT_EQ(depot->Position, old);
  EXPECT_EQ(UsedBy(old), depot->EntityId);
}

TEST_F(PositioningSystemTest, ANewConstructionLooksForAFreePlace) {
  const auto provoked = test::ExpectLogged("Still positioning");
  const auto tree = Choose("D_TREE_01", 100, {173, 113});  // in the middle of a street
  EXPECT_FALSE(tree->InvalidPosition);
  const Vector2I place = tree->Position;
  EXPECT_LE(std::max(std::abs(place.X - 173), std::abs(place.Y - 113)), 3);
  EXPECT_EQ(UsedBy(place), 0);

  const auto other = Choose("D_TREE_02", 150, {160, 120});  // takes the place of the first
  EXPECT_EQ(Count("D_TREE_01"), 0);
  EXPECT_EQ(other->Position, Vector2I(160, 120));
  Send(BuildingContextMenuEvent::OnBuildAbort);
  EXPECT_EQ(Count("D_TREE_02"), 0);
  EXPECT_EQ(Credits(), 4000);
}

TEST_F(PositioningSystemTest, WhatMayStandAnywhereAppearsWhereThePlayerLooks) {
  for (int stroke = 0; stroke < 3; ++stroke) test::View::DragTowards(constructions::GridWorldConverter().ToWorldPosition({150, 120}));
  const auto middle = *constructions::GridWorldConverter().GetScreenCenterPosition();
  EXPECT_GT(std::abs(middle.X - HqMap::StartPlace.X), 20);
  auto request = New<StartPositioningData>();
  request->TypeId = "D_TREE_01";
  request->StartPosition = HqMap::StartPlace;
  request->IsAnywhere = true;
  Send(PositioningAction::StartPositioning, request);
  const auto way = Find("D_TREE_01")->Position.Get() - middle;
  EXPECT_LE(std::max(std::abs(way.X), std::abs(way.Y)), 10);
}

TEST_F(PositioningSystemTest, ANewConstructionFindsTheLastFreePlace) {
  const Vector2I last(126, 140);
  auto& grid = *PositioningSystem::GridTileUsage;
  for (int x = 120; x <= 190; ++x)
    for (int y = 101; y <= 148; ++y)
      if (grid.IsFree({x, y}) && Vector2I(x, y) != last) grid.SetTileUsage({x, y}, GridTileUsage::Blocked);
  grid.SetTileUsage(last, GridTileUsage::Free);
  EXPECT_EQ(Choose("D_TREE_01", 100, {173, 113})->Position.Get(), last);
}

TEST_F(PositioningSystemTest, ASecondTapOnConfirmDoesNotBuyTwice) {
  Choose("D_TREE_01", 100, {160, 120});
  Events()->QueueEvent(BuildingContextMenuEvent::OnBuildConfirm);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Settle();
  EXPECT_EQ(Count("D_TREE_01"), 1);
  EXPECT_EQ(Credits(), 3900);
}

TEST_F(PositioningSystemTest, WhatIsBuiltMeanwhileLeavesTheNextPlacingAlone) {
  Choose("D_TREE_01", 100, {160, 120});
  Events()->QueueEvent(BuildingContextMenuEvent::OnBuildConfirm);
  Choose("D_TREE_01", 110, {150, 120});
  GameDriver::Settle();
  EXPECT_EQ(Credits(), 3900);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Settle();
  EXPECT_EQ(Count("D_TREE_01"), 2);
}

TEST_F(PositioningSystemTest, WhatIsGivenUpAtOnceLeavesNothingBehind) {
  auto request = New<StartPositioningData>();
  request->TypeId = "D_TREE_01";
  Events()->QueueEvent(PositioningAction::StartPositioning, request);
  Send(BuildingContextMenuEvent::OnBuildAbort);
  GameDriver::Settle();
  EXPECT_EQ(Count("D_TREE_01"), 0);
  EXPECT_TRUE(Ui::IsShown("HUD_HQ"));
}

TEST_F(PositioningSystemTest, BoatsNeedTheWater) {
  const Vector2I bank(183, 101);
  EXPECT_FALSE(Choose("B_DEPOT_F_CAR_LB", 0, bank, GridRotation::East)->InvalidPosition);
  Send(BuildingContextMenuEvent::OnBuildAbort);
  auto& grid = *PositioningSystem::GridTileUsage;
  const int overgrown = grid.GetTileUsage({140, bank.Y});
  for (const auto& [obstacle, advice] : {std::pair(overgrown, "ClearLand"), std::pair(GridTileUsage::Blocked, "NoRoomLeft")}) {
    for (int x = 120; x <= 190; ++x) grid.SetTileUsage({x, bank.Y}, obstacle);
    EXPECT_TRUE(Choose("B_DEPOT_F_CAR_LB", 0, bank, GridRotation::East)->InvalidPosition) << "though there is room on land";
    GameDriver::Settle();
    EXPECT_EQ(GameDriver::Read("RescueBase.Supervisors.HintText").As<std::string>(), std::string("HQ.PlaceObject.") + advice);
    GameDriver::Picture(advice);
    Send(BuildingContextMenuEvent::OnBuildAbort);
  }
}

TEST_F(PositioningSystemTest, ANewDepotBeginsWithItsGateTowardsTheStreet) {
  const auto getGate = [](Vector2I place) {
    const auto depot = Choose("B_DEPOT_R_CAR_RW", 0, place);
    EXPECT_EQ(depot->Position.Get(), place);
    return depot->Rotation.Get();
  };
  EXPECT_EQ(getGate({180, 115}), GridRotation::North);
  Send(BuildingContextMenuEvent::OnBuildAbort);
  EXPECT_EQ(getGate({165, 115}), GridRotation::East);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Settle();
  EXPECT_EQ(getGate({157, 115}), GridRotation::North) << "against the other depot's wall";
}

TEST_F(PositioningSystemTest, AnAntennaShowsWhomItWouldHelp) {
  Choose("D_ANTENNA_01", 2500, {163, 113});  // beside a depot
  EXPECT_GT(Map().DecoBoostTexts.GetCount(), 0);
  GameDriver::Settle();
  const auto texts = Ui::FindAll("BoostText/Text/Added");
  EXPECT_FALSE(texts.empty());
  for (const auto& text : texts)
    EXPECT_TRUE(ui::ScreenPlan::Get().IsFree(text->GetScreenArea(), ui::ScreenRank::Mark)) << "behind the buttons";
  Send(PositioningEvent::SelectObject, Find("D_ANTENNA_01")->EntityId.Get());
  Drag({0, 14});
  EXPECT_EQ(Map().DecoBoostTexts.GetCount(), 0);
  Drag({0, -14});
  EXPECT_GT(Map().DecoBoostTexts.GetCount(), 0);
  Send(BuildingContextMenuEvent::OnBuildAbort);
  EXPECT_EQ(Map().DecoBoostTexts.GetCount(), 0);
}

TEST_F(PositioningSystemTest, WhatAnAntennaAddsStandsOutFromTheOthers) {
  BuildAntenna();
  const auto countTexts = [] {
    const auto adds = [](const auto& text) { return text->AddedCreditsPerHour > 0; };
    const auto& texts = Map().DecoBoostTexts;
    return std::pair(std::ranges::count_if(texts, adds), std::ranges::count_if(texts, std::not_fn(adds)));
  };
  EXPECT_TRUE(Map().DecoBoostTexts.IsEmpty());
  Choose("D_ANTENNA_01", 2500, {163, 127});
  const auto [added, others] = countTexts();
  EXPECT_EQ(added, 0);
  EXPECT_GT(others, 0);
  GameDriver::Settle();
  GameDriver::Picture("antenna-new");
  Send(BuildingContextMenuEvent::OnBuildAbort);
  TakeUp(Find("D_ANTENNA_01")->EntityId);
  EXPECT_EQ(countTexts(), std::pair(others, added)) << "they owe it to this one";
  GameDriver::Settle();
  GameDriver::Picture("antenna-moved");
}

TEST_F(PositioningSystemTest, AMoveThatIsGivenUpLeavesTheAntennasBoost) {
  BuildAntenna();
  const auto countBoosted = [] {
    return std::ranges::count_if(Map().Constructions, [](const auto& building) {
      const auto credits = Root()->EntityManager->template GetComponent<upgrading::ConstructionCreditComponent>(building->EntityId);
      return credits && credits->CreditsPerHourFactor > 1;
    });
  };
  const auto boosted = countBoosted();
  EXPECT_GT(boosted, 0);
  for (const auto* lifted : {"D_ANTENNA_01", "B_DEPOT_F_CAR_RW"}) {
    TakeUp(Find(lifted)->EntityId);
    Drag({0, 14});
    Send(decoboost::DecoBoostEvent::RecalculateAllDecoBoostEffects);  // something else was finished
    Send(BuildingContextMenuEvent::OnBuildAbort);
    EXPECT_EQ(countBoosted(), boosted) << lifted;
  }
}

TEST_F(PositioningSystemTest, TellsWhetherThereIsRoom) {
  struct Listener : Object {
    std::vector<bool> Answers;
    void OnAnswer(bool hasRoom) { Answers.push_back(hasRoom); }
  };
  const auto listener = New<Listener>();
  Events()->RegisterListener({ground::GroundEvent::CheckFreePositionResponse, listener.Get(), &Listener::OnAnswer});
  for (const Vector2I size : {Vector2I(1, 1), Vector2I(6, 4), Vector2I(80, 2), Vector2I(0, 0)}) {
    Send(ground::GroundEvent::CheckFreePosition, size);
  }
  EXPECT_EQ(listener->Answers, (std::vector<bool>{true, true, false, true}));
}

}  // namespace vantor::positioning
