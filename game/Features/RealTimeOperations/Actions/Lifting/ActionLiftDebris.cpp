#include "game/Features/RealTimeOperations/Actions/Lifting/ActionLiftDebris.h"

#include "engine/Graphics/Model.h"
#include "engine/Navigation/NavigationObstacle.h"
#include "engine/Physics/Collider.h"
#include "game/Audio/AudioUtils.h"
#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireParticleManager.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"
#include "game/Features/RealTimeOperations/Objects/Lifting/CraneAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

// The states of a lift from SupportOut to SupportIn: how long each takes in relation to the others, and the sound that it begins with.
struct LiftStep {
  float Weight;
  const char* Sound = nullptr;
};
constexpr const char *SupportOutSound = "TOVIK_BFZ_01", *SupportInSound = "TOVIK_BFZ_02", *RotateSound = "TOVIK_BFZ_03";
constexpr const char *EmptyHookSound = "TOVIK_BFZ_04", *LoadedHookSound = "TOVIK_BFZ_05", *LayDownSound = "TOVIK_BFZ_06";
constexpr LiftStep LiftSteps[]{{1, SupportOutSound},
                               {0.5f, RotateSound},
                               {1},
                               {1},
                               {0.15f, EmptyHookSound},
                               {0.1f},
                               {0.35f, LoadedHookSound},
                               {2.5f, RotateSound},
                               {0.35f, LayDownSound},
                               {0.01f},
                               {0.15f, EmptyHookSound},
                               {0.75f, RotateSound},
                               {0.5f},
                               {0.25f},
                               {0.1f, SupportInSound}};

constexpr const char* DustName = "fade_object_dust";  // a target with such a child vanishes when it is set down
constexpr float SecondsInDust = 0.5f;
constexpr const char* SunkenModelName = "Model";  // this child of a sunken car lies deep and askew
constexpr float DefaultLiftValue = 100, ShortestLift = 1;

// The fraction of a lift that has passed when the state of this number ends.
float GetEndOfLiftState(int number) {
  float passed = 0, total = 0;
  for (int i = 0; i < std::ssize(LiftSteps); ++i) {
    total += LiftSteps[i].Weight;
    if (i < number) passed = total;
  }
  return passed / total;
}

float GetLiftValue(const Ptr<VantorGameObject>& target) {
  float value = 0;
  if (const auto car = As<Car>(target)) value = car->LiftValue;
  if (const auto debris = As<ShatterObject>(target)) value = debris->LiftValue;
  return value > 1 ? value : DefaultLiftValue;
}

}  // namespace

void ActionLiftDebris::Init(const Ptr<VantorGameObject>& target) {
  ReserveTarget(target);
  const auto crane = Owner->GetPrototype<TechnicalDepartment_CRANE>();
  if (!crane) return;
  SetWork(GetLiftValue(target), crane->LiftStrength);
  duration = std::max(duration, ShortestLift);
  craneAnimation = Owner->GetObject().GetBelow<CraneAnimationBehaviour>();
}

std::optional<float> ActionLiftDebris::GetProgress() const {
  if (!isWorking || !options::OptionsStorage::IsStatusBarStyleAll()) return std::nullopt;
  return std::min(liftPercentage, 1.f);
}

void ActionLiftDebris::StartAction() {
  if (!ConfirmTarget(CommandType::CMD_LIFT_DEBRIS)) {
    Owner->Queue<ActionDriveTo>(AIM_NEWLIST)->Init(Owner->Get<SquadRetractLogic>()->HomePos, Siren::On);
    return;
  }
  Report(OperationHook::OnActionStartShatterResolved);
  if (!craneAnimation) return;
  if (Target->VehicleAlignment) {
    oldRotation = Owner->GetObject().GetRotation();
    Owner->GetObject().SetRotation(Target->VehicleAlignment->GetRotation());
  }
  const auto debris = GetTarget<ShatterObject>();
  craneAnimation->Init(*Target, debris && debris->IsWagon);
  isWorking = true;
  GetOwner<Car>()->BlockCommands = true;
  Owner->IsSelectable = false;

  initialTargetParent = Target->GetObject().GetParent();
  initialTargetPosition = Target->GetPosition();
  initialTargetRotation = Target->GetObject().GetRotation();
  if (Target->IsSunken) sunkenModel = Target->GetObject().FindPath(SunkenModelName);
  if (sunkenModel) {
    sunkenPosition = sunkenModel->GetLocalPosition();
    sunkenRotation = sunkenModel->GetLocalRotation();
  }
  if (debris) debris->SetBurnable(false);
  Target->IsLiftable = false;
  Target->InLiftingProcess = true;
  std::erase(VantorEnviroment::Current().LiftableObjects, Target);
}

ActionResult ActionLiftDebris::UpdateAction(float timeElapsed) {
  if (!isWorking || !Target) return AR_DONE;
  HideTargetInItsDust(timeElapsed);
  const float reached = (timeActive + timeElapsed) / duration;
  // Each state begins in its exact pose, also when a long frame passes several: the load must not slip on the hook.
  while (liftState < LiftState::Finished && reached >= GetEndOfLiftState(static_cast<int>(liftState))) {
    liftPercentage = GetEndOfLiftState(static_cast<int>(liftState));
    Pose();
    EnterNextState();
  }
  liftPercentage = reached;
  Pose();
  return liftState == LiftState::Finished ? AR_DONE : AR_CONTINUE;
}

void ActionLiftDebris::EnterNextState() {
  const int number = static_cast<int>(liftState);
  liftState = static_cast<LiftState>(number + 1);
  if (liftState == LiftState::Finished) return;
  if (const char* sound = LiftSteps[number].Sound) AudioUtils::OnPlay3DSound(&Owner->GetObject(), sound);

  const auto debris = GetTarget<ShatterObject>();
  if (liftState == LiftState::SupportOut) GetOwner<Car>()->SetAnimatorTrigger("SupportOut");
  if (liftState == LiftState::RaiseRopeToLoadPosition) LoadTarget();
  if (liftState == LiftState::RotateBaseToStorage && debris) debris->EnableBurriedPersons();
  if (liftState == LiftState::RaiseRopeToInit) DropTarget();
  if (liftState == LiftState::SupportIn) GetOwner<Car>()->SetAnimatorTrigger("SupportIn");
}

// 0 before a state and 1 after it.
float ActionLiftDebris::GetProgressOf(LiftState state) const {
  const float begin = GetEndOfLiftState(static_cast<int>(state) - 1), end = GetEndOfLiftState(static_cast<int>(state));
  return std::clamp((liftPercentage - begin) / (end - begin), 0.f, 1.f);
}

void ActionLiftDebris::Pose() const {
  using enum LiftState;
  static constexpr std::pair<LiftState, BaseAnimationType> baseMoves[]{{RotateBaseToTarget, BaseAnimationType::ToTarget},
                                                                       {RotateBaseToStorage, BaseAnimationType::ToStorage},
                                                                       {RotateBaseToInitial, BaseAnimationType::ToInit}};
  static constexpr std::pair<LiftState, RopeAnimationType> ropeMoves[]{{LowerRopeToTarget, RopeAnimationType::ToTarget},
                                                                       {RaiseRopeToLoadPosition, RopeAnimationType::ToLoad},
                                                                       {LowerRopeToStorage, RopeAnimationType::ToStorage},
                                                                       {RaiseRopeToInit, RopeAnimationType::ToInit}};
  auto& crane = *craneAnimation;
  crane.UpdateCraneArmUp(GetProgressOf(RotateArmUp) - GetProgressOf(RotateArmDown));
  crane.UpdateCraneArmParts(GetProgressOf(MoveArmPartsOut) - GetProgressOf(MoveArmPartsIn));
  // The last move that has begun decides the pose.
  for (const auto& [state, move] : baseMoves)
    if (liftState >= state) crane.UpdateCraneBase(GetProgressOf(state), move);
  for (const auto& [state, move] : ropeMoves)
    if (liftState >= state) crane.UpdateCraneRope(GetProgressOf(state), move);
  crane.UpdateRopeAndHook();
  PoseSunkenModel(GetProgressOf(RaiseRopeToLoadPosition));
}

// From 0, as it lay in the water, to 1, as it stands on the ground.
void ActionLiftDebris::PoseSunkenModel(float raised) const {
  if (!sunkenModel) return;
  sunkenModel->SetLocalPosition(sunkenPosition * (1 - raised));
  sunkenModel->SetLocalRotation(glm::slerp(sunkenRotation, glm::quat(1, 0, 0, 0), raised));
}

// --- The load

void ActionLiftDebris::LoadTarget() {
  if (const auto debris = GetTarget<ShatterObject>()) debris->RevealBurriedPersons();
  SwitchObstacles(false);
  Target->GetObject().SetParent(craneAnimation->Hook);
}

void ActionLiftDebris::DropTarget() {
  Target->GetObject().SetParent(initialTargetParent);
  Target->InLiftingProcess = Target->IsSunken = false;
  Target->WasLifted = true;
  if (const auto dust = Target->GetObject().FindPath(DustName)) {
    GameSession::Instance().FireParticleManager->ReplaceGameObjectWithParticle(dust, DustName);
    timeInDust = 0;
  } else {
    SwitchObstacles(true);
  }
  if (GetTarget<Car>()) BehaviourEventHubs::Report(RescueDrownWreckBehaviourEvent::Rescued, Target.Lock());
  if (const auto debris = GetTarget<ShatterObject>()) debris->completeObjective();
  Report(OperationHook::OnActionShatterResolved);  // now: the operation may be over before the crane has folded its arm
  ReleaseTarget();
}

void ActionLiftDebris::HideTargetInItsDust(float timeElapsed) {
  if (!timeInDust || (*timeInDust += timeElapsed) < SecondsInDust) return;
  timeInDust.reset();
  for (const auto& model : Target->GetObject().GetAllBelow<Model>()) model->SetEnabled(false);
  // Its box would go on catching the taps that are meant for what lies behind it.
  for (const auto& box : Target->GetObject().GetAllBelow<Collider>()) box->SetEnabled(false);
}

void ActionLiftDebris::SwitchObstacles(bool on) const {
  for (const auto& obstacle : Target->GetObject().GetAllBelow<NavigationObstacle>(true)) obstacle->SetEnabled(on);
}

// --- The end

void ActionLiftDebris::FinishAction() {
  if (Target) HideTargetInItsDust(SecondsInDust);
  ReleaseCrane();
}

// The load must stay liftable, or the operation could no longer be won.
void ActionLiftDebris::CancelAction() {
  if (!isWorking) return;
  if (Target && Target->InLiftingProcess) PutTargetBack();
  if (liftState > LiftState::Started && liftState < LiftState::SupportIn) GetOwner<Car>()->SetAnimatorTrigger("SupportIn");
  liftState = LiftState::Finished;
  liftPercentage = 1;
  Pose();
  ReleaseCrane();
}

void ActionLiftDebris::PutTargetBack() {
  auto& load = Target->GetObject();
  load.SetParent(initialTargetParent);
  load.SetPosition(initialTargetPosition);
  load.SetRotation(initialTargetRotation);
  PoseSunkenModel(0);
  sunkenModel = nullptr;
  SwitchObstacles(true);
  Target->IsLiftable = true;
  Target->InLiftingProcess = false;
  VantorEnviroment::Current().AddLiftable(Target);
}

void ActionLiftDebris::ReleaseCrane() {
  ReleaseTarget();
  isWorking = false;
  const auto crane = GetOwner<Car>();
  if (!crane) return;
  if (oldRotation) crane->GetObject().SetRotation(*oldRotation);
  crane->BlockCommands = false;
  crane->IsSelectable = true;
  crane->UpdateBars();
}

}  // namespace vantor::realtimeoperations
