#include <random>

#include "game/Backend/Mock/MockServer.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/UI/HelicopterButtonContext.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Rummager.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using realtimeoperations::GameSession;
using realtimeoperations::OperationResult;

// Operations that are called into, left, minimised, paid, won and lost at any moment.
struct OperationTrialsTest : Story, testing::WithParamInterface<int> {
  static inline std::minstd_rand chance;

  void SetUp() override {
    GameDriver::StoreRichPlayer();
    Enter();
  }

  static int Between(int lowest, int highest) { return std::uniform_int_distribution(lowest, highest)(chance); }
  static glm::vec2 AnyPoint() { return {Between(200, 1000), Between(120, 560)}; }
  static bool IsPlaying() {
    return GameSession::Instance().IsInRealTimeOperation() && GameSession::Instance().IsRealTimeOperationRunning();
  }

  static void Decide(OperationResult result) {
    if (IsPlaying()) GameSession::Instance().Operation->SetOperationResult(result);
  }
  static void TapButton(const char* name) {
    if (Ui::IsShown(name) && Ui::Find(name)->IsUsable() && Ui::IsReachable(*Ui::Find(name))) Ui::Tap(name);
  }
  static void CallAUnit() {
    static constexpr const char* types[]{"F_CAR_RW", "F_CAR_TL", "R_CAR_NA", "R_CAR_RW", "P_CAR_SW", "T_CAR_AW", "F_CAR_DL"};
    if (Time::GetScale() == 1) OperationPlayer::CallIn(types[Between(0, std::size(types) - 1)]);
  }
  static void CallAHelicopter() {
    TapButton(Between(0, 1) ? "FireHelicopter" : "RescueHelicopter");
    if (Between(0, 3) == 0) return;
    for (const auto& target : std::vector(realtimeoperations::PendingOrder::Current().GetTargets()))
      if (target && Between(0, 1)) return void(OperationPlayer::Tap(target));
  }
  static void Spend() {
    GameDriver::Settle();  // whatever is on its way to the server was affordable
    auto& balance = Server().State.PlayerStatus;
    balance.Credits = Between(0, 2) ? Between(0, 3000) : 0;
    Earn(0);
  }
  static void Work() {
    if (!IsPlaying() || Time::GetScale() == 0) return;
    const int frames = Between(30, 900);
    OperationPlayer::Play([left = frames]() mutable { return --left < 0; });
  }

  struct Move {
    const char* Name;
    void (*Make)();
  };
  static constexpr Move Moves[]{
      {"FastAlarm", [] { TapButton("FastAlarm"); }},
      {"CallAUnit", CallAUnit},
      {"CallAHelicopter", CallAHelicopter},
      {"CallAHelicopter", CallAHelicopter},
      {"TapAnything", [] { Ui::Tap(AnyPoint()); }},
      {"Escape", [] { Ui::Press("Escape"); }},
      {"PutAside", [] { GameDriver::PutAside(Between(1, 900)); }},
      {"Spend", Spend},
      {"Work", Work},
      {"Work", Work},
      {"Okay", [] { TapButton("Okay"); }},
      {"Pay", [] { TapButton("Buttons/Pay"); }},
      {"Later", [] { TapButton("Buttons/Later"); }},
      {"ReturnToBase", [] { TapButton("ReturnToBase"); }},
      {"Settings", [] { TapButton("HUD_Operation/Settings"); }},
      {"Inventory", [] { TapButton("Inventory"); }},
      {"Wait", [] { GameDriver::Step(Between(1, 300)); }},
  };

  static int CountCallsOnServer(std::string_view unitType) {
    int count = 0;
    for (const auto& [id, item] : Server().State.Inventory.Items)
      if (item.TypeId.starts_with(unitType)) count += item.Available;
    return count;
  }

  static void ExpectNothingLost() {
    EXPECT_TRUE(Time::GetScale() == 1 || GameDriver::IsOpen("AchievementPopUp")) << GameDriver::ListWindows();
    EXPECT_FALSE(GameSession::Instance().Operation);
    EXPECT_FALSE(GameSession::Instance().IsRealTimeOperationRunning());
    EXPECT_EQ(GameSession::Instance().NumberOfOtherSpawns, 0);
    EXPECT_FALSE(GameDriver::IsOpen("Hourglass"));
    const auto units = Root()->EntityManager->GetComponent<units::AvailableUnitsComponent>(player::PlayerEntity::Id);
    for (const auto& [type, blocked] : units->BlockedUnits) EXPECT_EQ(blocked.byEvent, 0) << type;
    EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
    EXPECT_EQ(Emeralds(), Server().State.PlayerStatus.EMeralds);
    EXPECT_EQ(Root()->RealTime->AlertingContext->FireHeli->Count, CountCallsOnServer("S_CAR_LH"));
    EXPECT_EQ(Root()->RealTime->AlertingContext->RescueHeli->Count, CountCallsOnServer("S_CAR_RH"));
  }
};

TEST_P(OperationTrialsTest, NothingIsLostWheneverItEnds) {
  chance.seed(GetParam() + 4 * GTEST_FLAG_GET(random_seed));  // --gtest_random_seed=N plays four others
  static constexpr const char* events[]{"001_E", "002_E", "145_E", "007_E", "038_E", "144_E", "161_E", "169_E", "190_E", "141_E"};
  for (int round = 0; round < 6 && !HasFailure(); ++round) {
    const char* event = events[Between(0, std::size(events) - 1)];
    Server().State.PlayerStatus.Credits = 50000;
    Earn(0);
    GameDriver::StartOperation(event, Between(1, 3));
    std::string moves;  // for failure messages
    for (int i = Between(1, 14); i > 0 && IsPlaying() && !HasFailure(); --i) {
      const auto& move = Moves[Between(0, std::size(Moves) - 1)];
      moves += std::string(" ") + move.Name;
      move.Make();
      if (Between(0, 1)) GameDriver::Step(Between(1, 60));
    }
    SCOPED_TRACE(event + moves);
    if (const int end = Between(0, 3); end < 2) Decide(end ? OperationResult::MR_SUCCESS : OperationResult::MR_FAILED);
    if (Between(0, 2) == 0) GameDriver::PutAside(Between(1, 200));
    Server().State.PlayerStatus.Credits = 50000;  // the automatic player, who ends it, knows no shortage
    Earn(0);
    Rummager(chance).ReturnToHq();
    GameDriver::Settle();
    ExpectNothingLost();
  }
}

// Each is another hour of play.
INSTANTIATE_TEST_SUITE_P(Seeds, OperationTrialsTest, testing::Range(1, 5));

}  // namespace vantor::test
