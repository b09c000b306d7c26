#include <random>

#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguish.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

using namespace realtimeoperations;

// A player who keeps interrupting the units with other orders, while some of them get hurt, must leave no unit blocked and no target
// reserved for good.
class ChangesOfMindTest : public testing::TestWithParam<std::string> {
 protected:
  template <class T>
  T Pick(const std::vector<T>& choices) {
    return choices.empty() ? T() : choices[chance() % choices.size()];
  }

  // Any command that the ring menu would offer now.
  void ChooseAnyCommand() {
    auto& session = GameSession::Instance();
    const auto unit = Pick(VantorEnviroment::Current().GetAllSquads());
    if (!unit || !unit->IsActive() || !unit->IsSelectable || unit->BlockCommands) return;
    auto offered = session.GameCommandManager->GetAvailableCommands(unit)->availableCommands;
    std::erase_if(offered, [](const auto& entry) { return !entry.active || entry.command->Type == CommandType::CMD_OPENINFOSCREEN; });
    const auto command = Pick(offered).command;
    if (!command) return;
    session.SelectedObject = unit;
    session.GameCommandManager->OnCommandChosen(command);
  }

  void TapAnyTarget() {
    auto& session = GameSession::Instance();
    CommandContext order{.caller = session.SelectedObject};
    session.GameCommandManager->ChooseCommand(order, Pick(PendingOrder::Current().GetTargets()));
    PendingOrder::Current().End();
    if (order.command) session.GameCommandManager->Execute(order);
  }

  void DoAnything() {
    OperationPlayer::CloseRingMenu();  // opened by a firefighter who has fetched his tool
    if (!PendingOrder::Current().GetCommand()) return ChooseAnyCommand();
    if (chance() % 3 > 0) TapAnyTarget();  // else much may happen before the tap
  }

  void HurtAnyUnit() {
    const auto person = As<Human>(Pick(VantorEnviroment::Current().GetAllSquads()));
    if (person && person->IsSwitchedOn()) person->ReceiveDamage(DamageType::Explosion, 0, 1.5f);
  }

  void CallAnyHelicopter() {
    auto& session = GameSession::Instance();
    const auto helicopter = chance() % 2 == 0 ? "S_CAR_LH" : "S_CAR_RH";
    const auto target = Pick(HelicopterCall::FindTargets(helicopter));
    if (!target) return;
    session.SpecialForceTargets.emplace_back(target);
    session.Operation->SpawnUnit(helicopter);
  }

  // Cooling never ends by itself, and the automatic player only gives orders to idle units.
  static void StopSpraying() {
    for (const auto& unit : VantorEnviroment::Current().GetAllSquads())
      if (std::ranges::any_of(unit->GetActionStack(), [](const auto& action) { return bool(As<ActionExtinguish>(action)); }))
        unit->ClearActions();
  }

  // Most events leave no time for this.
  static void StopTheClock(const OperationBase& operation) {
    operation.OperationData->LooseConditions.clear();
    for (const auto& person : VantorEnviroment::Current().HumanList) {
      person->GetPrototype()->vitalEnergyDrain = 0;
      person->IsOperationRelevant = false;
    }
  }

  std::minstd_rand chance{static_cast<unsigned>(GTEST_FLAG_GET(random_seed)) + 1};
};

TEST_P(ChangesOfMindTest, TheOperationCanStillBeWon) {
  constexpr float secondsOfConfusion = 70;
  constexpr int framesBetweenOrders = 12;
  const auto jostled = ExpectLogged::Maybe("Stuck detected");
  GameDriver::StartOperation(GetParam());
  const auto operation = GameSession::Instance().Operation;
  StopTheClock(*operation);
  OperationPlayer::PressFastAlarm();
  while (operation->OperationTime < secondsOfConfusion && !GameSession::Instance().IsRealTimeEventTimerNotRunning()) {
    DoAnything();
    if (chance() % 100 == 0) HurtAnyUnit();
    if (chance() % 50 == 0) CallAnyHelicopter();
    GameDriver::Step(framesBetweenOrders);
  }
  StopSpraying();
  EXPECT_EQ(OperationPlayer::Play(), OperationResult::MR_SUCCESS) << OperationPlayer::Describe();
}

// Between them they need every trade. Other seeds: --gtest_random_seed=N.
INSTANTIATE_TEST_SUITE_P(Events, ChangesOfMindTest, testing::Values("007_E", "187_E", "121_E", "133_E", "135_E", "149_E"),
                         [](const auto& event) { return event.param; });

}  // namespace vantor::test
