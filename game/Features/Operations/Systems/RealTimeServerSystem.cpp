#include "game/Features/Operations/Systems/RealTimeServerSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Utils/SpawnTypeText.h"

namespace vantor::operations {

void RealTimeServerSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  Logger(this).LogInfo("[RealTimeServerEventSystem.Init]");
  GameSystemSingleton::Init(configuration);
  Listen(RealTimeOperationAction::Init, &RealTimeServerSystem::OnInit);
  Listen(RealTimeOperationAction::UpdateMedals, &RealTimeServerSystem::OnUpdateMedals);
  Listen(RealTimeOperationAction::UpdateRTECounters, &RealTimeServerSystem::OnUpdateRTECounters);
}

void RealTimeServerSystem::OnInit() {
  Logger(this).LogInfo("[RealTimeServerEventSystem.OnInit]");
  Backend->RealTimeOperations->FindAll(Then(&RealTimeServerSystem::OnFoundAll),
                                       Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

void RealTimeServerSystem::OnFoundAll(const Ptr<backend::realtimeoperations::FindAllResponseData>& answer) {
  data->Objectives = answer->Objectives;
  data->Areas = answer->Areas;
  data->AreaEvents = answer->AreaEvents;
  data->LastTenSpawnedEvents = answer->LastTenSpawnedEvents;
  data->LastTenPlayedEvents = answer->LastTenPlayedEvents;
  data->EventBestTimes = answer->EventBestTimes;
  data->RTECounters.clear();
  data->Medals.clear();
  ValidateAreaEvents();
  CollectEventIds();

  if (eventIds.empty()) return EventManager->QueueEvent(RealTimeServerEvent::Initialized, data);
  AskForRecords();
}

void RealTimeServerSystem::AskForRecords() {
  using Self = RealTimeServerSystem;
  missingRecords = 2;
  Backend->RealTimeOperations->GetRTECounters(eventIds, Then(&Self::OnCounters),
                                              Then(&Self::OnMissing, MessageErrorCodes::BACKEND_MISSION_RTE_COUNTERS));
  Backend->RealTimeOperations->GetMedals(eventIds, Then(&Self::OnMedals),
                                         Then(&Self::OnMissing, MessageErrorCodes::BACKEND_MISSION_MEDALS));
}

// If the server fails at them alone, play begins, and they come later.
void RealTimeServerSystem::OnMissing(MessageErrorCodes code, const Ptr<backend::ErrorResponseData>& error) {
  if (Backend->IsLineAway()) return Backend->OnServerErrorDefault(error, code);
  GoOn();
  error->AskAgain();
}

void RealTimeServerSystem::GoOn() {
  if (--missingRecords == 0) EventManager->QueueEvent(RealTimeServerEvent::Initialized, data);
}

void RealTimeServerSystem::OnCounters(const Ptr<backend::realtimeoperations::RTECountersResponseData>& answer) {
  for (const auto& [identifier, count] : answer->Counters) {
    const auto update = New<UpdateRTECountersData>();
    update->OperationId = identifier;
    update->Count = count;
    EventManager->QueueEvent(RealTimeOperationAction::UpdateRTECounters, update);
  }
  GoOn();
}

void RealTimeServerSystem::OnMedals(const Ptr<backend::realtimeoperations::GetMedalsResponseData>& answer) {
  for (const auto& [identifier, won] : answer->Medals) {
    const auto update = New<UpdateMedalsData>();
    update->OperationId = identifier;
    update->Medal = won.Medal;
    EventManager->QueueEvent(RealTimeOperationAction::UpdateMedals, update);
  }
  GoOn();
}

void RealTimeServerSystem::OnUpdateMedals(const Ptr<UpdateMedalsData>& update) { data->Medals[update->OperationId] = update->Medal; }

void RealTimeServerSystem::OnUpdateRTECounters(const Ptr<UpdateRTECountersData>& update) {
  data->RTECounters[update->OperationId] = update->Count;
}

// Takes events off the stored map that no longer exist or are out of season.
void RealTimeServerSystem::ValidateAreaEvents() {
  bool hasChanged = false;
  for (const auto& area : data->AreaEvents)
    for (auto& entry : area->Events) {
      const auto& identifier = entry.EventIdentifier;
      if (identifier.empty() || identifier == NoEventIdentifier || IsValidEvent(identifier)) continue;
      ClearEntry(entry);
      hasChanged = true;
    }
  if (hasChanged) Backend->RealTimeOperations->SaveAreaEvents(data->AreaEvents);
}

bool RealTimeServerSystem::IsValidEvent(const std::string& identifier) const {
  for (const auto& area : data->Areas)
    for (const auto& event : area->Events)
      if (event->ServerId == identifier) return MayStayOnMap(event->SpawnType);
  return false;
}

void RealTimeServerSystem::CollectEventIds() {
  eventIds.clear();
  for (const auto& area : data->AreaEvents)
    for (const auto& entry : area->Events) eventIds.push_back(entry.EventIdentifier);
  for (const auto& [identifier, time] : data->EventBestTimes)
    if (std::ranges::find(eventIds, identifier) == eventIds.end()) eventIds.push_back(identifier);
}

}  // namespace vantor::operations
