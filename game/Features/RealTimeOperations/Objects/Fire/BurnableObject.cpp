#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"

#include "game/Features/RealTimeOperations/Bars/ProgressbarManager.h"
#include "game/Features/RealTimeOperations/Objects/RequirePrototype.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float StagedFireAge = 10;  // seconds for which a cutscene's fire seems to have burned
}

BurnableObject::BurnableObject() = default;
BurnableObject::~BurnableObject() = default;

Ptr<BurnableType> BurnableObject::GetPrototype() const {
  return RequirePrototype<BurnableType>(*this, "A BurnableObject", "a BurnableType");
}

VantorGameObject& BurnableObject::Self() { return *this; }

void BurnableObject::InitFireComponent(FireComponent& fire) { fire.Init(*this); }

void BurnableObject::LogMissingPrototype() const {
  Logger(this).LogError("Can't find prototype inside a burning object {0} at position {1}, fireupdate stoped", Name, GetObject().GetPath());
}

void BurnableObject::OnWake() {
  SimpleObject::OnWake();
  SetUpFire(HalfBurnState, FullBurnState);
}

void BurnableObject::OnEnable() {
  SimpleObject::OnEnable();
  FindBurnableParent();
  if (BurnsByItself()) StartFireLoop();
}

// The second loop makes a static fire react twice as often as a vehicle's.
void BurnableObject::OnStart() {
  SimpleObject::OnStart();
  ResetColdFire();
  FindBurnableParent();
  if (BurnsByItself()) StartFireLoop();
}

void BurnableObject::FindBurnableParent() {
  const auto parentObject = GetObject().GetParent();
  if (BurnableParent || !parentObject) return;
  BurnableParent = parentObject->Get<BurnableObject>();
  if (BurnableParent) BurnableParent->children.emplace_back(this);
}

void BurnableObject::EntityUpdate() {
  SetCoolingTemperature(GetWaterEnergy());
  SimpleObject::EntityUpdate();
  UpdateBars();
  StatusIcon->ProgressbarActive = bool(statusBar);
  CountVisibleFire();
}

void BurnableObject::UpdateBars() {
  const auto fire = GetFireComponent();
  const bool isHot = fire && fire->IsBurning() && fire->Temperature > 0 && BurnsByItself();
  if (!isHot || (!BecameVisible && !GameSession::StopRealTimeScene())) return RemoveBars();
  ProgressbarManager::Current().UpdateBars(std::min(fire->GetTemperatureShare(), 1.f), statusBar, true, this, ProgressType::PB_Temperature);
}

void BurnableObject::RemoveBars() {
  if (statusBar) ProgressbarManager::Current().MakeProgressBarAvailable(statusBar);
}

void BurnableObject::UpdateState() {
  Burnable::UpdateState();
  const auto fire = GetFireComponent();
  for (const auto& child : children)
    if (child && fire) child->ShowStage(fire->IsBurning(), fire->GetTemperatureShare());
}

void BurnableObject::Prewarm(bool fullburn) {
  Burnable::Prewarm(fullburn);
  for (const auto& child : children)
    if (child) child->Prewarm(fullburn);
}

void BurnableObject::ChangeSmudRange(float range) {
  Burnable::ChangeSmudRange(range);
  for (const auto& child : children)
    if (child) child->ChangeSmudRange(range);
}

void BurnableObject::StartParticleEffectWithoutBurning(bool fullburn) {
  FireEffectGroup& flames = GetFlames(fullburn);
  if (!flames.Root) return;
  flames.Show(true);
  flames.Prewarm(StagedFireAge);
  isNonBurnableFire = true;
}

}  // namespace vantor::realtimeoperations
