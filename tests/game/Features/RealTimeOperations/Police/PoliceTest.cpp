#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/ActionWaitForCar.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Objects/Police/ThugBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Paths/WayNode.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "tests/game/Features/RealTimeOperations/Persons/PersonsFixture.h"

namespace vantor::test {

struct PoliceTest : PersonsFixture {
  using enum CommandType;

  static Ptr<Human> Gangster(GangsterTyp type, glm::vec3 position = {}) {
    const auto target = Place(type == GangsterTyp::THUG ? "targets/Thug" : "targets/Terrorist", position);
    target->SetActive(true);
    const auto person = target->GetBelow<Human>();
    EventTargets::MakeGangster(person, type);
    return person;
  }
  static void LayStreets() {
    const auto streets = SceneObject::Create("Streets");
    streets->Tag = VehiclePathTag;
    streets->Add<SplineWindow>();
  }
  static Ptr<Command> Get(CommandType type) { return GameSession::Instance().GameCommandManager->GetCommandByType(type); }
  static bool Takes(CommandType type, const Ptr<Human>& officer, const Ptr<Human>& target) {
    return Get(type)->CheckCaller(officer) && Get(type)->CheckTarget({Get(type), officer, target});
  }
  static void Give(CommandType type, const Ptr<Human>& officer, const Ptr<Human>& target) {
    ASSERT_TRUE(Takes(type, officer, target));
    Get(type)->PushActions({Get(type), officer, target});
  }
  static float Shield(const Ptr<Human>& person) { return person->GetHealthComponent()->AttackShield; }
};

TEST_F(PoliceTest, EachOfficerTakesOnHisOwnKindOfGangster) {
  const auto policeman = Person("P_PERS_POL", {30, 0, 0}), special = Person("P_PERS_SEK", {33, 0, 0});
  const auto thug = Gangster(GangsterTyp::THUG, {-20, 0, 0}), terrorist = Gangster(GangsterTyp::TERRORIST);
  EXPECT_TRUE(Takes(CMD_ARREST_PERSON, policeman, thug));
  EXPECT_FALSE(Takes(CMD_ARREST_PERSON, special, thug) || Takes(CMD_SHOOT_PERSON, special, thug));
  EXPECT_FALSE(Takes(CMD_ARREST_PERSON, special, terrorist) || Takes(CMD_STUN_PERSON, policeman, terrorist));
  terrorist->StunPerson(10);
  EXPECT_TRUE(Takes(CMD_ARREST_PERSON, special, terrorist));
  EXPECT_FALSE(Takes(CMD_ARREST_PERSON, policeman, terrorist));

  Give(CMD_ARREST_PERSON, policeman, thug);
  EXPECT_FALSE(Takes(CMD_ARREST_PERSON, Person("P_PERS_POL"), thug));
  policeman->ClearActions();
  EXPECT_TRUE(Takes(CMD_ARREST_PERSON, policeman, thug));
}

TEST_F(PoliceTest, AThugBeatsTheNearestCivilianAndLeavesUnitsAlone) {
  LayStreets();
  const auto doctor = Person("R_PERS_DOC", {2, 0, 0}), near = Person("Man", {0, 0, 4}), far = Person("Man", {0, 0, -7.5f});
  Gangster(GangsterTyp::THUG);
  Until([&] { return near->IsInjured(); });
  Wait(10);
  EXPECT_EQ(Shield(doctor), HealthComponent::MAX_SHIELD);
  EXPECT_FALSE(far->IsInjured());
}

TEST_F(PoliceTest, AGangsterWithoutAnAttackFrequencyNeverAttacks) {
  LayStreets();
  const auto civilian = Person("Man", {0, 0, 3});
  for (const auto type : {GangsterTyp::THUG, GangsterTyp::TERRORIST}) Gangster(type)->GetPrototype<GangsterType>()->AttackFrequence = 0;
  Wait(5);
  EXPECT_EQ(Shield(civilian), HealthComponent::MAX_SHIELD);
}

TEST_F(PoliceTest, CoverTakesMostOfATerroristsFireAndAStunEndsIt) {
  const auto terrorist = Gangster(GangsterTyp::TERRORIST);
  const auto officer = Person("P_PERS_SEK", {0, 0, 12}), bystander = Person("R_PERS_DOC", {0, 0, -6}), distant = Person("Man", {0, 0, -20});
  Give(CMD_STUN_PERSON, officer, terrorist);
  Until([&] { return terrorist->IsStunned(); });
  EXPECT_LT(Shield(officer), HealthComponent::MAX_SHIELD);
  EXPECT_GT(Shield(officer), Shield(bystander) + 20);
  EXPECT_EQ(Shield(distant), HealthComponent::MAX_SHIELD);

  Wait(2);
  const float shield = Shield(bystander);
  Wait(8);
  EXPECT_GE(Shield(bystander), shield);
}

TEST_F(PoliceTest, OfficersShareTheCoversAndAvoidThoseNearAFire) {
  const auto terrorist = Gangster(GangsterTyp::TERRORIST);
  const auto& covers = terrorist->Get<GangsterComponent>()->CoverPositions;
  const auto first = Person("P_PERS_SEK", {-20, 0, 20}), second = Person("P_PERS_SEK", {-22, 0, 20});
  const auto fire = Place("targets/Container", covers[0]->GetPosition() + glm::vec3(-2, 0, 0))->Get<FireComponent>();
  fire->Shield = 0;
  fire->BurnPersonRadius = 3;

  Give(CMD_SHOOT_PERSON, first, terrorist);
  Give(CMD_SHOOT_PERSON, second, terrorist);
  EXPECT_EQ(first->ReservedPosition, covers[1]);
  EXPECT_EQ(second->ReservedPosition, covers[2]);
  EXPECT_EQ(ReservedPosition::FindCoverPositionForSEK(terrorist, Person("P_PERS_SEK", {20, 0, 20})), covers[0].Get());
  Until([&] { return terrorist->IsInjured(); });
}

TEST_F(PoliceTest, AnArrestThatEndsWithoutAPrisonerFreesOfficerAndGangster) {
  const auto officer = Person("P_PERS_POL", {5, 0, 0}), thug = Gangster(GangsterTyp::THUG);
  Give(CMD_ARREST_PERSON, officer, thug);
  Until([&] { return officer->BlockCommands; });
  thug->SetInjured(true, VantorInjuryType::INJURED_LAYING, .4f);
  Until([&] { return officer->IsCurrentAction<ActionIdle>(); });
  EXPECT_TRUE(officer->IsSelectable);
  EXPECT_FALSE(officer->BlockCommands || officer->GetAnimatorBool("Fight") || thug->IgnoredBySquad);
}

TEST_F(PoliceTest, NothingHurtsAnOfficerWhileHisPrisonerWaitsForTheVehicle) {
  LayStreets();
  const auto officer = Person("P_PERS_POL", {5, 0, 0}), thug = Gangster(GangsterTyp::THUG);
  const auto car = Place("Objects/Vehicle/Vehicle_Squad/P_CAR_SW", {15, 0, 0})->Get<Car>();
  officer->ConnectedCar = car;
  officer->ConnectedCarHomePosition = {12, 0, 0};
  Give(CMD_ARREST_PERSON, officer, thug);
  Until([&] { return officer->CarriedPerson && !car->HasAnyActions(); });
  car->Queue<ActionWait>()->Init(60);
  Until([&] { return officer->IsCurrentAction<ActionWaitForCar>(); });
  officer->ReceiveDamage(DamageType::Explosion, 0, 1);
  Until([&] { return car->CriminalList.size() == 1; });
  EXPECT_FALSE(officer->IsInjured());
}

TEST_F(PoliceTest, AThugStrollsBetweenTheNearestHomePositions) {
  for (const float x : {4, 10, 30}) {
    const auto home = SceneObject::Create("Home");
    home->SetPosition({x, 0, 0});
    home->Add<WayNode>()->Categories = {WayPointCategories::HOME_POSITION};
  }
  LayStreets();
  const auto thug = Gangster(GangsterTyp::THUG);
  Wait(1);
  for (const float x : {4, 10, 4}) {
    thug->Get<ThugBehaviour>()->StartMovement();
    Until([&] { return !thug->HasAnyActions(); });
    EXPECT_NEAR(thug->GetPosition().x, x, 1.1f);
  }
}

}  // namespace vantor::test
