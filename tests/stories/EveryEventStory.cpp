#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"
#include "tests/content/ServerData.h"

namespace vantor::test {

// The automatic player wins events by taps alone: the largest of each site, or all with VANTOR_ALL_EVENTS in the environment.
class EveryEventStory : public testing::TestWithParam<std::string> {
 public:
  static std::set<std::string> AllOr(std::set<std::string> few) {
    return std::getenv("VANTOR_ALL_EVENTS") ? content::Ids(content::LoadServerData("missions")) : few;
  }

 protected:
  static constexpr int LowestDifficulty = 1;

  static void EnterWithUnitsOfLevel(int level) {
    GameDriver::StoreRichPlayer(level);
    Story::Enter();
  }

  // With all the research that is open to an HQ to which the event still comes.
  static void EnterWithTheBestUnits() {
    const auto levels = content::LoadServerData("forces").front().at("levels");
    const auto isOpen = [](const auto& level) { return level.at("shop_available_from_dev_level") <= Mission().at("HQ_MAX"); };
    EnterWithUnitsOfLevel(int(std::ranges::count_if(levels, isOpen)));
  }

  static const nlohmann::json& Mission() {
    static const auto missions = content::LoadServerData("missions");
    return *std::ranges::find(missions, GetParam(), [](const auto& mission) { return std::string(mission.at("identifier")); });
  }

  static float MedalTime(const std::string& level) {
    const auto& medals = Mission().at("medals");
    return std::ranges::find(medals, level, [](const auto& medal) { return std::string(medal.at("level")); })->at("max_time");
  }

  // Returns the seconds until it was won, and prints them for tuning the medal times. If it is lost, it takes for ever.
  static float Play(int difficulty, const std::function<realtimeoperations::OperationResult()>& play) {
    GameDriver::StartOperation(GetParam(), difficulty);
    const auto operation = realtimeoperations::GameSession::Instance().Operation;
    const bool isWon = play() == realtimeoperations::OperationResult::MR_SUCCESS;
    std::cout << GetParam() << (isWon ? " took " : " was lost after ") << std::lround(operation->OperationTime) << " s\n";
    return isWon ? operation->OperationTime : std::numeric_limits<float>::infinity();
  }

  static float Win(int difficulty, const std::function<realtimeoperations::OperationResult()>& play) {
    const float seconds = Play(difficulty, play);
    EXPECT_TRUE(std::isfinite(seconds)) << OperationPlayer::Describe();
    return seconds;
  }

  static realtimeoperations::OperationResult PlayWithSuggestedUnits() { return OperationPlayer::Play(); }

  // Keeps only this one of the event's fail conditions, and returns the seconds until it ends the operation.
  static float LoseBy(const std::string& condition) {
    constexpr float fastForward = 5, longestNeglect = 900;
    GameDriver::StartOperation(GetParam(), LowestDifficulty);
    const auto operation = realtimeoperations::GameSession::Instance().Operation;
    auto& limits = operation->OperationData->LooseConditions;
    const auto allLimits = limits;
    std::erase_if(limits, [&](const auto& limit) { return limit.first != condition; });
    for (const auto& person : realtimeoperations::VantorEnviroment::Current().HumanList)
      person->IsOperationRelevant &= condition == "SPECIAL_PERSON_INJURED";

    const bool isReckless = condition == "MAX_SQUAD_INJURED";
    for (int doctor = 0; isReckless && doctor < allLimits.at(condition); ++doctor) OperationPlayer::CallIn("R_CAR_NA");
    while (operation->pOperationResult == realtimeoperations::OperationResult::MR_NONE && operation->OperationTime < longestNeglect) {
      OperationPlayer::ReadAdvice();
      if (isReckless) SendDoctorsIntoTheLineOfFire();
      Time::SetScale(isReckless ? 1 : fastForward);
      GameDriver::Step(6);
    }
    Time::SetScale(1);
    limits = allLimits;
    EXPECT_EQ(ToName(operation->OperationData->ReasonForLoosing), condition) << OperationPlayer::Describe();
    std::cout << GetParam() << " is lost by " << condition << " after " << std::lround(operation->OperationTime) << " s\n";
    return operation->OperationTime;
  }

  static void SendDoctorsIntoTheLineOfFire() {
    const auto& scene = realtimeoperations::VantorEnviroment::Current();
    for (const auto& unit : scene.GetAllSquads())
      for (const auto& person : std::vector(scene.HumanList)) {
        const bool isIdleDoctor = unit->GetSquadType() == realtimeoperations::SquadType::SQUAD_DOCTOR && OperationPlayer::IsIdle(unit);
        if (isIdleDoctor && person && person->IsInjured() && !person->GetHealthComponent()->CheckedByDoc)
          OperationPlayer::TryOrder(unit, realtimeoperations::CommandType::CMD_HEAL_PERSON, person.Lock());
      }
    OperationPlayer::CloseRingMenu();
  }
};

TEST_P(EveryEventStory, EarnsGoldWithTheSuggestedUnits) {
  const float seconds = Win(LowestDifficulty, PlayWithSuggestedUnits);
  EXPECT_LE(seconds, MedalTime("gold"));
  EXPECT_GT(seconds, MedalTime("diamond")) << "the best medal takes better play";
}

TEST_P(EveryEventStory, IsWonWithTheFewestUnits) { Win(LowestDifficulty, OperationPlayer::PlayWithFewestUnits); }

TEST_P(EveryEventStory, IsWonAtItsHighestDifficultyWithTrainedUnits) {
  EnterWithTheBestUnits();
  Win(Mission().at("HQ_MAX"), PlayWithSuggestedUnits);
}

TEST_P(EveryEventStory, EarnsTheBestMedalByBetterPlay) {
  EnterWithTheBestUnits();
  EXPECT_LE(Win(LowestDifficulty, OperationPlayer::PlayWell), MedalTime("diamond"));
}

// Fires have to spread and patients to get worse for this, since no event begins at one of its limits.
TEST_P(EveryEventStory, CanBeLostByEachOfItsFailConditions) {
  constexpr float timeToReact = 25;
  for (const auto& condition : Mission().at("looseCondition")) {
    ASSERT_GT(LoseBy(condition.at("valueID")), timeToReact);
    if (!HasFailure()) GameDriver::LeaveOperation();
  }
}

INSTANTIATE_TEST_SUITE_P(Events, EveryEventStory,
                         testing::ValuesIn(EveryEventStory::AllOr({"005_E", "006_E", "007_E", "106_E", "110_E", "116_E", "117_E", "123_E",
                                                                   "130_E", "131_E", "133_E", "145_E", "146_E", "151_E", "152_E", "163_E",
                                                                   "169_E"})),
                         [](const auto& event) { return event.param; });

// The operations that a player meets during and right after the tutorial.
class BeginnersStory : public EveryEventStory {};

TEST_P(BeginnersStory, AMinuteOfReadingLeavesAMedal) {
  constexpr float timeToRead = 60;
  const float seconds = Win(LowestDifficulty, [] {
    const auto operation = realtimeoperations::GameSession::Instance().Operation;
    OperationPlayer::PressFastAlarm();
    while (operation->pOperationResult == realtimeoperations::OperationResult::MR_NONE && operation->OperationTime < timeToRead) {
      OperationPlayer::ReadAdvice();
      GameDriver::Step();
    }
    return OperationPlayer::PlayWithFewestUnits();
  });
  EXPECT_LE(seconds, MedalTime("bronze"));
}

INSTANTIATE_TEST_SUITE_P(Events, BeginnersStory, testing::Values("001_E", "002_E", "004_E", "020_E", "038_E", "229_E", "292_E"),
                         [](const auto& event) { return event.param; });

// What is decided by the order in which the same units do the same work.
class OrderOfWorkStory : public EveryEventStory {
 protected:
  struct Outcome {
    int Medals;  // -1 if the event was lost
    std::string Text;
  };

  static Outcome PlayToTheEnd(realtimeoperations::OperationResult (*play)()) {
    GameDriver::StartOperation(GetParam(), LowestDifficulty);
    const auto operation = realtimeoperations::GameSession::Instance().Operation;
    const bool isWon = play() == realtimeoperations::OperationResult::MR_SUCCESS;
    const float seconds = operation->OperationTime;
    const auto& medals = Mission().at("medals");
    const int earned = isWon ? int(std::ranges::count_if(medals, [&](const auto& medal) { return seconds <= medal.at("max_time"); })) : -1;
    const auto ending = isWon ? std::to_string(earned) + " medals" : ToName(operation->OperationData->ReasonForLoosing);
    return {earned, std::to_string(std::lround(seconds)) + " s, " + ending};
  }

  static bool GivesTimeForEverything() {
    static const std::set<std::string> events{"001_E", "004_E", "006_E", "020_E", "067_E", "119_E", "123_E", "124_E", "132_E", "133_E",
                                              "138_E", "141_E", "144_E", "145_E", "149_E", "190_E", "202_E", "401_E", "402_E"};
    return events.contains(GetParam());
  }
};

TEST_P(OrderOfWorkStory, TheWrongOrderCostsAMedal) {
  if (Mission().at("looseCondition").empty()) GTEST_SKIP() << "It can't be lost, and has a single task.";
  if (GivesTimeForEverything()) GTEST_SKIP() << "Its units are in time for everything, whatever they begin with.";
  const auto right = PlayToTheEnd([] { return OperationPlayer::Play(); });
  GameDriver::LeaveOperation();
  const auto wrong = PlayToTheEnd(OperationPlayer::PlayInTheWrongOrder);
  std::cout << GetParam() << ": " << right.Text << "; in the wrong order " << wrong.Text << "\n";
  EXPECT_LT(wrong.Medals, right.Medals);
}

INSTANTIATE_TEST_SUITE_P(Events, OrderOfWorkStory, testing::ValuesIn(EveryEventStory::AllOr({"169_E"})),
                         [](const auto& event) { return event.param; });

// What research is worth in the strong operations that an HQ of level 7 is called to.
class TrainingStory : public EveryEventStory {
 protected:
  static constexpr int Difficulty = 7, UsualLevel = 8;

  void SetUp() override {
    if (Mission().at("HQ_MAX") < Difficulty || Mission().at("spawn_type") == "NO_SPAWN") GTEST_SKIP() << "It never comes at this strength.";
  }
};

TEST_P(TrainingStory, TrainedUnitsEarnGold) {
  EnterWithUnitsOfLevel(UsualLevel);
  EXPECT_LE(Win(Difficulty, PlayWithSuggestedUnits), MedalTime("gold"));
}

TEST_P(TrainingStory, UntrainedUnitsDoWellToWin) { EXPECT_GT(Play(Difficulty, PlayWithSuggestedUnits), MedalTime("gold")); }

INSTANTIATE_TEST_SUITE_P(Events, TrainingStory, testing::ValuesIn(EveryEventStory::AllOr({"005_E", "123_E", "133_E", "145_E", "151_E"})),
                         [](const auto& event) { return event.param; });

}  // namespace vantor::test
