#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"

#include "engine/Storage/Device.h"
#include "game/Core/CollectionUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Locking/Events/LockEvents.h"
#include "game/Features/Operations/Contexts/DebugOperationContext.h"
#include "game/Features/Operations/Contexts/OperationAreaContext.h"
#include "game/Features/Operations/Contexts/OperationStatisticsContext.h"
#include "game/Features/Operations/Data/RealTimeData.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::operations {

using locking::LockEvent;

static constexpr int snowAreaPlace = 7;
static constexpr int debugDifficulties = 10;

FIELDS_OF(RealTimeOperationsContext, BASE(GameContext), Areas, SelectedOperation, SelectedMission, IsEventSelected, HighlightStartButton,
          ShowOperationDeleteWindow, ArrowActive, IsTutorialFinished, AvailableEventSlots, NewEventPrice, TimeUntilNextEvent,
          RealTimeEventCreationInterval, TimeUntilNextEventInPercentage, Statistics, DebugOperations, OnStart, OnDismissSelection,
          CloseOperationDeleteWindow, OnDebugOperationBack)

RealTimeOperationsContext::RealTimeOperationsContext() : Statistics(New<OperationStatisticsContext>()) {}

RealTimeOperationsContext::~RealTimeOperationsContext() = default;

void RealTimeOperationsContext::SetEventListeners() {
  using Self = RealTimeOperationsContext;
  Listen(RealTimeOperationEvent::Initialized, &Self::OnInitialized);
  Listen(hqlevel::HqLevelEvent::LevelChanged, &Self::AddUnlockedAreas);
  Listen(RealTimeOperationEvent::AddNewArea, &Self::OnAddNewArea);
  Listen(RealTimeOperationEvent::EventAdded, &Self::OnEventAdded);
  Listen(RealTimeOperationEvent::EventRemoved, &Self::OnEventRemoved);
  Listen(RealTimeOperationEvent::AvailableEventSlotsChanged, &Self::OnAvailableEventSlotsChanged);
  Listen(RealTimeOperationEvent::EventTimerChanged, &Self::OnEventTimerStarted);
  Listen(RealTimeOperationEvent::EventTypeFinished, &Self::OnEventTypeFinished);
  Listen(RealTimeOperationEvent::HighlightStartButton, &Self::OnHighlightStartButton);
  Listen(RealTimeOperationEvent::ArrowEvent, &Self::OnArrow);
  Listen(RealTimeOperationAction::UpdateMedals, &Self::OnUpdateMedals);
  for (const auto change : {LockEvent::Locked, LockEvent::Unlocked, LockEvent::LockConditionsUpdated}) Listen(change, &Self::OnLockChanged);
}

void RealTimeOperationsContext::Update(float seconds) {
  GameContext::Update(seconds);
  IsTutorialFinished = !TutorialState::IsTutorialActive;
  UpdateCountdown();
}

// --- Areas and their events

void RealTimeOperationsContext::Clear() {
  ClearSelection();
  core::ClearAndDeInit(Areas);
  AvailableEventSlots = 0;
  DebugOperations.Clear();
}

void RealTimeOperationsContext::OnInitialized(const Ptr<OperationsInitializedData>& data) {
  Clear();
  debugAreas = data->DebugAreas;
  for (const auto& area : data->Areas) AddArea(*area);
  Statistics->SetFinishedTypes(data->FinishedEventTypes);
  if (Device::Current().IsDevelopmentBuild) ShowDebugOperations();
}

// The HQ's level opens an area. Its first events come once the player has looked at the upgraded HQ.
void RealTimeOperationsContext::AddUnlockedAreas() {
  for (const auto& area : RealTimeOperationSystem::Instance->GetUnlockedAreas())
    if (!FindAreaByEntityId(area->EntityId)) AddArea(*area);
}

// The new area is the last one except for the snow map, which is always open.
void RealTimeOperationsContext::OnAddNewArea(const Ptr<List<Ptr<RealTimeAreaData>>>& unlocked) {
  AddUnlockedAreas();
  const auto newest =
      std::find_if(unlocked->rbegin(), unlocked->rend(), [](const auto& area) { return area->AreaName != RealTimeAreaData::SnowMap; });
  if (newest != unlocked->rend()) AnnounceNewArea(FindAreaByEntityId((*newest)->EntityId));
}

void RealTimeOperationsContext::AddArea(const RealTimeAreaData& data) {
  auto area = New<OperationAreaContext>();
  area->Init(EventManager, EntityManager, data.EntityId);
  area->Load();
  area->MissionSelected.Add(this, &RealTimeOperationsContext::OnMissionSelected);
  area->OperationSelected.Add(this, &RealTimeOperationsContext::OnOperationSelected);
  area->OperationDeleteWindowOpen.Add(this, &RealTimeOperationsContext::OnOperationDeleteWindowOpen);
  area->AreaName = data.AreaName;
  if (data.AreaName == RealTimeAreaData::SnowMap) area->ContextGameObject->Index = snowAreaPlace;
  Areas.Add(area);
}

void RealTimeOperationsContext::AnnounceNewArea(const Ptr<OperationAreaContext>& area) {
  EventManager->QueueEvent(RealTimeOperationEvent::RequestAreaEvents, area->EntityId);
  EventManager->QueueEvent(RealTimeOperationEvent::HighlightNewArea, area);
  EventManager->QueueEvent(tutorial::OneTimeHintEvents::NewMapArea);
}

Ptr<OperationAreaContext> RealTimeOperationsContext::FindAreaByEntityId(int areaEntity) const {
  const auto found = std::ranges::find_if(Areas, [&](const auto& area) { return area->EntityId == areaEntity; });
  return found == Areas.end() ? nullptr : *found;
}

Ptr<RealTimeOperationContext> RealTimeOperationsContext::FindOperation(int entityId) const {
  for (const auto& area : Areas)
    if (const auto item = area->FindOperation(entityId)) return item;
  return nullptr;
}

void RealTimeOperationsContext::OnEventAdded(const Ptr<RealTimeOperationEventAddedData>& data) {
  if (const auto area = FindAreaByEntityId(data->AreaEntity)) return area->AddOperation(data->EventEntity, data->Index);

  AddUnlockedAreas();  // the event opens the area; it loads this one by itself
  if (!FindAreaByEntityId(data->AreaEntity)) Logger(this).LogError("Area not found: {0}", data->AreaEntity);
}

void RealTimeOperationsContext::OnEventRemoved(const Ptr<RealTimeEventRemovedData>& data) {
  if (SelectedOperation.Get() && SelectedOperation->EntityId == data->EventEntityId) ClearSelection();
  if (const auto area = FindAreaByEntityId(data->AreaEntityId)) area->RemoveOperation(data->EventEntityId);
}

void RealTimeOperationsContext::OnLockChanged(const core::GameEvent& event) {
  const auto item = FindOperation(event.EventData.As<int>());
  if (!item) return;
  if (event.EventType == LockEvent::LockConditionsUpdated)
    item->UpdateLockConditions();
  else
    item->Locked = event.EventType == LockEvent::Locked;
}

void RealTimeOperationsContext::OnUpdateMedals(const Ptr<UpdateMedalsData>& update) {
  for (const auto& area : Areas)
    for (const auto& item : area->Events)
      if (item->ServerId.Get() == update->OperationId) item->SetAchievedMedal(std::max(item->AchievedMedal.Get(), update->Medal));
}

// --- The countdown

void RealTimeOperationsContext::OnEventTimerStarted(const Ptr<EventTimerStartedData>& timer) {
  lastEventUnixTimestamp = timer->LastEventUnixTimestamp;
  RealTimeEventCreationInterval = timer->RealTimeEventCreationInterval;
  UpdateCountdown();
}

void RealTimeOperationsContext::UpdateCountdown() {
  if (lastEventUnixTimestamp <= 0) return;
  NewEventPrice = RealTimeOperationSystem::Instance->GetNewEventPrice();
  const auto elapsed = static_cast<float>(ServerTime::UnixTimestamp() - lastEventUnixTimestamp);
  TimeUntilNextEvent = RealTimeEventCreationInterval - elapsed;
  TimeUntilNextEventInPercentage = std::clamp(elapsed / std::max(RealTimeEventCreationInterval.Get(), 1.f), 0.f, 1.f);
}

// --- The selection

void RealTimeOperationsContext::ClearSelection() {
  if (SelectedOperation.Get()) SelectedOperation->SetIsSelected(false);
  SelectedOperation = nullptr;
  SelectedMission = nullptr;
  IsEventSelected = false;
  ShowOperationDeleteWindow = false;
}

void RealTimeOperationsContext::OnMissionSelected(const Ptr<RealTimeMissionContext>& mission) {
  ClearSelection();
  SelectedMission = mission;
}

void RealTimeOperationsContext::OnOperationSelected(const Ptr<RealTimeOperationContext>& operation) {
  ClearSelection();
  SelectedOperation = operation;
  IsEventSelected = true;
  operation->SetIsSelected(true);
  EventManager->QueueEvent(RealTimeOperationEvent::OperationSelected, operation->EntityId);
}

void RealTimeOperationsContext::OnDismissSelection() {
  ClearSelection();
  EventManager->QueueEvent(RealTimeOperationAction::DeselectOperation);
}

// A locked event leads to its briefing, which names what is missing, and starts it if its units are only busy.
void RealTimeOperationsContext::OnStart() {
  if (SelectedMission.Get())
    SelectedMission->OnStart();
  else if (SelectedOperation.Get() && SelectedOperation->Locked)
    SelectedOperation->OnSelectOperation();
  else if (SelectedOperation.Get())
    SelectedOperation->OnStart();
}

void RealTimeOperationsContext::OnEventTypeFinished(const Ptr<EventTypeFinishedData>& data) { Statistics->AddFinished(data->Type); }

// --- The developers' list

Ptr<DebugOperationContext> RealTimeOperationsContext::MakeDebugEntry(const std::string& text, int entityId, int eventGroupId) {
  auto entry = New<DebugOperationContext>();
  entry->Map = this;
  entry->DebugOperationText = text;
  entry->EntityId = entityId;
  entry->EventGroupId = eventGroupId;
  return entry;
}

void RealTimeOperationsContext::ShowDebugOperations() {
  std::vector<Ptr<DebugOperationContext>> entries;
  for (const int areaId : debugAreas)
    for (const int entityId : EntityManager->GetComponent<OperationAreaEventsComponent>(areaId)->AllEventEntities) {
      const auto& operation = *EntityManager->GetComponent<OperationDataComponent>(entityId)->Data;
      for (const auto& objective : operation.Objectives)
        for (int group = 0; group < std::ssize(objective->EventGroups); ++group)
          entries.push_back(MakeDebugEntry("  " + operation.ServerId + " @ " + objective->EventGroups[group], entityId, group));
    }
  std::ranges::stable_sort(entries, {}, [](const auto& entry) { return entry->DebugOperationText.Get(); });
  DebugOperations.Assign(entries);
}

void RealTimeOperationsContext::ShowDebugEventDifficulty(const DebugOperationContext& chosen) {
  std::vector<Ptr<DebugOperationContext>> entries;
  for (int difficulty = 1; difficulty <= debugDifficulties; ++difficulty) {
    const int strength = OperationUtils::ToStrength(difficulty);
    entries.push_back(MakeDebugEntry("  Strength needed " + std::to_string(strength), chosen.EntityId, chosen.EventGroupId));
    entries.back()->Strength = strength;
  }
  DebugOperations.Assign(entries);
}

}  // namespace vantor::operations
