/*
 * Checks how the mission service builds its list and which requests its actions send. The list
 * joins four sources: the catalogue in the setting autoevents, the running games, the server's
 * locks and the offers kept under active_missions in the player's registry. The later tests cover
 * entries this client does not know, the claiming of rewards and the exact text of the requests.
 */
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::automissions;
using backend::MessageErrorCodes;

struct AutoMissionsTest : testing::Test {
  Ptr<RecordedBackend> backend = New<RecordedBackend>();
  Ptr<IBackendAutoMissions> service = backend->AutoMissions;
};

TEST_F(AutoMissionsTest, JoinsCatalogueRunningAndOfferedMissions) {
  // Six entries leave four missions. TITLE_AE_NEWER drops out, and so does TITLE_AE_005, whose
  // only force is unknown.
  backend->Game->Values["autoevents"] = R"([
    {"identifier": "TITLE_AE_001", "duration": 10, "forces": [{"identifier": "F_CAR_LF", "number_of_units": 2}],
     "rewards": [{"Type": "coins", "Amount": 100}, {"Type": "coins", "Amount": 50}, {"Type": "gold", "Amount": 1}]},
    {"identifier": "TITLE_AE_002", "duration": 1}, {"identifier": "TITLE_AE_003", "duration": 1},
    {"identifier": "TITLE_AE_004", "duration": 1}, {"identifier": "TITLE_AE_NEWER"},
    {"identifier": "TITLE_AE_005", "forces": [{"identifier": "F_CAR_NEWER"}]}])";
  backend->Answers = {{"mission/games", R"([{"Id": 5, "mission_identifier": "TITLE_AE_001", "running_sec": 700, "booster_factor": "1.5"},
                                            {"Id": 6, "mission_identifier": "TITLE_AE_002", "booster_factor": "x"}, {"Id": 7, "mission_identifier": "?"}])"},
                      {"user/locks", R"([{"cat": "other", "age": 1}, {"cat": "ae", "age": 20, "eta": 30}])"}};
  Answer<Ptr<FindAllAutoMissionsResponseData>> found;
  service->FindAll(found, {});
  ASSERT_EQ(found->Missions.size(), 4u);
  // Rewards of the same type are added up, 100 + 50, and gold is kept apart from the credits.
  EXPECT_EQ(found->Missions.at(0)->RewardCredits, 150);
  EXPECT_EQ(found->Missions.at(0)->BoosterFactor, 1.5f);
  // The mission has run for 700 seconds, longer than it lasts, and the remainder stops at 0
  // instead of turning negative.
  EXPECT_EQ(found->Missions.at(0)->GetRemainingDuration(), 0);
  // A factor that is not a number counts as 1.
  EXPECT_EQ(found->Missions.at(1)->BoosterFactor, 1);
  EXPECT_FALSE(found->Missions.at(2)->IsActive);

  // Of the stored lists only as many entries count as were stored last.
  backend->User->Values["active_missions"] =
      R"({"ArrayLenght": 3, "DeletedLenght": 1, "Deleted": [{"TypeId": "TITLE_AE_003", "LockTime": 5000}],
    "ArrayData": [{"TypeId": "TITLE_AE_001"}, {"TypeId": "TITLE_AE_002", "IsLocked": true}, {"TypeId": "TITLE_AE_004", "IsLocked": true}, {"TypeId": "TITLE_AE_003"}]})";
  // The server's answers are the same as before; only the registry is new. ArrayLenght is 3, so
  // the fourth entry, TITLE_AE_003, is left over from an earlier save and must not make that
  // mission active.
  service->FindAll(found, {});
  EXPECT_TRUE(found->Missions.at(0)->IsActive);
  EXPECT_FALSE(found->Missions.at(1)->IsLocked) << "it has been started since";
  // The lock of category ae goes to TITLE_AE_004, the locked mission that is not running. Its
  // whole length is age plus eta, 20 + 30, and the age alone is the part that has passed.
  EXPECT_EQ(found->Missions.at(3)->LockDuration, 50);
  // The catalogue's duration of 1 comes out as 60 seconds.
  EXPECT_EQ(found->Missions.at(3)->TotalDuration, 60);
  EXPECT_EQ(found->Missions.at(3)->RunningDuration, 20);
  EXPECT_FALSE(found->Missions.at(2)->IsActive);
  // LockTime is 5000 milliseconds. At 3500 there are 1500 left, which count as 1 whole second;
  // once the time has passed the result stays at 0.
  const std::map<int64_t, float> remaining{{3500, 1}, {5999, 0}, {10000, 0}};
  for (const auto& [now, seconds] : remaining) EXPECT_EQ(found->Missions.at(2)->GetRemainingBlockSeconds(now), seconds) << now;
}

TEST_F(AutoMissionsTest, WhatANewerClientHasSentOutIsShownAndWhatItOffersStaysStored) {
  backend->Game->Values["autoevents"] = R"([{"identifier": "TITLE_AE_001"}, {"identifier": "TITLE_AE_NEWER"},
    {"identifier": "TITLE_AE_NEWER_2", "forces": [{"identifier": "F_CAR_NEWER"}, {"identifier": "F_CAR_RW", "number_of_units": 1}]}])";
  backend->Answers["mission/games"] = R"([{"Id": 5, "mission_identifier": "TITLE_AE_NEWER_2"}])";
  backend->User->Values["active_missions"] =
      R"({"ArrayLenght": 2, "ArrayData": [{"TypeId": "TITLE_AE_NEWER"}, {"TypeId": "TITLE_AE_001"}]})";
  Answer<Ptr<FindAllAutoMissionsResponseData>> found;
  service->FindAll(found, {});
  // TITLE_AE_NEWER is merely offered and stays hidden. TITLE_AE_NEWER_2 has a running game and is
  // therefore listed, marked as newer.
  ASSERT_EQ(found->Missions.size(), 2u);
  EXPECT_TRUE(found->Missions[1]->Running && found->Missions[1]->IsNewer);
  // The unknown force is left out, so the known one moves to the front.
  EXPECT_EQ(found->Missions[1]->RequiredUnits.at(0).TypeId, "F_CAR_RW");

  // Saving an empty list removes the known offer TITLE_AE_001 but carries over the one this client
  // cannot show, so that it is not lost to a newer client.
  service->SaveActiveMissions(New<ActiveMissionsArrayPlayerRegistry>(), {}, {});
  Answer<Ptr<ActiveMissionsArrayPlayerRegistry>> stored;
  service->LoadActiveMissions(stored, {});
  ASSERT_EQ(stored->Lenght, 1);
  EXPECT_EQ(stored->Data.at(0).TypeId, "TITLE_AE_NEWER");
}

TEST_F(AutoMissionsTest, OnlyGrantedRewardsAreClaimed) {
  Ptr<MissionClaimResponseData> claimed;
  const auto keep = [&](const auto&, const Ptr<MissionClaimResponseData>& claim) { claimed = claim; };
  // An answer that can be read is still a refusal unless its status is granted.
  backend->Answers["mission/claim"] = R"({"status": "progress"})";
  int refusals = 0;
  const auto refuse = [&](const auto&) { ++refusals; };
  service->ClaimMissionReward(4, keep, refuse);
  EXPECT_FALSE(claimed);
  EXPECT_EQ(refusals, 1);
  backend->Answers["mission/claim"] = R"({"status": "granted", "paid": {"em": 2}, "rewarded": {"cr": 9}})";
  service->ClaimMissionReward(4, keep, {});
  EXPECT_EQ(claimed->Rewards.RewardCredits, 9);
  // With no answer at all the error handler is called as well, which raises the count to 2.
  backend->Answers.clear();
  service->ClaimMissionReward(4, keep, refuse);
  EXPECT_EQ(refusals, 2);
}

TEST_F(AutoMissionsTest, SendsTheirActions) {
  service->Init();
  // Init asks for a delay on hq/collect, which is recorded apart from the requests.
  EXPECT_EQ(backend->Delays, std::vector<std::string>{"hq/collect"});
  service->StartMission("A", {}, {});
  service->CancelMission(4, {}, {});
  service->CompleteMissionImmediately(4, {}, {});
  service->StartDeleteMission("A", {}, {});
  service->DeleteMissionImmediately("A", {}, {});
  // The timestamp is in milliseconds and does not fit into 32 bits, so it has to stay a 64-bit
  // number on its way into the request.
  service->ClaimFromDepot(8, 1546300800000, {}, {});
  const std::vector<std::string> expected{"mission/accept identifier=A type=auto difficulty=1",
                                          "mission/abort game_id=4",
                                          "mission/claim game_id=4 do_pay=1",
                                          "mission/ae_lock identifier=A type=auto",
                                          "mission/ae_unlock",
                                          "hq/collect item_id=8 timestamp=1546300800000"};
  EXPECT_EQ(backend->Requests, expected);
}

}  // namespace vantor::test
