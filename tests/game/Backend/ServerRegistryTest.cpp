#include <nlohmann/json.hpp>
#include <thread>

#include "engine/Core/Json.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "game/Backend/ServerBackend.h"
#include "tests/Support/HttpServer.h"

namespace vantor::tests {
namespace {

using backend::ServerBackend;
using testing::ElementsAre;

class ServerRegistryTest : public testing::Test {
 protected:
  ServerRegistryTest() {
    On("POST /get/versions", [](const auto&) { return R"({"settings": 12, "ranks": 3})"; });
    On("GET /get/registry", [this](const HttpServer::Request& request) {
      fetched.push_back(request.Query.at(0).second);
      const bool hasSettings = fetched.back().find("settings") != std::string::npos;
      const auto settings = hasSettings ? R"("settings": {"A": )" + std::to_string(++number) + "}, " : "";
      return R"({"game": {)" + settings + R"("ranks": [1, 2], "../evil": 1}})";
    });
    On("POST /get/index", [this](const auto&) { return player.dump(); });
    On("POST /put/index", [this](const HttpServer::Request& request) {
      writes.push_back(request.Fields.at(0).second);
      player.merge_patch(ParseJson(writes.back()));
      return "true";
    });
  }

  void On(const std::string& route, std::function<std::string(const HttpServer::Request&)> answer) {
    server.On(route, [=](const HttpServer::Request& request) {
      return HttpServer::Answer{.Body = R"({"success": true, "data": )" + answer(request) + "}"};
    });
  }

  static void Wait(const Ptr<ServerBackend>& backend, const bool& isDone) {
    for (int i = 0; i < 5000 && !isDone; ++i) {
      World::Step(0.001f);
      backend->Update();
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    ASSERT_TRUE(isDone);
  }

  template <class T>
  static T Get(const Ptr<ServerBackend>& backend, const Ptr<backend::IBackendRegistry>& registry, const std::string& key) {
    bool isDone = false;
    T result{};
    registry->GetOrDefault<T>(
        key,
        [&](const T& value) {
          result = value;
          isDone = true;
        },
        [&](const auto&) { isDone = true; });
    Wait(backend, isDone);
    return result;
  }
  using Settings = std::map<std::string, int>;
  static int GetSetting(const Ptr<ServerBackend>& backend) { return Get<Settings>(backend, backend->GameRegistry, "settings")["A"]; }

  HttpServer server;
  std::vector<std::string> fetched, writes;
  nlohmann::json player = nlohmann::json::object();
  int number = 0;
};

TEST_F(ServerRegistryTest, FetchesTheGamesTablesOnceUntilTheServerHasNewerOnes) {
  const auto first = New<ServerBackend>(server.Url());
  EXPECT_EQ(GetSetting(first), 1);
  EXPECT_THAT(Get<std::vector<int>>(first, first->GameRegistry, "ranks"), ElementsAre(1, 2));
  EXPECT_TRUE(Get<std::vector<int>>(first, first->GameRegistry, "forces").empty());
  EXPECT_EQ(fetched.size(), 1);
  EXPECT_THAT(Files::Persistent().List("registry_"), ElementsAre("registry_game.ranks", "registry_game.settings"));

  EXPECT_EQ(GetSetting(New<ServerBackend>(server.Url())), 1);
  EXPECT_THAT(fetched.back(), testing::Not(testing::HasSubstr("settings")));
  Files::Persistent().Write("registry_game.ranks", "damaged");
  On("POST /get/versions", [](const auto&) { return R"({"settings": 13, "ranks": 3})"; });
  EXPECT_EQ(GetSetting(New<ServerBackend>(server.Url())), 2);
  EXPECT_THAT(fetched.back(), testing::HasSubstr("game.ranks"));
}

TEST_F(ServerRegistryTest, WritesAPlayersStatesTogetherAndReadsThemAgain) {
  const auto backend = New<ServerBackend>(server.Url());
  backend->PlayerId = 5;
  int answers = 0;
  const auto count = [&](bool isWritten) { answers += isWritten; };
  backend->UserRegistry->Put("list", std::vector{1, 2, 3}, count);
  backend->UserRegistry->Put("flag", std::string("red"), count);
  backend->UserRegistry->Put("list", std::vector{4}, count);
  EXPECT_THAT(Get<std::vector<int>>(backend, backend->UserRegistry, "list"), ElementsAre(4));
  EXPECT_EQ(answers, 3);
  EXPECT_THAT(writes, ElementsAre(R"({"player":{"5":{"flag":"red","list":[4]}}})"));
  EXPECT_EQ(Get<std::string>(backend, backend->GetPlayerRegistry(6), "flag"), "");

  backend->UserRegistry->Put("flag", std::string("blue"));
  backend->Finish();
  EXPECT_EQ(player["player"]["5"]["flag"], "blue");
}

}  // namespace
}  // namespace vantor::tests
