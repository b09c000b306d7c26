#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionDeconPerson.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionLoadPerson.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Commands/Medical/CmdDogTastyRetreat.h"
#include "game/Features/RealTimeOperations/Commands/Medical/CmdDogTrack.h"
#include "game/Features/RealTimeOperations/Commands/Medical/CmdHealPerson.h"
#include "game/Features/RealTimeOperations/Commands/Medical/CmdLoadPerson.h"
#include "game/Features/RealTimeOperations/Markers/MissingPersonArea.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Paths/Footprint.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/game/Features/RealTimeOperations/Persons/PersonsFixture.h"

namespace vantor::test {

struct MedicalTest : PersonsFixture {
  static Ptr<Human> Patient(glm::vec3 position) { return Person("Person", position, {{"HumanTyp", "EHT_INJURED"}}); }

  template <class T>
  static bool Accepts(const Ptr<Human>& unit, const Ptr<VantorGameObject>& target) {
    const auto command = New<T>();
    return command->CheckActive(unit) && command->CheckTarget({command, unit, target});
  }
  template <class T>
  static void Order(const Ptr<Human>& unit, const Ptr<VantorGameObject>& target = nullptr) {
    ASSERT_TRUE(Accepts<T>(unit, target));
    T().PushActions({nullptr, unit, target});
  }
  static float UntilDone(const Ptr<Human>& unit) {
    return Until([&] { return unit->IsCurrentAction<ActionIdle>(); });
  }
};

TEST_F(MedicalTest, TheDoctorHealsTheLivingAndExaminesTheDeadForTheStretcher) {
  const auto doctor = Person("R_PERS_DOC"), team = Person("R_PERS_SAN", {0, 0, -20});
  const auto living = Patient({6, 0, 0}), dead = Patient({-6, 0, 0}), killedAtOnce = Person("Man", {0, 0, 6});
  for (const auto& victim : {dead, killedAtOnce}) victim->GetHealthComponent()->VitalEnergy = 0;
  Wait(.1f);
  for (const auto& patient : {living, dead, killedAtOnce}) {
    EXPECT_FALSE(Accepts<CmdLoadPerson>(team, patient));
    Order<CmdHealPerson>(doctor, patient);
    Until([&] { return doctor->CheckAnimationName("TreatInjuredLaying"); });
    EXPECT_FALSE(doctor->HasEquipmentLinked);
    EXPECT_NEAR(Until([&] { return patient->GetHealthComponent()->CheckedByDoc; }), 5, .2);
    UntilDone(doctor);
    EXPECT_TRUE(doctor->HasEquipmentLinked);
    EXPECT_FALSE(Accepts<CmdHealPerson>(doctor, patient));
    EXPECT_TRUE(Accepts<CmdLoadPerson>(team, patient));
  }
  EXPECT_EQ(living->GetHealthComponent()->VitalEnergy, 100);
  EXPECT_TRUE(dead->IsDead());
}

TEST_F(MedicalTest, ADoctorWhoIsCalledAwayGetsUpFirstAndLeavesThePatientInjured) {
  const auto doctor = Person("R_PERS_DOC"), first = Patient({6, 0, 0}), second = Patient({-6, 0, 0});
  Order<CmdHealPerson>(doctor, first);
  Until([&] { return first->GetHealthComponent()->VitalEnergy > 60; });
  const auto place = doctor->GetPosition();
  Order<CmdHealPerson>(doctor, second);
  Until([&] { return doctor->HasEquipmentLinked; });
  EXPECT_LT(glm::distance(doctor->GetPosition(), place), .1f);

  UntilDone(doctor);
  EXPECT_FALSE(second->IsInjured());
  EXPECT_LT(first->GetHealthComponent()->VitalEnergy, 61);
  EXPECT_TRUE(Accepts<CmdHealPerson>(doctor, first));
}

TEST_F(MedicalTest, ParamedicsLoadAPatientUnlessAHelicopterClaimsIt) {
  for (const bool isClaimed : {false, true}) {
    const auto team = Person("R_PERS_SAN"), patient = Person("Man", {2, 0, 0}), next = Person("Man", {-6, 0, 0});
    team->ConnectedCarHomePosition = {0, 0, 10};
    patient->GetHealthComponent()->CheckedByDoc = next->GetHealthComponent()->CheckedByDoc = true;
    patient->PatientLoadValue = 80;
    team->Queue<ActionLoadPerson>(ActionInsertMode::AIM_NEWLIST)->Init(patient);
    Wait(2);
    EXPECT_NEAR(team->ActionDoneInPercent, 2 / 7.2, .02);
    patient->BlockedBySpecialForce = isClaimed;

    UntilDone(team);
    EXPECT_EQ(team->CarriedPerson == patient.Get(), !isClaimed);
    EXPECT_EQ(CmdLoadPerson().CheckTarget({nullptr, team, next}), isClaimed);
    EXPECT_EQ(team->GetObject().FindBelow("Full")->IsActive(), !isClaimed);
    EXPECT_EQ(patient->IsSwitchedOn(), isClaimed);
    EXPECT_NEAR(team->GetPosition().z, isClaimed ? 10 : 0, .2);
    EXPECT_EQ(team->ActionDoneInPercent, 0);
    patient->BlockedBySpecialForce = false;  // the helicopter never came
    EXPECT_EQ(CmdLoadPerson().CheckTarget({nullptr, team, patient}), isClaimed);
  }
}

TEST_F(MedicalTest, WhoOnlyStandsThereMakesRoomForTheStretcher) {
  const auto team = Person("R_PERS_SAN", {0, 0, -12});
  const std::vector<Ptr<Human>> idlers{Person("F_PERS_FWM", {.3f, 0, -5}), Person("P_PERS_POL", {-.3f, 0, 7})};
  Wait(1);
  team->Queue<ActionGoto>(ActionInsertMode::AIM_NEWLIST)->InitExactly({0, 0, 6});
  float overlap = 0;
  Until([&] {
    const auto stretcher = Footprint::OfBox(team->GetPosition(), team->GetObject().GetForward(), {.8f, 0, 3.8f});
    for (const auto& person : idlers) overlap = std::max(overlap, stretcher.GetOverlap({Footprint::OnGround(person->GetPosition())}));
    return team->IsCurrentAction<ActionIdle>();
  });
  EXPECT_EQ(overlap, 0);
}

TEST_F(MedicalTest, DecontaminationTakesOnlyAPersonWhoStandsClose) {
  for (const float distance : {.5f, 3.f}) {
    const auto owner = Person("F_PERS_FWM"), person = Person("Man", {distance, 0, 0});
    owner->Queue<ActionDeconPerson>(ActionInsertMode::AIM_NEWLIST)->Init(person);
    Wait(.2f);
    EXPECT_EQ(person->GetTransporter() == owner, distance < 1);
    EXPECT_FALSE(owner->HasAction<ActionDeconPerson>());
  }
}

TEST_F(MedicalTest, TheDogNeedsATreatAfterEachSpotUntilItFindsThePerson) {
  const auto found = Count(DogTrackPersonBehaviourEvent::PersonFound);
  const auto area = Place("targets/SearchArea", {0, 0, -15})->Get<MissingPersonArea>();
  area->CalculateTargetsAndEnable();
  const auto missing = As<Human>(area->MissingPerson), dog = Person("R_PERS_DOG")->TrackingDog.Lock();
  dog->SetActive(true);
  dog->ConnectedCarHomePosition = dog->GetPosition();
  Wait(.1f);

  auto spots = area->GetMissingPersonComponents();
  std::ranges::partition(spots, [](const auto& spot) { return spot->IsFakeArea(); });
  for (const auto& spot : spots) {
    EXPECT_FALSE(missing->IsSwitchedOn());
    EXPECT_EQ(found->Reports, 0);
    Order<CmdDogTrack>(dog, spot);
    EXPECT_GT(UntilDone(dog), 25);
    EXPECT_FALSE(CmdDogTrack().CheckActive(dog));
    Order<CmdDogTastyRetreat>(dog);
    UntilDone(dog);
  }
  EXPECT_EQ(found->Reports, 1);
  EXPECT_TRUE(missing->CheckAnimationName("Lying"));
  EXPECT_THAT(missing->GetHealthComponent()->VitalEnergy, testing::AllOf(testing::Gt(30), testing::Lt(39)));
  EXPECT_TRUE(Accepts<CmdHealPerson>(Person("R_PERS_DOC"), missing));
}

TEST_F(MedicalTest, APersonWhoIsNotFoundDiesInHiding) {
  const auto deaths = Count(DogTrackPersonBehaviourEvent::PersonDied);
  const auto area = Place("targets/SearchArea", {})->Get<MissingPersonArea>();
  area->CalculateTargetsAndEnable();
  Wait(.1f);
  As<Human>(area->MissingPerson)->GetHealthComponent()->VitalEnergy = .1f;
  Until([&] { return deaths->Reports > 0; });
  EXPECT_TRUE(area->MissingPerson->MissingSpot->StatusIcon->ShowDead);
}

TEST_F(MedicalTest, ADefectSwapsTheModelsAndMovesTheBoom) {
  const auto defect = Place("targets/Barrier", {})->Get<DefectComponent>();
  for (const bool isDefect : {true, false}) {
    defect->SetDefect(isDefect);
    EXPECT_EQ(defect->DefectState->IsActive(), isDefect);
    EXPECT_EQ(defect->NormalState->IsActive(), !isDefect);
    const float angle = (isDefect ? defect->BoomAnimationDefectRotation : defect->BoomAnimationNormalRotation).z;
    EXPECT_NEAR(Until([&] { return std::abs(defect->BoomBarrier->GetEulerAngles().z - angle) < .01f; }), 55 / defect->BoomAnimationSpeed,
                .1);
  }
}

}  // namespace vantor::test
