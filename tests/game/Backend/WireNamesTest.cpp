#include <gmock/gmock.h>

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/AutoMissions/ServerAutoMission.h"
#include "game/Backend/MessageErrorCodes.h"
#include "game/Backend/Visiting/IBackendVisiting.h"
#include "game/Features/Player/Data/Counter.h"

namespace vantor::backend {

// Neighbouring endpoints have neighbouring numbers; a forgotten one would shift all that follow.
TEST(WireNamesTest, ErrorCodesKeepTheNumbersThatPlayersSee) {
  const std::map<MessageErrorCodes, int> codes{
      {MessageErrorCodes::BACKEND_SHOP_BUY, 317},  {MessageErrorCodes::BACKEND_SHOP_SPEND, 320},
      {MessageErrorCodes::BACKEND_HQ_VISIT, 344},  {MessageErrorCodes::BACKEND_USER_GET, 361},
      {MessageErrorCodes::BACKEND_GET_INDEX, 380}, {MessageErrorCodes::BACKEND_SYNDICATES_TITLECHECK, 405}};
  for (const auto& [code, number] : codes) EXPECT_EQ(static_cast<int>(code), number) << ToName(code);
}

TEST(WireNamesTest, AnswersAreReadByTheServersNames) {
  const auto visit = FromJson<visiting::HqVisitResponseData>(ParseJson(R"({
    "items": [{"Id": 7, "Slug": "B_HQ", "building_level": 3, "rotation": "w"}],
    "player": {"screen_name": "Kim", "Account": {"lvl": 12}, "achievements": [{"achievement_identifier": "A1"}],
               "Counters": {"burns": 4, "prev_skip": "1"}, "Registry": {"flag": null}}
  })"));
  ASSERT_EQ(visit->Items.size(), 1u);
  EXPECT_EQ(visit->Items[0].Slug, "B_HQ");
  EXPECT_EQ(visit->Items[0].Rotation, "w");
  EXPECT_EQ(visit->Player.ScreenName, "Kim");
  EXPECT_EQ(visit->Player.Account.Level, 12);
  EXPECT_EQ(visit->Player.Achievements.at(0).Identifier, "A1");
  EXPECT_EQ(visit->Player.Counters.ExtinguishedFires, 4);
  EXPECT_EQ(visit->Player.Counters.PreviousSkipped, 1);
  EXPECT_FALSE(visit->Player.Syndicate);

  const auto claim = FromJson<automissions::MissionClaimResponseData>(ParseJson(R"({"status": "granted", "rewarded": {"cr": 5}})"));
  EXPECT_EQ(claim->Rewards.RewardCredits, 5);
  EXPECT_FALSE(claim->Rewards.RewardEmeralds);
}

TEST(WireNamesTest, StoredRecordsKeepTheirKeys) {
  automissions::ActiveMissionsArrayPlayerRegistry missions;
  missions.Lenght = 1;
  missions.Data.emplace_back().TypeId = "AE_1";
  EXPECT_EQ(WriteJson(missions), ParseJson(R"({"ArrayLenght": 1, "ArrayData": [{"TypeId": "AE_1", "IsActive": false, "IsLocked": false}],
                                               "DeletedLenght": 0, "Deleted": []})"));

  const std::map<player::Counter, int> counters{{player::Counter::SuccessfulOperations, 3}};
  EXPECT_EQ(WriteJson(ValueTypeOf<std::map<player::Counter, int>>(), &counters), ParseJson(R"({"SuccessfulOperations": 3})"));
}

}  // namespace vantor::backend
