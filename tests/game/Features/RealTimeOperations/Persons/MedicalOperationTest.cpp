#include "engine/Graphics/Model.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

using namespace realtimeoperations;

struct MedicalOperationTest : testing::Test {
  // Lets the automatic player go on until something holds, and takes a picture of a person.
  static void PlayUntil(const std::function<bool()>& condition, const Ptr<Human>& person, const std::string& picture) {
    OperationPlayer::Play(condition);
    ASSERT_TRUE(condition()) << picture << "\n" << OperationPlayer::Describe();
    OperationPlayer::CloseRingMenu();
    OperationPlayer::BringIntoView(person->GetPosition());
    GameDriver::Settle();
    GameDriver::Picture(picture);
  }
  static Ptr<Human> Call(const std::string& vehicle, SquadType crew) {
    OperationPlayer::CallIn(vehicle);
    return As<Human>(OperationPlayer::WaitForIdle(crew));
  }
};

TEST_F(MedicalOperationTest, APatientIsTreatedCarriedToTheAmbulanceAndDrivenAway) {
  GameDriver::StartOperation("002_E", 1);
  const auto patient = As<Human>(OperationPlayer::Find("Injured_01"));
  const auto& health = *patient->GetHealthComponent();
  GameDriver::Picture("medical-start");
  const auto team = Call("R_CAR_RW", SquadType::SQUAD_PARAMEDICS), doctor = Call("R_CAR_NA", SquadType::SQUAD_DOCTOR);
  GameDriver::Picture("medical-crews");

  PlayUntil([&] { return health.IsHealing; }, doctor, "medical-treat");
  PlayUntil([&] { return team->ActionDoneInPercent > .3f; }, team, "medical-load");
  EXPECT_FALSE(health.IsInjured);
  PlayUntil([&] { return team->CarriedPerson && team->GetSpeed() > 0; }, team, "medical-carry");
  EXPECT_EQ(team->GetObject().FindBelow("Patient")->Get<Model>()->GetModelName(),
            patient->GetObject().GetBelow<Model>(true)->GetModelName());
  PlayUntil([&] { return bool(patient->GetTransporter()); }, team, "medical-loaded");
  EXPECT_EQ(OperationPlayer::Play(), OperationResult::MR_SUCCESS);
}

TEST_F(MedicalOperationTest, AnAmbulanceComesBackForTheNextPatient) {
  GameDriver::StartOperation("402_E", 1);
  EXPECT_EQ(OperationPlayer::Play(), OperationResult::MR_SUCCESS);
}

TEST_F(MedicalOperationTest, TheDogFindsAMissingPersonWhoThenNeedsTheHospital) {
  GameDriver::StartOperation("193_E", 1);
  GameDriver::Picture("dog-start");
  const auto dog = Call("R_CAR_SH", SquadType::SQUAD_DOG);
  ASSERT_TRUE(dog->Get<realtimeoperations::RescueDogComponent>());
  const auto& spots = VantorEnviroment::Current().MissingPersonList;
  const auto hiding = std::ranges::find_if(spots, [](const auto& spot) { return spot && !spot->IsFakeArea(); });
  ASSERT_NE(hiding, spots.end());
  const auto missing = As<Human>((*hiding)->MissingObject);
  EXPECT_FALSE(missing->IsSwitchedOn());

  PlayUntil([&] { return dog->ActionDoneInPercent > .3f; }, dog, "dog-search");
  PlayUntil([&] { return dog->CheckAnimationName("Goodie") || missing->IsSwitchedOn(); }, dog, "dog-treat");
  PlayUntil([&] { return missing->IsSwitchedOn(); }, missing, "dog-found");
  EXPECT_EQ(OperationPlayer::Play(), OperationResult::MR_SUCCESS);
  EXPECT_TRUE(missing->CarriedByUnit);
}

}  // namespace vantor::test
