#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/GameBehaviour.h"
#include "tests/Support/Career/Applicant.h"
#include "tests/Support/Career/CareerPlayer.h"
#include "tests/Support/Career/Hq.h"
#include "tests/Support/TutorialPlayer.h"

namespace vantor::test {

struct WholeGameStory : testing::Test {
  void SetUp() override { backend::mock::MockServer::NewPlayersGetTutorial = true; }
  void TearDown() override { GameDriver::Picture("career-end"); }

  static size_t CountDepotTypes() {
    return std::ranges::count_if(Hq::GetServer().GameData.Buildings, [](const auto& type) { return !type.BaseData.UnitTypeId.empty(); });
  }
};

// From the first start to HQ level 3, or with VANTOR_WHOLE_GAME in the environment to the end of the game.
TEST_F(WholeGameStory, ANewPlayerMakesACareer) {
  constexpr int halfAnHour = 30 * 60, oneMinute = 60;
  GameDriver::Start();
  Chronicle chronicle;
  TutorialPlayer::PlayUntil(tutorial::TutorialStepEvent::TutorialStep01_01);
  TutorialPlayer::PlayUntil([] { return Ui::IsShown("HUD_HQ") && !TutorialState::IsTutorialActive; });
  GameDriver::ReachHq();
  chronicle.Reach("tutorial finished");

  CareerPlayer player(chronicle);
  player.PlayUntil([&, end = chronicle.GetSeconds() + halfAnHour] { return chronicle.GetSeconds() >= end; });
  EXPECT_LE(player.GetLongestWait(), oneMinute);

  const bool isWholeGame = std::getenv("VANTOR_WHOLE_GAME");
  const int hqLevel = isWholeGame ? shell::GameBehaviour::Instance->GetMaxHQLevel() : 3;
  player.PlayUntil([=] { return Hq::GetLevel() >= hqLevel && !(isWholeGame && Hq::Find("CA_")); });
  GameDriver::Settle();
  chronicle.PrintAccounts();

  EXPECT_EQ(Hq::GetScreen().RealTimeOperations->Areas.GetCount(), hqLevel + 1) << "one for each level, and the snow";
  if (isWholeGame) EXPECT_EQ(Hq::FindAll("B_DEPOT").size(), CountDepotTypes());
  EXPECT_TRUE(Applicant::IsMember());
  for (const char* kind : {"operations", "finished errands", "new buildings", "upgrades", "research"})
    EXPECT_GT(chronicle.Count(kind), 0) << kind;
}

}  // namespace vantor::test
