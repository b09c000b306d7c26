#include "engine/Scene/World.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExplosionComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Scripts/TriggerCondition.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

namespace vantor::test {

namespace rto = realtimeoperations;

struct TriggerScriptTest : ProvingGround {
  // The last fire goes out, which fires the script.
  void Fire(std::vector<std::string> events, std::vector<std::string> targets = {}) {
    targets.push_back("FarBin Object Burning Temperature=300");
    Begin({.Targets = targets, .Conditions = {"FarBin. Extinguished "}, .Events = events});
    PutOut("FarBin");
    Play(.6f);
  }
};

struct Incident {
  const char* Event;
  std::vector<rto::ObjectivesKind> Opened;
};

static void PrintTo(const Incident& incident, std::ostream* text) { *text << Split(incident.Event, ' ')[0]; }

struct TriggeredIncidentTest : TriggerScriptTest, testing::WithParamInterface<Incident> {};

static std::vector<Incident> GetIncidents() {
  using Kind = rto::ObjectivesKind;
  return {
      {"Civilian.SetInjured 40", {Kind::Injured}},
      {"Civilian.SetDrowning 40 100 0", {Kind::RescueDrowningPerson, Kind::Injured}},
      {"Civilian.SetBHRescueReady 40 100", {Kind::BHRescue, Kind::Injured}},
      {"House.SetHouseRescue 100", {Kind::WindowPerson}},
      {"Tank.SetBurning 100", {Kind::ObjectFire}},
      {"Debris.SetBuried 100", {Kind::Burried}},
      {"Car.CarBecomeWreck 100", {Kind::TowCar}},
      {"Box.TrappedPerson 100", {Kind::TrapPerson}},
      {"Thug.SetGangster", {Kind::Gangster}},
      {"Sniper.SetTerrorist", {Kind::Terrorist}},
      {"Bomb.SetBomb 200 100", {Kind::BombTerrorist}},
  };
}

TEST_P(TriggeredIncidentTest, KeepsTheOperationGoing) {
  Fire({GetParam().Event});
  Play(3);
  EXPECT_EQ(GetOperation()->pOperationResult, rto::OperationResult::MR_NONE);
  for (const auto kind : GetParam().Opened) {
    ASSERT_EQ(CountOpen(kind), 1) << ToName(kind);
    EXPECT_TRUE(FindObjective(kind)->CurrentTargetObjects.front()->GetObject().IsActive());
  }
}

INSTANTIATE_TEST_SUITE_P(Operation, TriggeredIncidentTest, testing::ValuesIn(GetIncidents()));

TEST_F(TriggerScriptTest, OtherEventsChangeTheSceneInTheirOrder) {
  Fire({"Sign.ActivateNonInteractiveObject 1", "Car.ActivateNonInteractiveObject 1", "Car.ActivateNonInteractiveObject 0",
        "Bomb.SetBombVisibility 0", "Tank.SetExplosion", "Bin.SetHint", "Bin.SetBurning", "Bin.Teleport 1"},
       {"Sign NonInteractiveObject None Active=False", "Bomb Bomb BombAircraft BombCountdown=500"});

  EXPECT_TRUE(World::FindObject("Sign"));
  EXPECT_FALSE(Find("Car")->IsSwitchedOn());
  EXPECT_TRUE(Find<rto::Bomb>("Bomb")->IsInvisibleBomb);
  EXPECT_TRUE(Find("Tank")->Get<rto::ExplosionComponent>()->IsExploded());
  EXPECT_FALSE(Find("Bin")->IsBurning()) << "an event without its values does nothing";
  EXPECT_THAT(Find("Bomb")->TriggerList, testing::Contains(Ref(Find("Bin"))));
}

TEST_F(TriggerScriptTest, TheVictoryWaitsForTheSupervisorsWord) {
  Fire({"Car.SetHint"});
  const auto operation = GetOperation();
  Play(1);
  EXPECT_EQ(operation->pOperationResult, rto::OperationResult::MR_NONE);
  Play(.6f);
  EXPECT_EQ(operation->pOperationResult, rto::OperationResult::MR_SUCCESS);
}

TEST_F(TriggerScriptTest, AScriptWaitsForAllItsConditions) {
  Begin({.Targets = {"Wreck CarWreck TrapPerson TrapPersonRef=Wreck_Driver", "Debris Ruins BuriedTarget",
                     "Bomb Bomb BombAircraft BombCountdown=900", "Sign NonInteractiveObject None Active=False"},
         .Conditions = {"Wreck.CarOpened", "Debris.ShatterResolved", "Bomb.BombResolved"},
         .Events = {"Sign.ActivateNonInteractiveObject 1"},
         .Expression = "A AND B AND C"});
  using enum rto::CommandType;
  const auto jostled = ExpectLogged::Maybe("Stuck detected");  // two crews get out side by side
  for (const char* unitType : {"F_CAR_RW", "T_CAR_IG"}) GetOperation()->SpawnUnit(unitType);
  OperationPlayer::Order(OperationPlayer::WaitForIdle(rto::SquadType::SQUAD_ENGINEER), CMD_DEFUSE, Find("Bomb"));
  const auto firefighter = OperationPlayer::WaitForIdle(rto::SquadType::SQUAD_FIREFIGHTER);
  OperationPlayer::Order(firefighter, CMD_EQUIP_SHEARS);
  GameDriver::Until([&] { return OperationPlayer::IsIdle(firefighter); });
  OperationPlayer::Order(firefighter, CMD_USESHEARS, Find("Wreck"));
  GameDriver::Until([] { return CountOpen(rto::ObjectivesKind::TrapPerson) + CountOpen(rto::ObjectivesKind::BombAircraft) == 0; }, 9000);
  Play(1);
  EXPECT_FALSE(World::FindObject("Sign"));

  Find("Debris")->WasLifted = true;
  GetOperation()->OnReport(rto::OperationHook::OnActionShatterResolved, nullptr, Find("Debris"));
  Play(.6f);
  EXPECT_TRUE(World::FindObject("Sign"));
}

TEST_F(TriggerScriptTest, AShotAndAnArrestAreToldApartAndHoldForGood) {
  Begin({{"Sniper Person Terrorist"}});
  const auto sniper = Find<rto::Human>("Sniper");
  const auto watch = [&](const char* type) {
    const auto data = New<trigger::TriggerConditionData>();
    data->TriggerType = type;
    data->Operator = "==";
    data->RightOperand = 1;
    return realtimeoperations::TriggerCondition::Create(data, sniper);
  };
  const auto arrested = watch("TerroristArrested"), shot = watch("TerroristShot"), resolved = watch("TerroristResolved");
  const auto check = [&] {
    return std::array{arrested->PerformConditionCheck(), shot->PerformConditionCheck(), resolved->PerformConditionCheck()};
  };
  EXPECT_EQ(check(), (std::array{false, false, false}));
  sniper->Get<rto::GangsterComponent>()->IsArrested = true;
  EXPECT_EQ(check(), (std::array{true, false, false})) << "he is resolved only aboard the van";
  sniper->Get<rto::GangsterComponent>()->IsArrested = false;
  sniper->SetInjured(false, rto::VantorInjuryType::INJURED_LAYING, .4f);
  EXPECT_EQ(check(), (std::array{true, true, true}));
}

TEST_F(TriggerScriptTest, OnlyListedObjectsBurnAndSomeAreCooledOnlyAfterTheirTrigger) {
  Begin({.Targets = {"Listed Object Burning Temperature=300"},
         .Conditions = {"Listed.Extinguished"},
         .Events = {"Later.SetBurning 100"},
         .Groups = {"Second", "Ground"}});  // the last group is never drawn
  const auto later = Find("Later")->Get<rto::FireComponent>();
  EXPECT_FALSE(Find("Car")->Get<rto::FireComponent>());
  EXPECT_FALSE(later->IsCoolable);

  PutOut("Listed");
  GameDriver::Until([&] { return later->IsCoolable; }, 45);
  EXPECT_TRUE(Find("Later")->IsBurning());
}

}  // namespace vantor::test
