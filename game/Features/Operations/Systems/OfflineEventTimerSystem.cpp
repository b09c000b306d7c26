#include "game/Features/Operations/Systems/OfflineEventTimerSystem.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"

namespace vantor::operations {

static constexpr const char* timestampKey = "last_new_event_timestamp";

void OfflineEventTimerSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(OfflineTimerEvent::Init, &OfflineEventTimerSystem::OnInit);
  Listen(RealTimeOperationEvent::EventTimerReset, &OfflineEventTimerSystem::OnEventTimerReset);
  Listen(RealTimeOperationEvent::AvailableEventSlotsChanged, &OfflineEventTimerSystem::OnAvailableEventSlotsChanged);
  Listen(hqlevel::HqLevelEvent::LevelChanged, &OfflineEventTimerSystem::OnHqLevelChanged);
}

void OfflineEventTimerSystem::UpdateSystem(float) {
  if (initialized && availableEventSlots > 0 && ServerTime::UnixTimestamp() - lastEventUnixTimestamp > GetInterval()) CatchUp();
}

void OfflineEventTimerSystem::OnInit() {
  Logger(this).LogInfo("[OfflineEventTimerSystem.OnInit]");
  Backend->UserRegistry->GetOrDefault<int64_t>(timestampKey, Then(&OfflineEventTimerSystem::OnGetTimestampSuccess),
                                               Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_INDEX));
  EventManager->QueueEvent(OfflineTimerEvent::Initialized);
}

void OfflineEventTimerSystem::OnGetTimestampSuccess(int64_t timestamp) {
  SetLastEventUnixTimestamp(timestamp);
  initialized = true;
}

void OfflineEventTimerSystem::OnEventTimerReset() { SetLastEventUnixTimestamp(ServerTime::UnixTimestamp()); }

// The time in which the map was full does not count, unless it was by a paid repeat: that operation had been won already.
void OfflineEventTimerSystem::OnAvailableEventSlotsChanged(int slots) {
  const bool wasFull = std::exchange(availableEventSlots, slots) == 0;
  if (!wasFull || slots < 1) return;
  const bool isRepeat = realtimeoperations::OperationLoadingContext::Get().RepeatNumber > 1;
  isRepeat ? CatchUp() : OnEventTimerReset();
}

// The interval depends on it.
void OfflineEventTimerSystem::OnHqLevelChanged() {
  if (initialized) CatchUp();
}

void OfflineEventTimerSystem::SetLastEventUnixTimestamp(int64_t timestamp) {
  if (std::exchange(lastEventUnixTimestamp, timestamp) != timestamp) CatchUp();
}

// The timer advances only by the intervals that bring an event.
void OfflineEventTimerSystem::CatchUp() {
  const auto now = ServerTime::UnixTimestamp();
  const int interval = GetInterval();
  if (lastEventUnixTimestamp == 0 || now < lastEventUnixTimestamp) lastEventUnixTimestamp = now;
  for (int slots = availableEventSlots; slots > 0 && now - lastEventUnixTimestamp >= interval; --slots) {
    EventManager->QueueEvent(RealTimeOperationAction::RequestNewEvent);
    lastEventUnixTimestamp += interval;
  }

  auto timer = New<EventTimerStartedData>();
  timer->LastEventUnixTimestamp = lastEventUnixTimestamp;
  timer->RealTimeEventCreationInterval = static_cast<float>(interval);
  EventManager->FireImmediately(RealTimeOperationEvent::EventTimerChanged, timer);
  Logger(this).LogInfo("[OfflineEventTimerSystem.SaveCurrentTimestamp]");
  Backend->UserRegistry->Put(timestampKey, lastEventUnixTimestamp);
  if (!std::exchange(checkedForExtraEvents, true)) EventManager->QueueEvent(RealTimeOperationAction::RequestExtraEventCheck);
}

int OfflineEventTimerSystem::GetInterval() const {
  return std::max(1, Backend->HqLevel->GetCurrentRTETriggerInterval(Backend->HqLevel->GetCurrentHQLevel()));
}

}  // namespace vantor::operations
