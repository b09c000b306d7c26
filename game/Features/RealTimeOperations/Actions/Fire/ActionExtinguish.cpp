#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguish.h"

#include "engine/Graphics/ParticleSystem.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExtinguishTarget.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

template <class Marker>
Ptr<SceneObject> FindNearestBelow(const SceneObject& target, glm::vec3 position) {
  const auto markers = target.GetAllBelow<Marker>();
  if (markers.empty()) return nullptr;
  const auto distance = [&](const Ptr<Marker>& marker) { return glm::distance(marker->GetObject().GetPosition(), position); };
  return &std::ranges::min(markers, {}, distance)->GetObject();
}

}  // namespace

void ActionExtinguish::Init(const Ptr<VantorGameObject>& target, bool cooling) {
  Target = target;
  Cooling = cooling;
}

Ptr<SceneObject> ActionExtinguish::GetTargetGameObject() const {
  SceneObject& target = Target->GetObject();
  if (const auto marker = FindNearestBelow<ExtinguishTarget>(target, Owner->GetPosition())) return marker;
  if (const auto flame = FindNearestBelow<ParticleSystem>(target, Owner->GetPosition())) return flame;
  return &target;
}

bool ActionExtinguish::HasLostItsPurpose() const {
  return !Target || Target->InLiftingProcess || (!Target->IsBurning() && !VantorEnviroment::Current().IsFireActive());
}

bool ActionExtinguish::UpdateFireOut(float timeElapsed) {
  if (secondsSinceOut)
    *secondsSinceOut += timeElapsed;
  else if (!Cooling && !Target->IsBurning())
    secondsSinceOut = 0;
  return secondsSinceOut.has_value();
}

// The fire model reads the last frame's water as a rate, so it isn't scaled by the frame time.
void ActionExtinguish::SendWater() const { Target->ReceiveEnergy(VantorEnergyType::VantorIT_WATERGUN, Strength); }

ActionResult ActionExtinguish::GoOn() const {
  const auto unit = GetOwner<VantorMobileObject>();
  const auto command = GameSession::Instance().GameCommandManager->GetCommandByType(GetOrder());
  auto fires = VantorEnviroment::Current().GetBurningObjects();
  std::erase_if(fires, [&](const auto& fire) { return !command->CheckTarget({command, unit, fire}) || !Reaches(fire); });
  const auto place = unit->GetPosition();
  const auto effort = [&](const auto& fire) { return std::pair(!fire->IsInSightFrom(place), fire->GetDistanceFrom(place)); };
  if (fires.empty())
    unit->Queue<ActionIdle>(AIM_NEWLIST);
  else
    command->PushActions({command, unit, std::ranges::min(fires, {}, effort)});
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
