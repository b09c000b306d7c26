/*
 * Checks how the objectives of a running operation are set up, counted, paid and hinted at. The
 * tests begin an event with one or more targets and then act on the objects directly or report hub
 * events and hooks, in place of units that do the work. What they compare is the open count for
 * each kind, the result of the operation, the bonus and what the player sees.
 */
#include "engine/Scene/World.h"
#include "engine/Widgets/Label.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

namespace vantor::test {

namespace rto = realtimeoperations;

struct ObjectivesTest : ProvingGround {
  using Kind = rto::ObjectivesKind;
  using Hook = rto::OperationHook;
};

TEST_F(ObjectivesTest, ShowAndPrepareOnlyTheTargetsThatTheEventNames) {
  // Declared before Begin, because the values of the targets are applied in there.
  const auto noNumber = ExpectLogged("TowTimeMultiplicator of 'Wreck' is not a number");
  // The wreck has two states, joined by a plus, and gets the same value twice: 7 is kept and
  // "soon" is only logged. The energy of 0.5 is raised to 1, so the patient does not start out
  // almost dead.
  Begin({{"Wreck CarWreck TrapPerson+TowCar TrapPersonRef=Wreck_Driver TowTimeMultiplicator=7 TowTimeMultiplicator=soon",
          "Patient Person Injured VitalEnergy=0.5 VitalDrain=0", "Civilian Person Decoration",
          "Sign NonInteractiveObject None Active=False"}});

  EXPECT_EQ(CountOpen(Kind::TrapPerson), 1);
  EXPECT_EQ(CountOpen(Kind::TowCar), 1);
  EXPECT_EQ(Find<rto::Car>("Wreck")->TowValue, 7);
  EXPECT_EQ(Find<rto::Car>("Wreck")->PassengerList.size(), 1u);
  EXPECT_EQ(Find<rto::Human>("Patient")->GetHealthComponent()->VitalEnergy, 1);
  EXPECT_TRUE(Find<rto::Human>("Civilian")->IsVisible());
  // The event does not name Debris at all, and it names Sign with Active=False. Both must be
  // missing from the scene.
  for (const char* name : {"Debris", "Sign"}) EXPECT_FALSE(World::FindObject(name)) << name;
  EXPECT_EQ(CountOpen(Kind::Injured), 2) << "a trapped driver will need a doctor, too";
}

TEST_F(ObjectivesTest, AWayStaysBlockedUntilAllThatBlockItAreGone) {
  Begin({{"Roadblock CarWreck TowCar", "Gaper Person Gaper BlockTarget=GaperTarget"}});
  const auto wreck = Find<rto::Car>("Roadblock");
  // Both targets block the same node. The gaper alone must keep it blocked once the wreck is gone,
  // so a plain flag that the first one clears would fail here.
  ASSERT_EQ(wreck->BlockedNodes.size(), 1u);
  const auto node = wreck->BlockedNodes.front();
  wreck->OnWreckRemoved();
  EXPECT_TRUE(node->isBlockedByObjective());
  Find<rto::Human>("Gaper")->OnSentAway();
  EXPECT_FALSE(node->isBlockedByObjective());
}

TEST_F(ObjectivesTest, TheListNeverCountsBackwards) {
  Begin({{"Thug Person Gangster", "PowerBox Defect DefectElectricity"}});
  const auto thugs = FindObjective(Kind::Gangster);
  // The objective counts what it is handed, so the power box can serve as a second target and make
  // it 0 of 2.
  thugs->IncreaseCurrentTarget(Find("PowerBox"));
  // Looks the label up on each call, and the two frames before it give the list time to show the
  // change.
  const auto count = [&] { return Ui::FindAll("Objective/Count").front()->GetObject().Get<Label>()->GetText(); };
  GameDriver::Step(2);
  ASSERT_EQ(count(), "0/2");
  thugs->DecreaseCurrentTarget(Find("PowerBox"));
  GameDriver::Step(2);
  // A target that drops out counts as done: the display goes from 0/2 to 1/2 and not to 0/1.
  EXPECT_EQ(count(), "1/2");
}

TEST_F(ObjectivesTest, TwoKindsOfOneClassEachCountTheirOwn) {
  Begin({{"PowerBox Defect DefectElectricity", "GasPipe Defect DefectGas"}});
  const auto operation = GetOperation();
  // Both kinds listen to the same hub event, so each has to tell from the object whether it is
  // meant.
  rto::BehaviourEventHubs::Report(rto::DefectBehaviourEvent::DefectRemoved, Find("GasPipe"));
  EXPECT_EQ(CountOpen(Kind::DefectElectricity), 1);
  EXPECT_TRUE(FindObjective(Kind::DefectGas)->ObjectiveIsAchieved);
  EXPECT_EQ(operation->pOperationResult, rto::OperationResult::MR_NONE);

  rto::BehaviourEventHubs::Report(rto::DefectBehaviourEvent::DefectRemoved, Find("PowerBox"));
  EXPECT_EQ(operation->pOperationResult, rto::OperationResult::MR_SUCCESS);
}

TEST_F(ObjectivesTest, ABurntOutCarMayBeTowedWithoutBeingAWreckOfTheEvent) {
  Begin({{"Roadblock CarWreck TowCar", "Wreck CarWreck Burning Temperature=300"}});
  // This wreck is in the event as a fire only. Its removal must not be taken for that of the
  // roadblock.
  rto::BehaviourEventHubs::Report(rto::TowCarBehaviourEvent::CarWreckRemoved, Find("Wreck"));
  EXPECT_EQ(CountOpen(Kind::TowCar), 1);
}

TEST_F(ObjectivesTest, AFireThatFlaresUpAgainCountsAnewButPaysOnce) {
  // The defect stays open throughout, because the operation would otherwise be won with the first
  // fire and take no notice of the second.
  Begin({{"FarBin Object Burning Temperature=300", "PowerBox Defect DefectElectricity"}});
  const auto operation = GetOperation();
  operation->OperationData->Difficulty = 12;
  operation->Bonus.TYPtoShow = 2;
  PutOut("FarBin");
  EXPECT_TRUE(FindObjective(Kind::ObjectFire)->ObjectiveIsAchieved);
  EXPECT_EQ(operation->Bonus.ExpBonus, 20);
  EXPECT_EQ(operation->Bonus.TYPtoShow, 1);

  const auto bin = Find("FarBin");
  GameDriver::Until([&] {
    rto::Burnable::Of(bin)->DoDamage(1000, false);
    return bin->IsBurning();
  });
  EXPECT_FALSE(FindObjective(Kind::ObjectFire)->ObjectiveIsAchieved);
  PutOut("FarBin");
  // The fire has been put out twice and both times count, but the bonus stays at the 20 of the
  // first time.
  EXPECT_EQ(FindObjective(Kind::ObjectFire)->GetCurrentState(), 2);
  EXPECT_EQ(operation->Bonus.ExpBonus, 20);
}

TEST_F(ObjectivesTest, WorkThatIsLeftUndoneGetsABadge) {
  const auto provoked = ExpectLogged("No allowed event");  // it takes long, and this map has room for no other operation
  Begin({{"PowerBox Defect DefectElectricity", "GasPipe Defect DefectGas"}});
  const auto delay = static_cast<float>(hqlevel::CurrentHqLevelData::GetInstance().HintTimeData->DefectHint);
  // A reference, so that each check below sees the current state of the icon.
  const auto& isHinted = Find("PowerBox")->StatusIcon->ShowTecInfo;
  // Stops two seconds short of the delay; the three seconds after it pass the delay by one.
  Play(delay - 2);
  EXPECT_FALSE(isHinted);
  Play(3);
  EXPECT_TRUE(isHinted);

  const auto engineer = Find("FarBin");  // any object can act
  // The idle action makes the engineer count as busy. Clearing it later stands for being called
  // away without a report that the work is finished.
  engineer->Queue<rto::ActionIdle>();
  for (const bool isCalledAway : {false, true}) {
    // The work is on the gas pipe, yet it also holds back the badge of the power box. Both ways of
    // ending it start the full delay again.
    GetOperation()->OnReport(Hook::OnActionRepairStarted, engineer, Find("GasPipe"));
    Play(delay + 1);
    EXPECT_FALSE(isHinted) << "not while an engineer is at work";
    if (isCalledAway)
      engineer->ClearActions();
    else
      GetOperation()->OnReport(Hook::OnActionRepairFinished, engineer, Find("GasPipe"));
    Play(delay - 2);
    EXPECT_FALSE(isHinted);
    Play(3);
    EXPECT_TRUE(isHinted);
  }
}

}  // namespace vantor::test
