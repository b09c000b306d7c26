#include "engine/Graphics/Camera.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/ServerBackendBehaviour.h"
#include "game/Core/StartOptions.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/Operations/Utils/EventLookup.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using backend::auth::AuthStorage;
using shell::SceneManager;
using shell::WindowManager;

static Ptr<IBackend> GetBackend() { return World::Find<backend::ServerBackendBehaviour>()->GetBackend(); }

// Waits until all the HQ's requests are answered, so that the next request is sent alone.
static void EnterHq() {
  GameDriver::Start();
  GameDriver::ReachHq();
  GameDriver::Settle();
  GameDriver::Until([] { return !GameDriver::IsOpen("WaitingForServer"); });
  GameDriver::Step(90);  // states are stored a moment later
}

static std::string ReadDialog(const char* window = "FatalError") {
  GameDriver::Until([=] { return GameDriver::IsOpen(window); });
  GameDriver::Settle();
  return GameDriver::Read("Text", window).As<std::string>();
}

// As the dialog of a serious error does once it was read.
static void StartAgain() {
  const Ref<SceneManager> old = SceneManager::Instance;
  Ui::Tap("FatalError/Dialog/Frame/Content/Buttons/Okay");
  GameDriver::Until([&] { return !old && SceneManager::Instance; });
  GameDriver::ReachHq();
}

struct ServerStoriesTest : testing::Test {
  int64_t Count(const char* endpoint) { return std::ranges::count(server.Endpoints, endpoint); }

  GameServer server;
};

TEST_F(ServerStoriesTest, ANewDeviceGetsAnAccountAndFindsItsTablesAtTheNextStart) {
  GameDriver::Start();
  GameDriver::ReachHq();
  EXPECT_EQ(GameDriver::Read("Player.Level"), Value(1));
  EXPECT_EQ(Count("user/play"), 1);
  EXPECT_EQ(Count("get/registry"), 1);
  const auto id = AuthStorage::UniqueGameAndUserId.Get();
  EXPECT_EQ(id.size(), 50);
  EXPECT_THAT(Files::Persistent().Read("preferences.json").value(), testing::Not(testing::HasSubstr(id)));
  GameDriver::Until([] { return !GameDriver::IsOpen("WaitingForServer"); });

  server.Endpoints.clear();
  GameDriver::Kill();
  GameDriver::Start();
  GameDriver::ReachHq();
  EXPECT_EQ(AuthStorage::UniqueGameAndUserId.Get(), id);
  EXPECT_EQ(Count("user/play"), 0);
  EXPECT_EQ(Count("user/nw_start"), 1);
  EXPECT_EQ(Count("get/registry"), 0);
}

TEST_F(ServerStoriesTest, StoredValuesOfTheWrongKindLockNobodyOut) {
  const auto logged = ExpectLogged("counts as missing");
  auto& stored = server.Rules->State.Registry;
  stored["flag"] = R"({"a": 1})";
  for (const char* key : {"max_op", "counters", "last_ten_played", "active_missions"}) stored[key] = R"("many")";
  stored["upgradeIcon"] = "[1]";
  EnterHq();
  EXPECT_FALSE(GameDriver::IsOpen("FatalError"));
}

struct NoRecord : Object {
  std::map<std::string, int> Get(const backend::mock::MockRequest&) { return {}; }
};

TEST_F(ServerStoriesTest, APlayerWithoutCountersReachesTheHq) {
  const auto none = New<NoRecord>();
  for (const char* endpoint : {"user/counters", "user/daily"}) server.Rules->Serve(endpoint, none.Get(), &NoRecord::Get);
  EnterHq();
  EXPECT_GT(Count("user/counters"), 0);
  EXPECT_FALSE(GameDriver::IsOpen("FatalError"));
}

struct StrangeLadder : Object {
  using Rows = std::vector<std::map<std::string, int64_t>>;
  std::map<std::string, Rows> Get(const backend::mock::MockRequest&) { return {{"players", {{{"id", 5}, {"exp", 3'000'000'000}}}}}; }
};

TEST_F(ServerStoriesTest, AStrangeNumberInALadderLocksNobodyOut) {
  const auto logged = ExpectLogged("can't be read as int");
  const auto ladder = New<StrangeLadder>();
  server.Rules->Serve("league/ops", ladder.Get(), &StrangeLadder::Get);
  EnterHq();
  EXPECT_GT(Count("league/ops"), 0);
  EXPECT_FALSE(GameDriver::IsOpen("FatalError"));
}

TEST_F(ServerStoriesTest, WhoeverLacksOnlyHisMedalsAndAchievementsPlaysAndGetsThemLater) {
  const auto provoked = ExpectLogged("There is no answer to");
  auto& state = server.Rules->State;
  state.Registry["event_best_times"] = R"({"001_E": 95})";
  auto& record = state.Operations.Records["001_E"];
  record.Medal = "gold";
  record.Repeats = 2;
  const auto refuse = [this] { server.RefuseNext = {"mission/medals", "mission/rte_counters", "user/achievements"}; };
  GameDriver::Start();
  GameDriver::Until([&] {
    refuse();
    return bool(shell::LoadingSystem::IsHQLoaded);
  });
  const auto find = [] {
    return operations::EventLookup::FindEventByServerId("001_E", operations::RealTimeOperationSystem::Instance->Areas);
  };
  const auto countAchievements = [] { return GameDriver::Read("RescueBase.Achievements.TotalAchievementsCount").As<int>(); };
  EXPECT_EQ(find()->GetData().AchievedMedal, realtimeoperations::MedalType::MEDAL_NONE);
  EXPECT_EQ(countAchievements(), 0);
  server.RefuseNext.clear();
  GameDriver::Until([&] { return find()->GetData().RepeatNumber == 2 && countAchievements() > 0; }, 9000);
  EXPECT_EQ(find()->GetData().AchievedMedal, realtimeoperations::MedalType::MEDAL_GOLD);
  EXPECT_FALSE(Ui::IsShown("AchievementPopUp"));
}

TEST_F(ServerStoriesTest, AchievementsThatComeDuringAVisitAreTheVisitedPlayers) {
  const auto provoked = ExpectLogged("There is no answer to");
  const auto read = [](const char* number) { return GameDriver::Read(std::string("RescueBase.Achievements.") + number).As<int>(); };
  const auto getState = [=] { return std::tuple(read("AchievementPoints"), read("CompletedAchievementsCount"), read("CollectibleCount")); };
  GameDriver::Start();
  GameDriver::Until([&] {
    server.RefuseNext = {"user/achievements"};
    return bool(shell::LoadingSystem::IsHQLoaded);
  });
  GameDriver::ReachHq();
  Story::Visit(102);
  ASSERT_EQ(read("TotalAchievementsCount"), 0);
  server.RefuseNext.clear();
  GameDriver::Until([=] { return read("TotalAchievementsCount") > 0; }, 9000);
  GameDriver::Settle();
  const auto visited = getState();
  Story::GoHome();
  const auto own = getState();
  EXPECT_NE(own, visited);
  EXPECT_FALSE(Ui::IsShown("AchievementPopUp"));
  Story::Visit(102);
  EXPECT_EQ(getState(), visited);
  Story::GoHome();
  EXPECT_EQ(getState(), own);
}

TEST_F(ServerStoriesTest, ARefusalCoversTheQuitQuestionAndEndsInARestart) {
  const auto refused = ExpectLogged("Server |");
  EnterHq();
  Ui::Press("Escape");
  ReadDialog("Information");
  server.RefuseNext = {"user/dolly"};
  GetBackend()->PlayerStatus->CloneUser({}, GetBackend()->DefaultError(backend::MessageErrorCodes::BACKEND_USER_DOLLY));
  ReadDialog();
  const auto oldRun = SceneManager::Instance;
  Ui::Tap("FatalError/Dialog/Frame/Content/Buttons/Okay");
  GameDriver::Until([&] { return !oldRun; });
}

// But not that it is the server's fault if there was no line.
TEST_F(ServerStoriesTest, WhoeverFailsAtEachStartLearnsMoreTheSecondTime) {
  const auto provoked = ExpectLogged("Server |"), offline = ExpectLogged("url: ");
  std::string login = "POST /user/play";
  const auto fail = [&](const std::string& text) {
    if (text == "DeviceOffline")
      for (const auto& route : {login, std::string("GET /online")}) server.Http.Break(route, HttpServer::Fault::Cut);
    else
      server.RefuseNext = {"get/versions"};
    GameDriver::Until([] { return bool(WindowManager::Instance); });
    EXPECT_THAT(ReadDialog(), testing::HasSubstr(text));
    GameDriver::Picture("start-fails-" + text);
    const Ref<SceneManager> old = SceneManager::Instance;
    Ui::Tap("Buttons/Okay");
    GameDriver::Until([&] { return !old; });
  };
  GameDriver::Start();
  for (const auto* text : {"DeviceOffline", "DeviceOffline", "381-Error", "please try again later", "please try again later"}) fail(text);
  GameDriver::ReachHq();

  login = "POST /user/nw_start";  // the player is known by now
  GameDriver::Restart();
  for (const auto* text : {"DeviceOffline", "381-Error"}) fail(text);
  GameDriver::ReachHq();
}

TEST_F(ServerStoriesTest, PlayingOfflineInBetweenLeavesTheAccountAlone) {
  EnterHq();
  const auto token = AuthStorage::Token.Get();
  auto& address = StartOptions::Current().Server;
  GameDriver::Kill();
  const auto online = std::exchange(address, "");
  GameDriver::Start();
  GameDriver::ReachHq();
  AuthStorage::Reset();
  GameDriver::Kill();
  address = online;
  GameDriver::Start();
  GameDriver::ReachHq();
  EXPECT_EQ(AuthStorage::Token.Get(), token);
  EXPECT_EQ(Count("user/play"), 1);
}

TEST_F(ServerStoriesTest, AServerMayAskForANewerGame) {
  server.NextAnswers["user/play"] = {.Body = R"({"success": true, "data": true})", .Headers = {{"X-MIN-CLIENT-VERSION", "99.0"}}};
  GameDriver::Start();
  GameDriver::Until([] { return bool(WindowManager::Instance); });
  EXPECT_EQ(ReadDialog(), "VersionCheckSystem.ClientOutOfData.Text");
  GameDriver::Picture("outdated");
  EXPECT_FALSE(AuthStorage::Authenticated);
}

// Whatever it was asked for, even if that changes nothing.
TEST_F(ServerStoriesTest, AServerMayRefuseToServeAnOldGame) {
  const auto provoked = ExpectLogged("Code:426");
  EnterHq();
  server.NextAnswers["user/counters"] = {.Status = 426};
  GetBackend()->PlayerStatus->GetCounters({}, [](const auto&) {}, false);
  EXPECT_EQ(ReadDialog(), "VersionCheckSystem.ClientOutOfData.Text");
}

TEST_F(ServerStoriesTest, TheHqLoadsFromABusyServer) {
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"get/versions",         "get/registry",      "get/index",      "put/index", "user/play",     "user/get",
                       "user/counters",        "user/achievements", "hq/get",         "hq/units",  "mission/games", "mission/medals",
                       "mission/rte_counters", "shop/items",        "social/contacts"};
  EnterHq();
  EXPECT_THAT(server.RefuseNext, testing::IsEmpty());
}

TEST_F(ServerStoriesTest, ALoadingScreenTellsWhatTakesSoLong) {
  const auto provoked = ExpectLogged("url: ");
  const auto waitForReason = [](const char* reason) {
    GameDriver::Until([=] { return SceneManager::Instance->LoadingScreenManager->LoadingScreen->WaitingReason.Get() == reason; });
  };
  server.FramesToAnswer = INT_MAX;
  GameDriver::Start();
  GameDriver::Until([] { return SceneManager::Instance && SceneManager::Instance->LoadingScreenManager->IsShown(); });
  waitForReason("Hourglass.SlowServer");
  server.FramesToAnswer = 1;
  GameDriver::Until([] { return bool(AuthStorage::Authenticated); });
  server.Http.SetReachable(false);
  waitForReason("Hourglass.NoConnection");
  GameDriver::Picture("loading-without-connection");
  server.Http.SetReachable(true);
  waitForReason("");
  EXPECT_FALSE(shell::LoadingSystem::IsHQLoaded);
  GameDriver::ReachHq();
}

TEST_F(ServerStoriesTest, PlayGoesOnWhileTheServerThinks) {
  server.FramesToAnswer = 60;
  GameDriver::Start();
  GameDriver::ReachHq();
  GameDriver::Until([] { return Time::FrameCount() % 60 == 1; });
  bool hasAnswered = false;
  GetBackend()->PlayerStatus->GetCounters([&](const auto&) { hasAnswered = true; }, {}, false);
  GameDriver::Until([] { return Ui::IsShown("WaitingForServer/Sign") && Ui::Find("WaitingForServer/Sign")->Alpha == 1; });
  GameDriver::Picture("waiting-for-server");
  const auto middle = Camera::GetMain()->RayThrough({640, 360});
  GameDriver::TapGround(middle.At(*Plane().Intersect(middle)));
  EXPECT_FALSE(hasAnswered);
  GameDriver::Until([] { return !Ui::IsShown("WaitingForServer/Sign"); });
  EXPECT_TRUE(hasAnswered);
}

TEST_F(ServerStoriesTest, DevelopersSeeWhatWasNotAnswered) {
  const auto provoked = ExpectLogged("Network | Timeout");
  Device::Current().IsDevelopmentBuild = true;
  EnterHq();
  server.Http.Break("POST /user/counters", HttpServer::Fault::Silence);
  GetBackend()->PlayerStatus->GetCounters({}, {}, false);
  EXPECT_THAT(ReadDialog("DebugError"), testing::HasSubstr("user/counters"));
  GameDriver::Picture("debug-error");
}

// A short break of the line must not end a game, and no refresh that nobody asked for.
TEST_F(ServerStoriesTest, WhatOnlyReadsIsRepeatedAndOutlivesABrokenLine) {
  const auto provoked = ExpectLogged("url: ");
  EnterHq();
  const auto ask = [this](const backend::OnError& onError, int brokenSeconds) {
    bool hasAnswered = false;
    GetBackend()->PlayerStatus->GetCounters([&](const auto&) { hasAnswered = true; }, onError, false);
    for (int i = 0; i < brokenSeconds * 30; ++i) {
      server.Http.Break("POST /user/counters", HttpServer::Fault::Cut);
      GameDriver::Step();
    }
    GameDriver::Step(300);
    EXPECT_FALSE(GameDriver::IsOpen("Information"));
    return hasAnswered;
  };
  EXPECT_TRUE(ask(GetBackend()->DefaultError(backend::MessageErrorCodes::BACKEND_USER_COUNTER), 12));
  EXPECT_FALSE(ask({}, 25));
}

TEST_F(ServerStoriesTest, AnErrorLosesNoStateThatWasStoredJustBefore) {
  const auto provoked = ExpectLogged("Code:500");
  EnterHq();
  GetBackend()->UserRegistry->Put("note", 7, {}, {});
  server.NextAnswers["do/batch"] = {.Status = 500};
  GetBackend()->PlayerStatus->CloneUser({}, {});
  ReadDialog();
  GameDriver::Until([this] { return server.Rules->State.Registry.contains("note"); });
}

TEST_F(ServerStoriesTest, ACorrectedClockIsNoticedOnce) {
  EnterHq();
  for (const int hours : {-1, 1}) {
    const auto noticed = ExpectLogged("We are off by more");
    server.Lead += hours * 3600;
    GetBackend()->PlayerStatus->GetCounters({}, {}, false);
    EXPECT_EQ(ReadDialog(), "Error.NetworkError 501-Error");
    StartAgain();
    GameDriver::Settle();
    EXPECT_FALSE(GameDriver::IsOpen("FatalError"));
  }
}

// --- Whatever goes wrong, the player reads why, and plays on with the same account after a new start.

struct ServerFault {
  const char* Name;
  std::function<void(GameServer&)> Break;  // the next answer to "user/dolly", which changes something
  std::string Text;                        // what the player reads
  bool EndsInRestart = true;

  friend void PrintTo(const ServerFault& fault, std::ostream* stream) { *stream << fault.Name; }
};

static std::function<void(GameServer&)> AnswerOf(HttpServer::Answer answer) {
  return [=](GameServer& server) { server.NextAnswers["user/dolly"] = answer; };
}
static std::function<void(GameServer&)> Break(HttpServer::Fault fault) {
  return [=](GameServer& server) { server.Http.Break("POST /user/dolly", fault); };
}
static void GoOffline(GameServer& server) {
  Break(HttpServer::Fault::Cut)(server);
  server.Http.Break("GET /online", HttpServer::Fault::Cut);
}
static void FailWithoutPages(GameServer& server) {
  AnswerOf({.Status = 500})(server);
  server.Http.Break("GET /online", HttpServer::Fault::Cut);
}
static void SendTooMuch(GameServer& server) { AnswerOf({.Body = std::string(65 << 20, ' ')})(server); }
static std::string NetworkError(int code) { return "Error.NetworkError " + std::to_string(code) + "-Error"; }

struct ServerFaultsTest : testing::TestWithParam<ServerFault> {
  GameServer server;
};

TEST_P(ServerFaultsTest, EndInAClearMessage) {
  EnterHq();
  GetParam().Break(server);
  const auto provoked = ExpectLogged::Maybe("");  // each fault has a line of its own
  const auto backend = GetBackend();
  backend->PlayerStatus->CloneUser({}, backend->DefaultError(backend::MessageErrorCodes::BACKEND_USER_DOLLY));
  EXPECT_EQ(ReadDialog(), GetParam().Text);
  EXPECT_FALSE(GameDriver::IsOpen("WaitingForServer"));

  if (!GetParam().EndsInRestart) return;
  StartAgain();
  EXPECT_EQ(std::ranges::count(server.Endpoints, "user/play"), 1);
}

INSTANTIATE_TEST_SUITE_P(All, ServerFaultsTest,
                         testing::Values(ServerFault{"ErrorStatus", FailWithoutPages, NetworkError(4500)},
                                         ServerFault{"Maintenance", AnswerOf({.Status = 503}), "Error.Maintenance"},
                                         ServerFault{"Ban", AnswerOf({.Status = 403}), "Error.PlayerBanned", false},
                                         ServerFault{"OtherDevice", AnswerOf({.Status = 401}), "Error.MultipleAccountLogin"},
                                         ServerFault{"TimeoutStatus", AnswerOf({.Status = 408}), "Error.NetworkTimeout"},
                                         ServerFault{"Silence", Break(HttpServer::Fault::Silence), "Error.NetworkTimeout"},
                                         ServerFault{"CutLine", Break(HttpServer::Fault::Cut), NetworkError(4000)},
                                         ServerFault{"HalfAnswer", Break(HttpServer::Fault::Half), NetworkError(4000)},
                                         ServerFault{"Offline", GoOffline, "Error.DeviceOffline"},
                                         ServerFault{"DamagedGzip", Break(HttpServer::Fault::Damage), NetworkError(103)},
                                         ServerFault{"HugeAnswer", SendTooMuch, NetworkError(103)},
                                         ServerFault{"DamagedJson", AnswerOf({.Body = R"({"success": tr)"}), NetworkError(375)},
                                         ServerFault{"WrongType", AnswerOf({.Body = R"({"success": true, "data": [5]})"}),
                                                     NetworkError(375)},
                                         ServerFault{"Refusal", AnswerOf({.Body = R"({"success": false, "errors": [{"code": "NO"}]})"}),
                                                     "Error.OutOfStep 375-Error"}),
                         [](const auto& fault) { return fault.param.Name; });

}  // namespace vantor::test
