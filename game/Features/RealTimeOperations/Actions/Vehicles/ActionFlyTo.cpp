#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionFlyTo.h"

#include "engine/Core/Rotation.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Aircraft.h"
#include "game/Features/RealTimeOperations/Prototypes/AircraftPrototypes.h"

namespace vantor::realtimeoperations {

void ActionFlyTo::Init(const Ptr<VantorGameObject>& target) { targetPos = target->GetPosition(); }

ActionResult ActionFlyTo::UpdateAction(float timeElapsed) {
  const auto aircraft = GetOwner<Aircraft>();
  const auto prototype = Owner->GetPrototype<AircraftType>();
  if (!aircraft || !prototype) {
    Logger(this).LogError("Only aircrafts can perform the FlyTo action");
    return AR_DONE;
  }
  auto& object = aircraft->GetObject();
  const auto position = object.GetPosition();
  const auto way = targetPos + glm::vec3(0, prototype->FlightHeight, 0) - position;
  const float actionRange = std::max(prototype->MinimumActionRange, VantorGameObject::MinimumActionRange);
  if (std::abs(way.x) <= actionRange && std::abs(way.z) <= actionRange) return AR_DONE;

  object.SetPosition(position + glm::normalize(way) * std::min(glm::length(way), aircraft->GetSpeed() * timeElapsed));
  object.SetRotation(glm::slerp(object.GetRotation(), HeadingAlong(way), std::min(timeElapsed, 1.f)));
  return AR_CONTINUE;
}

}  // namespace vantor::realtimeoperations
