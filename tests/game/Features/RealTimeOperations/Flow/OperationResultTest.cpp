/*
 * Checks how an operation ends: won, lost for each of several reasons, or not played at all
 * because its event is broken. The winning tests put out fires and watch the result, the bonus and
 * what happens afterwards. The other three groups are tables of events, each run through one
 * parameterized test. Defeats go on to the debriefing, unplayable events end in a message, and
 * events with a partial fault must still be winnable.
 */
#include <fstream>

#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Markers/MissingPersonArea.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Burnable.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

namespace vantor::test {

namespace rto = realtimeoperations;

// --- Winning

struct WinningTest : ProvingGround {
  // Receives the finish event as a listener. The optional tells a report that has not come yet
  // from one with a bonus of 0.
  struct Report : Object {
    void OnSent(const Ptr<operations::FinishRealTimeOperationData>& finish) { Bonus = finish->Result->ExpBonus; }
    std::optional<int> Bonus;
  };
};

TEST_F(WinningTest, TheLastPieceOfWorkEarnsItsBonusAndLaterOnesNone) {
  Begin({{"FarBin Object Burning Temperature=300"}});
  const auto operation = GetOperation();
  operation->OperationData->Difficulty = 3;
  const auto report = New<Report>();
  // Registered before the fire is put out, since that ends the operation and sends the report.
  Events()->RegisterListener({operations::RealTimeOperationAction::FinishRealTimeOperation, report.Get(), &Report::OnSent});
  PutOut("FarBin");
  GameDriver::Until([&] { return report->Bonus.has_value(); });
  EXPECT_EQ(report->Bonus, 6);

  // A repair that finishes after the victory must leave the bonus at 6, the amount that was
  // already sent.
  operation->OnReport(rto::OperationHook::OnActionRepairFinished, nullptr, Find("PowerBox"));
  EXPECT_EQ(operation->Bonus.ExpBonus, 6) << "the debriefing shows what the server has paid";
}

TEST_F(WinningTest, NobodyWhoWasCutFreeIsLeftLyingThere) {
  Begin({{"Wreck CarWreck TrapPerson TrapPersonRef=Wreck_Driver"}});
  const auto operation = GetOperation();
  operation->SpawnUnit("F_CAR_RW");
  OperationPlayer::Play([] { return CountOpen(rto::ObjectivesKind::TrapPerson) == 0; });
  // Six frames, enough for the freed driver to become a patient. A victory in the gap between the
  // two objectives would show up here.
  Play(.2f);
  EXPECT_EQ(CountOpen(rto::ObjectivesKind::Injured), 1);
  EXPECT_EQ(operation->pOperationResult, rto::OperationResult::MR_NONE);
}

TEST_F(WinningTest, AFireAfterTheVictoryIsNoPartOfIt) {
  Begin({{"FarBin Object Burning Temperature=300"}});
  const auto operation = GetOperation();
  PutOut("FarBin");
  ASSERT_EQ(operation->pOperationResult, rto::OperationResult::MR_SUCCESS);
  // This is another bin than the one in the event. Before a victory a new fire would reopen the
  // objective; after it the objective must stay achieved.
  const auto bin = Find("Bin");
  GameDriver::Until([&] {
    rto::Burnable::Of(bin)->DoDamage(1000, false);
    return bin->IsBurning();
  });
  EXPECT_TRUE(FindObjective(rto::ObjectivesKind::ObjectFire)->ObjectiveIsAchieved) << "the debriefing has yet to show it";
}

TEST_F(WinningTest, WhoeverHasGivenUpDoesNotWinAnyMore) {
  Begin({{"FarBin Object Burning Temperature=300"}});
  const auto operation = GetOperation();
  Send(operations::RealTimeOperationAction::CancelRealTimeOperation);
  // Putting the fire out would win the operation if it had not been cancelled first.
  PutOut("FarBin");
  EXPECT_EQ(operation->pOperationResult, rto::OperationResult::MR_NONE);
}

// --- Losing

struct Defeat {
  const char* Name;
  rto::OperationLooseCondition Reason;
  TestEvent Event;
  std::function<void()> Mishap;  // without one it is enough to do nothing
};

// Lets GoogleTest show the name of the case in place of the bytes of the struct.
static void PrintTo(const Defeat& defeat, std::ostream* text) { *text << defeat.Name; }

struct LosingTest : ProvingGround, testing::WithParamInterface<Defeat> {
  // Static, so that the table can hold it without a fixture. It waits until both crew members are
  // known and the engine has nothing left to do, then injures them one after the other.
  static void InjureACrew() {
    const auto engine = GetOperation()->SpawnUnit("F_CAR_RW");
    GameDriver::Until([&] { return engine->InitialPassengerList.size() == 2 && !engine->HasAnyActions(); });
    for (const auto& firefighter : engine->InitialPassengerList) {
      // Also checked before the second injury: with a limit of 2, one injured firefighter must not
      // lose the operation yet.
      EXPECT_EQ(GetOperation()->pOperationResult, rto::OperationResult::MR_NONE);
      firefighter->SetInjured(true, rto::VantorInjuryType::INJURED_LAYING, .4f);
    }
  }
  // The missing person is no target with a name of its own and has to be reached through the area
  // that hides them.
  static void StarveTheMissingPerson() {
    As<rto::Human>(Find<rto::MissingPersonArea>("Thicket")->MissingPerson)->GetHealthComponent()->VitalEnergy = 0;
  }
};

static std::vector<Defeat> GetDefeats() {
  using enum rto::OperationLooseCondition;
  // Shared by several rows. The defect is work that nobody does, so the operation cannot be won
  // while the crew gets injured.
  const std::string fire = "Bin Object Burning Temperature=300", box = "PowerBox Defect DefectElectricity";
  // Most rows pair a reason with the limit of the same name. Two have no limit: the missing
  // person, whose death is enough by itself, and the mayor, who is injured by a trigger script as
  // soon as the bomb counts as resolved. Rows without a mishap run into defeat by waiting, such as
  // the patient with an energy of 10 and a drain of 5.
  return {
      {"APatientDies", MAX_PERSON_DIED, {{"Patient Person Injured VitalEnergy=10 VitalDrain=5"}, {{"MAX_PERSON_DIED", 1}}}},
      {"AMissingPersonDies", MAX_PERSON_DIED, {{"Thicket Person MissingPerson"}}, LosingTest::StarveTheMissingPerson},
      {"TheCrewIsInjured", MAX_SQUAD_INJURED, {{box}, {{"MAX_SQUAD_INJURED", 2}}}, LosingTest::InjureACrew},
      {"TheOnlySuitableCrewIsInjured", NECCESSARY_SQUAD_INJURED, {{box}, {{"NECCESSARY_SQUAD_INJURED", 2}}}, LosingTest::InjureACrew},
      {"TheFireSpreads", MAX_BURNING_OBJECTS, {{fire}, {{"MAX_BURNING_OBJECTS", 2}}}},
      {"TheFireGrowsByOne", FIRE_OUT_OF_CONTROL, {{fire}, {{"FIRE_OUT_OF_CONTROL", 1}}}},
      {"TheOnlyBombExplodes", BOMB_TIME_EXCEEDED, {{"Bomb Bomb BombTerrorist BombCountdown=3"}, {{"BOMB_TIME_EXCEEDED", 1}}}},
      {"TheMayorIsInjured",
       SPECIAL_PERSON_INJURED,
       {.Targets = {"Bomb Bomb BombAircraft BombCountdown=3"}, .Conditions = {"Bomb.BombResolved"}, .Events = {"Mayor.SetInjured 50"}}},
  };
}

TEST_P(LosingTest, EndsInADefeatWithItsReason) {
  const auto& [name, reason, event, mishap] = GetParam();
  Begin(event);
  const auto operation = GetOperation();
  // Makes sure that the defeat comes from what follows and not from the start of the event.
  ASSERT_EQ(operation->pOperationResult, rto::OperationResult::MR_NONE);
  if (mishap) mishap();
  GameDriver::Until([&] { return operation->pOperationResult != rto::OperationResult::MR_NONE; }, 9000);

  EXPECT_EQ(operation->pOperationResult, rto::OperationResult::MR_FAILED);
  EXPECT_EQ(operation->OperationData->ReasonForLoosing, reason);
  EXPECT_FALSE(operation->IsOperationTimerRunning());
  // A defeat must not mark the open objectives as achieved. The member pointer works on the smart
  // pointers because the algorithm calls it through std::invoke.
  EXPECT_FALSE(std::ranges::all_of(operation->GetObjectives(), &rto::Objective::ObjectiveIsAchieved));
  GameDriver::ReachDebriefing();
  GameDriver::Picture(std::string("defeat-") + name);
  EXPECT_TRUE(Ui::IsShown("FailCondition/Reason")) << "the player is told why";
  // Compares two truths, so it fails both when a death goes unmentioned and when another defeat
  // speaks of one.
  EXPECT_EQ(Ui::Text("Comfort/Text").find("died") != std::string::npos, reason == rto::OperationLooseCondition::MAX_PERSON_DIED);
  EXPECT_THAT(Ui::Text("Comfort/Text"), testing::StartsWith("After ")) << "and what would have helped";
  GameDriver::LeaveOperation();
}

INSTANTIATE_TEST_SUITE_P(FirstOperationStory, LosingTest, testing::ValuesIn(GetDefeats()));

// --- Events that cannot be played

struct BadEvent {
  const char* Name;
  // Passed to ExpectLogged as the message that this event has to cause.
  const char* Logged;
  TestEvent Event;
};

static void PrintTo(const BadEvent& event, std::ostream* text) { *text << event.Name; }

struct BadEventTest : ProvingGround, testing::WithParamInterface<BadEvent> {};

static std::vector<BadEvent> GetBadEvents() {
  // A fire that would be playable, so that these rows fail only because of their map or their
  // group.
  const std::vector<std::string> fire = {"Bin Object Burning Temperature=300"};
  // "Atlantis" has no scene file, so the event ends up without a map. The empty Groups replaces
  // the default "Ground", and the row without targets keeps all defaults.
  return {
      {"NoMap", "_BaseScene", {.Targets = fire, .Scene = "Atlantis"}},
      {"BrokenMap", "_BaseScene", {.Targets = fire, .Scene = "Broken"}},
      {"NoGroupNamed", "names no event group", {.Targets = fire, .Groups = {}}},
      {"NoGroup", "no event group 'Moon'", {.Targets = fire, .Groups = {"Moon"}}},
      {"NoTargets", "no objective", {}},
      {"NoObject", "Ghost event object not found.", {{"Ghost Object Burning"}}},
      {"WrongKindOfObject", "'Bin' is not a Bomb", {{"Bin Bomb BombAircraft"}}},
      {"NoPrototype", "rototype", {{"Oddity Defect DefectGas"}}},
  };
}

// What is wrong in these is left out.
static std::vector<BadEvent> GetFaultyEvents() {
  // Each row keeps the fire in the bin, which leaves something to win when the faulty part is
  // dropped.
  const std::vector<std::string> fire = {"Bin Object Burning Temperature=300"}, hint = {"Car.SetHint"};
  return {
      {"OneOfTwoObjects", "Ghost event object not found.", {{fire[0], "Ghost Person Injured"}}},
      {"ImpossibleState", "Gaper is not a valid state for Building", {{fire[0], "House Building Gaper"}}},
      {"NoScript", "unknown tritgger script", {.Targets = fire, .Events = hint}},
      {"MalformedExpression", "is malformed", {.Targets = fire, .Conditions = {"Bin.Extinguished"}, .Events = hint, .Expression = "(A OR"}},
      {"NoCondition", "Missing condition B", {.Targets = fire, .Conditions = {"Bin.Extinguished"}, .Events = hint, .Expression = "A OR B"}},
      {"UnknownCondition", "Unknown trigger condition Melted", {.Targets = fire, .Conditions = {"Bin.Melted"}, .Events = hint}},
      {"NoObjectForTheScript",
       "Can't find object Ghost",
       {.Targets = fire, .Conditions = {"Bin.Extinguished"}, .Events = {"Ghost.SetHint"}}},
  };
}

TEST_P(BadEventTest, EndsInAMessageAndTheWayBack) {
  const auto cause = ExpectLogged(GetParam().Logged);
  // These messages come with some of the rows only, so they are allowed but not required.
  const auto abort = ExpectLogged::Maybe("001_E cannot be played"), details = ExpectLogged::Maybe("Editor | Objective");
  const auto nothingToCapture = ExpectLogged::Maybe("No main camera found");
  // Cut off in the middle of a tag for the row with the scene "Broken". It must be on disk before
  // Load copies it, and the temporary stream closes it at the end of this statement.
  std::ofstream(Resources::GetRoot() / "scenes/Broken.xml") << "<scene> <object";
  // Load and not Begin, because this operation never gets to its first frames.
  Load(GetParam().Event);
  const auto operation = GetOperation();
  // Taken before the message is confirmed, to show that the way back neither costs nor pays
  // anything.
  const int credits = Credits();
  GameDriver::Until([] { return Ui::IsShown("Okay"); });
  GameDriver::Settle();
  GameDriver::Picture("bad-event");
  Ui::Tap("Okay");
  GameDriver::LeaveOperation();

  EXPECT_EQ(operation->pOperationResult, rto::OperationResult::MR_NONE);
  EXPECT_EQ(Credits(), credits);
}

INSTANTIATE_TEST_SUITE_P(Operation, BadEventTest, testing::ValuesIn(GetBadEvents()));

struct FaultyEventTest : ProvingGround, testing::WithParamInterface<BadEvent> {};

TEST_P(FaultyEventTest, IsPlayedWithWhatItHas) {
  const auto cause = ExpectLogged(GetParam().Logged);
  const auto details = ExpectLogged::Maybe("Editor | Objective"), consequence = ExpectLogged::Maybe("Missing condition A");
  Begin(GetParam().Event);
  const auto operation = GetOperation();
  // Dropping the faulty part must not decide the operation by itself.
  ASSERT_EQ(operation->pOperationResult, rto::OperationResult::MR_NONE);
  PutOut("Bin");
  // Putting out the bin is all that is left to do, so a leftover objective from the faulty part
  // would keep this from ending.
  GameDriver::Until([&] { return operation->pOperationResult != rto::OperationResult::MR_NONE; }, 300);
  EXPECT_EQ(operation->pOperationResult, rto::OperationResult::MR_SUCCESS);
}

INSTANTIATE_TEST_SUITE_P(Operation, FaultyEventTest, testing::ValuesIn(GetFaultyEvents()));

}  // namespace vantor::test
