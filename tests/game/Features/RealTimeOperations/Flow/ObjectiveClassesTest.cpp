/*
 * Plays one small event for each class of objective and checks the same course for all of them. A
 * table pairs the text of a target with the hub event that resolves it and, where there is one, a
 * reader for the value that the server sets. The parameterized test begins the event, reads the
 * value back, reports the resolution and then looks at the objective and the result of the
 * operation.
 */
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

namespace vantor::test {

using namespace realtimeoperations;

// One target of each class of objective. The server gives it the value 77, and one event of its hub resolves it.
struct ObjectiveClass {
  using Subject = const Ptr<VantorBaseObject>&;

  // Each hub has an event type of its own. The template takes any of them and hides it in a
  // std::function, so that all rows fit into one vector.
  template <class Hub>
  ObjectiveClass(std::string target, ObjectivesKind kind, Hub resolution, std::function<float(Subject)> readValue = nullptr)
      : Target(std::move(target)),
        Kind(kind),
        Resolve([=](Subject object) { BehaviourEventHubs::Report(resolution, object); }),
        ReadValue(std::move(readValue)) {}

  // The test unpacks these fields by position, so their order and number must match its structured
  // binding.
  std::string Target;
  ObjectivesKind Kind;
  std::function<void(Subject)> Resolve;
  // Empty for a class without a number to check; the test then skips that step.
  std::function<float(Subject)> ReadValue;
};

// GoogleTest finds this by argument-dependent lookup and names the kind in a failure, where it
// would otherwise print raw bytes.
static void PrintTo(const ObjectiveClass& objective, std::ostream* text) { *text << ToName(objective.Kind); }

// Reads a value that preparation has written to a component of the object itself. The member
// pointer is captured by copy, because the lambda outlives this call.
template <class T>
static auto OfBehaviour(float T::* value) {
  return [=](ObjectiveClass::Subject object) { return (*object->Get<T>()).*value; };
}

// The counterpart for values that are kept in the prototype of the object and not in a component.
template <class T>
static auto OfPrototype(float T::* value) {
  return [=](ObjectiveClass::Subject object) { return (*object->GetPrototype<T>()).*value; };
}

static std::vector<ObjectiveClass> GetObjectiveClasses() {
  using Kind = ObjectivesKind;
  // The rows are built before any scene exists, so they name their targets as text and hold no
  // objects. Two rows need more than the 77: the patient has VitalDrain=0, so that the energy is
  // still 77 when it is read, and the gangster has a second multiplicator of 5, which would show
  // up if the two were mixed up.
  return {
      {"FarBin Object Burning Temperature=300 ExplosionWarning=77", Kind::ObjectFire, FireBehaviourEvent::StopBurning,
       OfBehaviour(&BurnableObject::ExplosionWarning)},
      {"Box CarWreck TrapPerson TrapPersonRef=Box_Driver CutTimeMultiplicator=77", Kind::TrapPerson, TrapPersonBehaviourEvent::PersonFreed,
       OfPrototype(&ObjectType::CutValue)},
      {"Fence Object CutFence CutTimeMultiplicator=77", Kind::CutFence, CutFenceBehaviourEvent::FenceOpened,
       OfPrototype(&ObjectType::CutValue)},
      {"Wreck CarWreck TowCar TowTimeMultiplicator=77", Kind::TowCar, TowCarBehaviourEvent::CarWreckRemoved, OfBehaviour(&Car::TowValue)},
      {"GasPipe Defect DefectGas RepairTimeMultiplicator=77", Kind::DefectGas, DefectBehaviourEvent::DefectRemoved,
       OfBehaviour(&DefectComponent::RepairValue)},
      {"Bomb Bomb BombAircraft DefuseBombTimeMultiplicator=77", Kind::BombAircraft, DefuseBehaviourEvent::DefuseRemoved,
       OfBehaviour(&Bomb::DefuseValue)},
      {"Debris Ruins BuriedTarget LiftTimeMultiplicator=77", Kind::Burried, BurriedBehaviourEvent::BecomeRescued,
       OfBehaviour(&SimpleObject::LiftValue)},
      {"SunkenCar Car Drowning LiftTimeMultiplicator=77", Kind::RescueWreck, RescueDrownWreckBehaviourEvent::Rescued,
       OfBehaviour(&Car::LiftValue)},
      {"Climber Person BHRescue BHRescueTimeMultiplicator=77", Kind::BHRescue, BHRescueBehaviourEvent::BecomeRescued,
       OfBehaviour(&Human::BHRescueValue)},
      {"Swimmer Person Drowning RescueDrowningTimeMultiplicator=77", Kind::RescueDrowningPerson, PersonDrowningBehaviourEvent::GetRescued,
       OfBehaviour(&Human::RescueDrowningValue)},
      {"Patient Person Injured VitalEnergy=77 VitalDrain=0", Kind::Injured, PersonInjuryBehaviourEvent::GetHealed,
       OfBehaviour(&HealthComponent::VitalEnergy)},
      {"Gaper Person Gaper BlockTarget=GaperTarget SpeedMegaphoneMultiplicator=77", Kind::Gaper, GaperBehaviourEvent::WalkAway,
       OfPrototype(&GaperType::MegaphoneValue)},
      {"Thug Person Gangster ArrestTimeMultiplicator=5 ArrestSpeedMultiplicator=77", Kind::Gangster,
       PersonArrestBehaviourEvent::GetArrested, OfPrototype(&GangsterType::ArrestValue)},
      {"Sniper Person Terrorist StunResistanceValue=77", Kind::Terrorist, TerroristBehaviourEvent::GetArrested,
       OfPrototype(&TerroristType::StunResistanceValue)},
      {"Thicket Person MissingPerson", Kind::MissingPerson, DogTrackPersonBehaviourEvent::PersonFound},
      {"House Building WindowPerson WindowRescueTimeMultiplicator=77", Kind::WindowPerson, WindowPersonBehaviourEvent::SavePerson,
       OfBehaviour(&HouseRescuePersonComponent::HouseRescueTimeMultiplicator)},
  };
}

struct ObjectiveClassTest : ProvingGround, testing::WithParamInterface<ObjectiveClass> {};

TEST_P(ObjectiveClassTest, PreparesItsTargetAndIsAchievedWhenThatIsResolved) {
  const auto& [description, kind, resolve, readValue] = GetParam();
  Begin({{description}});
  // The first word of the description is the name of the target, such as "Fence" in "Fence Object
  // CutFence CutTimeMultiplicator=77".
  const auto target = Find<VantorBaseObject>(Split(description, ' ')[0]);
  EXPECT_TRUE(target->GetObject().IsActive());
  if (readValue) {
    EXPECT_EQ(readValue(target), 77);
  }
  // This must stop the test on failure, since the next line dereferences the objective, and
  // FindObjective returns null if there is none.
  ASSERT_EQ(CountOpen(kind), 1);
  EXPECT_FALSE(FindObjective(kind)->ObjectiveIsAchieved);

  resolve(target);
  EXPECT_TRUE(FindObjective(kind)->ObjectiveIsAchieved);
  // Some resolutions create new work: whoever is cut out of a wreck may need a doctor. The
  // operation then stays undecided, while in the other cases the only objective is done and the
  // operation is won.
  const bool leavesAPatient = CountOpen(ObjectivesKind::Injured) > 0;
  EXPECT_EQ(GetOperation()->pOperationResult, leavesAPatient ? OperationResult::MR_NONE : OperationResult::MR_SUCCESS);
}

INSTANTIATE_TEST_SUITE_P(Operation, ObjectiveClassTest, testing::ValuesIn(GetObjectiveClasses()));

}  // namespace vantor::test
