#include "game/Features/RealTimeOperations/Objects/Vehicles/Aircraft.h"

#include "engine/Graphics/Camera.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Inventory/Systems/InventorySystem.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Actions/ActionDestroy.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishwithHeli.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionRescuePersonWithHeli.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionArrivedAtBase.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionFlyTo.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/AircraftPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"

namespace vantor::realtimeoperations {

void Aircraft::OnWake() {
  constexpr float cruisingSpeed = 15;
  VantorMobileObject::OnWake();
  InitiatePrototype();
  startPosition = GetPosition();
  SetSpeed(cruisingSpeed);
}

void Aircraft::InitiatePrototype() {
  if (SquadType != SquadType::SQUAD_NONE) SetUnitPrototype(SquadType);
}

// It has no crew to load and keeps its speed, so the base's first frame is left out.
void Aircraft::OnStart() {
  const auto complain = [&](const std::string& fault) { Logger(this).LogError("Editor | An Aircraft '{0}' {1}", Name, fault); };
  const auto prototype = GetPrototype<AircraftType>();
  if (!prototype || !prototype->IsSpecialForce) return complain("in '" + GetName() + "' was created which isn't a special force");

  const auto target = findValidTarget(*prototype);
  if (!target) {
    BringCallBack();
    return void(Queue<ActionDestroy>());
  }
  AppearBehindCamera(target->GetPosition());
  if (GetPrototype<FireDepartment_HELI>()) QueueExtinguishing(target);
  if (GetPrototype<MedicalDepartment_HELI>()) QueueRescue(As<Human>(target));
}

// What it was called for may be over when it arrives, or another helicopter may be at it. Then it looks for another that needs it.
Ptr<VantorGameObject> Aircraft::findValidTarget(const AircraftType& prototype) {
  auto& chosen = GameSession::Instance().SpecialForceTargets;
  const bool fetchesPersons = dynamic_cast<const MedicalDepartment_HELI*>(&prototype);
  for (auto next = chosen.begin(); next != chosen.end();) {
    const auto target = next->Lock();
    if (bool(As<Human>(target)) != fetchesPersons) {
      ++next;
      continue;
    }
    next = chosen.erase(next);
    if (target && HelicopterCall::FindObstacle(prototype.Slug, target) == Obstacle::None) return target;
  }
  const auto others = HelicopterCall::FindTargets(prototype.Slug);
  return others.empty() ? nullptr : others.front();
}

void Aircraft::BeginCall() const {
  if (const auto inventory = inventory::InventorySystem::Instance.Lock()) inventory->BeginCall(Prototype->Slug);
}

void Aircraft::SpendCall() const {
  if (const auto inventory = inventory::InventorySystem::Instance.Lock()) inventory->SpendCall(Prototype->Slug);
}

void Aircraft::BringCallBack() const {
  if (EventManager) EventManager->QueueEvent(operations::RealTimeOperationEvent::UnitCallBackRequest, Prototype->Slug);
}

void Aircraft::AppearBehindCamera(glm::vec3 target) {
  constexpr float distance = 2;
  if (const auto camera = Camera::GetMain()) {
    const auto eye = camera->GetObject().GetPosition();
    startPosition = eye + glm::normalize(eye - target) * distance;
  }
  GetObject().SetPosition(startPosition);
  GetObject().LookAt({target.x, startPosition.y, target.z});
}

void Aircraft::QueueExtinguishing(const Ptr<VantorGameObject>& target) {
  target->BlockedBySpecialForce = true;
  Queue<ActionFlyTo>()->Init(target);
  Queue<ActionExtinguishwithHeli>()->Init(target);
  Queue<ActionFlyTo>()->Init(startPosition);
  Queue<ActionDestroy>();
}

void Aircraft::QueueRescue(const Ptr<Human>& person) {
  person->GetHealthComponent()->Invulnerable = true;
  person->CarriedByUnit = person->IgnoredBySquad = person->BlockedBySpecialForce = true;
  Queue<ActionFlyTo>()->Init(person);
  Queue<ActionRescuePersonWithHeli>()->Init(person);
  Queue<ActionFlyTo>()->Init(startPosition);
  Queue<ActionArrivedAtBase>();
  Queue<ActionDestroy>();
}

}  // namespace vantor::realtimeoperations
