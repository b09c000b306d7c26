#include "game/Features/RealTimeOperations/Game/OperationBase.h"

#include "engine/Scene/World.h"
#include "game/Core/EventManager.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Core/Random.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/EventGroupSetup.h"
#include "game/Features/RealTimeOperations/Game/MapAssembly.h"
#include "game/Features/RealTimeOperations/Game/OperationCamera.h"
#include "game/Features/RealTimeOperations/Game/OperationHints.h"
#include "game/Features/RealTimeOperations/Game/OperationWarnings.h"
#include "game/Features/RealTimeOperations/Game/UnitPool.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Scripts/OperationTriggers.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Trigger/Events/TriggerOperationEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/SceneManager.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

OperationBase::OperationBase() : triggers(New<OperationTriggers>()), hints(New<OperationHints>()), warnings(New<OperationWarnings>()) {}

OperationBase::~OperationBase() = default;

Ptr<core::EventManager> OperationBase::GetEventManager() const { return eventManager; }

void OperationBase::SetOperationData(Ptr<operations::OperationData> data) {
  UnsetObjectives();
  OperationData = std::move(data);
  OperationData->ReasonForLoosing = {};
  UnitPool = New<realtimeoperations::UnitPool>(*OperationData);
  pOperationResult = OperationResult::MR_NONE;
  UseEventSpecificBorderFog = true;
  LooseConditions.ForgivenFires = 0;
}

void OperationBase::Abort(const std::string& reason) {
  if (CurrentOperation::Phase == OperationPhase::Unplayable) return;
  CurrentOperation::Phase = OperationPhase::Unplayable;
  Logger(this).LogError("The operation {0} cannot be played. {1}", OperationData->ServerId, reason);
}

// --- Loading. After an abort the phases do no work.

void OperationBase::Attempt(const std::function<void()>& step) {
  try {
    if (CurrentOperation::Phase != OperationPhase::Unplayable) step();
  } catch (const std::exception& error) {
    Abort(error.what());
  }
}

Routine OperationBase::Initialize(Ptr<core::EventManager> events) {
  const Ptr<OperationBase> self = this;  // it may be dropped while its map loads
  Logger(this).LogInfo("Init operation {0} in Map {1}.", OperationData->ServerId, OperationData->MapName);
  eventManager = events;
  triggers->EventsTriggered.Add(this, &OperationBase::OnEventsTriggered);
  triggers->HintDue.Add(this, &OperationBase::ShowTriggerSuperVisorAndIcons);
  triggers->ReactionDone.Add(this, &OperationBase::ObjectiveChanged);
  if (const auto scenes = shell::SceneManager::Instance.Lock()) {
    scenes->LoadingScreenManager->PausePlay();
    scenes->LoadingScreenManager->MuteScene();
  }
  co_await EndOfFrame();

  try {
    if (ChooseEventGroup())
      co_await LoadMap();
    else
      Abort("It names no event group.");
  } catch (const std::exception& error) {
    Abort(error.what());
  }
  Logger(this).LogInfo("Map Loading finish!");
  ShowLoadingProgress(1);
  eventManager->QueueEvent(RealTimeOperationEvent::SceneLoaded);
  Attempt([&] { OnPostInit(); });
}

bool OperationBase::ChooseEventGroup() {
  const auto& objectives = OperationData->Objectives;
  if (objectives.empty() || std::ranges::any_of(objectives, [](const auto& each) { return !each || each->EventGroups.empty(); }))
    return false;
  // The last of several groups is played only when a developer asks for it.
  const int drawable = std::max(static_cast<int>(objectives.front()->EventGroups.size()) - 1, 1);
  randomValue = UseFixEventGroup ? FixEventGroupID : core::Random::Between(0, drawable);
  return true;
}

const std::string& OperationBase::GetEventGroupName(const ServerObjective& objective) const {
  const auto index = static_cast<size_t>(randomValue);
  return objective.EventGroups[index < objective.EventGroups.size() ? index : 0];
}

Routine OperationBase::LoadMap() {
  const auto earlierCameras = OperationCamera::FindSceneCameras();
  const Ref<SceneObject> mainCamera = earlierCameras.empty() ? nullptr : earlierCameras.back();

  map = New<MapAssembly>(OperationData->MapName, GetEventGroupName(*OperationData->Objectives.front()));
  core::StopwatchSystem::Go("GridMaps loading");
  co_await map->Load(std::bind_front(&OperationBase::ShowLoadingProgress, this));
  core::StopwatchSystem::Stop("GridMaps loading");
  if (!map->GetError().empty()) co_return Abort(map->GetError());
  map->StageEvent(OperationData->ServerId);
  if (!map->IsConvertedMap()) DestroyGameObjectOutsideFromPlayground();

  if (OperationCamera::FindSceneCameras().size() > 1) {
    Logger(this).LogError(
        "There is more than one Main Camera in the scene. Probably because of sloppy LD editing. "
        "Does usually not cause any actual problem.");
    if (mainCamera) mainCamera->SetActive(false);
  }
  MapAssembly::AdjustCivilPaths();
}

void OperationBase::ShowLoadingProgress(float progress) const { eventManager->QueueEvent(shell::LoadingEvent::IncreaseProgress, progress); }

void OperationBase::DestroyGameObjectOutsideFromPlayground() { map->DestroyStreetsOutside(); }

void OperationBase::InitPhaseTwoHideUnusedEventTargets() { Attempt(EventGroupSetup::HideUnusedEventTargets); }

void OperationBase::InitPhaseThreeInitPath() {
  Attempt([&] { InitPath(); });
}

void OperationBase::InitPath() {
  unitsContainer = SceneObject::Create("Units");
  for (const auto tag : {VehiclePathTag, ShipPathTag, HelicopterPathTag})
    if (const auto window = SplineWindow::FindTagged(tag)) splines[std::string(tag)] = window->GetSpline();
  if (!splines.empty()) return;
  if (const auto window = World::Find<SplineWindow>())
    splines[std::string(VehiclePathTag)] = window->GetSpline();
  else
    Abort("No path spline of any kind found!");
}

void OperationBase::InitPhaseFourInitObjectives() {
  Attempt([&] {
    GameSession::Instance().OnInitOperation();
    InitObjectives();
  });
}

void OperationBase::InitPhaseFiveInitCamera() {
  Attempt([&] { InitCamera(); });
}

void OperationBase::InitCamera() {
  if (!OperationCamera::Init(*eventGroups->GetMainGroup(), OperationData->CameraStartPosition, UseEventSpecificBorderFog))
    return Abort("Its map has no camera.");
  eventGroups->InitCivilPaths();
}

void OperationBase::StartObjectives() {
  Attempt([&] { SetupObjectives(); });
}

// --- Trigger scripts

void OperationBase::InitTriggerScript(const trigger::TriggerExpressionComponent& component) {
  Attempt([&] { triggers->Add(component, *eventGroups->GetMainGroup()); });
}

int OperationBase::GetTiggerScriptCount() const { return triggers->GetCount(); }

void OperationBase::OnEventsTriggered(const std::string& triggerId) { eventGroups->MakeFireComponentsCoolableForTrigger(triggerId); }

void OperationBase::ShowTriggerSuperVisorAndIcons(const std::string& triggerId) {
  eventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, triggerId);
  eventManager->QueueEvent(trigger::TriggerOperationEvent::TriggerSuperVisor);
}

// --- Play

void OperationBase::Update(float timeElapsed) {
  UpdateOperation(timeElapsed);
  if (IsOperationTimerRunning()) {
    ++OperationTicks;
    OperationTime += timeElapsed;
  }
  GameSession::Instance().Update(timeElapsed);
}

void OperationBase::UpdateOperation(float timeElapsed) {
  if (!IsOperationTimerRunning()) return;  // nothing is left to tell the player
  triggers->UpdateDelayTriggerAction(timeElapsed);
  hints->Update(timeElapsed);
  if (CurrentOperation::Phase != OperationPhase::Playing) return;
  warnings->Update(*eventManager, OperationData->LooseConditions, timeElapsed);
  UpdateUnitPool(timeElapsed);
}

void OperationBase::StopOperationTimer() {
  if (IsOperationTimerRunning()) CurrentOperation::Phase = OperationPhase::Decided;
}

void OperationBase::UpdateUnitPool(float timeElapsed) {
  constexpr float secondsBetweenLooks = 1;
  timeSinceUnitsCounted += timeElapsed;
  if (timeSinceUnitsCounted < secondsBetweenLooks) return;
  timeSinceUnitsCounted = 0;
  if (UnitPool->Update(*this)) eventManager->QueueEvent(RealTimeOperationEvent::UnitCountChanged);
}

void OperationBase::OnReport(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target) {
  using enum OperationHook;
  // These can fulfil a trigger's condition without changing an objective.
  constexpr OperationHook triggerHooks[] = {OnActionHealPersonFinished, OnActionEnterCarExecuted, OnActionUseShearsFinished,
                                            OnActionGangsterResolved,   OnActionGangsterArrested, OnActionTerroristShot,
                                            OnActionShatterResolved};
  if (std::ranges::count(triggerHooks, hook) > 0) triggers->UpdateTriggers();
  if (CurrentOperation::IsRunning()) Bonus.OnReport(*this, hook, unit, target);
  hints->OnReport(hook, unit, target);
}

void OperationBase::Destroy() {
  UnsetObjectives();
  triggers->Clear();
  VantorEnviroment::Current().Clear();
  OperationCamera::RemoveSelection();
}

}  // namespace vantor::realtimeoperations
