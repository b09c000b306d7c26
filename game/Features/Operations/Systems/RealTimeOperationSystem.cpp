#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Operations/Contexts/RealTimeOperationContext.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Spawning/RealTimeRequestEventSystem.h"
#include "game/Features/Operations/Systems/UnitCallInSystem.h"
#include "game/Features/Operations/Utils/EventLookup.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::operations {

RealTimeOperationSystem::RealTimeOperationSystem() = default;

RealTimeOperationSystem::~RealTimeOperationSystem() = default;

void RealTimeOperationSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  using Self = RealTimeOperationSystem;
  GameSystemSingleton::Init(configuration);
  requests = New<RealTimeRequestEventSystem>(this);
  requests->Init();
  callIns = New<UnitCallInSystem>(this);
  callIns->Init();

  Listen(RealTimeServerEvent::Initialized, &Self::OnServerInitialized);
  Listen(RealTimeEventPoolEvent::Initialized, &Self::OnEventPoolInitialized);
  Listen(RealTimeOperationAction::BuyNewEvent, &Self::OnBuyNewEvent);
  Listen(RealTimeOperationAction::PaidForNewEvent, &Self::OnPaidForNewEvent);
  Listen(RealTimeOperationAction::FastAlarmEvent, &Self::OnFastAlarmEvent);
  Listen(RealTimeOperationAction::RemoveEvent, &Self::OnRemoveEvent);
  Listen(RealTimeOperationAction::RemoveTutorialEvent, &Self::OnRemoveTutorialEvent);
  Listen(RealTimeOperationEvent::EventTimerChanged, &Self::OnEventTimerStarted);
  Listen(RealTimeOperationEvent::OperationMapIndexChanged, &Self::OnOperationMapIndexChanged);
  Listen(visiting::VisitedPlayerEvent::CompleteBackFromVisit, &Self::OnBackFromVisit);
  Listen(hqlevel::HqLevelEvent::LevelChanged, &Self::OnHqLevelChanged);
  Listen(hqlevel::HqLevelEvent::HqUpgraded, &Self::OnHqUpgraded);
}

// --- The state

int RealTimeOperationSystem::GetHqLevel() const { return std::max(Backend->HqLevel->GetCurrentHQLevel(), 1); }

int RealTimeOperationSystem::GetCurrentEventCount() const {
  int count = 0;
  for (const auto& area : Areas) count += static_cast<int>(area->GetEventsOnMap().size());
  return count;
}

int RealTimeOperationSystem::GetAvailableEventSlots() const {
  return std::max(Backend->HqLevel->GetMaximumRTE(GetHqLevel()) - GetCurrentEventCount(), 0);
}

std::vector<Ptr<RealTimeAreaData>> RealTimeOperationSystem::GetUnlockedAreas() const {
  auto maps = Backend->HqLevel->GetUnlockedMaps();
  if (!maps.empty()) maps.push_back(RealTimeAreaData::SnowMap);
  auto unlocked = Areas;
  std::erase_if(unlocked, [&](const auto& area) { return std::ranges::find(maps, area->AreaName) == maps.end(); });
  return unlocked;
}

std::vector<EventValues>* RealTimeOperationSystem::GetServerEvents(int areaId) const {
  for (const auto& record : serverAreaEvents)
    if (record->AreaIdentifier == areaId) return &record->Events;
  return nullptr;
}

ServerRealTimeAreaEvent& RealTimeOperationSystem::GetOrCreateServerRealtimeEventArea(int areaId) {
  for (const auto& record : serverAreaEvents)
    if (record->AreaIdentifier == areaId) return *record;
  auto& record = *serverAreaEvents.emplace_back(New<ServerRealTimeAreaEvent>());
  record.AreaIdentifier = areaId;
  return record;
}

EventValues* RealTimeOperationSystem::FindEntry(int areaId, const std::string& identifier) const {
  auto* entries = GetServerEvents(areaId);
  if (!entries) return nullptr;
  const auto last = std::ranges::find(entries->rbegin(), entries->rend(), identifier, &EventValues::EventIdentifier);
  return last == entries->rend() ? nullptr : &*last;
}

void RealTimeOperationSystem::AnnounceEventCount() {
  EventManager->FireImmediately(RealTimeOperationEvent::AvailableEventSlotsChanged, GetAvailableEventSlots());
  EventManager->FireImmediately(RealTimeOperationEvent::EventCountChanged, GetCurrentEventCount());
}

void RealTimeOperationSystem::SaveAreaEvents() { Backend->RealTimeOperations->SaveAreaEvents(serverAreaEvents); }

void RealTimeOperationSystem::AddToLastTen(std::vector<std::string>& lastTen, const std::string& identifier) {
  lastTen.insert(lastTen.begin(), identifier);
  if (lastTen.size() > 10) lastTen.pop_back();
}

void RealTimeOperationSystem::Clear() {
  for (const auto& area : Areas) {
    for (const auto& event : area->Events) EntityManager->RemoveEntity(event->EntityId);
    if (area->Mission) EntityManager->RemoveEntity(area->Mission->EntityId);
    EntityManager->RemoveEntity(area->EntityId);
  }
  Areas.clear();
}

// --- Loading

void RealTimeOperationSystem::OnServerInitialized(const Ptr<RealTimeServerEventData>& data) {
  serverAreaEvents = data->AreaEvents;
  LastTenSpawnedEvents = data->LastTenSpawnedEvents;
  LastTenPlayedEvents = data->LastTenPlayedEvents;
  AreaEvents.clear();
  for (const auto& area : data->Areas)
    for (const auto& event : area->Events) AreaEvents[area->ServerId].push_back(event);
}

void RealTimeOperationSystem::OnEventPoolInitialized(const Ptr<RealTimeData>& pool) {
  Clear();
  Areas = pool->RealTimeAreaData;
  FillAreasWithAvailableEvents();
  Backend->RealTimeOperations->FindFinishedEvents(Backend->PlayerId, Then(&RealTimeOperationSystem::OnServerFindFinishedEvents),
                                                  Backend->DefaultError(MessageErrorCodes::BACKEND_GET_REGISTRY));
  AnnounceEventCount();
}

std::string OperationsInitializedData::ToText() const { return "Areas: " + core::ListText(Areas); }

void RealTimeOperationSystem::OnServerFindFinishedEvents(const Ptr<backend::realtimeoperations::FindFinishedEventsResponseData>& answer) {
  auto data = New<OperationsInitializedData>();
  data->Areas = GetUnlockedAreas();
  for (const auto& area : Areas) data->DebugAreas.push_back(area->EntityId);
  data->FinishedEventTypes = answer->FinishedEventTypes;
  EventManager->FireImmediately(RealTimeOperationEvent::Initialized, data);
  AnnounceEventCount();
}

void RealTimeOperationSystem::FillAreasWithAvailableEvents() {
  for (const auto& area : Areas) {
    auto* entries = GetServerEvents(area->GetServerId());
    if (!entries) continue;
    for (auto& entry : *entries) {
      if (!entry.IsActive) continue;
      bool isKnown = false;
      for (const auto& event : area->Events) {
        if (event->GetOperationId() != entry.EventIdentifier) continue;
        PlaceStoredEvent(*area, *event, entry);
        isKnown = true;
      }
      if (isKnown) continue;
      Logger(this).LogError("Code | We couldn't find the event data of the area-event \"{0}\" saved on the map", entry.EventIdentifier);
      entry.IsActive = false;
    }
  }
}

// An event whose slot is taken moves to the lowest free one.
void RealTimeOperationSystem::PlaceStoredEvent(RealTimeAreaData& area, const RealTimeEventData& event, const EventValues& entry) {
  auto& onMap = area.GetEventsOnMap();
  if (onMap.contains(event.EntityId))
    return Logger(this).LogInfo("[{0}] => Can't add this duplicate entity id [{1}] to available area events", entry.EventIdentifier,
                                event.EntityId);
  const auto isTaken = [&](int slot) { return std::ranges::any_of(onMap, [&](const auto& other) { return other.second == slot; }); };
  int slot = entry.EventSlot;
  if (isTaken(slot)) {
    for (slot = 0; slot < SlotsPerArea && isTaken(slot);) ++slot;
    if (slot == SlotsPerArea) return;
  }
  onMap[event.EntityId] = event.GetData().AreaSlotIndex = slot;
  event.GetData().Difficulty = entry.EventDifficulty;
}

// --- Removing

bool RealTimeOperationSystem::RemoveEvent(const RealTimeEventData& event) {
  if (diagnostics::CheatCallInPresets::IsActive) return false;
  const auto& identifier = event.GetOperationId();
  const auto area = event.Area.Lock();
  if (!area) {
    if (TutorialState::IsTutorialActive)
      Logger(this).LogInfo("Tutorial event \"{0}\" not found", identifier);
    else
      Logger(this).LogError("The event  \"{0}\" we wanted to remove could not be found", identifier);
    return false;
  }

  area->GetEventsOnMap().erase(event.EntityId);
  if (auto* entry = FindEntry(event.AreaId, identifier)) {
    ClearEntry(*entry);
  } else if (GetServerEvents(event.AreaId)) {
    Logger(this).LogInfo(TutorialState::IsTutorialActive
                             ? "Tutorial event \"{0}\" probably already removed"
                             : "The event \"{0}\" we wanted to remove could not be found on the map, maybe the rte was replayed",
                         identifier);
    return false;
  }

  auto removed = New<RealTimeEventRemovedData>();
  removed->AreaEntityId = area->EntityId;
  removed->EventEntityId = event.EntityId;
  EventManager->FireImmediately(RealTimeOperationEvent::EventRemoved, removed);
  AnnounceEventCount();
  SaveAreaEvents();
  return true;
}

void RealTimeOperationSystem::RemovePlayedEvent(const RealTimeEventData& event) {
  if (!RemoveEvent(event)) return;
  AddToLastTen(LastTenPlayedEvents, event.GetOperationId());
  Backend->RealTimeOperations->SaveLastTenPlayedEvents(LastTenPlayedEvents);
}

void RealTimeOperationSystem::PutBack(const std::string& identifier, int difficulty) { requests->PutBack(identifier, difficulty); }

void RealTimeOperationSystem::OnRemoveEvent(const core::GameEvent& request) {
  if (const auto event = EventLookup::FindEvent(request.EventData, Areas)) RemovePlayedEvent(*event);
}

void RealTimeOperationSystem::OnRemoveTutorialEvent(const core::GameEvent& request) {
  if (TutorialState::IsTutorialActive) OnRemoveEvent(request);
}

// A false alarm: the event goes, and another comes in its place.
void RealTimeOperationSystem::OnFastAlarmEvent(int entityId) {
  const auto event = EventLookup::FindEventByEntityId(entityId, Areas);
  if (!event || !RemoveEvent(*event)) return;
  EventManager->FireImmediately(RealTimeOperationAction::BlockEventForNextRequest, entityId);
  EventManager->FireImmediately(RealTimeOperationAction::RequestPaidNewEvent);
  Do({.Name = "skip event " + std::to_string(entityId),
      .ErrorCode = MessageErrorCodes::BACKEND_MISSION_SKIP,
      .Explain = nullptr,
      .IsPaid = true},
     [=, this](const auto& onDone, const auto& onError) { Backend->RealTimeOperations->Skip(entityId, onDone, onError); });
}

// The map chose a spot for an event; storing it keeps the event there after a restart.
void RealTimeOperationSystem::OnOperationMapIndexChanged(const Ptr<ui::ContextGameObject>& place) {
  const auto item = As<RealTimeOperationContext>(place->Context.Lock());
  if (!item || As<RealTimeMissionContext>(item)) return;
  const auto& operation = *item->GetComponent<OperationDataComponent>()->Data;
  auto* entry = FindEntry(operation.AreaId, operation.ServerId);
  if (!entry) return;
  entry->EventSlot = place->Index;
  SaveAreaEvents();
}

bool RealTimeOperationSystem::AllowsFlight(const std::string& helicopter) const { return callIns->AllowsFlight(helicopter); }

// --- Calling the next event early

void RealTimeOperationSystem::OnEventTimerStarted(const Ptr<EventTimerStartedData>& timer) {
  lastEventUnixTimestamp = timer->LastEventUnixTimestamp;
  RealTimeEventCreationInterval = timer->RealTimeEventCreationInterval;
}

int RealTimeOperationSystem::GetNewEventPrice() const {
  const auto read = [this](const char* key) {
    Value setting;
    return Backend->BackendSettings->TryGetKeyValue(key, setting) ? ParseNumber<float>(setting.ToText()) : std::nullopt;
  };
  const auto cost = read("REQUEST_EVENT_COST"), waitingTime = read("REQUEST_EVENT_WAITINGTIME");
  if (!cost || !waitingTime || *waitingTime <= 0 || GetAvailableEventSlots() < 1 || !requests->IsAnyLeft()) return 0;
  const auto elapsed = static_cast<float>(ServerTime::UnixTimestamp() - lastEventUnixTimestamp);
  return static_cast<int>(std::max(1.f, std::ceil(*cost * ((RealTimeEventCreationInterval - elapsed) / *waitingTime))));
}

void RealTimeOperationSystem::OnBuyNewEvent() {
  currency::ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.RequestNewRealTimeEvent.Description", "ConfirmEmeraldsAction.RequestNewRealTimeEvent.Title",
      currency::PriceFrom(this, &RealTimeOperationSystem::GetNewEventPrice),
      NewEvent(RealTimeOperationAction::PaidForNewEvent, GetNewEventPrice()));
}

void RealTimeOperationSystem::OnPaidForNewEvent(int confirmedPrice) {
  const int currentPrice = GetNewEventPrice();
  if (currentPrice == 0) return;
  EventManager->FireImmediately(RealTimeOperationEvent::EventTimerReset);

  // The price may have moved while the question was open.
  EventManager->FireImmediately(RealTimeOperationAction::RequestPaidNewEvent, std::min(confirmedPrice, currentPrice));
}

// --- The HQ

// A higher level has room for more events.
void RealTimeOperationSystem::OnHqLevelChanged() {
  if (!Areas.empty()) AnnounceEventCount();
}

void RealTimeOperationSystem::OnHqUpgraded() {
  const auto unlocked = GetUnlockedAreas();
  EventManager->QueueEvent(RealTimeOperationEvent::AddNewArea, New<List<Ptr<RealTimeAreaData>>>(unlocked.begin(), unlocked.end()));
}

void RealTimeOperationSystem::OnBackFromVisit() {
  EventManager->FireImmediately(RealTimeOperationEvent::EventCountChanged, GetCurrentEventCount());
}

}  // namespace vantor::operations
