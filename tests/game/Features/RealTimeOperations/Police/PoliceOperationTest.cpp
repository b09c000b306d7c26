#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

struct PoliceOperationTest : testing::Test {
  using enum realtimeoperations::CommandType;
  using enum realtimeoperations::SquadType;
  using Human = realtimeoperations::Human;
  static constexpr auto Victory = realtimeoperations::OperationResult::MR_SUCCESS;

  static void Until(const std::function<bool()>& condition, const std::string& picture, int framesMore = 20) {
    GameDriver::Until(condition);
    GameDriver::Step(framesMore);
    GameDriver::Picture(picture);
  }
  static Ptr<Human> Person(std::string_view name) { return As<Human>(OperationPlayer::Find(name)); }
};

TEST_F(PoliceOperationTest, AThugIsArrestedLedToTheCarAndDrivenAway) {
  GameDriver::StartOperation("017_E", 1);
  OperationPlayer::CallIn("P_CAR_SW");
  const auto officer = As<Human>(OperationPlayer::WaitForIdle(SQUAD_POLICEMAN));
  const auto thug = Person("Thug_01");
  ASSERT_TRUE(OperationPlayer::Select(officer));
  GameDriver::Picture("police-menu");
  ASSERT_TRUE(OperationPlayer::Choose(CMD_ARREST_PERSON));
  OperationPlayer::BringIntoView(thug->GetPosition());
  GameDriver::Picture("police-highlight");
  ASSERT_TRUE(OperationPlayer::Tap(thug));

  Until([&] { return thug->ActionDoneInPercent > .4f; }, "police-fight");
  EXPECT_FALSE(officer->IsSelectable);
  Until([&] { return officer->CarriedPerson == thug.Get(); }, "police-lead", 120);
  Until([&] { return bool(thug->GetTransporter()); }, "police-loaded", 60);
  EXPECT_EQ(OperationPlayer::Play(), Victory);
}

TEST_F(PoliceOperationTest, ATerroristIsStunnedFromCoverAndArrested) {
  GameDriver::StartOperation("187_E", 1);
  const auto terrorist = Person("Terrorist_01");
  OperationPlayer::Play([&] { return terrorist->GetAnimatorBool("Shoot"); });
  GameDriver::Picture("police-cover");
  Until([&] { return terrorist->IsStunned(); }, "police-stun", 4);
  EXPECT_EQ(OperationPlayer::Play(), Victory);
  EXPECT_FALSE(terrorist->IsInjured());
}

TEST_F(PoliceOperationTest, ATerroristWhoIsShotBecomesAPatient) {
  GameDriver::StartOperation("187_E", 1);
  OperationPlayer::CallIn("P_CAR_SEK");
  const auto terrorist = Person("Terrorist_01");
  OperationPlayer::Order(OperationPlayer::WaitForIdle(SQUAD_SEK), CMD_SHOOT_PERSON, terrorist);
  Until([&] { return terrorist->IsInjured(); }, "police-shot", 2);
  EXPECT_EQ(Ui::FindAll("List/Objective/Done").size(), 1u) << "nobody is left to arrest";
  EXPECT_EQ(OperationPlayer::Play(), Victory);
}

TEST_F(PoliceOperationTest, GapersBlockAWreckUntilTheyAreSentAway) {
  GameDriver::StartOperation("007_E", 1);
  const auto wreck = OperationPlayer::Find("Wreck_01");
  EXPECT_TRUE(wreck->IsBlockedByGaper());
  OperationPlayer::Play([&] { return Person("Gaper_01")->ActionDoneInPercent > .5f; });
  GameDriver::Picture("police-megaphone");
  OperationPlayer::Play([&] { return !wreck->IsBlockedByGaper(); });
  EXPECT_EQ(OperationPlayer::Play(), Victory);
}

}  // namespace vantor::test
