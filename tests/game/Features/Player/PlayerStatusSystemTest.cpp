/*
 * Checks how PlayerStatusSystem turns server answers into the components of the player and which
 * events it sends on the way. The tests change an answer in the recorded backend, send an action
 * and look at the events, the components and the values written back. They cover loading, level
 * announcements, names and flags, visits to other players, account versions and gathered profiles.
 * The system is already running when a test begins, but the player is loaded only by sending Init.
 */
#include "engine/Storage/Device.h"
#include "game/Backend/Constructions/ServerConstruction.h"
#include "game/Core/Localization.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "tests/game/Features/Player/PlayerFixture.h"

namespace vantor::player {

using ::testing::AllOf;
using ::testing::Contains;
using ::testing::Not;
using visiting::LeftPlayerEvent;
using visiting::VisitedPlayerEvent;

class PlayerStatusSystemTest : public test::PlayerFixture {
 protected:
  PlayerStatusSystemTest() { Start<PlayerStatusSystem>(); }
};

TEST_F(PlayerStatusSystemTest, LoadsThePlayerAndSaysSoOnce) {
  const auto events = Send(PlayerAction::Init);
  EXPECT_EQ(std::ranges::count(events, "PlayerEvent.Initialized"), 1);
  // The account arrives at level 2, but a level that is merely loaded is not one the player has
  // just gained.
  EXPECT_EQ(std::ranges::count(events, "PlayerEvent.LevelChanged"), 0);
  EXPECT_EQ(Get<PlayerNameComponent>()->Name, "Robin");
  // The second of the ranks in the fixture, for level 2.
  EXPECT_EQ(Get<ExperienceComponent>()->RequiredExperience, 200);
  EXPECT_EQ(Get<FlagComponent>()->SpriteName, "usa");
  EXPECT_EQ(Get<LeagueIdComponent>()->LeagueLevel, 4);
  EXPECT_EQ(Get<OperationPointsComponent>()->LeagueOperationPoints, 30);
  EXPECT_THAT(Send(PlayerAction::UpdateAfterRTE),
              AllOf(Contains("CurrencyAction.UpdateBalance"), Not(Contains("PlayerEvent.Initialized"))));
}

TEST_F(PlayerStatusSystemTest, AnnouncesOnlyHigherLevels) {
  Send(PlayerAction::Init);
  EXPECT_THAT(ReachLevel(3), Contains("PlayerEvent.LevelChanged"));
  EXPECT_THAT(ReachLevel(3), Not(Contains("PlayerEvent.LevelChanged")));
  // Falling back to level 2 is stored but not announced. Returning to 3 is silent as well, because
  // 3 was announced before; the comparison is with the highest level so far, not with the last
  // one.
  EXPECT_THAT(ReachLevel(2), Not(Contains("PlayerEvent.LevelChanged")));
  EXPECT_EQ(Get<ExperienceComponent>()->Level, 2);
  EXPECT_THAT(ReachLevel(3), Not(Contains("PlayerEvent.LevelChanged")));
}

TEST_F(PlayerStatusSystemTest, AGuestIsCalledSoInEveryLanguage) {
  // This name of fifty letters stands for a player who has not chosen one, and is replaced by a
  // translated word for a guest.
  backend->Answers["user/get"] =
      Format(R"({{"id": 7, "screen_name": "{0}", "lang": "en", "account": {{"lvl": 1}}}})", std::string(50, 'x'));
  Send(PlayerAction::Init);
  EXPECT_THAT(Get<PlayerNameComponent>()->Name, ::testing::StartsWith("Guest"));
  // No new request is sent here, so the change of language alone must renew both the name and the
  // language component.
  Localization::SetLanguage("Italian");
  EXPECT_THAT(Get<PlayerNameComponent>()->Name, ::testing::StartsWith("Ospite"));
  EXPECT_EQ(Get<LanguageComponent>()->Language, "IT");
}

TEST_F(PlayerStatusSystemTest, GivesADefaultFlagOnlyToItsOwnPlayer) {
  backend->User->Values.erase("flag");
  Send(PlayerAction::Init);
  EXPECT_EQ(Get<FlagComponent>()->SpriteName, "deutschland");
  EXPECT_EQ(backend->User->Values["flag"], "\"deutschland\"");
  Send(PlayerAction::ChangeFlag, "usa");

  // The visited player brings no flag. The default must not take the place of the chosen one,
  // neither in the component nor in what is stored for the player.
  Send(VisitedPlayerEvent::PlayerStatusSystem, New<visiting::PlayerVisitedData>());
  EXPECT_EQ(Get<FlagComponent>()->SpriteName, "usa");
  EXPECT_EQ(backend->User->Values["flag"], "\"usa\"");
}

TEST_F(PlayerStatusSystemTest, ShowsTheHostOfAVisitAndKeepsThePlayersOwnRecord) {
  Send(PlayerAction::Init);
  auto host = New<visiting::PlayerVisitedData>();
  host->PlayerName = "Sam";
  host->PlayerLevel = 4;
  // The host has level 4, which would count as a gain if it were taken for the player's own. The
  // components below must therefore still hold Robin at level 2.
  EXPECT_THAT(Send(VisitedPlayerEvent::PlayerStatusSystem, host),
              AllOf(Contains("PlayerEvent.ShownPlayerChanged"), Not(Contains("PlayerEvent.LevelChanged"))));
  EXPECT_EQ(Get<PlayerNameComponent>()->Name, "Robin");
  EXPECT_EQ(Get<ExperienceComponent>()->Level, 2);

  // A crate at the other player's HQ may pay enough experience for a level.
  EXPECT_THAT(ReachLevel(3), AllOf(Contains("PlayerEvent.LevelChanged"), Not(Contains("EducationCenterEvent.Appear"))));
  // Level 3 was already announced during the visit, so coming home with it must not announce it
  // again.
  auto own = New<visiting::PlayerLeftData>();
  own->PlayerName = own->UserName = "Robin";
  own->PlayerLevel = 3;
  EXPECT_THAT(Send(LeftPlayerEvent::PlayerStatusSystem, own),
              AllOf(Contains("PlayerEvent.ShownPlayerChanged"), Not(Contains("PlayerEvent.LevelChanged"))));
  // The construction system is told only after the frame in which the player left. The list is
  // emptied and the frames are run directly, so the event found must have come within these six.
  recorder->Events.clear();
  Step(6);
  EXPECT_THAT(recorder->Events, Contains("LeftPlayerEvent.ConstructionSystem"));
}

TEST(AccountVersionTest, VersionsAreNumbers) {
  // Each part takes two decimal digits, so 1.3.0 gives 1 * 10000 + 3 * 100 + 0 = 10300. A missing
  // or unreadable part counts as 0, and a fourth part is ignored.
  const std::pair<const char*, int> cases[] = {{"1.3.0", 10300}, {"1.0.4", 10004},   {"1.2", 10200},
                                               {"1.x.5", 10005}, {"2.0.0.7", 20000}, {"", 0}};
  for (const auto& [text, number] : cases) EXPECT_EQ(PlayerStatusSystem::versionToNumber(text), number) << text;
  EXPECT_EQ(PlayerStatusSystem::numberToVersion(10201), "1.2.1");
}

TEST_F(PlayerStatusSystemTest, AccountsKeepTheHighestVersionTheyWerePlayedWith) {
  // A newer client raises the stored version and reports the first start after an update, while an
  // older one leaves it alone. An account without a version gets the client's, but that is no
  // update. A client calling itself 9.9 changes nothing, although its number would be higher.
  const struct {
    const char *Stored, *Client, *Saved;
    int Number;
    bool IsFirstStartAfterUpdate;
  } cases[] = {{"1.0.4", "1.3.0", "1.3.0", 10300, true},
               {"1.3.0", "1.2.1", "1.3.0", 10300, false},
               {"", "1.2.2", "1.2.2", 10202, false},
               {"1.2.2", "9.9", "1.2.2", 10202, false}};
  for (const auto& [stored, client, saved, number, isFirstStartAfterUpdate] : cases) {
    recorder->Events.clear();
    backend->User->Values["account_version"] = Format("\"{0}\"", stored);
    Device::Current().ApplicationVersion = client;
    Send(PlayerAction::Init);
    EXPECT_EQ(backend->User->Values["account_version"], Format("\"{0}\"", saved)) << stored << " with " << client;
    EXPECT_EQ(shell::GameBehaviour::Instance->AccountVersionNumber, number) << stored << " with " << client;
    // The flag counts as 1 or 0, so an event sent twice would fail too.
    EXPECT_EQ(std::ranges::count(recorder->Events, "SupervisorsEvent.FirstStartAfterUpdate"), isFirstStartAfterUpdate) << stored;
  }
}

// The visit, the counters and the ladder come in any order; each adds its part.
TEST_F(PlayerStatusSystemTest, GathersProfiles) {
  Send(PlayerAction::Init);
  backend->Answers["hq/visit"] =
      R"({"Player": {"screen_name": "Sam", "Account": {"lvl": 3, "exp": 5}, "League": {"level": 2, "op": 8},
          "Counters": {"burns": 12, "prev_overall_rank": 9, "prev_skip": 1}, "Syndicate": {"title": "Old", "icon_id": 1}}})";
  // The first entry has no id and must be passed over. The second belongs to player 9, and its
  // syndicate replaces the one named in the visit.
  backend->Answers["league/ops"] = R"({"Players": [{"name": "x"}, {"id": 9, "syndicate": {"title": "New", "icon_id": 2}}]})";
  backend->OtherPlayers[9] = New<test::RecordedRegistry>();
  Ptr<ProfileData> profile;
  int failures = 0;
  auto request = New<GetProfileData>();
  request->PlayerId = 9;
  request->Callback = [&](const Ptr<ProfileData>& answer) { profile = answer; };
  request->OnFailed = [&] { ++failures; };
  Send(PlayerAction::GetProfile, request);
  // Stops the test here, since the checks below read through the pointer.
  ASSERT_TRUE(profile) << ::testing::PrintToString(backend->Requests);
  EXPECT_EQ(profile->Name, "Sam");
  // Level 3 looks up the third rank, 300.
  EXPECT_EQ(profile->RequiredExperience, 300);
  EXPECT_EQ(profile->LeagueLevel, 2);
  EXPECT_EQ(profile->SyndicateName, "New");
  EXPECT_EQ(profile->Counters[Counter::ExtinguishedFires], 12);
  // The answer holds a rank of 9, but prev_skip is set beside it, so the rank is reported as 0.
  EXPECT_EQ(profile->Counters[Counter::PreviousOverallRank], 0);

  // A league level of 0 in the visit gives way to the one among the counters. The old profile had
  // level 2, so the check would also notice if the callback did not come again.
  backend->Answers["hq/visit"] = R"({"Player": {"screen_name": "Sam", "League": {"level": 0}, "Counters": {"league_level": 4}}})";
  Send(PlayerAction::GetProfile, request);
  EXPECT_EQ(profile->LeagueLevel, 4) << "before the season's first operation";

  // Without a prepared answer the visit fails. One failure in total also shows that the two
  // requests before it did not report any, and the player gets a message while the backend records
  // no error.
  backend->Answers.erase("hq/visit");
  Send(PlayerAction::GetProfile, request);
  EXPECT_EQ(failures, 1);
  EXPECT_THAT(backend->Errors, testing::IsEmpty()) << "no reason to restart";
  EXPECT_TRUE(shell::WindowManager::Instance->IsWindowAlreadyOpen("Information"));
}

}  // namespace vantor::player
