#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Scene/World.h"
#include "engine/Storage/CheckedFile.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Backend/ResponseHandler.h"
#include "game/Backend/ServerBackend.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Core/ServerTime.h"
#include "tests/Support/HttpServer.h"

namespace vantor::test {
namespace {

using backend::ServerBackend;
using backend::ServerBackendWWW;
using backend::auth::AuthStorage;
using testing::ElementsAre;
using testing::HasSubstr;

struct WaitingSign : Object {
  int Answers = 0;
  void OnAnswer() { ++Answers; }
};

struct ServerBackendTest : testing::Test {
  ServerBackendTest() {
    server.On("POST /do/batch", [this](const HttpServer::Request& request) {
      seen.push_back("batch " + request.Fields.at(0).second);
      auto answers = nlohmann::json::array();
      for (const auto& entry : ParseJson(request.Fields[0].second)) answers.push_back(ParseJson(AnswerTo(entry.at(0))));
      return HttpServer::Answer{.Body = nlohmann::json{{"success", true}, {"data", answers}}.dump()};
    });
  }

  std::string AnswerTo(const std::string& endpoint) {
    const auto found = answers.find(endpoint);
    return found == answers.end() ? R"({"success": true, "data": ")" + endpoint + "\"}" : found->second;
  }

  void Serve(const std::string& endpoint, int status = 200) {
    server.On("POST /" + endpoint, [=, this](const HttpServer::Request& request) {
      seen.push_back(endpoint);
      headers = request.Headers;
      return HttpServer::Answer{.Status = status, .Body = AnswerTo(endpoint), .Headers = {{"DATE", "Tue, 01 Jan 2019 12:30:59 GMT"}}};
    });
  }

  void Request(const std::string& endpoint, backend::FormFields fields = {}) {
    backend->Change<std::string>(
        endpoint, fields, [this](const std::string& text) { results.push_back(text); },
        [this](const Ptr<backend::ErrorResponseData>& error) { results.push_back("! " + error->ToText()); });
  }

  void Step(float seconds = 0.001f) {
    World::Step(seconds);
    backend->Update();
    server.Poll();
  }
  void WaitForResults(size_t count) {
    for (int i = 0; i < 100 && results.size() < count; ++i) Step();
    ASSERT_EQ(results.size(), count);
  }

  HttpServer server{HttpServer::Mode::ByHand};
  std::map<std::string, std::string> answers;
  std::vector<std::string> seen;
  engine::HttpHeaders headers;
  std::vector<std::string> results;
  Ptr<ServerBackend> backend = New<ServerBackend>(server.Url());
};

TEST_F(ServerBackendTest, SendsEachRequestAloneUntilThePlayerIsKnownAndThenTogether) {
  for (const auto* endpoint : {"a", "b"}) Serve(endpoint);
  Request("a");
  Request("b");
  WaitForResults(2);
  EXPECT_THAT(seen, ElementsAre("a", "b"));
  EXPECT_FALSE(headers.contains("Authorization"));

  AuthStorage::PlayAnonymouslyAs("Zoë");
  seen.clear();
  answers["c"] = R"({"success": false, "errors": [{"code": "NOT_FOUND", "error": "No c"}]})";
  Request("a", {{"z", 1}, {"a", "ö"}});
  Request("c");
  Request("b");
  WaitForResults(5);
  EXPECT_THAT(seen, ElementsAre(R"(batch [["a",{"z":"1","a":"ö"}],["c",{}],["b",{}]])"));
  EXPECT_THAT(results, ElementsAre("a", "b", "a", "! Errors: Code: NOT_FOUND, Error: No c", "b"));

  seen.clear();
  for (int i = 0; i < 11; ++i) Request("a");
  WaitForResults(16);
  EXPECT_THAT(seen, ElementsAre(HasSubstr("batch"), "a"));
  EXPECT_EQ(headers["Authorization"], "Basic Wm/Dqzo=");
}

TEST_F(ServerBackendTest, TheRunningGameKeepsItsAccountWhileAnotherOneLogsIn) {
  Serve("a");
  Serve("user/nw_start");
  answers["user/nw_start"] = R"({"success": true, "data": {}})";
  const auto send = [this] {
    Request("a");
    WaitForResults(results.size() + 1);
    return headers["Authorization"];
  };
  AuthStorage::PlayAnonymouslyAs("Zoë");
  backend->OnAuthSuccess();
  const auto first = send();
  bool hasStarted = false;
  const auto adopt = [&](const backend::auth::Account& account) {
    AuthStorage::Adopt(account);
    hasStarted = true;
  };
  backend->Auth->Start({.UserName = "Adam"}, {}, adopt, {});
  for (int i = 0; i < 100 && !hasStarted; ++i) Step();
  EXPECT_NE(headers["Authorization"], first);
  EXPECT_EQ(send(), first);
}

TEST_F(ServerBackendTest, SurvivesWhateverTheServerAnswers) {
  for (const auto* answer : {"", "null", "[]", "{\"success\"", R"({"success": 1})", R"({"success": false})",
                             R"({"success": true, "data": {"a": []}})", R"({"success": false, "errors": {"code": 1}})"}) {
    answers["a"] = answer;
    Serve("a");
    results.clear();
    Request("a");
    WaitForResults(1);
    EXPECT_THAT(results[0], testing::StartsWith("! Errors: Code: #")) << answer;
  }
  answers["a"] = R"({"success": true, "data": "well"})";
  Request("a");
  WaitForResults(2);
  EXPECT_EQ(results[1], "well");
}

// One odd value in another player's record must not end the game.
TEST_F(ServerBackendTest, OnlyAChangeLeavesItUncertainWhatHasHappened) {
  answers["a"] = R"({"success": true, "data": [5]})";
  Serve("a");
  std::vector<backend::Outcome> outcomes;
  const auto onError = [&](const Ptr<backend::ErrorResponseData>& error) { outcomes.push_back(error->Outcome); };
  backend->Change<std::string>("a", {}, {}, onError);
  backend->Read<std::string>("a", {}, {}, onError);
  for (int i = 0; i < 400 && outcomes.size() < 2; ++i) Step(.1f);
  EXPECT_THAT(outcomes, ElementsAre(backend::Outcome::Uncertain, backend::Outcome::Refused));
}

TEST_F(ServerBackendTest, ReportsARefusalOnce) {
  answers["a"] = R"({"success": false, "errors": [{"code": "NOT_FOUND", "error": "No a"}]})";
  Serve("a");
  backend->Change<std::string>("a", {}, {}, [this](const auto& error) {
    results.push_back(error->Errors.at(0).Code);
    throw Error("The caller fails as well.");
  });
  for (int i = 0; i < 50; ++i) try {
      Step();
    } catch (const Error&) {
    }
  EXPECT_THAT(results, ElementsAre("NOT_FOUND"));
}

TEST_F(ServerBackendTest, AnswersNobodyWhoseRequestsWereDropped) {
  Serve("a");
  Serve("b");
  Request("a");
  for (int i = 0; i < 2; ++i) Step();  // it has been sent
  backend->ClearRequests();
  Request("b");
  WaitForResults(1);
  for (int i = 0; i < 50; ++i) Step();
  EXPECT_THAT(results, ElementsAre("b"));
}

TEST_F(ServerBackendTest, HoldsBurstsBackButNeverLetsALaterRequestOvertake) {
  for (const auto* endpoint : {"slow", "other"}) Serve(endpoint);
  backend->AddDelayTime("slow", 3);
  Request("slow");
  for (int i = 0; i < 2; ++i) Step(1);
  Request("slow");
  for (int i = 0; i < 2; ++i) Step(1);
  EXPECT_TRUE(seen.empty());
  Step(1);
  WaitForResults(2);

  Request("slow");
  Request("other");
  WaitForResults(4);
  EXPECT_THAT(results, ElementsAre("slow", "slow", "slow", "other"));
}

TEST_F(ServerBackendTest, WhoeverAsksFirstKeepsHisPlace) {
  for (const auto* endpoint : {"price", "purchase", "later"}) Serve(endpoint);
  backend->AddDelayTime("purchase", 3);
  Request("price");
  auto place = New<backend::PlaceInQueue>();
  Request("later");
  WaitForResults(1);
  for (int i = 0; i < 20; ++i) Step();
  EXPECT_THAT(seen, ElementsAre("price"));
  place->Take();
  Request("purchase");
  place = nullptr;
  WaitForResults(3);
  EXPECT_THAT(results, ElementsAre("price", "purchase", "later"));
}

TEST_F(ServerBackendTest, RepeatsWhatABusyServerRefusesAndKeepsItsOrder) {
  for (const auto* endpoint : {"a", "b"}) Serve(endpoint);
  answers["a"] = R"({"success": false, "errors": [{"code": "THROTTLED", "error": "Busy"}]})";
  Request("a", {{"place", 1}});
  Request("a", {{"place", 2}});
  Request("b");
  const auto sign = New<WaitingSign>();
  backend->ResponseReceived.Add(sign.Get(), &WaitingSign::OnAnswer);
  for (int i = 0; i < 40; ++i) Step(.1f);
  EXPECT_THAT(seen, ElementsAre("a"));
  EXPECT_EQ(sign->Answers, 0) << "the player still waits";
  answers.erase("a");
  for (int i = 0; i < 100 && results.size() < 3; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("a", "a", "b"));
  EXPECT_EQ(sign->Answers, 3);

  answers["a"] = R"({"success": false, "errors": [{"code": "THROTTLED", "error": "Busy"}]})";
  seen.clear();
  Request("a");
  for (int i = 0; i < 300 && results.size() < 4; ++i) Step(.1f);
  EXPECT_EQ(seen.size(), 5);
  EXPECT_THAT(results.back(), HasSubstr("THROTTLED"));
}

// An older change must not come last.
TEST_F(ServerBackendTest, KeepsTheOrderOfWhatWasRefusedTogether) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  answers["a"] = R"({"success": false, "errors": [{"code": "THROTTLED", "error": "Busy"}]})";
  for (const int place : {1, 2}) Request("a", {{"place", place}});
  for (int i = 0; i < 2; ++i) Step();  // they have been sent
  Request("a", {{"place", 3}});
  for (int i = 0; i < 10; ++i) Step();
  answers.erase("a");
  for (int i = 0; i < 100 && results.size() < 3; ++i) Step(.1f);
  EXPECT_THAT(seen, ElementsAre(R"(batch [["a",{"place":"1"}],["a",{"place":"2"}]])",
                                R"(batch [["a",{"place":"1"}],["a",{"place":"2"}],["a",{"place":"3"}]])"));
}

// What is collected may pay for the next thing, which a busy server must not refuse meanwhile.
TEST_F(ServerBackendTest, RepeatsARefusedChangeBehindTheOneThatItDependsOn) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  answers["collect"] = R"({"success": false, "errors": [{"code": "THROTTLED", "error": "Busy"}]})";
  answers["upgrade"] = R"({"success": false, "errors": [{"code": "2", "error": "Not enough credits"}]})";
  Request("collect");
  Request("upgrade");
  for (int i = 0; i < 10; ++i) Step();
  EXPECT_THAT(seen, testing::SizeIs(1));
  answers.clear();
  for (int i = 0; i < 100 && results.size() < 2; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("collect", "upgrade"));
}

// Only a server's "no" takes back what the player has seen stored.
TEST_F(ServerBackendTest, StoresAValueOnceTheServerIsBack) {
  for (const int status : {200, 429, 500, 503}) {
    results.clear();
    answers["store"] = "<html>Welcome to our hotel</html>";
    Serve("store", status);
    const auto onStored = [this](const nlohmann::json&) { results.push_back("stored"); };
    backend->Send(backend::RequestKind::Store, "store", {}, onStored, [this](const auto&) { results.push_back("lost"); });
    for (int i = 0; i < 400; ++i) Step(.1f);
    EXPECT_TRUE(results.empty());
    answers.clear();
    Serve("store");
    for (int i = 0; i < 100; ++i) Step(.1f);
    EXPECT_THAT(results, ElementsAre("stored")) << status;
  }
}

// It has surely changed nothing, so it can be tried for a while and then be refused, and play goes on.
TEST_F(ServerBackendTest, RepeatsAChangeThatNeverLeftTheDeviceAndThenRefusesIt) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  Serve("a");
  const auto send = [this] {
    const auto onDone = [this](const nlohmann::json&, int) { results.push_back("done"); };
    const auto onError = [this](const Ptr<backend::ErrorResponseData>& error) { results.push_back(error->Errors.at(0).Code); };
    const auto request = New<ServerBackendWWW>(HttpServer().Url(), "a", backend::FormFields(), onDone, onError);
    backend->Send(request);
    for (int i = 0; i < 800; ++i) Step(.1f);
    EXPECT_TRUE(backend->IsLineAway());
    return request;
  };
  send()->BaseUrl = server.Url();
  for (int i = 0; i < 100; ++i) Step(.1f);
  EXPECT_FALSE(backend->IsLineAway());
  send();
  for (int i = 0; i < 200; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("done", "NO_CONNECTION"));
}

TEST_F(ServerBackendTest, TimeInTheBackgroundTakesNothingBack) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  Serve("a");
  server.SetReachable(false);
  Request("a");
  for (const bool isPaused : {true, false}) {
    backend->OnPause(isPaused);
    for (int i = 0; i < 800; ++i) Step(.1f);
  }
  server.SetReachable(true);
  for (int i = 0; i < 100; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("a"));
}

// It may never come back.
TEST_F(ServerBackendTest, WhatWaitsBehindARepeatedChangeLeavesAsTheGameIsPutAside) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  Serve("a", 500);
  Serve("b");
  backend->Ensure<std::string>("a", {}, [this](const std::string& text) { results.push_back(text); }, {});
  for (int i = 0; i < 10; ++i) Step(.1f);
  Serve("a");
  Request("b");
  backend->OnPause(true);
  for (int i = 0; i < 10; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("a", "b"));
}

TEST_F(ServerBackendTest, AChangeThatWaitsForItsConnectionHasDoneNothing) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  LoopbackSocket busy;
  busy.Fill();
  backend = New<ServerBackend>("http://127.0.0.1:" + std::to_string(busy.Port) + "/");
  Request("a");
  for (int i = 0; i < 1000; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre(HasSubstr("NO_CONNECTION")));
}

// So play goes on, whether the server finds time in the end or not.
TEST_F(ServerBackendTest, ATurnedAwayChangeHasDoneNothing) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  for (const bool hasTimeLater : {true, false}) {
    Serve("a", 429);
    Request("a");
    for (int i = 0; i < 100; ++i) Step(.1f);
    EXPECT_THAT(results, testing::SizeIs(hasTimeLater ? 0 : 1));
    if (hasTimeLater) Serve("a");
    for (int i = 0; i < 200; ++i) Step(.1f);
  }
  EXPECT_THAT(results, ElementsAre("a", HasSubstr("THROTTLED")));
}

TEST_F(ServerBackendTest, OneFailingEndpointSpoilsNoOther) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  for (const auto* endpoint : {"a", "b"}) Serve(endpoint);
  Serve("bad", 500);
  server.On("POST /do/batch", [](const auto&) { return HttpServer::Answer{.Status = 500}; });
  for (const auto* endpoint : {"a", "bad", "b"})
    backend->Read<std::string>(
        endpoint, {}, [this](const std::string& text) { results.push_back(text); },
        [=, this](const auto&) { results.push_back("no bad"); });
  for (int i = 0; i < 400; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("a", "b", "no bad"));
}

// A "no" may then mean that it was done the first time.
TEST_F(ServerBackendTest, AsksAgainForWhatIsDoneOnceHoweverOftenItIsAsked) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  const auto onError = [this](const auto& error) {
    results.push_back(error->Outcome == backend::Outcome::Uncertain ? "nobody knows" : "refused");
  };
  for (const auto* code : {"", "1", "THROTTLED"}) {
    Serve("a", 500);
    backend->Ensure<std::string>("a", {}, [this](const std::string& text) { results.push_back(text); }, onError);
    for (int i = 0; i < 10; ++i) Step(.1f);
    if (*code) answers["a"] = R"({"success": false, "errors": [{"code": ")" + std::string(code) + "\"}]}";
    Serve("a");
    for (int i = 0; i < 300; ++i) Step(.1f);
  }
  EXPECT_THAT(results, ElementsAre("a", "nobody knows", "nobody knows"));
}

// It may have been done by then, and would be refused the second time.
TEST_F(ServerBackendTest, WaitsForTheLateAnswerToAChange) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  Serve("a");
  backend->Ensure<std::string>("a", {}, [this](const std::string& text) { results.push_back(text); }, {});
  for (int i = 0; i < 600; ++i) {
    World::Step(.1f);
    backend->Update();
  }
  for (int i = 0; i < 10; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("a"));
  EXPECT_THAT(seen, ElementsAre("a"));
}

// Nothing that the player has done since would outlast a restart.
TEST_F(ServerBackendTest, AsksOnceMoreBeforeSilenceEndsTheGame) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  for (const auto* endpoint : {"a", "b"}) Serve(endpoint);
  for (const auto& [kind, seconds] : {std::pair(backend::RequestKind::Repeatable, 36), std::pair(backend::RequestKind::Ensure, 96)}) {
    server.Break("POST /a", HttpServer::Fault::Silence);
    backend->Ensure<std::string>("a", {}, [this](const std::string& text) { results.push_back(text); }, {}, kind);
    for (int i = 0; i < 10; ++i) Step(.1f);
    Request("b");
    for (int i = 0; i < seconds * 10; ++i) Step(.1f);
    EXPECT_THAT(std::exchange(results, {}), ElementsAre("a", "b"));
  }
}

// The line may have been lost just then.
TEST_F(ServerBackendTest, LooksAgainIfThereIsNoAnswer) {
  for (const std::string endpoint : {"user/play", "a"}) {
    Serve(endpoint);
    server.Break("POST /" + endpoint, HttpServer::Fault::Silence);
  }
  const auto onPlaying = [this] {
    AuthStorage::PlayAnonymouslyAs("Zoë");
    results.push_back("playing");
  };
  backend->Auth->Play("en", "Zoë", onPlaying, {});
  for (int i = 0; i < 400; ++i) Step(.1f);
  backend->Read<std::string>("a", {}, [this](const std::string& text) { results.push_back(text); }, {});
  for (int i = 0; i < 400; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("playing", "a"));
}

// As the game's tables do over a slow line.
TEST_F(ServerBackendTest, WaitsForAnAnswerThatIsStillArriving) {
  Serve("a");
  const std::string text(10000, 'a');
  answers["a"] = R"({"success": true, "data": ")" + text + "\"}";
  server.BytesPerPoll = 10;
  backend->Read<std::string>("a", {}, [this](const std::string& read) { results.push_back(read); }, {});
  for (int i = 0; i < 1100; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre(text));
  EXPECT_THAT(seen, ElementsAre("a"));
}

TEST_F(ServerBackendTest, AsksForWhatTheGameNeedsUntilThereIsAnAnswer) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  for (const auto* endpoint : {"a", "b"}) Serve(endpoint);
  answers["a"] = R"({"success": false, "errors": [{"code": "1", "error": "No"}]})";
  const auto ask = [this](const char* endpoint) {
    backend->Read<std::string>(
        endpoint, {}, [this](const std::string& text) { results.push_back(text); }, {}, backend::Asking::UntilAnswered);
  };
  ask("a");
  for (int i = 0; i < 1000; ++i) Step(.1f);
  EXPECT_THAT(seen, testing::SizeIs(testing::AllOf(testing::Gt(2), testing::Lt(8)))) << "the pauses grow";
  ask("b");
  answers.erase("a");
  for (int i = 0; i < 2000; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("b", "a"));

  // All who have asked meanwhile get one answer.
  answers["a"] = R"({"success": false, "errors": [{"code": "THROTTLED", "error": "Busy"}]})";
  for (int i = 0; i < 10; ++i) {
    ask("a");
    for (int k = 0; k < 50; ++k) Step(.1f);
  }
  answers.erase("a");
  seen.clear();
  for (int i = 0; i < 400; ++i) Step(.1f);
  EXPECT_THAT(seen, ElementsAre("a"));
  EXPECT_THAT(results, testing::SizeIs(12));
}

TEST_F(ServerBackendTest, NoticesSoonThatTheLineIsBack) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  Serve("a");
  server.SetReachable(false);
  backend->Read<std::string>("a", {}, [this](const std::string& text) { results.push_back(text); }, {}, backend::Asking::UntilAnswered);
  for (int i = 0; i < 10000; ++i) Step(.1f);
  server.SetReachable(true);
  for (int i = 0; i < 110; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("a"));
}

// --- A victory, from one run to the next

struct KeptVictoryTest : ServerBackendTest {
  KeptVictoryTest() {
    Serve("mission/complete_event");
    answers["mission/complete_event"] = R"({"success": true, "data": {"cr": 5}})";
    StartAs("Zoë");
  }

  // The last run was killed.
  void StartAs(const char* userName) { StartAs({.UserName = userName, .UniqueGameAndUserId = userName}); }
  void StartAs(const backend::auth::Account& account) {
    backend = New<ServerBackend>(server.Url());
    AuthStorage::Adopt(account);
    AuthStorage::Authenticated = true;
    backend->OnAuthSuccess();
    seen.clear();
  }
  void Win() {
    const auto result = New<backend::realtimeoperations::ServerOperationResult>();
    result->Counters = {{player::Counter::ExtinguishedFires, 3}};
    backend->RealTimeOperations->Finish(7, result, {}, {});
  }
  // The victories that reach the server within some seconds.
  int64_t CountSent() {
    for (int i = 0; i < 100; ++i) Step(.01f);
    return std::ranges::count(seen, "mission/complete_event");
  }
};

TEST_F(KeptVictoryTest, IsSentByTheNextRunOfTheSameAccountOnce) {
  Win();
  StartAs("Adam");
  EXPECT_EQ(CountSent(), 0);
  StartAs("Zoë");
  EXPECT_EQ(CountSent(), 1);
  StartAs("Zoë");
  EXPECT_EQ(CountSent(), 0);
}

TEST_F(KeptVictoryTest, IsSentOnceIfTheGuestHasGotANameMeanwhile) {
  Win();
  for (const int sent : {1, 0}) {
    StartAs({.UserName = "Anna", .UniqueGameAndUserId = "Zoë"});
    EXPECT_EQ(CountSent(), sent);
  }
}

// The server knows the game by its id, and refuses what has counted already.
TEST_F(KeptVictoryTest, IsSentUntilItIsAnswered) {
  Serve("mission/medals");
  answers["mission/medals"] = R"({"success": true, "data": {}})";
  for (const bool isSameRun : {true, false}) {
    Serve("mission/complete_event", 500);
    Win();
    for (int i = 0; i < 1000; ++i) Step(.1f);
    EXPECT_THAT(seen, testing::SizeIs(testing::AllOf(testing::Gt(3), testing::Lt(8)))) << "the pauses grow";
    EXPECT_FALSE(backend->HurryKeptRequests()) << "the next operation doesn't wait for ever";
    answers["mission/complete_event"] = R"({"success": false, "errors": [{"code": "1"}]})";
    Serve("mission/complete_event");
    if (!isSameRun) StartAs("Zoë");
    seen.clear();
    for (int i = 0; i < 2000; ++i) Step(.1f);
    EXPECT_THAT(seen, ElementsAre("mission/complete_event", HasSubstr("mission/medals")));
    StartAs("Zoë");
    EXPECT_EQ(CountSent(), 0);
  }
}

TEST_F(KeptVictoryTest, IsKeptWhileTheServerHasNoTimeForIt) {
  const auto paid = answers["mission/complete_event"];
  for (const int status : {200, 429, 503})
    for (const bool isSameRun : {true, false}) {
      answers["mission/complete_event"] = R"({"success": false, "errors": [{"code": "THROTTLED"}]})";
      Serve("mission/complete_event", status);
      StartAs("Zoë");
      Win();
      EXPECT_EQ(CountSent(), 1);
      answers["mission/complete_event"] = paid;
      Serve("mission/complete_event");
      if (!isSameRun) StartAs("Zoë");
      seen.clear();
      for (int i = 0; i < 60; ++i) Step(.1f);
      EXPECT_EQ(CountSent(), 1) << status << (isSameRun ? " in the same run" : " in the next");
    }
}

// The next operation would take its place on the server.
TEST_F(KeptVictoryTest, HoldsUpTheNextOperationForAsLongAsItHasSurelyNotCounted) {
  answers["mission/complete_event"] = R"({"success": false, "errors": [{"code": "THROTTLED"}]})";
  Win();
  for (int i = 0; i < 3000; ++i) Step(.1f);
  EXPECT_TRUE(backend->HurryKeptRequests());
}

// By then, the player has seen the debriefing.
TEST_F(KeptVictoryTest, HoldsUpNoOperationForLongIfThereIsNoAnswer) {
  Serve("mission/accept");
  answers["mission/accept"] = R"({"success": true, "data": {"game_id": 8}})";
  server.Break("POST /mission/complete_event", HttpServer::Fault::Silence);
  Win();
  for (int i = 0; i < 170; ++i) Step(.1f);
  int started = 0;
  const auto onStarted = [&](const auto& answer) { started = answer->ServerId; };
  backend->RealTimeOperations->Start("002_E", backend::realtimeoperations::RealTimeOperationType::Event, 1, onStarted, {});
  for (int i = 0; i < 10; ++i) Step(.1f);
  EXPECT_EQ(started, 8);
}

// A slow server may still find the time for it.
TEST_F(KeptVictoryTest, HoldsUpTheNextOperationForSomeMinutesOfSilence) {
  Win();
  const auto isLateAfter = [this](int seconds) {
    for (int i = 0; i < seconds; ++i) {
      server.Break("POST /mission/complete_event", HttpServer::Fault::Silence);
      for (int k = 0; k < 10; ++k) Step(.1f);
      backend->HurryKeptRequests();  // the player tries again and again
    }
    return backend->HurryKeptRequests();
  };
  EXPECT_TRUE(isLateAfter(180));
  EXPECT_FALSE(isLateAfter(60));
}

TEST_F(KeptVictoryTest, IsKeptIfItIsTurnedAwayAsTheGameEnds) {
  Serve("mission/complete_event", 429);
  Win();
  while (seen.empty()) Step();
  backend->Finish();
  Serve("mission/complete_event");
  StartAs("Zoë");
  EXPECT_EQ(CountSent(), 1);
}

TEST_F(KeptVictoryTest, IsSentOnceThoughAnEarlierVersionHasKeptIt) {
  backend::KeptRequest(server.Url(), "Zoë", R"({"GameId": 7, "Result": {"UsedTime": 12}})").Write();
  for (const int sent : {1, 0}) {
    StartAs("Zoë");
    EXPECT_EQ(CountSent(), sent);
  }
}

TEST_F(KeptVictoryTest, HoldsUpNoStart) {
  Serve("a");
  for (const bool isSilent : {true, false}) {
    Win();
    if (isSilent) server.Break("POST /mission/complete_event", HttpServer::Fault::Silence);
    answers["mission/complete_event"] = R"({"success": false, "errors": [{"code": "THROTTLED"}]})";
    StartAs("Zoë");
    results.clear();
    Request("a");
    for (int i = 0; i < 180; ++i) Step(.1f);
    EXPECT_THAT(results, ElementsAre("a")) << isSilent;
  }
}

TEST_F(KeptVictoryTest, SurvivesADamagedFile) {
  Win();
  auto& files = Files::Persistent();
  files.Write(files.List("kept-").at(0), "damaged");
  StartAs("Zoë");
  EXPECT_EQ(CountSent(), 1);
  CheckedFile::TakeDamagedFiles();
  StartAs("Zoë");
  EXPECT_THAT(CheckedFile::TakeDamagedFiles(), testing::IsEmpty()) << "the player is told once";
}

TEST_F(ServerBackendTest, WhoReadsFindsWhatWasChangedBefore) {
  AuthStorage::PlayAnonymouslyAs("Zoë");
  Serve("read");
  Serve("change");
  answers["change"] = R"({"success": false, "errors": [{"code": "THROTTLED", "error": "Busy"}]})";
  const auto read = [this] { backend->Read<std::string>("read", {}, [this](const std::string& text) { results.push_back(text); }, {}); };
  Request("change");
  read();
  for (int i = 0; i < 10; ++i) Step(.1f);
  read();
  EXPECT_THAT(seen, testing::SizeIs(1));
  answers.erase("change");
  for (int i = 0; i < 100; ++i) Step(.1f);
  EXPECT_THAT(results, ElementsAre("change", "read", "read"));
}

TEST_F(ServerBackendTest, ShowsDevelopersNoSecrets) {
  const ServerBackendWWW request("", "login", {{"screen_name", "Zoe"}, {"password", "abc"}, {"vantor_uid", "def"}}, {}, {});
  EXPECT_THAT(request.ToText(), testing::EndsWith(" login [screen_name:Zoe, password:…, vantor_uid:…]"));
}

// A collection of credits that is held back, and what waits behind a slow or busy server.
TEST(ServerBackendEndTest, EverythingIsSentBeforeTheGameEnds) {
  HttpServer server;
  std::atomic<int> slow = 0, collected = 0;
  server.On("POST /slow", [&](const auto&) {
    std::this_thread::sleep_for(std::chrono::milliseconds(++slow == 1 ? 800 : 0));
    return HttpServer::Answer{};
  });
  server.On("POST /hq/collect", [&](const auto&) {
    const bool isBusy = ++collected == 1;
    return HttpServer::Answer{.Body = isBusy ? R"({"success": false, "errors": [{"code": "THROTTLED"}]})" : R"({"success": true})"};
  });
  const auto backend = New<ServerBackend>(server.Url());
  backend->Change("slow", {}, backend::OnSuccess<>(), {});
  backend->Change("hq/collect", {}, backend::OnSuccess<>(), {});
  backend->Finish();
  EXPECT_EQ(slow, 1);
  EXPECT_EQ(collected, 2);
}

TEST(ServerBackendEndTest, OneFailureKeepsNothingElseFromLeaving) {
  HttpServer server;
  std::atomic<int> built = 0;
  server.On("POST /hq/move", [&](const auto&) { return HttpServer::Answer{.Status = 500}; });
  server.On("POST /hq/build", [&](const auto&) {
    ++built;
    return HttpServer::Answer{};
  });
  const auto backend = New<ServerBackend>(server.Url());
  for (const auto* endpoint : {"hq/move", "hq/build"}) backend->Change(endpoint, {}, backend::OnSuccess<>(), {});
  backend->Finish();
  EXPECT_EQ(built, 1);
}

TEST(ServerTimeTest, AveragesTheAnswersAndReadsTheServersDates) {
  const auto clock = New<ServerTimeSystem>();
  Time::SetUtc(1'000'000);
  ServerTime::Lead.reset();
  clock->UpdateServerTime(1'005'000, 1'000'000, 1'000'400);
  EXPECT_EQ(ServerTime::UnixMilliTimestamp(), 1'004'800);
  clock->UpdateServerTime(1'005'000, 1'000'000, 1'000'000);
  EXPECT_EQ(ServerTime::UnixMilliTimestamp(), 1'004'900);
  clock->UpdateServerTime(1'005'000, 1'000'000, 90'000'000);
  EXPECT_EQ(ServerTime::UnixMilliTimestamp(), 1'004'900) << "an answer that waited for a sleeping device";

  EXPECT_EQ(ServerTimeSystem::UnixTimestampFromServerShopString("2019-01-01 12:30"), 1546345800);
  EXPECT_EQ(ServerTimeSystem::UnixTimestampFromServerShopString("2019-01-01"), 0);
  EXPECT_EQ(ServerTimeSystem::UnixTimestampFromServerSyndicateString("2019-01-01T12:30:59+01:00"), 1546342259);
  for (const char* date : {"2019-01-01T12:30:00.123Z", "2019-01-01 12:30:00.123456", "2019-01-01T12:30", "Tue, 01 Jan 2019 12:30:00 GMT"})
    EXPECT_EQ(ServerTimeSystem::UnixTimestampFromServerSyndicateString(date), 1546345800) << date;
  EXPECT_EQ(ServerTimeSystem::UnixTimestampFromServerDateString("2019-01-01"), 1546300800);
  EXPECT_EQ(ServerTimeSystem::UnixTimestampFromHttpDate("Tue, 01 Jan 2019 12:30:59 GMT"), 1546345859);
}

}  // namespace
}  // namespace vantor::test
