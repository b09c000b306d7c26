#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/content/ServerData.h"

namespace vantor::test {

// The automatic player wins events by taps alone: the largest of each site, or all with VANTOR_ALL_EVENTS in the environment.
class EveryEventStory : public testing::TestWithParam<std::string> {
 public:
  static std::set<std::string> ChosenEvents() {
    if (std::getenv("VANTOR_ALL_EVENTS")) return content::Ids(content::LoadServerData("missions"));
    return {"005_E", "006_E", "007_E", "106_E", "110_E", "116_E", "117_E", "123_E", "130_E",
            "131_E", "133_E", "145_E", "146_E", "151_E", "152_E", "163_E", "169_E"};
  }

 protected:
  static constexpr int LowestDifficulty = 1;

  static const nlohmann::json& Mission() {
    static const auto missions = content::LoadServerData("missions");
    return *std::ranges::find(missions, GetParam(), [](const auto& mission) { return std::string(mission.at("identifier")); });
  }

  static float MedalTime(const std::string& level) {
    const auto& medals = Mission().at("medals");
    return std::ranges::find(medals, level, [](const auto& medal) { return std::string(medal.at("level")); })->at("max_time");
  }

  // Returns the seconds that it took, and prints them for tuning the medal times.
  static float Win(int difficulty, const std::function<realtimeoperations::OperationResult()>& play) {
    GameDriver::StartOperation(GetParam(), difficulty);
    const auto operation = realtimeoperations::GameSession::Instance().GetOperation();
    EXPECT_EQ(play(), realtimeoperations::OperationResult::MR_SUCCESS)
        << ToName(operation->OperationData->ReasonForLoosing) << ". " << OperationPlayer::Describe();
    std::cout << GetParam() << " took " << std::lround(operation->OperationTime) << " s\n";
    return operation->OperationTime;
  }

  static realtimeoperations::OperationResult PlayWithSuggestedUnits() { return OperationPlayer::Play(); }
};

TEST_P(EveryEventStory, EarnsGoldWithTheSuggestedUnits) {
  const float seconds = Win(LowestDifficulty, PlayWithSuggestedUnits);
  EXPECT_LE(seconds, MedalTime("gold"));
  EXPECT_GT(seconds, MedalTime("diamond")) << "the best medal takes better play";
}

TEST_P(EveryEventStory, IsWonWithTheFewestUnits) { Win(LowestDifficulty, OperationPlayer::PlayWithFewestUnits); }

TEST_P(EveryEventStory, IsWonAtItsHighestDifficulty) { Win(Mission().at("HQ_MAX"), PlayWithSuggestedUnits); }

INSTANTIATE_TEST_SUITE_P(Events, EveryEventStory, testing::ValuesIn(EveryEventStory::ChosenEvents()),
                         [](const auto& event) { return event.param; });

}  // namespace vantor::test
