/*
 * Plays against the offline backend through the same service interfaces the game uses. A call
 * usually queues a request, and the fixture's Wait moves the clock and delivers what is due, so
 * Wait(0) stands between asking and reading. Kill replaces the backend by a new one on the same
 * folder, which shows what was really saved. Some tests talk to the inner server directly and need
 * no waiting, and registry reads and finished events are answered at once.
 */
#include <nlohmann/json.hpp>

#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/Mock/MockFriends.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/PlayerStatus/PlayerRegistryData.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "tests/game/Backend/Mock/MockBackendFixture.h"

namespace vantor::test {

using namespace backend;

class MockBackendTest : public MockBackendFixture {
 protected:
  // Wait(0) delivers the answer without letting game time pass, so asking does not change the
  // income or the building times.
  int GetCredits() {
    Answer<Ptr<playerstatus::UserGetResponseData>> player;
    backend->PlayerStatus->GetPlayer(player, {}, false);
    Wait(0);
    return static_cast<int>(player->Account.Credits);
  }
  std::map<int, Ptr<backend::constructions::ServerConstruction>> GetHq() {
    Answer<Ptr<backend::constructions::FindAllResponseData>> hq;
    backend->Constructions->FindAll(hq, {}, false);
    Wait(0);
    return hq->Constructions;
  }
};

TEST_F(MockBackendTest, LetsANewPlayerBuildEarnAndGrowAndLosesNothingWhenItIsKilled) {
  const auto start = GetHq();
  const int credits = GetCredits();

  Answer<Ptr<backend::constructions::BuildResponseData>> built;
  backend->Constructions->Build("B_DEPOT_P_CAR_SW", {175, 117}, GridRotation::North, {}, false, built, {});
  EXPECT_FALSE(built.Value) << "answers never come inside the call";
  Wait(0);
  // The id comes from the answer and is used to find the same depot again after the restart.
  const int depot = built->BuildItems.at(0).ConstructionId;
  const float buildTime = built->BuildTime;
  EXPECT_GT(buildTime, 0);
  EXPECT_EQ(GetCredits(), credits - built->CreditsPaid);
  // No time passes between paying and the kill, so the depot and its price must already be saved.
  // Level 0 means that it is still being built.
  Kill();
  EXPECT_EQ(GetHq().size(), start.size() + 1);
  EXPECT_EQ(GetHq().at(depot)->Level, 0);
  EXPECT_EQ(GetCredits(), credits - built->CreditsPaid);

  Wait(buildTime);
  EXPECT_EQ(GetHq().at(depot)->Level, 1);

  Wait(3600);
  Answer<Ptr<backend::constructions::DepotCreditsResponseData>> income;
  backend->Constructions->DepotCredits(income);
  Wait(0);
  // The assertion stops the test before the last entry of a list with the wrong length is taken.
  // The new depot comes last.
  ASSERT_EQ(income->DepotCreditsInfo.size(), 5u);
  const auto& own = income->DepotCreditsInfo.back();
  // An hour is long enough to fill the depot, and its income stops at the maximum.
  EXPECT_EQ(own.Credits, own.MaxCredits);
}

// Otherwise depots would earn nothing, and boosters last, until the device has caught up.
TEST_F(MockBackendTest, TimeGoesOnWhenTheDevicesClockIsSetBack) {
  constexpr int minute = 60, month = 30 * 24 * 60 * minute;
  GetCredits();
  const auto before = ServerTime::UnixTimestamp();
  // The factor is 64 bits wide because a month is 2,592,000 seconds, and 2,592,000,000
  // milliseconds do not fit into an int.
  Time::SetUtc(Time::UtcMilliseconds() - month * int64_t{1000});
  GetCredits();
  EXPECT_NEAR(double(ServerTime::UnixTimestamp()), double(before), minute);
  // The restarted backend has to continue from the saved time although the device's clock is still
  // a month behind. Ten minutes of play then add ten minutes.
  Kill();
  Wait(10 * minute);
  EXPECT_NEAR(double(ServerTime::UnixTimestamp()), double(before + 10 * minute), minute);
}

TEST_F(MockBackendTest, AnswersLaterWithALatencyAndNotAtAllWhilePlayIsPaused) {
  backend->Latency = 5;
  Answer<Ptr<playerstatus::UserGetResponseData>> player;
  backend->PlayerStatus->GetPlayer(player, {}, false);
  // The latency is counted in seconds, not frames: a hundred updates of no length bring the answer
  // no closer.
  for (int frame = 0; frame < 100; ++frame) Wait(0);
  EXPECT_FALSE(player.Value);
  Wait(5);
  EXPECT_EQ(player->Account.Level, 1);
}

TEST_F(MockBackendTest, FailsOnRequestWithStatedErrors) {
  backend->MockResponse = mock::ResponseType::Error;
  Answer<Ptr<playerstatus::UserGetResponseData>> player;
  backend->PlayerStatus->GetPlayer(player, player.GetError(), false);
  Wait(0);
  EXPECT_EQ(player.Code, "playerError");
  Answer<Ptr<backend::shop::FindAllShopItemsResponseData>> items;
  Answer<Ptr<backend::realtimeoperations::StartResponseData>> operation;
  backend->Shop->FindAll(items, items.GetError());
  backend->RealTimeOperations->Start("001_E", backend::realtimeoperations::RealTimeOperationType::Event, 1, operation,
                                     operation.GetError());
  Wait(0);
  EXPECT_EQ(items.Code, "shopFindAllError");
  EXPECT_TRUE(operation.Value) << "operations answer as usual";
  // The switch can be turned back at runtime, and the next request succeeds on the same backend.
  backend->MockResponse = mock::ResponseType::Success;
  backend->PlayerStatus->GetPlayer(player, player.GetError(), false);
  Wait(0);
  EXPECT_EQ(player->Account.Level, 1);
}

TEST_F(MockBackendTest, FriendsFailOnlyByTheirOwnSwitch) {
  // The general switch stays on error in both rounds, so the difference comes from AlwaysFail
  // alone. An empty code means that no error was reported.
  backend->MockResponse = mock::ResponseType::Error;
  for (const bool alwaysFail : {false, true}) {
    As<mock::MockFriends>(backend->Friends)->AlwaysFail = alwaysFail;
    Answer<Ptr<backend::friends::GetAllFriendItemsResponseData>> list;
    backend->Friends->GetAllFriends(list, list.GetError());
    Wait(0);
    EXPECT_EQ(list.Code, alwaysFail ? "getAllFriendItemsError" : "");
  }
}

TEST_F(MockBackendTest, CountsWonOperationsByMap) {
  const auto server = backend->GetServer();
  for (int win = 0; win < 2; ++win) {
    server->Answer("mission/accept", {{"identifier", "001_E"}});
    // Completing needs the id of the running operation, which accepting has just put into the
    // state.
    server->Answer("mission/complete_event", {{"game_id", std::to_string(server->State.Operations.GameId)}});
  }
  Answer<Ptr<backend::realtimeoperations::FindFinishedEventsResponseData>> finished;
  backend->RealTimeOperations->FindFinishedEvents(server->State.PlayerStatus.Id, finished, {});
  // Both wins were on the same map and share one entry with a count of 2, named after the map and
  // not after the mission "001_E".
  ASSERT_EQ(finished->FinishedEvents.size(), 1);
  EXPECT_EQ(finished->FinishedEvents[0]->EventType, "converted_map01_village_new");
  EXPECT_EQ(finished->FinishedEvents[0]->Count, 2);
}

TEST_F(MockBackendTest, KeepsWhatFeaturesPutIntoTheRegistry) {
  Answer<bool> stored;
  backend->UserRegistry->Put<std::vector<int>>("seenShopItems", {4, 2}, stored, {});
  Wait(0);
  EXPECT_TRUE(*stored.Value);
  Kill();
  Answer<std::optional<std::vector<int>>> read;
  backend->UserRegistry->Get<std::vector<int>>("seenShopItems", read, {});
  // The first star opens the answer, the second the optional inside it, which is empty when the
  // key is missing.
  EXPECT_EQ(**read, (std::vector<int>{4, 2}));
  Answer<std::optional<int>> wrong;
  backend->UserRegistry->Get<int>("seenShopItems", wrong, wrong.GetError());
  EXPECT_FALSE(*wrong) << "a value of the wrong kind counts as missing";
  backend->UserRegistry->Get<int>("nothing", wrong, {});
  EXPECT_FALSE(*wrong);

  backend::playerstatus::TutorialResponseData tutorial;
  tutorial.IsTutorialActive = true;
  backend->UserRegistry->Put("tutorial", tutorial);
  Answer<std::optional<std::string>> realm;
  backend->UserRegistry->Get<std::string>("realm", realm, {});
  EXPECT_FALSE(*realm) << "a player in the tutorial is in no realm";
  // Entering a realm ends the tutorial. The dotted key below reads a single field of the stored
  // tutorial object and finds it false.
  backend->UserRegistry->Put("realm", std::string("main"));
  Answer<std::optional<bool>> isActive;
  backend->UserRegistry->Get<bool>("tutorial.IsTutorialActive", isActive, {});
  EXPECT_EQ(*isActive, false);
}

}  // namespace vantor::test
