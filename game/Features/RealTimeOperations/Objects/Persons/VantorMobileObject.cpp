#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"

#include "engine/Animation/Animator.h"
#include "engine/Graphics/ParticleSystem.h"
#include "engine/Navigation/Navigation.h"
#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Actions/ActionOpenRingMenu.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float GroundSearchRadius = 100;

// False if there is no ground to stand on.
bool PutOnGround(Human& person, glm::vec3 spot) {
  const auto agent = person.GetNavAgent();
  if (!agent) {
    Logger<VantorMobileObject>().LogError("there is no NavMeshAgent attached to the passenger!");
    return true;
  }
  const auto ground = Navigation::FindNearestPoint(spot, GroundSearchRadius);
  if (!ground) Logger<VantorMobileObject>().LogError("No nav mesh hit found.");
  return ground && agent->Warp(*ground);
}

}  // namespace

FIELDS_OF(VantorMobileObject, BASE(VantorGameObject), PassengerList, StartPersonal, PassengerDecorationObjects, autoPositionPassenger,
          enableLoadPassenger)

VantorMobileObject::VantorMobileObject() = default;

VantorMobileObject::~VantorMobileObject() = default;

void VantorMobileObject::OnWake() {
  VantorGameObject::OnWake();
  FindAnimator();
  // So that the effects of identical objects run out of step.
  for (const auto& effect : GetObject().GetAllBelow<ParticleSystem>())
    if (effect->IsPlaying()) effect->Simulate(core::Random::Between(0.f, 1.f));
}

void VantorMobileObject::OnStart() {
  VantorGameObject::OnStart();
  SetSpeed(0);
  LoadStartPersonal();
  for (const auto& passenger : Persons(PassengerList))
    if (passenger) passenger->SetTransporter(this);
  UpdatePassengerDecoration();
}

bool VantorMobileObject::SetPrototype(const std::string& name) {
  const bool isFound = VantorGameObject::SetPrototype(name);
  UpdateHeldEquipment(true);
  return isFound;
}

void VantorMobileObject::SetUnitPrototype(SquadType type) {
  if (!SetPrototype(ToName(type))) Logger(this).LogWarning("There is no prototype named {0}", ToName(type));
}

bool VantorMobileObject::AwaitsOrder() const {
  const auto isWaiting = [](const Ptr<Action>& action) { return As<ActionIdle>(action) || As<ActionOpenRingMenu>(action); };
  return IsSelectable && !BlockCommands && std::ranges::all_of(GetActionStack(), isWaiting);
}

float VantorMobileObject::GetMaxSpeed() const { return Prototype ? Prototype->Speed : 0; }

Ptr<Waypoint> VantorMobileObject::GetHomePosition() const { return homePosition; }

void VantorMobileObject::SetHomePosition(const Ptr<Waypoint>& waypoint) {
  if (homePosition) homePosition->blockedBy = nullptr;
  homePosition = waypoint;
}

// --- Passengers

bool VantorMobileObject::IsPassengerPatient(const Ptr<Human>& passenger) const {
  return std::ranges::count(PatientList, passenger.Get(), &Ref<Human>::Get) > 0;
}

bool VantorMobileObject::IsPassengerPersonal(const Ptr<Human>& passenger) const {
  return std::ranges::count(PersonalList, passenger.Get(), &Ref<Human>::Get) > 0;
}

void VantorMobileObject::LoadStartPersonal() {
  const auto operation = GameSession::Instance().Operation;
  if (!enableLoadPassenger || StartPersonal.empty() || !operation) return;
  if (std::ranges::count(StartPersonal, "") > 0) return Logger(this).LogError("{0} contains a null in the StartPersonal list.", Name);

  if (const auto vehicle = GetPrototype<SquadVehicle>(); vehicle && vehicle->CrewAmount > 1 && StartPersonal.size() == 1)
    StartPersonal.resize(vehicle->CrewAmount, std::string(StartPersonal.front()));
  for (const auto& templateName : StartPersonal) {
    const auto person = World::Instantiate(templateName)->Get<Human>();
    operation->SetupInstantiatedUnit(person);
    LoadPassenger(person);
  }
}

void VantorMobileObject::LoadPassenger(const Ptr<Human>& target) {
  const auto isGangster = [](const Human& person) { return person.HumanTyp == VantorHumanTyp::EHT_GANGSTER; };
  const auto board = [this](const Ptr<Human>& person) {
    PassengerList.push_back(person);
    person->SetTransporter(this);
  };

  if (target->GetSquadType() == SquadType::SQUAD_PARAMEDICS) target->SetParamedicsState(true);
  board(target);
  if (target->IsSquad()) PersonalList.push_back(target);
  if (const auto carried = target->CarriedPerson.Lock()) {
    board(carried);
    (isGangster(*carried) ? CriminalList : PatientList).push_back(carried);
  } else if (isGangster(*target)) {
    CriminalList.push_back(target);
  }
  UpdatePassengerDecoration();
}

Ptr<Human> VantorMobileObject::UnloadPassengerNoPos(Ptr<Human> passenger) {
  if (PassengerList.empty()) return nullptr;
  if (!passenger) {
    Logger(this).LogError("Invalid passenger in list!");
    return nullptr;
  }
  if (std::erase(PassengerList, passenger.Get()) == 0) return nullptr;

  auto* car = dynamic_cast<Car*>(this);
  if (car && IsSquad()) {
    std::erase(PatientList, passenger.Get());
    std::erase(PersonalList, passenger.Get());
  }
  // A scene file nests a driver under his wreck, which must stop sharing its highlight with him and must not take him along when towed.
  if (auto& object = passenger->GetObject(); object.IsBelow(GetObject())) {
    object.SetParent(GetObject().GetParent());
    UpdateRenderers();
  }
  passenger->SetTransporter(nullptr);
  if (car && passenger->IsSquad() && !passenger->GetHealthComponent()->CheckedByDoc) {
    passenger->ConnectedCar = car;
    if (std::ranges::count(InitialPassengerList, passenger.Get(), &Ref<Human>::Get) == 0) InitialPassengerList.push_back(passenger);
  }
  UpdatePassengerDecoration();
  return passenger;
}

Ptr<Human> VantorMobileObject::UnloadPassenger(const SceneObject& beside, float deltaRight) {
  return PassengerList.empty() ? nullptr : UnloadPassenger(PassengerList.front(), beside, deltaRight);
}

Ptr<Human> VantorMobileObject::UnloadPassenger(const Ptr<Human>& passenger, const SceneObject& beside, float deltaRight) {
  const auto person = UnloadPassengerNoPos(passenger);
  if (!person || !autoPositionPassenger) return person;
  const auto spot = beside.GetPosition() + beside.GetRight() * deltaRight;
  if (!PutOnGround(*person, spot)) person->GetObject().SetPosition(spot);
  person->GetObject().SetRotation(beside.GetRotation());
  return person;
}

void VantorMobileObject::UpdatePassengerDecoration() {
  for (size_t seat = 0; seat < PassengerDecorationObjects.size(); ++seat)
    if (const auto& occupant = PassengerDecorationObjects[seat]) occupant->SetActive(seat < PassengerList.size());
}

// --- Animation

void VantorMobileObject::FindAnimator() { animator = GetObject().GetBelow<Animator>(true); }

Ptr<Animator> VantorMobileObject::GetAnimator() const { return animator; }

void VantorMobileObject::SetAnimatorTrigger(std::string_view name) {
  if (animator) animator->SetTrigger(name);
}

void VantorMobileObject::SetAnimatorBool(std::string_view name, bool value) {
  if (animator) animator->SetBool(name, value);
}

void VantorMobileObject::SetAnimatorFloat(std::string_view name, float value) {
  if (animator) animator->SetNumber(name, value);
}

bool VantorMobileObject::GetAnimatorBool(std::string_view name) const { return animator && animator->GetBool(name); }

int VantorMobileObject::GetAnimatorInteger(std::string_view name) const {
  return animator ? static_cast<int>(animator->GetNumber(name)) : 0;
}

bool VantorMobileObject::CheckAnimationName(std::string_view animationName) const { return animator && animator->IsIn(animationName); }

void VantorMobileObject::SetAnimatorBoolWithDelay(std::string parameter, bool value, float delay) {
  if (GetObject().IsActive()) StartRoutine(UpdateAnimatorWithDelay(std::move(parameter), value, delay));
}

Routine VantorMobileObject::UpdateAnimatorWithDelay(std::string parameter, bool value, float delay) {
  co_await Seconds(delay);
  SetAnimatorBool(parameter, value);
}

}  // namespace vantor::realtimeoperations
