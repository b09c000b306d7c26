#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"

#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/RealTimeOperations/Events/LoadingSelectEventEvent.h"

namespace vantor::realtimeoperations {

void LoadingScreenStartEventContext::Fill(LoadingScreenStartEventContext& other) {
  CopyProperties(other);
  Objectives.Assign(other.Objectives);
  FailConditions.Assign(other.FailConditions);
  Units.Assign(other.Units);
  SeasonalEvent = EventIcon.Get() == "Oktoberfest";
  EventManager = other.EventManager;
}

void LoadingScreenStartEventContext::Start() {
  diagnostics::CheatCallInPresets::Reset();
  EventManager->QueueEvent(LoadingSelectEventEvent::Start, OperationEntityId.Get());
}

void LoadingScreenStartEventContext::Back() {
  diagnostics::CheatCallInPresets::Reset();
  EventManager->QueueEvent(LoadingSelectEventEvent::Back);
}

void LoadingScreenStartEventContext::FalseAlarm() {
  diagnostics::CheatCallInPresets::Reset();
  EventManager->QueueEvent(LoadingSelectEventEvent::FalseAlarm, OperationEntityId.Get());
}

}  // namespace vantor::realtimeoperations
