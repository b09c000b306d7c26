#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishwithHeli.h"

#include "engine/Graphics/ParticleSystem.h"
#include "engine/Physics/Physics.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Burnable.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Aircraft.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/AircraftPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float NeighbourCooling = 0.55f;  // of a neighbour's maximum temperature, over the whole drop
constexpr float HoverAfterDrop = 1.5f;     // seconds
}  // namespace

void ActionExtinguishwithHeli::Init(const Ptr<VantorGameObject>& target) {
  Target = target;
  const auto fire = target->Get<FireComponent>();
  fire->isExtinguishedByHeli = true;
  temperatureAtStart = fire->Temperature;

  const auto prototype = Owner->GetPrototype<FireDepartment_HELI>();
  if (!prototype) return;
  extinguishTime = prototype->ExtinguishTime;
  for (const auto& collider : Physics::FindInSphere(target->GetPosition(), prototype->ActionRadius)) {
    const auto neighbour = collider->GetObject().Get<FireComponent>();
    if (!neighbour) continue;
    neighbour->isExtinguishedByHeli = true;
    BurningObjects.push_back(neighbour);
  }
}

void ActionExtinguishwithHeli::StartAction() {
  const auto helicopter = GetOwner<Aircraft>();
  const bool isNeeded =
      Target && (Target->IsBurning() || std::ranges::any_of(BurningObjects, [](const auto& fire) { return fire && fire->IsBurning(); }));
  if (!isNeeded) {  // somebody was faster
    if (Target) Target->BlockedBySpecialForce = false;
    StopWater();
    ReturnDONE = true;
    return helicopter->BringCallBack();
  }
  helicopter->BeginCall();
  SetDropping(true);
  loopSound.KeepPlaying(Owner->GetObject(), "SPECIALFIREHELI_EXTINGUISHER");
  for (const auto& fire : BurningObjects)
    if (fire && fire->IsBurning()) fire->invulnerableTime = extinguishTime;
}

ActionResult ActionExtinguishwithHeli::UpdateAction(float) {
  if (!Target) return AR_DONE;
  Douse(Target, temperatureAtStart);
  for (const auto& fire : BurningObjects)
    if (fire && fire->IsBurning()) Douse(fire->Owner, fire->MaxTemperature * NeighbourCooling);
  if (timeActive <= extinguishTime) return AR_CONTINUE;

  PutOutTarget();
  GetOwner<Aircraft>()->SpendCall();
  Owner->Queue<ActionWait>(AIM_INSERT)->Init(HoverAfterDrop);
  return AR_DONE;
}

void ActionExtinguishwithHeli::Douse(const Ptr<VantorGameObject>& object, float degrees) const {
  if (extinguishTime > 0) object->ReceiveEnergy(VantorEnergyType::VantorIT_WATERGUN, degrees / extinguishTime);
  Burnable::Of(object)->UpdateFireImmediately();
}

void ActionExtinguishwithHeli::PutOutTarget() const {
  if (const auto fire = Target->Get<FireComponent>()) {
    fire->Temperature = 0;
    Burnable::Of(Target)->UpdateFireImmediately();
    fire->setShieldToMax();
  }
  std::erase(GameSession::Instance().SpecialForceTargets, Target);
  Target->BlockedBySpecialForce = false;
}

void ActionExtinguishwithHeli::SetDropping(bool dropping) const {
  const auto helicopter = Owner->Get<HelicopterComponent>();
  if (!helicopter || !helicopter->ParticleEffect) return;
  helicopter->ParticleEffect->Emits = dropping;
  if (dropping)
    helicopter->ParticleEffect->Play();
  else
    helicopter->ParticleEffect->Stop();
}

void ActionExtinguishwithHeli::StopWater() {
  SetDropping(false);
  loopSound.FadeOut();
  if (Target) BurningObjects.push_back(Target->Get<FireComponent>());
  for (const auto& fire : std::exchange(BurningObjects, {}))
    if (fire) fire->isExtinguishedByHeli = false;
}

}  // namespace vantor::realtimeoperations
