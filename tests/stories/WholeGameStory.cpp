/*
 * Plays a career from the first start through the tutorial and on until the goals for the chosen
 * HQ level are met. One Chronicle runs through it all: it supplies the clock for the first half
 * hour and the counts that decide when the player has tried enough, and its accounts are printed
 * before the final checks.
 */
#include "game/Backend/Mock/MockServer.h"
#include "game/Core/Random.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/GameBehaviour.h"
#include "tests/Support/Career/Applicant.h"
#include "tests/Support/Career/CareerPlayer.h"
#include "tests/Support/Career/Hq.h"
#include "tests/Support/Story.h"
#include "tests/Support/TutorialPlayer.h"

namespace vantor::test {

struct WholeGameStory : testing::Test {
  void SetUp() override { backend::mock::MockServer::NewPlayersGetTutorial = true; }
  void TearDown() override { GameDriver::Picture("career-end"); }

  // Each level opens one, and the snow is open from the start.
  static bool AreAreasOpenFor(int hqLevel) { return Hq::GetScreen().RealTimeOperations->Areas.GetCount() > hqLevel; }

  // A single entry of each kind is enough, and one kind without any keeps the career going.
  static bool HasTriedEverything(const Chronicle& chronicle) {
    const auto kinds = {"operations", "finished errands", "new buildings", "upgrades", "research"};
    return std::ranges::all_of(kinds, [&](const char* kind) { return chronicle.Count(kind) > 0; });
  }

  static size_t CountDepotTypes() {
    return std::ranges::count_if(Story::Server().GameData.Buildings, [](const auto& type) { return !type.BaseData.UnitTypeId.empty(); });
  }
};

// From the first start to HQ level 3, or with VANTOR_WHOLE_GAME in the environment to the end of the game.
TEST_F(WholeGameStory, ANewPlayerMakesACareer) {
  constexpr int halfAnHour = 30 * 60, oneMinute = 60;
  GameDriver::Start();
  // Adding 1 turns the flag's default of 0 into seed 1.
  core::Random::Seed(1 + GTEST_FLAG_GET(random_seed));  // --gtest_random_seed=N plays another career
  Chronicle chronicle;
  TutorialPlayer::PlayUntil(tutorial::TutorialStepEvent::TutorialStep01_01);
  TutorialPlayer::PlayUntil([] { return Ui::IsShown("HUD_HQ") && !TutorialState::IsTutorialActive; });
  GameDriver::ReachHq();
  chronicle.Reach("tutorial finished");

  CareerPlayer player(chronicle);
  // The end is computed once, when the lambda is created: starting at 400 seconds, play stops at
  // 2200. The wait limit below therefore covers only this first half hour.
  player.PlayUntil([&, end = chronicle.GetSeconds() + halfAnHour] { return chronicle.GetSeconds() >= end; });
  EXPECT_LE(player.GetLongestWait(), oneMinute);

  // Any value switches this on, even 0, since only the variable's presence is tested.
  const bool isWholeGame = std::getenv("VANTOR_WHOLE_GAME");
  const int hqLevel = isWholeGame ? shell::GameBehaviour::Instance->GetMaxHQLevel() : 3;
  // For level 3 more than three areas must exist. The whole game also goes on until Hq finds
  // nothing for "CA_".
  player.PlayUntil([&] { return AreAreasOpenFor(hqLevel) && HasTriedEverything(chronicle) && !(isWholeGame && Hq::Find("CA_")); });
  chronicle.PrintAccounts();

  EXPECT_GE(Hq::GetLevel(), hqLevel);
  // Expects as many depots as there are building types with a unit type.
  if (isWholeGame) EXPECT_EQ(Hq::FindAll("B_DEPOT").size(), CountDepotTypes());
  EXPECT_TRUE(Applicant::IsMember());
}

}  // namespace vantor::test
