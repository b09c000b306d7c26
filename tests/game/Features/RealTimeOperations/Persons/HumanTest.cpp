#include "engine/Animation/Animator.h"
#include "engine/Graphics/Model.h"
#include "engine/Navigation/NavigationObstacle.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionRotate.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/AmbientPersonPlaceHolder.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HumanPlaceHolder.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/WalkingCivilists.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/game/Features/RealTimeOperations/Persons/PersonsFixture.h"

namespace vantor::test {

struct HumanTest : PersonsFixture {
  static float UntilIdle(const Ptr<Human>& person) {
    return Until([&] { return person->IsCurrentAction<ActionIdle>(); });
  }
  static constexpr auto NewList = ActionInsertMode::AIM_NEWLIST;
};

TEST_F(HumanTest, WalksAroundAWallUnharmedAndEndsFacingTheRightWay) {
  SceneObject::Create("Wall")->Add<NavigationObstacle>()->Size = {1, 3, 12};
  const auto doctor = Person("R_PERS_DOC", {-8, 0, 0});
  doctor->Queue<ActionGoto>(NewList)->InitRetreat({8, 0, 0}, glm::angleAxis(glm::radians(200.f), glm::vec3(0, 1, 0)));
  Wait(1);
  EXPECT_TRUE(doctor->CheckAnimationName("Run"));
  EXPECT_FALSE(doctor->ReceiveDamage(DamageType::Explosion, 1, 1));

  EXPECT_GT(UntilIdle(doctor), 16 / doctor->GetMaxSpeed() - 1);
  Wait(1);
  EXPECT_LT(glm::distance(doctor->GetPosition(), {8, 0, 0}), .2f);
  EXPECT_NEAR(doctor->GetObject().GetEulerAngles().y, 200, .1);
  EXPECT_TRUE(doctor->CheckAnimationName("Idle"));
  EXPECT_TRUE(doctor->ReceiveDamage(DamageType::Punch, 1, 1));
}

TEST_F(HumanTest, ACancelledWalkStopsAndOneToAVanishedTargetEnds) {
  const auto officer = Person("P_PERS_POL"), target = Person("Man", {30, 0, 0});
  officer->Queue<ActionGoto>(NewList)->Init(target);
  Wait(1);
  officer->Queue<ActionRotate>(NewList)->Init({1, 0, 0, 0}, 2);
  const auto place = officer->GetPosition();
  EXPECT_NEAR(UntilIdle(officer), 2, .1);
  EXPECT_LT(glm::distance(officer->GetPosition(), place), .2f);

  officer->Queue<ActionGoto>(NewList)->Init(target);
  Wait(1);
  target->DestroySelf();
  EXPECT_LT(UntilIdle(officer), .5f);
}

TEST_F(HumanTest, AWalkerGoesRoundAnIdleColleague) {
  const auto idler = Person("R_PERS_DOC", {0, 0, 3}), walker = Person("R_PERS_DOC", {-6, 0, 0});
  idler->Queue<ActionGoto>(NewList)->InitExactly({0, 0, 0});
  UntilIdle(idler);
  walker->Queue<ActionGoto>(NewList)->InitExactly({6, 0, 0});
  float nearest = 6;
  Until([&] {
    nearest = std::min(nearest, glm::distance(walker->GetPosition(), idler->GetPosition()));
    return walker->IsCurrentAction<ActionIdle>();
  });
  EXPECT_GT(nearest, .45f);
  EXPECT_LT(glm::distance(idler->GetPosition(), glm::vec3(0)), .5f);
}

TEST_F(HumanTest, AWalkerGoesRoundSomebodyWhoHasNeverWalked) {
  const auto bystander = Person("Man"), walker = Person("R_PERS_DOC", {-6, 0, 0});
  walker->Queue<ActionGoto>(NewList)->InitExactly({6, 0, 0});
  float nearest = 6;
  Until([&] {
    nearest = std::min(nearest, glm::distance(walker->GetPosition(), bystander->GetPosition()));
    return walker->IsCurrentAction<ActionIdle>();
  });
  EXPECT_GT(nearest, .45f);
}

TEST_F(HumanTest, AWalkerPushesPastSomebodyWhoBlocksAPassage) {
  const auto jostled = ExpectLogged::Maybe("Stuck detected");
  for (const float x : {-15.f, 15.f}) {
    const auto wall = SceneObject::Create("Wall");
    wall->SetPosition({x, 0, 0});
    wall->Add<NavigationObstacle>()->Size = {28, 3, 6};
  }
  const auto idler = Person("R_PERS_SAN", {0, 0, 5}), walker = Person("R_PERS_SAN", {0, 0, -8});
  idler->Queue<ActionGoto>(NewList)->InitExactly({0, 0, 0});
  idler->Queue<ActionRotate>()->Init({1, 0, 0, 0}, 60);
  Wait(3);
  walker->Queue<ActionGoto>(NewList)->InitExactly({4, 0, 8});
  EXPECT_LT(UntilIdle(walker), 15);
  EXPECT_LT(glm::distance(walker->GetPosition(), {4, 0, 8}), 1);
}

TEST_F(HumanTest, AWalkerWhoGetsNowhereAtFullSpeedStillArrives) {
  struct ParkedCar {
    float X, Z, Heading;
  };
  struct Jam {
    std::string Name;
    std::vector<ParkedCar> Cars;
    glm::vec3 Start, Goal;
  };
  const Jam jams[] = {{"torn between two ways", {{2, 4, 10}, {-1, -1, 30}, {-2, -10, 100}}, {2, 0, 12}, {5, 0, -14}},
                      {"pinned to a corner", {{0, 8, 60}, {6, -7, 80}, {-4, 1, 40}}, {1, 0, 12}, {2, 0, -14}}};
  constexpr float leadingSpeed = 2;
  for (const auto& jam : jams) {
    SCOPED_TRACE(jam.Name);
    const auto noticed = ExpectLogged::Maybe("Stuck detected");
    const auto street = SceneObject::Create("Street");
    for (const auto& parked : jam.Cars) {
      const auto car = SceneObject::Create("Car");
      car->SetParent(&*street);
      car->SetPosition({parked.X, 0, parked.Z});
      car->SetRotation(glm::angleAxis(glm::radians(parked.Heading), glm::vec3(0, 1, 0)));
      car->Add<NavigationObstacle>()->Size = {2, 2, 5};
    }
    const auto officer = Person("P_PERS_POL", jam.Start);
    officer->Queue<ActionGoto>(NewList)->Init(jam.Goal, leadingSpeed);
    EXPECT_LT(UntilIdle(officer), 25);
    EXPECT_LT(glm::distance(officer->GetPosition(), jam.Goal), 1.5f);
    officer->DestroySelf();
    street->Destroy();
  }
}

TEST_F(HumanTest, SeveralWhoWalkToOnePointAllArrive) {
  std::vector<Ptr<Human>> crew;
  for (const float x : {-6.f, -2.f, 2.f, 6.f}) crew.push_back(Person("F_PERS_FWM", {x, 0, 0}));
  for (const auto& person : crew) {
    person->Queue<ActionGoto>(NewList)->InitExactly({0, 0, 10});
    person->Queue<ActionRotate>()->Init({1, 0, 0, 0}, 5);  // and stay in the way
  }
  Wait(6);
  for (const auto& person : crew) EXPECT_TRUE(person->IsCurrentAction<ActionRotate>());
}

TEST_F(HumanTest, AToolMovesWithTheHandAndIsDroppedWithAnInjury) {
  const auto firefighter = Person("F_PERS_FWM");
  for (const auto type : ValuesOf<EquipmentType>()) {
    firefighter->ChangeEquipment(type);
    Wait(.1f);
    EXPECT_EQ(firefighter->RightHand->GetChildren().size(), firefighter->RightEquipment ? 1u : 0u) << ToName(type);
  }
  firefighter->ChangeEquipment(EquipmentType::EQUIP_SHEARS);
  Wait(1);
  EXPECT_GT(firefighter->RightEquipment->GetPosition().z, .4f);  // held out in front

  firefighter->SetInjured(true, VantorInjuryType::INJURED_LAYING, .4f);
  Wait(.1f);
  EXPECT_THAT(firefighter->RightHand->GetChildren(), testing::IsEmpty());
  EXPECT_FALSE(firefighter->IsSelectable);
}

TEST_F(HumanTest, PassengersAreSortedIntoTheirListsAndLiveOnInside) {
  const auto van = SceneObject::Create("Van")->Add<VantorMobileObject>();
  const auto team = Person("R_PERS_SAN"), patient = Person("Person", {}, {{"HumanTyp", "EHT_INJURED"}});
  team->CarriedPerson = patient;
  van->LoadPassenger(team);
  EXPECT_EQ(van->GetPassengerCount(), 2);
  EXPECT_TRUE(van->IsPassengerPersonal(team) && van->IsPassengerPatient(patient));
  EXPECT_FALSE(team->IsSwitchedOn() || team->IsSelectable);

  const float energy = patient->GetHealthComponent()->VitalEnergy;
  VantorEnviroment::Current().UpdateInactiveHumans(10);
  EXPECT_NEAR(energy - patient->GetHealthComponent()->VitalEnergy, .5, .01);  // a quarter of the drain outside

  EXPECT_EQ(van->UnloadPassenger(van->GetObject(), 3), team);
  EXPECT_NEAR(team->GetPosition().x, 3, .1);
  EXPECT_TRUE(team->IsSwitchedOn() && team->IsSelectable);
  EXPECT_FALSE(van->UnloadPassengerNoPos(team));
}

TEST_F(HumanTest, APlaceHolderWaitsForItsBodyBeforeItIsInjured) {
  const auto person = Person("PlaceHolder", {}, {{"HumanTyp", "EHT_INJURED"}});
  Wait(1);
  EXPECT_FALSE(person->IsVisible());
  EXPECT_FALSE(person->IsInjured());

  for (int call = 0; call < 2; ++call) person->Get<HumanPlaceHolder>()->Instantiate();
  Wait(2);
  EXPECT_EQ(person->GetObject().GetAllBelow<Animator>().size(), 1u);
  EXPECT_TRUE(person->CheckAnimationName("Lying"));
  EXPECT_TRUE(person->IsInjured());
}

TEST_F(HumanTest, PlaceHoldersReportAMissingTemplate) {
  const auto missing = ExpectLogged("persons/Nobody");
  const auto placeHolder = Person("PlaceHolder", {}, {{"Body", "Nobody"}})->Get<HumanPlaceHolder>();
  placeHolder->Instantiate();
  EXPECT_FALSE(placeHolder->IsInitialized());

  const Ref<AmbientPersonPlaceHolder> ambient = SceneObject::Create("Window")->Add<AmbientPersonPlaceHolder>();
  ambient->prefab = "persons/Nobody";
  EXPECT_FALSE(ambient->Instantiate());
  ambient->prefab = "persons/Waving";
  EXPECT_TRUE(ambient->Instantiate()->Get<Model>());
  Wait(.1f);
  EXPECT_FALSE(ambient);
}

TEST_F(HumanTest, APasserByWalksItsWayAgainAndAgain) {
  const auto way = SceneObject::Create("Way")->Add<SplineWindow>();
  way->Points = {{0, 0, 0}, {5, 0, 0}, {10, 0, 0}};
  const auto walker = World::Instantiate("persons/Walker");
  walker->Get<WalkingCivilists>()->civilSpline = way;
  for (int round = 0; round < 2; ++round) {
    Until([&] { return walker->GetPosition().x > 9; });
    Until([&] { return walker->GetPosition().x < 1; });
  }
  Wait(1);
  EXPECT_TRUE(walker->Get<Human>()->CheckAnimationName("Walk"));
}

TEST_F(HumanTest, DebrisAtASearchSpotStaysInViewButCannotBeLiftedUntilItsPersonsAreFound) {
  const auto debris = Place("targets/Debris", {})->Get<ShatterObject>();
  const auto victim = debris->BurriedPersons.front();
  victim->Get<HumanPlaceHolder>()->Instantiate();
  const auto spot = Place("targets/SearchSpot", {})->Get<MissingPersonComponent>();
  spot->MissingObject = debris;
  spot->SetHideBuriedPersons(true);
  spot->SetMissing(true);
  for (const auto& object : {&debris->GetObject(), victim.Get(), &spot->GetObject()}) object->SetActive(true);
  Wait(1);
  EXPECT_TRUE(debris->IsActive());
  EXPECT_FALSE(debris->IsLiftable || victim->IsActive());

  spot->MissingFound();
  Wait(1);
  EXPECT_TRUE(debris->IsLiftable && victim->IsActive() && debris->StatusIcon->ShowTecInfo);
}

TEST_F(HumanTest, OnlyAnInjuredPersonNeedsADoctorWhenFound) {
  for (const bool isInjured : {false, true}) {
    const auto person = Person("Man");
    if (isInjured) person->SetInjured(false, VantorInjuryType::INJURED_LAYING, .9f);
    const auto spot = Place("targets/SearchSpot", {})->Get<MissingPersonComponent>();
    spot->MissingObject = person;
    spot->SetMissing(true);
    Wait(1);
    spot->MissingFound();
    Wait(1);
    EXPECT_EQ(person->StatusIcon->ShowMDInfo, isInjured);
  }
}

}  // namespace vantor::test
