#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"

#include "engine/Physics/Physics.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float ShieldRegenerationDelay = 2;                       // seconds without heat
constexpr float ShareWhenHeated = 0.15f, ShareWhenIgnited = 0.1f;  // of the maximum temperature, with which a fire starts
constexpr float PersonBurnDamage = 1.5f;                           // at each fire update
}  // namespace

void FireComponent::Init(BurnableObject& owner) {
  Owner = &owner;
  readPrototypeValues(owner.GetPrototype<BurnableType>());
}

void FireComponent::InitVehicle(BurnableMobileObject& owner) {
  Owner = &owner;
  isVehicle = true;
  readPrototypeValues(owner.GetPrototype<BurnableType>());
}

void FireComponent::readPrototypeValues(const Ptr<BurnableType>& prototype) {
  if (!prototype) return;
  MaxShield = float(prototype->GetMaxShield());
  MaxTemperature = float(prototype->GetMaxTemperature());
  BurnPersonRadius = float(prototype->BurnPersonRadius);
  BurnObjectRadius = float(prototype->BurnObjectRadius);
  BurnObjectDamage = float(prototype->GetBurnObject());
  StartInvulnerableAfterExtinguish = float(prototype->InvulnerableAfterExtinguish);
  FireResistance = prototype->GetFireResistance();
  ShieldRegenerationValue = float(prototype->GetShieldRegen());
}

void FireComponent::DoDamage(float damage, bool explosionDamagePercent) {
  insideHotRange = true;
  if (cooling || (invulnerableTime > 0 && !explosionDamagePercent)) return;

  const bool wasIntact = !IsBurning();
  Shield = explosionDamagePercent ? 0 : std::max(0.f, Shield - damage * (1 - FireResistance));
  shieldRegenerationDelayTime = ShieldRegenerationDelay;
  if (!IsBurning()) return;
  if (wasIntact) {
    StartBurning(explosionDamagePercent ? damage : ShareWhenHeated);
    if (isVehicle) BecomeWreck();
  } else if (explosionDamagePercent) {
    Temperature = std::max(Temperature, damage * MaxTemperature);
  }
}

void FireComponent::Ignite() { StartBurning(ShareWhenIgnited); }

void FireComponent::StartBurning(float temperatureShare) {
  Shield = 0;
  Temperature = temperatureShare * MaxTemperature;
  BehaviourEventHubs::Report(FireBehaviourEvent::StartBurning, Owner.Lock());
  WasBurning = true;
}

void FireComponent::BecomeWreck() {
  const auto car = As<Car>(Owner);
  if (!car || car->CarFunction == VantorCarFunction::ECF_WRECK) return;
  car->CarFunction = VantorCarFunction::ECF_WRECK;
  if (!car->IsTowable) return;
  BehaviourEventHubs::Report(TowCarBehaviourEvent::CarBecomeWreck, car);
  VantorEnviroment::Current().AddWreck(car);
}

void FireComponent::OnExtinguish() {
  Temperature = 0;
  setShieldToMax();
  invulnerableTime = StartInvulnerableAfterExtinguish;
  cooling = true;
}

void FireComponent::BeginFireUpdate(bool isUnderWater) {
  insideHotRangeLastUpdate = std::exchange(insideHotRange, false);
  cooling = isUnderWater && !IsBurning();
}

void FireComponent::doFireUpdate(float seconds) {
  if (IsBurning()) {
    updateFireSpread(seconds, IsFullyHot());
    BurnPersons();
  } else {
    updateShield(seconds);
  }
  // Water on an intact object extends its protection.
  invulnerableTime = std::max(0.f, invulnerableTime + (cooling && !IsBurning() ? seconds : -seconds));
}

void FireComponent::updateShield(float seconds) {
  shieldRegenerationDelayTime = std::max(0.f, shieldRegenerationDelayTime - seconds);
  if (shieldRegenerationDelayTime == 0) Shield = std::min(MaxShield, Shield + ShieldRegenerationValue * seconds);
}

// A half burn deals no damage, but it marks its neighbours as hot and keeps their shields from regenerating.
void FireComponent::updateFireSpread(float seconds, bool fullDamage) {
  if (!objectsInRange) objectsInRange = FindInRange(GetObject().GetPosition(), BurnObjectRadius);
  // A copy, because the objective that is notified of a new fire may drop the list.
  for (const auto& collider : std::vector(*objectsInRange)) {
    if (!collider)
      clearFireTargets();
    else if (collider->GetObject().IsActive())
      Burnable::Heat(*collider, fullDamage ? BurnObjectDamage * seconds : 0, false, Owner.Get());
  }
}

void FireComponent::BurnPersons() {
  for (const auto& person : VantorEnviroment::Current().GetHumansInCircle(GetObject().GetPosition(), BurnPersonRadius))
    person->ReceiveDamage(DamageType::Burn, PersonBurnDamage, HealthComponent::FIRE_DAMAGE_DELAY);
}

std::vector<Ref<Collider>> FireComponent::FindInRange(glm::vec3 centre, float radius) {
  std::vector<Ref<Collider>> colliders;
  for (const auto& collider : Physics::FindInSphere(centre, radius))
    if (collider->GetName() != "Event Area") colliders.push_back(collider);
  return colliders;
}

}  // namespace vantor::realtimeoperations
