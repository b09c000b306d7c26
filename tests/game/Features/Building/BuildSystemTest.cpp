#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Features/Building/Systems/BuildSystem.h"
#include "game/Input/Events/BlockEvent.h"
#include "tests/game/Player/PlayerFixture.h"

namespace vantor::building {

struct BuildSystemTest : tests::PlayerFixture {
  BuildSystemTest() {
    backend->Game->Values["buildings"] =
        R"([{"base_data": {"identifier": "D_STREET_01"}, "Levels": [{}]}, {"base_data": {"identifier": "D_HEDGE_LONG_01"}, "Levels": [{}]}])";
    backend->Game->Values["settings"] = R"({"general": {"hq_identifier": "B_HQ"}})";
    backend->ConstructionTypes->Init({}, {});
    game->EventManager->RegisterListener(input::BlockEvent::BlockEverything, core::EventDelegate(this->blocker.Get(), &Blocker::OnBlock));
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

// The next piece of a row is offered with the input blocked. Where none comes, the player must get it back, and nobody may wait on.
TEST_F(BuildSystemTest, NoAnswerLeavesThePlayerWaiting) {
  for (const char* answer : {"", R"({"items": []})"}) {
    backend->Answers.erase("hq/build");
    if (*answer) backend->Answers["hq/build"] = answer;
    const auto events = Build("D_HEDGE_LONG_01");
    EXPECT_FALSE(blocker->IsBlocked) << answer;
    for (const char* event : {"StreetBuildingEvent.APICallRequest", "BuildEvent.StartBuildServerResponseReceived"})
      EXPECT_THAT(events, ::testing::Contains(event)) << answer;
  }
  EXPECT_EQ(backend->Errors, std::vector{backend::MessageErrorCodes::BACKEND_HQ_BUILD});
}

}  // namespace vantor::building
