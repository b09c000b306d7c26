/*
 * Runs the fire on an object: its temperature, explosion, flames and soot. StartFireLoop starts a
 * routine that calls UpdateFireImmediately at random intervals; each step heats or cools the fire,
 * checks for an explosion, lets the FireComponent do its own update and ends in UpdateState. That
 * shows the flames of the current stage and starts the blackening. Cooling takes effect through
 * deltaCoolingTemperature, which a completed step clears.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/Burnable.h"

#include "engine/Graphics/Model.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/Time.h"
#include "game/Core/Random.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableMobileObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExplosionComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ScorchMark.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/SceneSounds.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float ShortestFireStep = 1, LongestFireStep = 1.5f;  // seconds; random, so that many fires don't share a frame
constexpr float SootStepSeconds = 0.3f, SootPerStep = 0.03f;
constexpr float CoolFlameSize = 0.7f, HotFlameSize = 1.15f;  // at the two ends of a burn stage
constexpr float HeightOfFlames = 2.5f;                       // which badges and bars must not hide
constexpr float PrewarmSeconds = 4;                          // long enough for the smoke to have risen

// Looks upwards from the collider for a burnable of this kind. False means that nothing was
// damaged, so that the caller can try another kind.
template <class Kind>
bool HeatNearest(const Collider& collider, float damage, bool isExplosion, const VantorGameObject* source) {
  const auto burnable = collider.GetObject().GetInParents<Kind>();
  if (!burnable || burnable.Get() == source || !burnable->IsBurnable()) return false;
  burnable->DoDamage(damage, isExplosion);
  return true;
}

}  // namespace

Burnable* Burnable::Of(const Ptr<VantorGameObject>& object) { return dynamic_cast<Burnable*>(object.Get()); }

void Burnable::Heat(const Collider& collider, float damage, bool isExplosion, const VantorGameObject* source) {
  // Mobile objects are tried only if no fixed one took the damage, so one hit never heats both.
  if (!HeatNearest<BurnableObject>(collider, damage, isExplosion, source))
    HeatNearest<BurnableMobileObject>(collider, damage, isExplosion, source);
}

void Burnable::SetUpFire(const Ptr<SceneObject>& halfBurnState, const Ptr<SceneObject>& fullBurnState) {
  // A stage without a given model falls back to the child of the usual name.
  halfBurnFlames.Root = halfBurnState ? halfBurnState : Self().GetObject().FindPath("burn_half");
  fullBurnFlames.Root = fullBurnState ? fullBurnState : Self().GetObject().FindPath("burn_full");
  fireComponent = Self().Get<FireComponent>();
  ResetColdFire();
}

// A fire that a script has already set up keeps its empty shield.
void Burnable::ResetColdFire() {
  const auto fire = GetFireComponent();
  if (!fire) return;
  InitFireComponent(*fire);
  if (fire->Temperature <= 0 && fire->MaxShield > 0) fire->setShieldToMax();
}

// The time for which the object was switched off doesn't count as burning.
void Burnable::StartFireLoop() {
  lastUpdateTime = Time::Now();
  if (GetFireComponent() && Self().IsActive()) Self().StartRoutine(FireUpdate());
}

Routine Burnable::FireUpdate() {
  while (true) {
    co_await Seconds(core::Random::Between(ShortestFireStep, LongestFireStep));
    // The component may have gone during the wait, and then the loop ends for good.
    if (!GetFireComponent()) co_return;
    UpdateFireImmediately();
  }
}

void Burnable::UpdateFireImmediately() {
  const auto prototype = Self().GetPrototype<BurnableType>();
  if (!prototype) return LogMissingPrototype();
  const auto fire = GetFireComponent();
  if (!fire) return;

  // Measured since the last step, whoever called it, so a step forced between two regular ones
  // doesn't count the same time twice.
  const float seconds = float(Time::Now() - std::exchange(lastUpdateTime, Time::Now()));
  // Remembered because Burn may put the fire out. An object that wasn't burning at this point
  // can't explode in this step.
  const bool wasBurning = fire->IsBurning();
  fire->BeginFireUpdate(deltaCoolingTemperature > 0);
  if (wasBurning) Burn(*fire, *prototype, seconds);
  if (UpdateExplosion(wasBurning ? fire.Get() : nullptr, *prototype)) return;
  fire->doFireUpdate(seconds);
  UpdateState();
  deltaCoolingTemperature = 0;
}

void Burnable::Burn(FireComponent& fire, const BurnableType& prototype, float seconds) {
  OnBurning();
  const float growth = fire.invulnerableTime > 0 ? 0 : float(prototype.GetTemperatureGrowth());
  // With growth 10, cooling 25 and 1.2 seconds, 100 degrees become 82. While invulnerableTime
  // lasts the growth is 0, but cooling still works.
  fire.Temperature = std::min(float(prototype.GetMaxTemperature()), fire.Temperature + (growth - deltaCoolingTemperature) * seconds);
  if (fire.Temperature > 0) return;

  fire.OnExtinguish();
  // A fire that doesn't burn by itself goes out without being reported.
  if (!BurnsByItself()) return;
  BehaviourEventHubs::Report(FireBehaviourEvent::StopBurning, &Self());
  GameSession::Report(OperationHook::OnActionExtinguished, nullptr, &Self());
}

// Warns of the coming explosion, and returns true if it starts now.
bool Burnable::UpdateExplosion(const FireComponent* burningFire, const BurnableType& prototype) {
  VantorGameObject& self = Self();
  const auto explosion = self.Get<ExplosionComponent>();
  if (!explosion) return false;
  // Cleared first, so that the early return below leaves no old warning standing.
  self.StatusIcon->ShowExplosionInfo = false;
  if (!burningFire || explosion->IsExploded()) return false;

  const float degreesLeft = float(prototype.GetMaxTemperature()) - burningFire->Temperature;
  // The warning time multiplied by the growth is the heat still to come: with 10 seconds and 5
  // degrees per second, the warning starts below 50 degrees left.
  const bool isNear = burningFire->IsBurning() && GetExplosionWarning() * float(prototype.GetTemperatureGrowth()) > degreesLeft;
  if (isNear && showExplosionWarning && self.EventManager)
    self.EventManager->QueueEvent(operations::RealTimeOperationEvent::HighlightFireHeli, Ptr(&self));
  // The event is sent once per approach; cooling the fire out of the warning range arms it again.
  showExplosionWarning = !isNear;

  // BlockedBySpecialForce holds the explosion back even at full heat, and the icon goes on
  // warning.
  const bool explodes = !self.BlockedBySpecialForce && burningFire->Temperature > 0 && degreesLeft <= 0;
  if (explodes)
    explosion->StartExplosion();
  else
    self.StatusIcon->ShowExplosionInfo = isNear;
  return explodes;
}

void Burnable::DoDamage(float damage, bool explosionDamagePercent) {
  const auto fire = GetFireComponent();
  if (!fire || !BurnsByItself() || !Self().IsBurnable()) return;
  fire->DoDamage(damage, explosionDamagePercent);
  UpdateState();
}

void Burnable::OnFireObjectiveWasInit() {
  const auto fire = GetFireComponent();
  if (!fire) return;
  if (Self().EventManager) Self().EventManager->QueueEvent(tutorial::OneTimeHintEvents::FirefightingHelicopter);
  // Brings the fire up to date now instead of at the next step, up to 1.5 seconds later. The
  // particles are prewarmed last, when the stage is known.
  UpdateFireImmediately();
  fire->clearFireTargets();
  UpdateState();
  FullInitParticleSystem();
}

void Burnable::UpdateState() {
  const auto fire = GetFireComponent();
  ShowStage(fire && fire->IsBurning(), fire ? fire->GetTemperatureShare() : 0);
  // Returns before the flags below are set, so an inactive object starts its soot later, when it
  // is updated while active.
  if (!Self().IsActive()) return;
  if (IsFullBurn && !std::exchange(WasFullBurn, true)) Self().StartRoutine(UpdateSmudRange(1));
  if (IsHalfBurn && !std::exchange(WasHalfBurn, true)) Self().StartRoutine(UpdateSmudRange(FireComponent::SumdHalfBurn));
}

// A full burn shows the flames of both stages. They grow and shrink with the temperature, so that the player sees water work.
void Burnable::ShowStage(bool burning, float temperatureShare) {
  const bool fullyHot = temperatureShare >= FireComponent::FullBurnFactor;
  IsHalfBurn = burning && !fullyHot;
  IsFullBurn = burning && fullyHot;
  // While isNonBurnableFire is set, flames can be switched on here but not off.
  if (burning || !isNonBurnableFire) halfBurnFlames.Show(burning);
  if (IsFullBurn || !isNonBurnableFire) fullBurnFlames.Show(IsFullBurn);

  Self().StatusIcon->SetLift(burning ? HeightOfFlames : 0);
  // Burning adds a scorch mark if there is none; a cold object only has an existing one darkened.
  // The root keeps small fires bright: a share of 0.25 gives 0.5.
  if (const auto ground = burning ? Self().GetObject().GetOrAdd<ScorchMark>() : Self().Get<ScorchMark>())
    ground->Firelight = burning ? std::sqrt(std::max(temperatureShare, 0.f)) : 0;
  if (!burning) return;
  // 1 is the border between the stages. If FullBurnFactor were 0.5, a share of 0.75 would give
  // 1.5: the half-burn flames at their full 1.15, the others midway at 0.925.
  const float stages = temperatureShare / FireComponent::FullBurnFactor;
  halfBurnFlames.SetSize(std::lerp(CoolFlameSize, HotFlameSize, std::min(stages, 1.f)));
  if (fullyHot) fullBurnFlames.SetSize(std::lerp(CoolFlameSize, HotFlameSize, std::min(stages - 1, 1.f)));
}

void Burnable::FullInitParticleSystem() {
  if (const auto fire = GetFireComponent()) Prewarm(fire->IsFullyHot());
}

void Burnable::Prewarm(bool fullburn) {
  isNonBurnableFire = false;
  halfBurnFlames.Prewarm(PrewarmSeconds);
  if (fullburn) fullBurnFlames.Prewarm(PrewarmSeconds);
}

Routine Burnable::UpdateSmudRange(float goal) {
  while (SmudRange < goal) {
    co_await Seconds(SootStepSeconds);
    // The routines for half and full burn can overlap. The outer maximum keeps the one with the
    // lower goal from lightening what the other has already blackened. One routine alone takes
    // about 10 seconds from 0 to 1.
    ChangeSmudRange(std::max(SmudRange, std::min(goal, SmudRange + SootPerStep)));
  }
}

void Burnable::ChangeSmudRange(float range) {
  SmudRange = range;
  for (const auto& model : Self().Renderers)
    if (model) model->Soot = range;
  // A fire afloat leaves no soot on the ground.
  if (const auto fire = GetFireComponent(); !fire || !fire->IsAfloat) Self().GetObject().GetOrAdd<ScorchMark>()->Soot = range;
}

// Any fire makes the count at least 1, so that it is heard even when none is seen.
void Burnable::CountVisibleFire() {
  if (!IsOnFire()) return;
  int& count = SceneSounds::Current().VisibleFires;
  // Starting from 0, ten hidden fires bring the count to 1, not 10.
  if (Self().BecameVisible || count < 1) ++count;
}

}  // namespace vantor::realtimeoperations
