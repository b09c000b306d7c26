#include "game/Backend/Constructions/ServerConstruction.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Currency/Utils/CreditLimit.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/EntityGameObjectMap.h"
#include "game/Shell/GameBehaviour.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Story.h"
#include "tests/Support/TestContent.h"
#include "tests/Support/Ui.h"

namespace vantor::constructions {

using test::GameDriver;

struct ConstructionStoryTest : test::Story {
  static const MapContext& Map() { return *test::Story::Root()->Map; }
  static Ptr<ConstructionContext> Find(const std::string& typeId) {
    for (const auto& construction : Map().Constructions)
      if (construction->TypeId.Get() == typeId) return construction;
    return nullptr;
  }
  static Ptr<SceneObject> GetSceneObject(const ConstructionContext& construction) {
    return shell::EntityGameObjectMap::Instance->Find(construction.EntityId);
  }
};

TEST_F(ConstructionStoryTest, TheHqStandsOnItsPlaceWithDepotsAtItsStreet) {
  const auto hq = Find("B_HQ"), depot = Find("B_DEPOT_F_CAR_RW");
  ASSERT_TRUE(hq && depot);
  EXPECT_TRUE(Map().LoadingFinished);
  EXPECT_EQ(GetSceneObject(*hq)->Name, "B_HQ");
  EXPECT_EQ(positioning::PositioningSystem::GridTileUsage->GetTileUsage(hq->Position), hq->EntityId);
  EXPECT_TRUE(depot->ConnectedToStreet);
  EXPECT_EQ(Find("D_STREET_01")->Visualization.Get().find("D_STREET_"), 0u);
  EXPECT_GT(Map().Decorations.GetCount(), 20);
}

TEST_F(ConstructionStoryTest, ADepotEarnsCreditsUntilTheyAreCollected) {
  struct Cashier : Object {
    void OnAddCredits(int credits) { Credits += credits; }
    int Credits = 0;
  };
  auto cashier = New<Cashier>();
  Events()->RegisterListener({currency::CurrencyAction::AddCredits, cashier.Get(), &Cashier::OnAddCredits});

  const auto depot = Find("B_DEPOT_F_CAR_RW");
  EXPECT_FALSE(depot->HasReward);
  GameDriver::MoveClock(24 * 3600);
  GameDriver::Until([&] { return depot->HasReward.Get(); });
  const int offered = depot->CreditsReward;
  EXPECT_GT(offered, 0);
  Events()->FireImmediately(decoboost::DecoBoostEvent::RequestDepotCredits, New<core::EntityIdData>());  // its answer comes late
  depot->OnCollectRewards();
  GameDriver::Step(30);
  EXPECT_EQ(cashier->Credits, offered);  // the server agrees
  EXPECT_FALSE(depot->HasReward);
}

// Whoever taps the sign decides whether the rest is lost; with a full purse he is told why.
TEST_F(ConstructionStoryTest, ADepotKeepsWhatThePurseCannotHold) {
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  GameDriver::MoveClock(24 * 3600);
  GameDriver::Until([&] { return depot->HasReward.Get(); });
  const int capacity = currency::CreditLimit::GetRoom() + Credits();
  for (const int room : {5, 0}) {
    Earn(capacity - room - Credits());
    GameDriver::Settle();
    ASSERT_EQ(Credits(), capacity - room);
    test::Ui::Tap("B_DEPOT_F_CAR_RW/Footprint/Middle/Signs/Credits/Bubble");
    GameDriver::Settle();
    EXPECT_EQ(GameDriver::Read("Text", "Information").As<std::string>(), room > 0 ? "CreditLimit.Text" : "CreditLimit.Full");
    test::Ui::Tap("Information/Dialog/Frame/Close");
    GameDriver::Settle();
    EXPECT_TRUE(depot->HasReward);
    EXPECT_EQ(Credits(), capacity - room);
  }
}

// Only a server throttles requests, or answers them late.
struct SlowServerStory : ConstructionStoryTest {
  test::GameServer server;
};

TEST_F(SlowServerStory, ItsIncomeReachesTheServerInTheEnd) {
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  GameDriver::MoveClock(24 * 3600);
  GameDriver::Until([&] { return depot->HasReward.Get(); });
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/collect", "hq/depot_credits"};
  depot->SuppressRewardIcon = true;
  Events()->FireImmediately(decoboost::DecoBoostEvent::RequestDepotCredits, New<core::EntityIdData>());
  depot->OnCollectRewards();
  GameDriver::Until([&] { return !depot->SuppressRewardIcon && std::ranges::count(server.Endpoints, "hq/collect") == 2; }, 900);
  GameDriver::Settle();
  EXPECT_EQ(server.Rules->State.PlayerStatus.Credits, Credits());
}

TEST_F(SlowServerStory, AStatueMayGrowWhileThePlayerLeavesForAVisit) {
  const std::string statue = "D_STATUE_FIREFIGHTER_01";
  auto& built = Server().State.Constructions;
  const int id = built.NextConstructionId++;
  built.Constructions[id].TypeId = statue;
  built.Constructions[id].Position = {157, 115};
  built.Constructions[id].Level = 1;
  Server().Save();
  GameDriver::Kill();
  Enter();
  ASSERT_TRUE(Find(statue));

  server.FramesToAnswer = 20;
  Server().State.PlayerStatus.Counters.ExtinguishedFires = 100;
  auto update = New<StatueUpdateData>();
  update->TypeId = statue;
  update->Level = 2;
  Events()->FireImmediately(ConstructionEvent::StatueUpdate, update);
  visiting::Visit::IsOn = true;
  Events()->QueueEvent(visiting::VisitPlayerEvent::VisitingPlayer);
  Events()->QueueEvent(visiting::VisitedPlayerEvent::ConstructionSystem, New<visiting::PlayerVisitedData>());
  GameDriver::Step(60);
  EXPECT_EQ(Server().State.Constructions.Constructions.at(id).Level, 2);
}

TEST_F(SlowServerStory, WhatItsTableNoLongerListsKeepsItsGroundAndItsVehicles) {
  const std::string type = "B_DEPOT_R_CAR_RW";
  const auto getTiles = [&] {
    return shell::GameBehaviour::Instance->GetGame()->EntityManager->GetComponent<ShapeComponent>(Find(type)->EntityId)->Tiles;
  };
  const auto tiles = getTiles();
  const int vehicles = Find(type)->UnitsInDepot;
  GameDriver::Kill();
  test::TestContent content;
  content.Edit("buildings", [&](auto& rows) {
    rows.erase(std::ranges::find(rows, type, [](const auto& row) { return row["base_data"]["identifier"].template get<std::string>(); }));
  });
  ++server.Versions["buildings"];
  Enter();
  const auto depot = Find(type);
  ASSERT_TRUE(depot);
  EXPECT_EQ(getTiles(), tiles);
  EXPECT_EQ(positioning::PositioningSystem::GridTileUsage->GetTileUsage(depot->Position), depot->EntityId);
  EXPECT_EQ(depot->UnitsInDepot, vehicles);
  PressHud("HUD_HQ/Units");
  GameDriver::Picture("unlisted-depot");
}

TEST_F(ConstructionStoryTest, ATapSelectsAConstructionAndATapBesideItLetsGo) {
  const auto hq = Find("B_HQ");
  const auto middle = MapContext::CalculateBuildingWorldPosition(*hq);
  GameDriver::TapGround(middle);
  GameDriver::Step(2);
  EXPECT_TRUE(hq->IsSelected);
  GameDriver::Step(30);  // its ring menu opens
  test::Ui::Tap(glm::vec2(200, 400));
  GameDriver::Step(2);
  EXPECT_FALSE(hq->IsSelected);
}

TEST_F(ConstructionStoryTest, AVisitShowsTheOtherHqAndTheWayHomeBringsTheOwnBack) {
  const auto provoked = test::ExpectLogged("no construction type UNKNOWN");
  const auto makeConstruction = [](int serverId, const std::string& typeId, Vector2I position) {
    auto construction = New<backend::constructions::ServerConstruction>();
    construction->ServerId = serverId;
    construction->TypeId = typeId;
    construction->Level = 2;
    construction->Position = position;
    return construction;
  };
  const int ownCount = Map().Constructions.GetCount();
  auto visited = New<visiting::PlayerVisitedData>();
  visited->Constructions = {makeConstruction(1, "B_HQ", {175, 108}), makeConstruction(2, "UNKNOWN", {120, 110})};
  visiting::Visit::IsOn = true;
  Events()->QueueEvent(visiting::VisitPlayerEvent::VisitingPlayer);
  Events()->QueueEvent(visiting::VisitedPlayerEvent::ConstructionSystem, visited);
  GameDriver::Step(5);
  EXPECT_EQ(Map().Constructions.GetCount(), 1);
  EXPECT_EQ(Find("B_HQ")->Level, 2);
  EXPECT_FALSE(Find("B_HQ")->IsUpgradable());

  auto own = New<visiting::PlayerLeftData>();
  for (int i = 0; i < ownCount; ++i) own->Constructions.push_back(makeConstruction(i + 1, "D_TREE_01", {130 + i % 40, 110 + i / 40}));
  visiting::Visit::IsOn = false;
  Events()->QueueEvent(visiting::VisitPlayerEvent::LeavingPlayer);
  Events()->QueueEvent(visiting::LeftPlayerEvent::ConstructionSystem, own);
  GameDriver::Until([&] { return Map().Constructions.GetCount() == ownCount; }, ownCount + 5);
  EXPECT_FALSE(Find("B_HQ"));
}

}  // namespace vantor::constructions
