#include <gmock/gmock.h>

#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Backend/Syndicate/SyndicateLogResponseTransformer.h"
#include "game/Backend/Syndicate/SyndicateResponseTransformer.h"
#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::syndicate;
using namespace vantor::syndicate;
using syndicatelog::SyndicateLogItemType;
using testing::HasSubstr, testing::Not;
using Texts = std::vector<std::string>;

struct SyndicateTest : testing::Test {
  Ptr<RecordedBackend> backend = New<RecordedBackend>();
  Ptr<IBackendSyndicate> service = backend->Syndicate;
};

TEST_F(SyndicateTest, WithoutASyndicateThereIsNoneToBeFound) {
  for (const auto* answer : {R"({"syndicate": {"id": "0"}})", R"({"members": []})", R"({"syndicate": null})"}) {
    backend->Answers["syndicates/get"] = answer;
    Answer<Ptr<SyndicateDetailsResponseData>> details;
    service->GetPlayerSyndicate(details, details.GetError());
    EXPECT_FALSE(details.Value) << answer;
    EXPECT_EQ(details.Code, "NOT_FOUND") << answer;
  }
  EXPECT_EQ(backend->Requests.at(0), "syndicates/get id=");
}

TEST_F(SyndicateTest, SendsFormsAndUnits) {
  auto original = New<CreateSyndicateData>();
  original->Title = "Blue";
  original->OpenStatus = SyndicateStatus::Open;
  original->UseEmeralds = 1;
  auto changed = New<UpdateSyndicateData>();
  static_cast<CreateSyndicateData&>(*changed) = *original;
  changed->originalData = original;
  service->CreateSyndicate(original, {}, {});
  service->Modify(changed, {}, {});
  changed->Description = "We help";
  service->Modify(changed, {}, {});

  auto request = New<RequestSyndicateUnitsData>();
  request->AddUnit("F_CAR", 1);
  request->AddUnit("F_CAR", 2);
  request->comment = "please";
  service->RequestUnits(request, {}, {});
  auto sent = New<SentSyndicateUnitsData>();
  sent->AddUnit("F_CAR", 1);
  sent->requestId = "8";
  service->SendUnits(sent, {}, {});
  service->LoadRequests({}, {}, {});
  service->LoadRequests(false, {}, {});
  backend->PlayerId = 7;
  service->LoadLogMessages(0, {}, {});
  service->LoadLogMessages(1, {}, {});

  const Texts expected{"syndicates/create description= icon_id=0 open=1 auto_confirm=0 title=Blue use_em=1",
                       "syndicates/modify",
                       "syndicates/modify description=We help",
                       R"(syndicates/request_forces json={"comment":"please","forces":[{"cnt":3,"identifier":"F_CAR"}]})",
                       R"(syndicates/send_forces json={"forces":[{"cnt":1,"identifier":"F_CAR"}]} id=8)",
                       "syndicates/requests",
                       "syndicates/requests own=0",
                       "syndicates/events player_id=7",
                       "syndicates/events player_id=7 since=1"};
  EXPECT_EQ(backend->Requests, expected);
}

TEST_F(SyndicateTest, AnswersNameWhomTheyAreAbout) {
  backend->Answers = {{"syndicates/ban", "false"}, {"syndicates/apply", R"({"status": "applied"})"}};
  std::string about;
  service->Ban("12", [&](const std::string& id, bool isDone) { about = id + (isDone ? " done" : " refused"); }, {});
  EXPECT_EQ(about, "12 refused");
  service->ApplyForSyndicate("5", [&](const std::string& id, const auto& status) { about = id + status->PlayerStatus; }, {});
  EXPECT_EQ(about, "5applied");

  const auto error = SyndicateErrorCodes::ToError(backend::ErrorResponseData("TITLE_FORBIDDEN", "no"));
  EXPECT_TRUE(error->IsNotAllowed());
  EXPECT_FALSE(error->IsTitleInvalid());
}

TEST_F(SyndicateTest, DetailsBecomeAnItem) {
  backend->Answers["syndicates/get"] =
      R"({"syndicate": {"id": "5", "status": "OPEN", "auto_confirm": 1, "members": 3, "prev_skip": 1, "prev_overall_rank": 7},
    "members": [{"player_id": 7, "role": "vice"}, {"player_id": 8, "role": "Vice", "screen_name": "4e5f0123456789abcdef0123456789ab"}]})";
  Answer<Ptr<SyndicateDetailsResponseData>> details;
  service->GetSyndicateById("5", details, {});
  const auto item = SyndicateResponseTransformer::ToItem(**details, 7);
  EXPECT_EQ(item->OpenStatus, SyndicateStatus::Closed);
  EXPECT_TRUE(item->AutoConfirmNewMembers);
  EXPECT_EQ(item->PreviousOverallRank, 0);
  EXPECT_EQ(item->CurrentLeagueLevel, 0);
  ASSERT_EQ(item->Members.size(), 2u);
  EXPECT_TRUE(item->Members[0]->ItsMe);
  EXPECT_EQ(item->Members[0]->Role, SyndicateRole::Vice);
  EXPECT_FALSE(item->Members[1]->ItsMe);
  EXPECT_EQ(item->Members[1]->Role, SyndicateRole::None);
  EXPECT_THAT(item->ToText(), Not(HasSubstr("4e5f"))) << "a guest's own name is a secret, also in the log";
}

TEST_F(SyndicateTest, LogEntriesAreSortedOut) {
  struct Case {
    const char* Entry;
    SyndicateLogItemType Type;
    Texts Tokens;
  };
  const std::string longName(31, 'x'), aboutGuest = R"({"action": "syn-join", "params": {"screen_name": ")" + longName + "\"}}";
  const std::vector<Case> cases{
      {R"({"action": "syn-join", "params": {"screen_name": "Kim"}})", SyndicateLogItemType::Joined, {"Kim"}},
      {R"({"action": "syn-join"})", SyndicateLogItemType::Joined, {}},
      {aboutGuest.c_str(), SyndicateLogItemType::Joined, {"Player.Default.Name"}},
      {R"({"action": "app-out", "params": {"status": "2", "title": "Blue"}})", SyndicateLogItemType::ApplicationRejected, {"Blue"}},
      {R"({"action": "app-out", "params": {"status": "9", "title": "Blue"}})", SyndicateLogItemType::Undefined, {}},
      {R"({"action": "inv-in", "params": {"title": "Blue", "id": "4"}})", SyndicateLogItemType::Invited, {"Blue"}},
      {R"({"action": "chat"})", SyndicateLogItemType::Undefined, {}}};
  for (const auto& [entry, type, tokens] : cases) {
    const auto item = SyndicateLogResponseTransformer::ToItem(*FromJson<SyndicateLogResponseData>(ParseJson(entry)));
    EXPECT_EQ(item->ActionType, type) << entry;
    EXPECT_EQ(item->MessageTokens, tokens) << entry;
  }

  SyndicateLogResponseData request;
  request.Action = "req-in";
  request.Parameters = {{"player", longName}, {"comment", "please"}, {"player_id", "1"}, {"request_id", "4"}};
  request.Units = {{"F_CAR_RW", 2}, {"F_CAR_NEWER", 1}};
  const auto item = SyndicateLogResponseTransformer::ToItem(request);
  EXPECT_EQ(item->ScreenName, "Player.Default.Name55000000") << "whoever knows a guest's own name can log in as him";
  EXPECT_EQ(item->MessageTokens, Texts({"Player.Default.Name55000000", "please"}));
  EXPECT_EQ(item->RequestId, "4");
  EXPECT_EQ(item->Units, (std::map<std::string, int>{{"F_CAR_RW", 2}}));
}

}  // namespace vantor::test
