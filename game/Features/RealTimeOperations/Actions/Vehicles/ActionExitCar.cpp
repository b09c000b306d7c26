#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionExitCar.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionRotate.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::realtimeoperations {

namespace {

// Both rules go by the vehicle's heading in degrees, and keep the crew in the camera's view. The tutorial's first mission expects the
// paramedics on the right.
bool CrewWaitsOnTheRight(const Car& vehicle, float heading) {
  if (vehicle.SquadType != SquadType::SQUAD_RTW) return heading < -20 || heading > 160;
  return heading <= -110 || heading >= 70 || TutorialState::IsInFirstMission();
}

glm::quat GetCrewFacing(const Car& vehicle, float heading, const SceneObject& spot) {
  if (vehicle.SquadType != SquadType::SQUAD_RTW) return glm::normalize(glm::quat(-.995f, 0, .1f, 0));
  const bool turnsRound = (heading >= -20 && heading <= 70) || heading >= 160 || heading <= -110 || TutorialState::IsInFirstMission();
  return turnsRound ? spot.GetRotation() * glm::angleAxis(glm::pi<float>(), glm::vec3(0, 1, 0)) : spot.GetRotation();
}

Ptr<SceneObject> GetDoor(const Car& vehicle, size_t index) {
  return index < vehicle.Doors.size() && vehicle.Doors[index] ? vehicle.Doors[index].Lock() : &vehicle.GetObject();
}

}  // namespace

ActionResult ActionExitCar::UpdateAction(float) {
  constexpr float openingTime = 1, timePerPerson = .5f;
  const auto vehicle = GetOwner<Car>();
  if (!vehicle) return AR_DONE;
  switch (state) {
    case State::Open:
      if (vehicle->GetPassengerCount() > 0) {
        vehicle->SetAnimatorTrigger(vehicle->HasRearEntrance() ? "OpenSecondary" : "OpenDoor");
        vehicle->playOpenDoorAudio();
        vehicle->Queue<ActionWait>(AIM_INSERT)->Init(openingTime);
      }
      state = State::Exit;
      return AR_CONTINUE;
    case State::Exit:
      vehicle->Queue<ActionWait>(AIM_INSERT)->Init(timePerPerson);
      if (!exitVehicle(*vehicle)) state = State::Close;
      return AR_CONTINUE;
    default:
      vehicle->SetAnimatorTrigger(vehicle->HasRearEntrance() ? "CloseSecondary" : "CloseDoor");
      vehicle->playCloseDoorAudio();
      vehicle->BlockCommands = false;  // it may be back from the hospital or the police station
      Report(OperationHook::OnUnitExitCar);
      return AR_DONE;
  }
}

bool ActionExitCar::exitVehicle(Car& vehicle) {
  if (vehicle.GetPassengerCount() == 0) return false;
  auto& log = Logger<ActionExitCar>();
  if (vehicle.Doors.empty()) log.LogError("exitVehicle: vehicle {0} as no valid doors, exit positions are wrong", vehicle.Name);
  const auto person = vehicle.UnloadPassenger(*GetDoor(vehicle, 0), 0);
  if (person && calculateHumanHomePosition(vehicle, *person))
    SendHome(vehicle, *person);
  else
    log.LogWarning(
        "Person {0} found no optimal homeposition after exting the vehicle: {1}. As fallback taking place next to the vehicle door",
        person ? person->Name : "no unit to exit", vehicle.Name);
  return bool(person);
}

bool ActionExitCar::calculateHumanHomePosition(const Car& vehicle, Human& person) {
  const auto& crew = vehicle.InitialPassengerList;
  const size_t index = std::ranges::find(crew, &person) - crew.begin();
  if (index == crew.size()) return false;

  const float heading = std::remainder(vehicle.GetObject().GetEulerAngles().y, 360.f);
  const bool onTheRight = CrewWaitsOnTheRight(vehicle, heading) && index < vehicle.ExitVehiclePositionsRight.size();
  const auto& spots = onTheRight ? vehicle.ExitVehiclePositionsRight : vehicle.ExitVehiclePositionsLeft;
  if (index >= spots.size()) {
    Logger<ActionExitCar>().LogError("Editor | Not enough exit positions are defined for '{0}'", vehicle.Name);
    return false;
  }
  person.ConnectedCarHomePosition = spots[index]->GetPosition();
  person.ConnectedCarHomeRotation = GetCrewFacing(vehicle, heading, *spots[index]);
  if (person.TrackingDog && spots.size() > 1) person.TrackingDog->ConnectedCarHomePosition = spots[1]->GetPosition();
  return true;
}

void ActionExitCar::SendHome(Car& vehicle, Human& person) {
  const auto retreat = [](Human& walker) {
    walker.Queue<ActionGoto>(AIM_INSERT)->InitRetreat(walker.ConnectedCarHomePosition, walker.ConnectedCarHomeRotation);
  };
  if (vehicle.SquadType == SquadType::SQUAD_RW) {
    constexpr float turningTime = .5f;
    person.Queue<ActionRotate>(AIM_INSERT)->Init(person.ConnectedCarHomeRotation, turningTime);
    person.Queue<ActionGoto>(AIM_INSERT)->InitExactly(person.ConnectedCarHomePosition);
  } else if (vehicle.SquadType != SquadType::SQUAD_RDT) {
    retreat(person);
  } else if (const auto dog = person.TrackingDog.Lock()) {
    ReleaseDog(vehicle, person, *dog);
    retreat(person);
    retreat(*dog);
  }
}

void ActionExitCar::ReleaseDog(Car& vehicle, const Human& handler, Human& dog) {
  auto& object = dog.GetObject();
  object.SetParent(handler.GetObject().GetParent());
  object.SetActive(true);
  RescueDog::setUpNavAgent(object, *GetDoor(vehicle, 1));
  dog.ConnectedCar = handler.ConnectedCar;
  dog.ConnectedCarHomeRotation = handler.ConnectedCarHomeRotation;
}

}  // namespace vantor::realtimeoperations
