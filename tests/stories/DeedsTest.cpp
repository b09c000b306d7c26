#include "game/Backend/Mock/MockServer.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

// What the player does, and how a server may answer. Whatever happens, the shown balance is the server's in the end, and nothing waits.
struct DeedsTest : PlacingFixture {
  static constexpr const char* depot = "B_DEPOT_F_CAR_RW";

  template <class Data>
  static void SendForHq(EventWith<Ptr<Data>> action) {
    const auto data = New<Data>();
    data->EntityId = Find("B_HQ")->EntityId;
    Send(action, data);
  }
  static void AcceptMessages() {
    GameDriver::Settle();
    while (GameDriver::IsOpen("Information")) Press("Okay");
  }

  GameServer server;
};

struct Deed {
  const char *Name, *Endpoint;
  void (*Prepare)();
  void (*Act)();
  bool (*IsDone)();

  friend void PrintTo(const Deed& deed, std::ostream* stream) { *stream << deed.Name; }
};
enum class Answer { Late, Throttled, Refused, Lost };

struct EachDeedTest : DeedsTest, testing::WithParamInterface<std::tuple<Deed, Answer>> {
  static const std::vector<Deed> all;
};

const std::vector<Deed> EachDeedTest::all{
    {"Build", "hq/build", [] {},
     [] {
       Choose(depot, 400, {165, 115}, GridRotation::East);
       Send(BuildingContextMenuEvent::OnBuildConfirm);
     },
     [] { return Count(depot) == 2 && Find(depot)->GetConstructionId() > 0; }},
    {"Collect", "hq/collect", [] { PassTime(3600); }, [] { Find(depot)->OnCollectRewards(); },
     [] { return Server().State.PlayerStatus.Credits > 4000; }},
    {"Upgrade", "hq/upgrade", [] { Earn(10000, 10000); },
     [] { SendForHq<upgrading::UpgradeConstructionData>(upgrading::UpgradeAction::UpgradeConstruction); },
     [] { return Find("B_HQ")->UpgradeTime > 0; }},
    {"FinishEarly", "hq/finish",
     [] {
       Earn(10000, 10000);
       Upgrade(*Find("B_HQ"));
     },
     [] { SendForHq<upgrading::FinishUpgradeData>(upgrading::UpgradeAction::FinishUpgrade); }, [] { return Find("B_HQ")->Level == 2; }}};

TEST_P(EachDeedTest, EndsInExactlyOneWay) {
  const auto& [deed, answer] = GetParam();
  const auto provoked = ExpectLogged::Maybe(answer == Answer::Refused ? "refused to" : "504");
  deed.Prepare();
  AcceptMessages();
  server.Endpoints.clear();
  if (answer == Answer::Late) server.FramesToAnswer = 90;
  if (answer == Answer::Throttled) server.RefusalCode = "THROTTLED";
  if (answer == Answer::Throttled || answer == Answer::Refused) server.RefuseNext = {deed.Endpoint};
  if (answer == Answer::Lost) server.LoseNextAnswer = {deed.Endpoint};
  deed.Act();

  if (answer == Answer::Refused) {
    GameDriver::Until([] { return Ui::IsShown("Information"); }, 300);
    GameDriver::Settle();
    EXPECT_THAT(GameDriver::Read("Text", "Information").As<std::string>(), testing::StartsWith("Error.Refused"));
    AcceptMessages();
    EXPECT_FALSE(deed.IsDone());
    EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
    deed.Act();
  }
  if (answer == Answer::Lost) {
    GameDriver::Until([] { return Ui::IsShown("FatalError"); }, 300);
    GameDriver::Settle();
    const Ref<shell::GameRootContext> oldGame = Root();
    Ui::Tap("Okay");
    GameDriver::Until([&] { return !oldGame; });
    GameDriver::ReachHq();
  }
  GameDriver::Until(deed.IsDone, 600);
  server.FramesToAnswer = 1;
  GameDriver::Settle();
  const bool isRepeated = answer == Answer::Throttled || answer == Answer::Refused;
  EXPECT_EQ(std::ranges::count(server.Endpoints, deed.Endpoint), isRepeated ? 2 : 1);
  EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
  EXPECT_EQ(Emeralds(), Server().State.PlayerStatus.EMeralds);
  EXPECT_FALSE(GameDriver::IsOpen("WaitingForServer"));
}

static std::string NameOf(const testing::TestParamInfo<std::tuple<Deed, Answer>>& info) {
  const char* const answers[] = {"Late", "Throttled", "Refused", "Lost"};
  return std::string(std::get<Deed>(info.param).Name) + answers[static_cast<int>(std::get<Answer>(info.param))];
}

INSTANTIATE_TEST_SUITE_P(, EachDeedTest,
                         testing::Combine(testing::ValuesIn(EachDeedTest::all),
                                          testing::Values(Answer::Late, Answer::Throttled, Answer::Refused, Answer::Lost)),
                         NameOf);

}  // namespace vantor::test
