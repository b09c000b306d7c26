#include <atomic>
#include <nlohmann/json.hpp>
#include <thread>

#include "engine/Core/Json.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/AutoMissions/AutoEventRegistryData.h"
#include "game/Backend/ServerBackend.h"
#include "game/Backend/ServerRegistryDataUtils.h"
#include "game/Backend/ServerSettings.h"
#include "tests/Support/GameServer.h"

namespace vantor::test {
namespace {

using backend::ServerBackend;
using testing::ElementsAre;
using testing::StartsWith;
using Numbers = std::vector<int>;
using Counts = std::map<std::string, int>;

class ServerRegistryTest : public testing::Test {
 protected:
  // The program's next start.
  void Connect() {
    backend = New<ServerBackend>(server.Http.Url());
    server.Endpoints.clear();
    backend->Auth->Play("en", "me", [] { backend::auth::AuthStorage::PlayAnonymouslyAs("me"); }, {});
  }
  void Step(float seconds = 0.001f) {
    World::Step(seconds);
    backend->Update();
    server.Http.Poll();
  }
  void Quit() {
    ServerBackend::SecondsToFinish = 2;
    std::atomic<bool> hasEnded = false;
    std::thread serving([&] {
      while (!hasEnded) server.Http.Poll();
    });
    backend->Finish();
    hasEnded = true;
    serving.join();
  }
  // Nullopt if the read failed.
  template <class T>
  std::optional<T> Get(const Ptr<backend::IBackendRegistry>& registry, const std::string& key) {
    bool isDone = false;
    std::optional<T> result;
    registry->GetOrDefault<T>(
        key,
        [&](const T& value) {
          result = value;
          isDone = true;
        },
        [&](const auto&) { isDone = true; });
    for (int i = 0; i < 100 && !isDone; ++i) Step();
    EXPECT_TRUE(isDone);
    return result;
  }
  Numbers GetRanks() { return Get<Numbers>(backend->GameRegistry, "ranks").value_or(Numbers()); }
  int64_t Count(const char* endpoint) { return std::ranges::count(server.Endpoints, endpoint); }
  std::string& Stored(const std::string& key) { return server.Rules->State.Registry[key]; }

  GameServer server;
  Ptr<ServerBackend> backend;
};

TEST_F(ServerRegistryTest, FetchesTheGamesTablesOnceUntilTheServerHasNewerOnes) {
  Connect();
  const auto ranks = GetRanks();
  EXPECT_FALSE(ranks.empty());
  EXPECT_EQ(Files::Persistent().List("registry_").size(), 18);
  EXPECT_EQ(Count("get/registry"), 1);
  Connect();
  EXPECT_EQ(GetRanks(), ranks);
  EXPECT_EQ(Count("get/registry"), 0);

  Files::Persistent().Write("registry_game.ranks", "damaged");
  const int newer = ++server.Versions["settings"];
  Connect();
  EXPECT_EQ(GetRanks(), ranks);
  EXPECT_EQ(Count("get/registry"), 1);
  EXPECT_THAT(*Files::Persistent().Read("registry_game.settings"), StartsWith(std::to_string(newer) + "\n"));
}

TEST_F(ServerRegistryTest, FetchesOnlyWhatTheLiveServerHasChangedSinceTheGameWasMade) {
  backend::ServerSettings::Current().LiveServer = server.Http.Url();
  Connect();
  const auto ranks = GetRanks();
  EXPECT_FALSE(ranks.empty());
  EXPECT_EQ(Count("get/registry"), 0);
  ++server.Versions["ranks"];
  Connect();
  EXPECT_EQ(GetRanks(), ranks);
  EXPECT_THAT(Files::Persistent().List("registry_"), ElementsAre("registry_game.ranks"));
}

TEST_F(ServerRegistryTest, ForgetsATableThatNobodyCanRead) {
  server.NextAnswers["get/registry"] = {.Body = R"({"success": true, "data": {"game": {"ranks": "many", "../evil": 1}}})"};
  Connect();
  EXPECT_FALSE(Get<Numbers>(backend->GameRegistry, "ranks"));
  EXPECT_TRUE(Files::Persistent().List("registry_game.ranks").empty());
  EXPECT_TRUE(Files::Persistent().Exists("registry_game.buildings")) << "what the answer lacked is fetched by its key";
  Connect();
  EXPECT_FALSE(GetRanks().empty());
}

TEST_F(ServerRegistryTest, ASlipInOneEntryOfATableCostsNoOther) {
  server.NextAnswers["get/registry"] = {.Body = R"({"success": true, "data": {"game": {"ranks": ["few", 200, "many", null, 500],
    "autoevents": [{"identifier": "A", "duration": 5}, {"identifier": "B", "duration": "long"}, null, {"identifier": "C"}]}}})"};
  Connect();
  const auto errands = Get<std::vector<backend::automissions::AutoEventRegistryData>>(backend->GameRegistry, "autoevents").value();
  std::string names;
  for (const auto& errand : errands) names += errand.Identifier;
  EXPECT_EQ(names, "AC");
  EXPECT_EQ(GetRanks(), Numbers({200, 200, 200, 200, 500})) << "each level keeps its place";
}

TEST_F(ServerRegistryTest, WritesWhatHasChangedTogetherAndReadsItAtOnce) {
  Stored("list") = "[1, 2, 3]";
  Connect();
  int answers = 0;
  const auto count = [&](bool isWritten) { answers += isWritten; };
  backend->UserRegistry->Put("flag", std::string("red"), count);
  backend->UserRegistry->Put("list", Numbers{1, 5, 3}, count);
  backend->UserRegistry->Put("seen.B_HQ", 2, count);
  EXPECT_EQ(Get<Counts>(backend->UserRegistry, "seen"), (Counts{{"B_HQ", 2}}));
  EXPECT_EQ(Stored("list"), "[1, 2, 3]");
  for (int i = 0; i < 30; ++i) Step(.1f);
  EXPECT_EQ(Stored("flag"), R"("red")");
  EXPECT_EQ(Stored("list"), "[1,5,3]");
  EXPECT_EQ(Stored("seen"), R"({"B_HQ":2})");
  EXPECT_EQ(answers, 3);
  EXPECT_EQ(Count("put/index"), 1);

  backend->UserRegistry->Put("flag", std::string("red"), count);
  EXPECT_EQ(answers, 4) << "it was so before";
  EXPECT_EQ(Get<std::string>(backend->GetPlayerRegistry(103), "flag"), "spanien") << "a neighbour has a registry of his own";
}

// Neither a change back to what the server has, nor one that comes while another is on its way.
TEST_F(ServerRegistryTest, LosesNoChange) {
  Connect();
  const auto put = [&](const char* flag) { backend->UserRegistry->Put("flag", std::string(flag)); };
  Get<std::string>(backend->UserRegistry, "flag");
  put("red");
  backend->SendWaiting();
  for (int i = 0; i < 3; ++i) Step();
  put("blue");
  put("red");
  put("green");
  for (int i = 0; i < 30; ++i) Step(.1f);
  EXPECT_EQ(Stored("flag"), R"("green")");
  put("red");
  put("green");
  for (int i = 0; i < 30; ++i) Step(.1f);
  EXPECT_EQ(Stored("flag"), R"("green")");
}

TEST_F(ServerRegistryTest, SendsNothingForAChangeThatWasUndone) {
  Stored("flag") = R"("red")";
  Connect();
  Get<std::string>(backend->UserRegistry, "flag");
  int answers = 0;
  for (const char* flag : {"blue", "red"})
    backend->UserRegistry->Put("flag", std::string(flag), [&](bool isWritten) { answers += isWritten; });
  for (int i = 0; i < 30; ++i) Step(.1f);
  EXPECT_EQ(answers, 2);
  EXPECT_EQ(Count("put/index"), 0);
}

TEST_F(ServerRegistryTest, APlayerIsEitherInTheTutorialOrInTheMainRealm) {
  const std::map<std::string, bool> active{{"IsTutorialActive", true}};
  Connect();
  backend->UserRegistry->Put("realm", std::string("main"));
  backend->UserRegistry->Put("tutorial", active);
  EXPECT_EQ(Get<std::string>(backend->UserRegistry, "realm"), "");
  backend->UserRegistry->Put("realm", std::string("main"));
  EXPECT_EQ(Get<bool>(backend->UserRegistry, "tutorial.IsTutorialActive"), false);
}

TEST_F(ServerRegistryTest, KeepsAGoodTableWhoseReaderFails) {
  Connect();
  GetRanks();
  backend->GameRegistry->Get<Numbers>("ranks", [](const auto&) { throw FormatError("another table is wrong"); }, [](const auto&) {});
  EXPECT_TRUE(Files::Persistent().Exists("registry_game.ranks"));
}

TEST_F(ServerRegistryTest, WorksWithoutTablesThatCannotBeStored) {
  std::filesystem::create_directories(Files::Persistent().GetRoot() / "registry_game.ranks/in_the_way");
  Connect();
  EXPECT_FALSE(GetRanks().empty());
}

TEST_F(ServerRegistryTest, TriesAgainToStoreWhatTheServerRefuses) {
  Stored("flag") = R"("red")";
  Connect();
  EXPECT_EQ(Get<std::string>(backend->UserRegistry, "flag"), "red");
  bool isRefused = false;
  const auto put = [&] { backend->UserRegistry->Put("flag", std::string("blue"), {}, [&](const auto&) { isRefused = true; }); };
  for (const auto* answer : {R"({"success": false, "errors": []})", "<html>"}) {
    server.NextAnswers["put/index"] = {.Body = answer};
    put();
    for (int i = 0; i < 80; ++i) Step(.1f);
    EXPECT_EQ(std::exchange(Stored("flag"), R"("red")"), R"("blue")") << answer;
    Connect();
    Get<std::string>(backend->UserRegistry, "flag");
  }
  put();
  for (int i = 0; i < 300; ++i) {
    server.RefuseNext = {"put/index"};
    Step(.1f);
  }
  EXPECT_TRUE(isRefused) << "it may be another value's fault";
  EXPECT_EQ(Get<std::string>(backend->UserRegistry, "flag"), "red");
}

// However long the line is broken. A server that fails for very long does so at the state itself, behind which all others wait.
TEST_F(ServerRegistryTest, StoresAStateWhenTheLineIsBack) {
  Connect();
  Get<std::string>(backend->UserRegistry, "flag");
  const auto put = [&](const char* color, int seconds, const std::function<void()>& fail) {
    backend->UserRegistry->Put("flag", std::string(color));
    for (int i = 0; i < seconds; ++i) {
      fail();
      Step(1);
    }
    server.NextAnswers.clear();
    for (int i = 0; i < 200; ++i) Step(.1f);
    return Get<std::string>(backend->UserRegistry, "flag");
  };
  const auto cut = [this] { server.Http.Break("POST /put/index", HttpServer::Fault::Cut); };
  const auto fail = [this] { server.NextAnswers["put/index"] = {.Status = 500}; };
  EXPECT_EQ(put("blue", 30, cut), "blue");
  EXPECT_EQ(put("red", 60, fail), "red");
  EXPECT_EQ(put("green", 700, fail), "red");
  EXPECT_EQ(Stored("flag"), R"("red")");
}

// However the program has ended, and whatever the server had stored by then.
TEST_F(ServerRegistryTest, AStateThatIsNotYetConfirmedGoesOnInTheNextRun) {
  const auto put = [&](const char* key, const char* color) { backend->UserRegistry->Put(key, std::string(color)); };
  const auto wait = [&](int steps) {
    for (int i = 0; i < steps; ++i) Step(.1f);
  };
  const auto endProgram = [&] {
    Preferences::Save();
    backend = nullptr;
    Preferences::Load();
  };
  server.RefusalCode = "THROTTLED";
  for (const std::string end : {"nothing was sent", "the answer was lost", "the second change was throttled"}) {
    Stored("flag") = Stored("note") = R"("red")";
    Connect();
    Get<std::string>(backend->UserRegistry, "flag");
    put("note", "blue");
    if (end != "nothing was sent") {
      put("flag", "green");
      if (end == "the answer was lost") server.LoseNextAnswer = {"put/index"};
      wait(30);
      EXPECT_EQ(Stored("flag"), R"("green")");
      server.RefuseNext = {"put/index"};
    }
    put("flag", "blue");
    if (end == "the second change was throttled") wait(30);
    endProgram();
    server.RefuseNext.clear();
    Stored("note") = R"("changed elsewhere")";

    const int self = std::exchange(server.Rules->State.PlayerStatus.Id, 7);
    Connect();
    EXPECT_NE(Get<std::string>(backend->UserRegistry, "flag"), "blue") << "another account";
    server.Rules->State.PlayerStatus.Id = self;
    endProgram();

    Connect();
    EXPECT_EQ(Get<std::string>(backend->UserRegistry, "flag"), "blue") << end;
    EXPECT_EQ(Get<std::string>(backend->UserRegistry, "note"), "changed elsewhere") << end;
    wait(30);
    EXPECT_EQ(Stored("flag"), R"("blue")") << end;
  }
}

TEST_F(ServerRegistryTest, StatesThatWereKeptBadlyStopNobody) {
  Stored("flag") = R"("red")";
  for (const char* text : {"{", "5", "[5]", R"({"flag": 5})", R"({"flag": [null]})"}) {
    Preferences::Set("Kept.States " + server.Http.Url() + " 1", std::string(text));
    Connect();
    EXPECT_EQ(Get<std::string>(backend->UserRegistry, "flag"), "red") << text;
  }
}

TEST_F(ServerRegistryTest, QuittingAlsoSendsWhatFollowsAChangeThatIsUnderWay) {
  Connect();
  Get<std::string>(backend->UserRegistry, "flag");
  backend->UserRegistry->Put("flag", std::string("green"));
  backend->SendWaiting();
  backend->Update();
  backend->UserRegistry->Put("flag", std::string("blue"), [](bool) { ADD_FAILURE() << "the game is gone"; });
  Quit();
  EXPECT_EQ(Stored("flag"), R"("blue")");
}

TEST_F(ServerRegistryTest, AStateFromBeforeALongSleepReplacesNoNewerOne) {
  Stored("flag") = Stored("note") = R"("red")";
  Connect();
  Get<std::string>(backend->UserRegistry, "flag");
  for (const auto* key : {"flag", "note"}) backend->UserRegistry->Put(key, std::string("blue"));
  Stored("flag") = R"("changed elsewhere")";
  backend->KeepStatesForNextRun();
  Quit();
  Connect();
  EXPECT_EQ(Get<std::string>(backend->UserRegistry, "flag"), "changed elsewhere");
  EXPECT_EQ(Get<std::string>(backend->UserRegistry, "note"), "blue");
}

TEST_F(ServerRegistryTest, RepeatsWhatTheServerThrottles) {
  Connect();
  Get<std::string>(backend->UserRegistry, "flag");
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"put/index"};
  int answers = 0;
  const auto count = [&](bool isWritten) { answers += isWritten; };
  backend->UserRegistry->Put("flag", std::string("blue"), count, [](const auto&) { ADD_FAILURE(); });
  for (int i = 0; i < 25; ++i) Step(.1f);
  EXPECT_EQ(Count("put/index"), 1);
  EXPECT_EQ(Get<std::string>(backend->UserRegistry, "flag"), "blue");
  backend->UserRegistry->Put("list", Numbers{4}, count);
  for (int i = 0; i < 60; ++i) Step(.1f);
  EXPECT_EQ(Stored("flag"), R"("blue")");
  EXPECT_EQ(Stored("list"), "[4]");
  EXPECT_EQ(answers, 2);
}

// A new player's states would be written over the old ones.
TEST_F(ServerRegistryTest, TakesADamagedAnswerForNoNewPlayer) {
  for (const auto* data : {"5", R"({"player": "me"})", R"({"player": {"1": 7}})"}) {
    Connect();
    server.NextAnswers["get/index"] = {.Body = std::string(R"({"success": true, "data": )") + data + "}"};
    EXPECT_FALSE(Get<std::string>(backend->UserRegistry, "flag")) << data;
    EXPECT_TRUE(Get<std::string>(backend->UserRegistry, "flag")) << "the next one asks again";
  }
}

// They would be lost for good.
TEST_F(ServerRegistryTest, WhoeverHasExperienceIsNeverTakenForANewPlayer) {
  Stored("realm") = R"("main")";
  Stored("flag") = R"("red")";
  server.Rules->State.PlayerStatus.Level = 6;
  for (const auto* data : {"null", "[]", "{}", R"({"player": null})", R"({"player": {"1": null}})", R"({"player": {"1": {}}})",
                           R"({"player": {"77": {"realm": "main"}}})", R"({"player": {"1": {"flag": "blue"}}})"}) {
    Connect();
    server.NextAnswers["get/index"] = {.Body = std::string(R"({"success": true, "data": )") + data + "}"};
    backend->UserRegistry->Put("note", 7);
    for (int i = 0; i < 40; ++i) Step(.1f);
    EXPECT_EQ(Count("put/index"), 0) << data;
    for (int i = 0; i < 60; ++i) Step(.1f);
    EXPECT_EQ(Get<std::string>(backend->UserRegistry, "flag"), "red") << "the next answer was right";
  }
}

// He plays on, but for all that this device knows, the server may find them again.
TEST_F(ServerRegistryTest, NothingIsStoredOverStatesThatTheServerDoesNotFind) {
  server.Rules->State.PlayerStatus.Level = 6;
  const auto states = server.Rules->State.Registry = {{"realm", R"("main")"}, {"flag", R"("red")"}, {"seen", "1"}};
  Connect();
  Get<std::string>(backend->UserRegistry, "flag");
  backend->UserRegistry->Put("seen", 2);
  backend->KeepStatesForNextRun();
  Quit();
  server.Rules->State.Registry.clear();
  const auto play = [this](const char* flag) {
    Connect();
    backend->UserRegistry->Put("flag", std::string(flag));
    backend->UserRegistry->Put("note", std::string(flag));
    backend->UserRegistry->GetOrDefault<int>("seen", [this](int seen) { backend->UserRegistry->Put("seen", seen + 1); }, {});
    for (int i = 0; i < 200; ++i) Step(.1f);
    EXPECT_EQ(Get<std::string>(backend->UserRegistry, "realm"), "main");
    EXPECT_EQ(Get<std::string>(backend->UserRegistry, "flag"), flag);
    EXPECT_EQ(Count("put/index"), 0);
  };
  play("blue");
  play("green");

  server.Rules->State.Registry = states;
  Connect();
  EXPECT_EQ(Get<std::string>(backend->UserRegistry, "flag"), "red");
  EXPECT_EQ(Get<std::string>(backend->UserRegistry, "note"), "green");
  EXPECT_EQ(Get<int>(backend->UserRegistry, "seen"), 4) << "the last run with them had no time to store its change, which went on";
}

TEST_F(ServerRegistryTest, ALessonGoesOnWhileTheServerFindsNoStates) {
  server.Rules->State.PlayerStatus.Level = 4;
  const auto states = server.Rules->State.Registry = {{"tutorial", R"({"IsTutorialActive":true,"TutorialProgress":3})"}};
  Connect();
  Get<std::string>(backend->UserRegistry, "flag");
  backend->UserRegistry->Put("tutorial.TutorialProgress", 4);
  for (const bool areFound : {false, true}) {
    server.Rules->State.Registry = areFound ? states : decltype(states)();
    Connect();
    std::string realm = "unread";
    backend->UserRegistry->GetOrDefault<std::string>("realm", [&](const std::string& value) { realm = value; }, {});
    for (int i = 0; i < 200; ++i) Step(.1f);
    EXPECT_EQ(realm, "");
    EXPECT_EQ(Get<int>(backend->UserRegistry, "tutorial.TutorialProgress"), 4);
    EXPECT_EQ(Count("put/index"), areFound);
  }
}

TEST_F(ServerRegistryTest, StatesThatNoStartHasFoundForAWeekAreStoredAgain) {
  struct Start {
    int Day = 0;
    bool AreFound = false, AreStored = false;
  };
  server.Rules->State.PlayerStatus.Level = 6;
  const auto play = [this](const Start& start) {
    if (start.AreFound) Stored("realm") = R"("main")";
    Time::SetUtc((30'000 + start.Day) * int64_t{86'400'000});
    Connect();
    backend->UserRegistry->Put("days." + std::to_string(start.Day), 1);
    for (int i = 0; i < 200; ++i) Step(.1f);
  };
  std::vector<Start> starts(7);  // on one day
  for (const int day : {1, 2, 3, 4, 5}) starts.push_back({day});
  starts.push_back({6, true, true});
  for (const int day : {7, 8, 9, 10, 11, 12}) starts.push_back({day});
  starts.push_back({13, false, true});
  for (const auto& start : starts) {
    server.Rules->State.Registry.clear();
    play(start);
    EXPECT_EQ(Count("put/index") > 0, start.AreStored) << start.Day;
  }
  EXPECT_EQ(Stored("days"), R"({"10":1,"11":1,"12":1,"13":1,"7":1,"8":1,"9":1})");
  EXPECT_EQ(Stored("realm"), R"("main")");
  play({14, true, true});
  EXPECT_EQ(Count("get/index"), 1) << "no start waits for them any more";
}

TEST_F(ServerRegistryTest, AServerThatNeitherFindsNorStoresStatesLosesNone) {
  server.Rules->State.Registry.clear();
  server.Rules->State.PlayerStatus.Level = 6;
  for (int day = 1; day <= 8; ++day) {
    Time::SetUtc((30'000 + day) * int64_t{86'400'000});
    Connect();
    backend->UserRegistry->Put("days." + std::to_string(day), 1);
    for (int i = 0; i < 400; ++i) {
      if (day == 7) server.RefuseNext = {"put/index"};
      Step(.1f);
    }
    server.RefuseNext.clear();
    EXPECT_EQ(Count("put/index") > 0, day >= 7) << day;
    EXPECT_EQ(Get<Counts>(backend->UserRegistry, "days").value().size(), day);
  }
  EXPECT_EQ(Stored("days"), R"({"1":1,"2":1,"3":1,"4":1,"5":1,"6":1,"7":1,"8":1})");
}

// While the server stored no states, a player has won his first operation.
TEST_F(ServerRegistryTest, StatesThatOnlyThisDeviceKnowsCountAsThePlayersOwn) {
  server.Rules->State.Registry.clear();
  Connect();
  Get<std::string>(backend->UserRegistry, "flag");
  backend->UserRegistry->Put("tutorial", std::map<std::string, int>{{"TutorialProgress", 1}});
  server.Rules->State.PlayerStatus.Experience = 60;
  Connect();
  EXPECT_EQ(Get<int>(backend->UserRegistry, "tutorial.TutorialProgress"), 1);
}

TEST(ServerRegistryDataUtilsTest, TellsOnlyWhatHasChanged) {
  struct Case {
    const char *Old, *New, *Changes;
  };
  for (const auto& each : {Case{R"({"a": 1, "b": {"c": 2, "d": 3}})", R"({"a": 1, "b": {"c": 4, "d": 3}})", R"({"b":{"c":4}})"},
                           Case{R"({"ids": [4, 7, 12]})", R"({"ids": [4, 9, 12]})", R"({"ids":{"1":9}})"},
                           Case{R"({"ids": [4, 7]})", R"({"ids": [4, 9, 12]})", R"({"ids":[4,9,12]})"},
                           Case{R"({"ids": [4, 7]})", R"({"ids": [5, 9]})", R"({"ids":[5,9]})"},
                           Case{R"({"a": {"ids": [4, 7]}})", R"({"a": {"ids": [4, 9]}})", R"({"a":{"ids":[4,9]}})"},
                           Case{R"({"a": 1, "b": 2})", R"({"b": 2})", "{}"}, Case{R"({"a": 1})", R"({"a": null})", R"({"a":null})"}})
    EXPECT_EQ(backend::ServerRegistryDataUtils::RemoveUnchangedTokens(ParseJson(each.New), ParseJson(each.Old)).dump(), each.Changes);
}

}  // namespace
}  // namespace vantor::test
