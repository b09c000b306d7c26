#include "game/Features/RealTimeOperations/Objects/Fire/ExplosionComponent.h"

#include "engine/Graphics/Camera.h"
#include "engine/Graphics/ParticleSystem.h"
#include "engine/Physics/Collider.h"
#include "game/Audio/AudioUtils.h"
#include "game/Camera/CameraShake.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Burnable.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireParticleManager.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/SwapModels.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {
const std::vector<std::string> ExplosionSounds{"Explosion01", "Explosion02"};
constexpr float SecondsUntilConsequences = 0.75f;
constexpr float ShakeDelay = 0.4f, ShakeAmount = 1, ShakeDuration = 1;
}  // namespace

void ExplosionComponent::OnWake() {
  if (ExplosionState) ExplosionState->SetActive(false);
  UpdateState();
}

void ExplosionComponent::SetExploded(bool exploded) {
  isExploded = exploded;
  UpdateState();
}

void ExplosionComponent::UpdateState() { SwapModels(IntactState, DestroyedState, isExploded); }

void ExplosionComponent::StartExplosion() {
  if (ExplosionState) ShowExplosion();
  StartRoutine(onExplosionFinished());
}

void ExplosionComponent::ShowExplosion() {
  GameSession::Instance().FireParticleManager->ReplacePlaceholders(*ExplosionState);
  ExplosionState->SetActive(true);
  for (const auto& effect : ExplosionState->GetAllBelow<ParticleSystem>(true)) {
    effect->GetObject().SetActive(true);
    effect->Play();
  }
  isExploded = true;
  AudioUtils::OnPlaySound(core::Random::Item(ExplosionSounds));
  const auto camera = Camera::GetMain();
  if (const auto shake = ShakeCamera && camera ? camera->GetObject().Get<camera::CameraShake>() : nullptr)
    shake->ShakeCamera(ShakeDelay, ShakeAmount, ShakeDuration);
}

Routine ExplosionComponent::onExplosionFinished() {
  co_await Seconds(SecondsUntilConsequences);
  KillPassengers();
  UpdateState();
  SpreadFire();
  SpreadDamage();
}

// They die at their next health update.
void ExplosionComponent::KillPassengers() {
  const auto car = GetObject().Get<Car>();
  if (!car) return;
  for (const auto& passenger : std::vector(car->PassengerList)) {
    if (!passenger) continue;
    passenger->GetHealthComponent()->Invulnerable = false;
    passenger->GetHealthComponent()->VitalEnergy = 0;
    passenger->GetObject().SetActive(true);
  }
}

void ExplosionComponent::SpreadFire() {
  for (const auto& collider : FireComponent::FindInRange(GetObject().GetPosition(), FireRadius))
    if (collider && &collider->GetObject() != &GetObject()) Burnable::Heat(*collider, FireStrength, true);
}

void ExplosionComponent::SpreadDamage() {
  const auto distanceTo = [centre = GetObject().GetPosition()](const Ref<Human>& person) {
    return glm::distance(person->GetPosition(), centre);
  };
  auto victims = VantorEnviroment::Current().HumanList;
  std::erase_if(victims, [&](const auto& person) { return !person || distanceTo(person) >= DamageRadius; });
  std::ranges::sort(victims, {}, distanceTo);
  victims.resize(std::min<size_t>(victims.size(), std::max(DamageToMaxPersons, 0)));
  for (const auto& person : victims) person->ReceiveDamage(DamageType::Explosion, 0, HealthComponent::FIRE_DAMAGE_DELAY);
}

}  // namespace vantor::realtimeoperations
