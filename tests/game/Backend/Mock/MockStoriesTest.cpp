#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/DailyScore/IBackendDailyScore.h"
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Backend/Inventory/IBackendInventory.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/Mock/MockUnits.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Backend/Research/IBackendResearch.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Backend/SupplyCrate/IBackendSupplyCrate.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Visiting/IBackendVisiting.h"
#include "game/Features/Syndicate/Data/SyndicateForms.h"
#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"
#include "tests/game/Backend/Mock/MockBackendFixture.h"

namespace vantor::test {

using namespace backend;

static constexpr float day = 86400;

// What players do with each service, the way features ask for it.
class MockStoriesTest : public MockBackendFixture {
 protected:
  // Asks a service and waits for its answer, which must be no refusal.
  template <class T>
  T Ask(const std::function<void(OnSuccess<T>, OnError)>& question) {
    Answer<T> answer;
    question(answer, answer.GetError());
    Wait(0);
    EXPECT_EQ(answer.Code, "");
    return answer.Value.value_or(T());
  }
  void Do(const std::function<void(OnSuccess<>, OnError)>& question) {
    Ask<bool>([&](const auto& onSuccess, const auto& onError) { question([=] { onSuccess(true); }, onError); });
  }
  backend::mock::MockPlayerStatusDatabase& Player() { return State().PlayerStatus; }
};

TEST_F(MockStoriesTest, UnitsAreCalledToAnOperationThatPaysWhoIsFast) {
  using namespace backend::realtimeoperations;
  const auto& service = backend->RealTimeOperations;
  const auto play = [&](float time) {
    const auto started =
        Ask<Ptr<StartResponseData>>([&](auto ok, auto fail) { service->Start("020_E", RealTimeOperationType::Event, 1, ok, fail); });
    const int credits = Player().Credits;
    const auto called =
        Ask<Ptr<UnitCallInResponseData>>([&](auto ok, auto fail) { service->UnitCallIn(started->ServerId, "F_CAR_RW", false, ok, fail); });
    EXPECT_EQ(called->NewUnits, (std::map<std::string, int>{{"F_CAR_RW", 1}}));
    EXPECT_GT(called->CreditsPaid, 0);
    EXPECT_EQ(Player().Credits, credits - called->CreditsPaid);

    auto result = New<ServerOperationResult>();
    result->Outcome = operations::MissionOutcome::Victory;
    result->UsedTime = time;
    result->Counters[player::Counter::ExtinguishedFires] = 3;
    return Ask<Ptr<MissionCompleteResponseData>>([&](auto ok, auto fail) { service->Finish(started->ServerId, result, ok, fail); });
  };
  const auto slow = play(600), fast = play(10);
  EXPECT_EQ(slow->AchievedMedal, "none");
  EXPECT_EQ(fast->AchievedMedal, "diamond");
  EXPECT_EQ(slow->CreditsGranted, 816);
  EXPECT_GT(fast->CreditsGranted, slow->CreditsGranted);
  EXPECT_EQ(play(600)->CreditsGranted, 2 * slow->CreditsGranted) << "every third win pays double";
  EXPECT_EQ(Player().Counters.ExtinguishedFires, 9);
  EXPECT_EQ(Player().Counters.SuccessfulOperations, 3);

  const auto medals = Ask<Ptr<GetMedalsResponseData>>([&](auto ok, auto fail) { service->GetMedals({"020_E"}, ok, fail); });
  EXPECT_EQ(medals->Medals.at("020_E").Medal, vantor::realtimeoperations::MedalType::MEDAL_DIAMOND);
}

TEST_F(MockStoriesTest, ResearchGoesOnWhileNobodyPlays) {
  using namespace backend::research;
  auto& center = State().Constructions.Constructions[1000];
  center.TypeId = "B_DEV";
  center.Level = 1;
  const auto load = [&] { Do([&](auto ok, auto fail) { backend->ConstructionTypes->Init(ok, fail); }); };
  load();
  const auto upgrade = Ask<Ptr<UpgradeResponseData>>([&](auto ok, auto fail) { backend->Research->Upgrade("F_CAR_RW", false, ok, fail); });
  Kill();
  load();
  const auto find = [&] {
    const auto all = Ask<Ptr<FindAllUpgradesData>>([&](auto ok, auto fail) { backend->Research->FindAll(ok, fail); });
    return *std::ranges::find(all->Upgrades, "F_CAR_RW", &ServerUpgrade::TypeId);
  };
  EXPECT_GT(find()->RemainingUpgradeTime, 0);
  EXPECT_EQ(find()->NextLevel, upgrade->Level);
  Time::Advance(10 * day);
  EXPECT_EQ(find()->RemainingUpgradeTime, 0);
  EXPECT_EQ(find()->NextLevel, upgrade->Level + 1);
}

TEST_F(MockStoriesTest, AnErrandPaysOnceItIsDone) {
  using namespace backend::automissions;
  const auto& service = backend->AutoMissions;
  const int id =
      Ask<Ptr<StartAutoMissionResponseData>>([&](auto ok, auto fail) { service->StartMission("TITLE_AE_001", ok, fail); })->ServerId;
  int rewards = 0, refusals = 0;
  const auto claim = [&] {
    service->ClaimMissionReward(
        id, [&](const auto&, const auto& claimed) { rewards += *claimed->Rewards.RewardCredits; }, [&](const auto&) { ++refusals; });
    Wait(0);
  };
  const int credits = Player().Credits;
  claim();
  EXPECT_EQ(rewards, 0);
  EXPECT_EQ(refusals, 1);
  Wait(60);
  claim();
  claim();
  EXPECT_EQ(rewards, 400);
  EXPECT_EQ(Player().Credits, credits + 400);
}

TEST_F(MockStoriesTest, EmeraldsBuyCreditsAndBoosters) {
  using namespace backend::shop;
  Player().Credits = 0;
  const auto bought =
      Ask<Ptr<ShopBuyCurrencyReponseData>>([&](auto ok, auto fail) { backend->Shop->BuyCurrency("VantorCPPERC010", 1000, ok, fail); });
  EXPECT_GT(bought->NewCredits, 0);
  EXPECT_LT(bought->NewEMeralds, 50);

  const auto booster =
      Ask<Ptr<ShopBuyBoosterResponseData>>([&](auto ok, auto fail) { backend->Shop->BuyBooster("EXP_150P_60M", ok, fail, false); });
  const auto used = Ask<Ptr<backend::inventory::ConsumeItemResponseData>>(
      [&](auto ok, auto fail) { backend->Inventory->ConsumeItem(booster->ItemId, ok, fail); });
  EXPECT_EQ(used->Available, 0);
  EXPECT_EQ(used->ExpiresSeconds, 3600);
  EXPECT_FALSE(State().Inventory.Items.contains(booster->ItemId));
}

TEST_F(MockStoriesTest, ASupplyCrateComesBackAfterAWhile) {
  const auto isThere = [&] {
    return Ask<Ptr<backend::supplycrate::SupplyCrateResponseData>>([&](auto ok, auto fail) { backend->SupplyCrate->GetData(ok, fail); })
        ->OwnAvailable;
  };
  const int credits = Player().Credits;
  ASSERT_TRUE(isThere());
  Do([&](auto ok, auto fail) { backend->SupplyCrate->OpenCrate(false, ok, fail); });
  EXPECT_GT(Player().Credits, credits);
  EXPECT_FALSE(isThere());
  Wait(1800);
  EXPECT_TRUE(isThere());
}

TEST_F(MockStoriesTest, AnAchievementPaysOnce) {
  Player().Level = 50;
  const auto find = [&] {
    const auto all =
        Ask<Ptr<backend::achievements::FindAllResponseData>>([&](auto ok, auto fail) { backend->Achievements->FindAll(ok, fail); });
    return all;
  };
  find();
  Do([&](auto ok, auto fail) { backend->Achievements->ClaimReward("PLAYER_LEVEL_01", ok, fail); });
  EXPECT_GT(Player().Counters.AchievementPoints, 0);
  Answer<bool> again;
  backend->Achievements->ClaimReward("PLAYER_LEVEL_01", {}, again.GetError());
  Wait(0);
  EXPECT_EQ(again.Code, "2");
}

TEST_F(MockStoriesTest, FriendsAnswerAndCanBeVisited) {
  using namespace backend::friends;
  const auto getFriends = [&] {
    return Ask<Ptr<GetAllFriendItemsResponseData>>([&](auto ok, auto fail) { backend->Friends->GetAllFriends(ok, fail); });
  };
  const size_t count = getFriends()->Items.size();
  EXPECT_GT(count, 0u);
  Ask<Ptr<FriendRequestData>>([&](auto ok, auto fail) { backend->Friends->SendFriendRequest("103", ok, fail); });
  Wait(60);
  Kill();
  EXPECT_EQ(getFriends()->Items.size(), count + 1);

  const auto visit =
      Ask<Ptr<backend::visiting::HqVisitResponseData>>([&](auto ok, auto fail) { backend->Visiting->VisitPlayer(103, ok, fail); });
  EXPECT_EQ(visit->Player.ScreenName, "Pilar Soto");
  EXPECT_GT(visit->Items.size(), 20u);
  EXPECT_FALSE(visit->Player.Achievements.empty());
}

TEST_F(MockStoriesTest, TheBestOfASeasonMoveUp) {
  using namespace backend::leagues;
  Wait(0);
  backend->GetServer()->State.Season.NextLeagueLevel = 2;
  Player().Counters.LeagueLevel = 2;
  Player().Counters.LeagueOp = 1000000;
  const auto getLadder = [&] {
    return Ask<Ptr<LeagueOpsResponseData>>([&](auto ok, auto fail) { backend->Leagues->GetPlayerLadder(ok, fail); })->Players;
  };
  EXPECT_EQ(getLadder().front()->PlayerName, Player().Name);
  Kill();
  Wait(7 * day);
  getLadder();
  EXPECT_EQ(Player().Counters.PreviousRank, 1);
  EXPECT_EQ(State().Season.NextLeagueLevel, 3);
  EXPECT_EQ(Player().Counters.LeagueOp, 0);
}

TEST_F(MockStoriesTest, ASeasonIsAPartOfWhatAPlayerHasEarned) {
  using namespace backend;
  backend->GetServer()->State.Season.NextLeagueLevel = 15;
  const auto ladder = Ask<Ptr<leagues::LeagueOpsResponseData>>([&](auto ok, auto fail) { backend->Leagues->GetPlayerLadder(ok, fail); });
  for (const auto& row : ladder->Players) {
    const auto visit =
        Ask<Ptr<visiting::HqVisitResponseData>>([&](auto ok, auto fail) { backend->Visiting->VisitPlayer(*row->Id, ok, fail); });
    EXPECT_LE(row->OperationPoints, visit->Player.Counters.OperationPoints) << row->PlayerName;
    EXPECT_EQ(row->Operations, visit->Player.Counters.SuccessfulOperations) << row->PlayerName;
  }
}

TEST_F(MockStoriesTest, ADaysPointsAreWorthEmeraldsOnTheNext) {
  using namespace backend::dailyscore;
  State().Days[static_cast<int>(backend->GetServer()->GetSeconds() / 86400)].Points = 60;
  const auto getDays = [&] {
    return Ask<Ptr<DailyScoreData>>([&](auto ok, auto fail) { backend->DailyScore->GetDailyScoreTable(ok, fail); })->dayScores;
  };
  EXPECT_EQ(getDays().back()->EM_Available, 0);
  Wait(day);
  const auto days = getDays();
  const auto yesterday = days.at(days.size() - 2);
  EXPECT_EQ(yesterday->EM_Available, 4);
  const int emeralds = Player().EMeralds;
  Do([&](auto ok, auto fail) { backend->DailyScore->ClaimDailyReward(yesterday->Day, ok, fail); });
  EXPECT_EQ(Player().EMeralds, emeralds + 4);
}

TEST_F(MockStoriesTest, ASyndicateTakesThePlayerAndLendsUnits) {
  using namespace backend::syndicate;
  const auto suggestions =
      Ask<std::vector<Ptr<SuggestedSyndicateResponseData>>>([&](auto ok, auto fail) { backend->Syndicate->GetSuggestions(ok, fail); });
  ASSERT_FALSE(suggestions.empty());
  backend->Syndicate->ApplyForSyndicate(suggestions[0]->Id, {}, {});
  Wait(0);
  Wait(60);
  Kill();
  const auto own = Ask<Ptr<SyndicateDetailsResponseData>>([&](auto ok, auto fail) { backend->Syndicate->GetPlayerSyndicate(ok, fail); });
  EXPECT_EQ(own->Details->Title, suggestions[0]->Title);
  EXPECT_EQ(own->Members.size(), 6u);

  State().Constructions.Constructions[1].Level = 8;
  auto wish = New<vantor::syndicate::RequestSyndicateUnitsData>();
  wish->AddUnit("F_CAR_RW", 1);
  Ask<Ptr<vantor::syndicate::RequestSyndicateUnitsData>>([&](auto ok, auto fail) { backend->Syndicate->RequestUnits(wish, ok, fail); });
  Wait(60);
  const auto loans = Ask<Ptr<LoadLoansResponseData>>([&](auto ok, auto fail) { backend->Syndicate->LoadLoans(ok, fail); });
  ASSERT_EQ(loans->received.size(), 1u);
  EXPECT_EQ(loans->received[0].unitId, "F_CAR_RW");
  Ask<bool>([&](auto ok, auto fail) { backend->Syndicate->LeaveSyndicate(ok, fail); });
  EXPECT_EQ(State().Syndicate.Syndicate.Id, "");
}

TEST_F(MockStoriesTest, ASyndicateInvitesThePlayerAndAsksForUnits) {
  using namespace backend::syndicate;
  const auto& service = backend->Syndicate;
  const auto getNews = [&](const char* action) {
    std::vector<Ptr<SyndicateLogResponseData>> news;
    service->LoadLogMessages(0,
                             [&](int64_t, const auto& log) {
                               std::ranges::copy_if(log, std::back_inserter(news),
                                                    [&](const auto& entry) { return entry->Action == action; });
                             },
                             {});
    Wait(0);
    return news;
  };
  State().Constructions.Constructions[1].Level = 8;
  Wait(600);
  const auto invitation = getNews("inv-in").at(0);
  Ask<bool>([&](auto ok, auto fail) { service->AcceptInvitation(invitation->Parameters.at("id"), ok, fail); });
  EXPECT_EQ(State().Syndicate.Syndicate.Title, invitation->Parameters.at("title"));

  EXPECT_TRUE(getNews("req-in").empty()) << "the operations need what he has";
  for (auto& [id, construction] : State().Constructions.Constructions)
    if (construction.TypeId.starts_with("B_DEPOT")) construction.Level = 2;
  Wait(1800);
  const auto request = getNews("req-in").at(0);
  const auto units = New<vantor::syndicate::SentSyndicateUnitsData>();
  units->requestId = request->Parameters.at("request_id");
  units->AddUnit(request->Units.begin()->first, 1);
  Ask<std::vector<Ptr<SentUnitsResponseData>>>([&](auto ok, auto fail) { service->SendUnits(units, ok, fail); });
  EXPECT_TRUE(getNews("req-in").empty());
  const auto loans = Ask<Ptr<LoadLoansResponseData>>([&](auto ok, auto fail) { service->LoadLoans(ok, fail); });
  ASSERT_EQ(loans->sent.size(), 1u);
  Player().EMeralds = 1000;
  const auto returned =
      Ask<Ptr<vantor::syndicate::ReturnSyndicateUnitsData>>([&](auto ok, auto fail) { service->ReturnUnits(loans->sent[0].id, ok, fail); });
  EXPECT_GT(returned->emeraldsPaid, 0);
  EXPECT_EQ(Player().EMeralds, 1000 - returned->emeraldsPaid);

  for (int halfHours = 0; halfHours < 8; ++halfHours) {
    Wait(1800);
    getNews("req-in");
  }
  std::map<std::string, int> wanted;
  for (const auto& each : getNews("req-in")) wanted[each->Units.begin()->first] += 1;
  EXPECT_FALSE(wanted.empty());
  for (const auto& [type, count] : wanted) {
    const auto& server = *backend->GetServer();
    EXPECT_GE(server.Units->GetFreeUnits(type) - count, server.GameData.GetMostNeeded(type)) << type;
  }
}

TEST_F(MockStoriesTest, LeadersChooseWhoJoins) {
  using namespace backend::syndicate;
  for (auto& [id, construction] : State().Constructions.Constructions) construction.Level = 8;
  Player().Credits = 100000;
  auto form = New<vantor::syndicate::CreateSyndicateData>();
  form->Title = "First Aid";
  form->OpenStatus = vantor::syndicate::SyndicateStatus::Open;
  Ask<Ptr<CreateSyndicateResponseData>>([&](auto ok, auto fail) { backend->Syndicate->CreateSyndicate(form, ok, fail); });
  Wait(600);
  const auto applications =
      Ask<std::vector<Ptr<SyndicateApplicationResponseData>>>([&](auto ok, auto fail) { backend->Syndicate->GetApplications(ok, fail); });
  ASSERT_EQ(applications.size(), 1u);
  backend->Syndicate->Confirm(applications[0]->PlayerId, {}, {});
  Wait(0);
  EXPECT_EQ(State().Syndicate.Members.size(), 2u);
  backend->Syndicate->Promote(applications[0]->PlayerId, {}, {});
  Wait(0);
  EXPECT_EQ(State().Syndicate.Members.at(std::stoi(applications[0]->PlayerId)), "senior");
}

}  // namespace vantor::test
