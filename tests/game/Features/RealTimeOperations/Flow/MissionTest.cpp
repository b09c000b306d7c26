/*
 * Checks how a mission scores, how its timers run and how a whole mission plays. The first tests
 * need no session: they create a calculator or a mission and set its fields by hand. The last one
 * writes an event, turns it into a mission between entering and starting, and follows it from the
 * called units to the stored medal.
 */
#include <gtest/gtest.h>

#include "engine/Scene/Time.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Missions/Mission01.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

namespace vantor::test {

using namespace realtimeoperations;

// Opens calcPoints to the tests and counts the calls of OnTimer, so a timer can be checked without
// a real script.
struct ScriptedMission : MissionBase {
  using MissionBase::calcPoints;
  void OnTimer(float) override { ++TimerCalls; }
  int TimerCalls = 0;
};

TEST(MissionTest, PointsForSpeedFallThroughTheirWindow) {
  struct Case {
    float Seconds, Min, Max;
    int Points;
  };
  // The expected numbers fit a line from 100000 at Min down to 0 at Max, plus 100. 150 s is
  // halfway, hence 50000 + 100, and 90 s is early, hence 110000 + 100. 143.25 s would be 56750 but
  // counts as 56700, and 900 s still earns 1000. In the empty window 0 s is in time and 1 s is
  // late.
  const Case cases[] = {{90, 100, 200, 110100}, {100, 100, 200, 100100}, {143.25f, 100, 200, 56800},
                        {150, 100, 200, 50100}, {900, 100, 200, 1100},   {0, 0, 0, 100100},
                        {1, 0, 0, 1100}};
  for (const auto& [seconds, min, max, expected] : cases) {
    CalculateMissionPoints points;
    points.Init(true);
    points.timeMin = min;
    points.timeMax = max;
    // The clock is not set back between the cases, so the points must be measured from Init, which
    // has to come first.
    Time::Advance(seconds);
    EXPECT_EQ(points.GetPoints(), expected) << seconds;
  }
}

TEST(MissionTest, AnObjectivePaysOnceAndTheTotalEarnsAMedal) {
  const auto mission = New<ScriptedMission>();
  mission->calcPoints.medalPoints = {.diamond = 200000, .platinum = 150000, .gold = 100800, .silver = 50000, .bronze = 1};
  mission->calcPoints.allSurvivedBonus = 100;
  // At 30 s this objective is within its 60 s and earns 200 + 100. The next one has a limit of 30
  // s, which 30 s no longer beats, so it earns 300 without the 5000.
  const int quick = mission->AddMissionObjective(New<ObjectiveTarget>(), ObjectivesKind::TowCar, "", 60, 200, 100);
  const int late = mission->AddMissionObjective(New<ObjectiveTarget>(), ObjectivesKind::Gaper, "", 30, 300, 5000);
  mission->OperationTime = 30;
  // The repeated id must add nothing to the total.
  for (const int id : {quick, late, quick}) {
    mission->GetObjective(id)->ObjectiveIsAchieved = true;
    mission->SetObjectiveAchieved(id);
  }

  EXPECT_EQ(mission->CalcGameResult(false).totalPoints, 0);
  const auto result = mission->CalcGameResult(true);
  // The sum is 100800, exactly the gold threshold, so reaching a threshold is enough.
  EXPECT_EQ(result.totalPoints, 100100 + 200 + 100 + 300 + 100);
  EXPECT_EQ(result.achievedMedal, MedalType::MEDAL_GOLD);
  EXPECT_FALSE(result.medalWasAchievedBefore);
  EXPECT_TRUE(mission->CalcGameResult(true).medalWasAchievedBefore);
}

TEST(MissionTest, ATimerFiresOnceUnlessItIsRemoved) {
  const auto mission = New<ScriptedMission>();
  const int kept = mission->AddMissionTimer(2), removed = mission->AddMissionTimer(1);
  mission->RemoveTimer(removed);
  mission->RemoveTimer(99);
  for (int second = 1; second <= 4; ++second) {
    // The reference matters: a copy of the timer would forget its progress after each second.
    for (auto& [id, timer] : mission->TimerList) timer.UpdateTimer(1);
    EXPECT_EQ(mission->IsTimerValid(kept), second < 2);
  }
  EXPECT_EQ(mission->TimerCalls, 1);
}

struct MissionPlayTest : ProvingGround {};

TEST_F(MissionPlayTest, AMissionRunsItsOwnScriptAndEndsLikeAnEvent) {
  Write({{"FarBin Object Burning Temperature=300"}});
  Enter();
  // This has to happen after Enter, which creates the entities, and before the start is sent. That
  // is why the test does not use Begin.
  for (const int entity : Root()->EntityManager->EntitiesWithComponent<operations::OperationDataComponent>()) {
    const auto& data = Root()->EntityManager->GetComponent<operations::OperationDataComponent>(entity)->Data;
    if (data->ServerId != "001_E") continue;
    data->ServerId = "Mission01";
    data->OperationType = "Mission";
  }
  Send(operations::RealTimeOperationAction::StartRealTimeOperation, std::string("001_E"));
  GameDriver::Until([] { return bool(GetOperation()); });
  GameDriver::BeginLoadedOperation();
  const auto mission = As<Mission01>(GetOperation());
  ASSERT_TRUE(mission);
  using Units = std::map<std::string, int>;
  GameDriver::Until([&] { return mission->CalledUnits.size() == 3; });
  EXPECT_EQ(mission->CalledUnits, (Units{{"F_CAR_RW", 1}, {"R_CAR_NA", 1}, {"R_CAR_RW", 1}}));

  const auto& scene = VantorEnviroment::Current();
  const auto countPersons = [&] { return scene.GetAllSquads(ActorType::AT_HUMAN).size(); };
  GameDriver::Until([&] { return countPersons() == 4; }, 900);
  const auto vehicle = scene.GetAllSquads(ActorType::AT_CAR).front();
  GameDriver::Until([&] { return !vehicle->HasAnyActions(); });
  MissionBase::BlockAndFlashMobileAfterStart(vehicle);
  EXPECT_TRUE(vehicle->BlockCommands);
  EXPECT_EQ(MissionBase::FindandResetCar(), vehicle);
  EXPECT_FALSE(vehicle->BlockCommands);
  mission->LoadAllPersonsInVehicles();
  EXPECT_EQ(countPersons(), 0);
  mission->LoadInCar("Civilian", VantorHumanTyp::EHT_CIVIL);
  EXPECT_TRUE(Find<Human>("Civilian")->GetTransporter());
  PutOut("FarBin");
  GameDriver::ReachDebriefing();
  GameDriver::LeaveOperation();
  auto best = MedalType::MEDAL_NONE;
  // The answer arrives through a callback that writes to a local variable, so the test must wait
  // here before it returns.
  GetBackend()->UserRegistry->GetOrDefault<MedalType>("mission_medal_Mission01", [&](MedalType medal) { best = medal; }, {});
  GameDriver::Until([&] { return best != MedalType::MEDAL_NONE; });
}

}  // namespace vantor::test
