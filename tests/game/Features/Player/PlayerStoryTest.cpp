#include "engine/Widgets/ScrollView.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Features/Demolishing/Dummy/DummyConfirmDemolishContext.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Dummy/DummyPlayerProfileWindowContext.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/Story.h"

namespace vantor::player {

using test::GameDriver;

TEST(PlayerStoryTest, ANewPlayerFindsTheFirstMoneyInTheHq) {
  GameDriver::Start();
  GameDriver::ReachHq();
  GameDriver::Settle();
  EXPECT_EQ(GameDriver::Read("Player.Level"), Value(1));
  EXPECT_EQ(GameDriver::Read("RescueBase.Region.Credits"), Value(4000));
}

TEST(PlayerStoryTest, ATapOnTheFaceOpensTheProfileWithTheFlag) {
  test::Story::Enter();
  test::Ui::Tap(glm::vec2(60, 55));
  GameDriver::Until([] { return test::Ui::IsShown("Banner/Own"); });
  GameDriver::Settle();
  GameDriver::Picture("profile-own");
  EXPECT_TRUE(test::Ui::IsShown("NoSyndicate"));
}

TEST(PlayerStoryTest, TheHudCountsTheBoosterDownAndTheExperienceUp) {
  test::Story::Enter();
  EXPECT_FALSE(test::Ui::IsShown("Booster/TimeLeft"));
  const auto booster = GetPlayerComponent<ExperienceBoostComponent>();
  const auto experience = GetPlayerComponent<ExperienceComponent>();
  booster->DisabledUnixTimestamp = ServerTime::UnixTimestamp() + 5400;
  experience->CurrentExperience = 80;
  test::Story::Send(PlayerEvent::PlayerExperienceBoostUpdated, int(PlayerEntity::Id));
  test::Story::Send(PlayerEvent::PlayerExperienceUpdated, int(PlayerEntity::Id));
  GameDriver::Step(5);
  EXPECT_TRUE(test::Ui::IsShown("Booster/TimeLeft"));
  EXPECT_EQ(test::Ui::Text("PlayerBar/Experience/Text"), "0 / 100");
  GameDriver::Picture("hq-booster");
  GameDriver::Until([] { return test::Ui::Text("PlayerBar/Experience/Text") == "80 / 100"; });
}

TEST(PlayerStoryTest, AProfileThatIsStillToComeEndsWithTheGame) {
  test::Story::Enter();
  const auto request = New<GetProfileData>();
  request->PlayerId = 102;
  test::Story::Events()->FireImmediately(PlayerAction::GetProfile, request);
  GameDriver::Kill();
}

TEST(PlayerStoryTest, AnOperationShowsTheWholeBalanceFromItsStart) {
  test::Story::Enter();
  test::Story::Earn(3000);
  GameDriver::StartOperation("001_E");
  EXPECT_EQ(GameDriver::Read("RealTime.Region.ViewCreditValue"), GameDriver::Read("RealTime.Region.Credits"));
}

TEST(PlayerStoryTest, SamplesFillTheProfileAndTheDemolitionQuestion) {
  test::Story::Enter();
  shell::WindowManager::Instance->OpenWindow(PlayerProfileWindowContext::WindowId, New<DummyPlayerProfileWindowContext>());
  shell::WindowManager::Instance->OpenWindow("ConfirmDemolish", New<demolishing::DummyConfirmDemolishContext>());
  GameDriver::Settle();
  EXPECT_EQ(test::Ui::Text("Card/Name"), "Dummy Player");
  EXPECT_THAT(GameDriver::Read("Obstacle", "ConfirmDemolish").As<std::string>(), testing::Not(testing::IsEmpty()));
}

TEST(PlayerStoryTest, TheNextProfileBeginsAtItsStart) {
  test::Story::Enter();
  const auto open = [] {
    const auto profile = New<PlayerProfileWindowContext>();
    profile->Fill(ProfileData());
    const auto window = shell::WindowManager::Instance->OpenWindow(PlayerProfileWindowContext::WindowId, profile);
    GameDriver::Settle();
    return window;
  };
  const auto first = open();
  const auto lists = first->Root->GetObject().GetAllBelow<ScrollView>();
  for (const auto& list : lists) list->SetOffset({0, 60});
  EXPECT_GT(lists.at(0)->GetOffset().y, 0);
  shell::WindowManager::Instance->CloseWindow(first);
  GameDriver::Settle();
  open();
  for (const auto& list : lists) EXPECT_EQ(list->GetOffset().y, 0);
}

}  // namespace vantor::player
