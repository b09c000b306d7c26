#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Features/Building/Systems/BuildSystem.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Input/Events/BlockEvent.h"
#include "tests/game/Features/Player/PlayerFixture.h"

namespace vantor::building {

struct BuildSystemTest : test::PlayerFixture {
  BuildSystemTest() {
    backend->Game->Values["buildings"] =
        R"([{"base_data": {"identifier": "D_STREET_01"}, "Levels": [{}]}, {"base_data": {"identifier": "D_HEDGE_LONG_01"}, "Levels": [{}]}])";
    backend->Game->Values["settings"] = R"({"general": {"hq_identifier": "B_HQ"}})";
    backend->ConstructionTypes->Init({}, {});
    game->EventManager->RegisterListener({input::BlockEvent::BlockEverything, blocker.Get(), &Blocker::OnBlock});
    Start<BuildSystem>();
  }
  std::vector<std::string> Build(const std::string& typeId) {
    auto data = New<BuildConstructionData>();
    data->TypeId = typeId;
    return Send(BuildAction::BuildConstruction, data);
  }

  struct Blocker : Object {
    bool IsBlocked = false;
    void OnBlock(bool isBlocked) { IsBlocked = isBlocked; }
  };
  Ptr<Blocker> blocker = New<Blocker>();
};

TEST_F(BuildSystemTest, OneAnswerBringsAllPiecesOfAStreet) {
  const std::string piece = R"({"new_id": 7, "rotation": "s"})";
  backend->Answers["hq/build"] = R"({"items": [)" + piece + "," + piece + "," + piece + "]}";
  const auto events = Build("D_STREET_01");
  const std::map<std::string, int> counts{{"ConstructionAction.AddConstruction", 3},
                                          {"BuildEvent.ConstructionStarted", 3},
                                          {"StreetBuildingEvent.APICallRequest", 1},
                                          {"BuildEvent.StartBuildServerResponseReceived", 1},
                                          {"CurrencyAction.UpdateBalance", 0}};
  for (const auto& [event, count] : counts) EXPECT_EQ(std::ranges::count(events, event), count) << event;
}

// The next piece of a row is offered at once, whatever the server says to this one.
TEST_F(BuildSystemTest, NoAnswerLeavesThePlayerWaiting) {
  positioning::PositioningSystem::GridTileUsage = New<positioning::GridTileUsage>(Vector2I(230, 252));
  for (const char* answer : {"", R"({"items": []})"}) {
    backend->Answers.erase("hq/build");
    if (*answer) backend->Answers["hq/build"] = answer;
    const auto events = Build("D_HEDGE_LONG_01");
    EXPECT_FALSE(blocker->IsBlocked) << answer;
    for (const char* event : {"StreetBuildingEvent.APICallRequest", "BuildEvent.StartBuildServerResponseReceived",
                              "PositioningEvent.ClearTemporaryPositionedObject"})
      EXPECT_THAT(events, ::testing::Contains(event)) << answer;
  }
  EXPECT_TRUE(backend->Errors.empty()) << "a refusal does not end the game";

  backend->Answers["hq/build"] = R"({"items": [{"new_id": 7, "rotation": "s"}]})";
  EXPECT_THAT(Build("D_HEDGE_LONG_01"), ::testing::Contains("ConstructionEvent.ConsecutiveDecorationPlaced"));
  EXPECT_FALSE(blocker->IsBlocked) << "it lies there already";
}

}  // namespace vantor::building
