#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Storage/Resources.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

// Playing every event takes many minutes, so only those that VANTOR_EVENTS names are played: "017_E,187_E", or "all".
static std::vector<std::string> GetEventsToPlay() {
  const char* asked = std::getenv("VANTOR_EVENTS");
  if (!asked) return {};
  const auto names = "," + std::string(asked) + ",";
  std::vector<std::string> events;
  for (const auto& event : ParseJson(Resources::Read("server/missions.json").value())) {
    const std::string id = event["identifier"];
    if (names == ",all," ? event["spawn_type"] != "NEVER" : names.find("," + id + ",") != std::string::npos) events.push_back(id);
  }
  return events;
}

struct AutomaticPlayTest : Story, testing::WithParamInterface<std::string> {};

TEST_P(AutomaticPlayTest, Wins) {
  const char* difficulty = std::getenv("VANTOR_DIFFICULTY");
  GameDriver::StartOperation(GetParam(), difficulty ? std::atoi(difficulty) : 1);
  EXPECT_EQ(OperationPlayer::Play(), realtimeoperations::OperationResult::MR_SUCCESS);
  std::cout << OperationPlayer::Describe();
}

INSTANTIATE_TEST_SUITE_P(Events, AutomaticPlayTest, testing::ValuesIn(GetEventsToPlay()), [](const auto& info) { return info.param; });
GTEST_ALLOW_UNINSTANTIATED_PARAMETERIZED_TEST(AutomaticPlayTest);

}  // namespace vantor::test
