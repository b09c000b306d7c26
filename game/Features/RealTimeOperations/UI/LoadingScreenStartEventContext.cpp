#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"

#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/RealTimeOperations/Data/UnitTypeColorDef.h"
#include "game/Features/RealTimeOperations/Events/LoadingSelectEventEvent.h"

namespace vantor::realtimeoperations {

LoadingScreenStartEventUnitContext::LoadingScreenStartEventUnitContext(const std::string& type, int count, int level, bool available)
    : Type(type),
      UnitColor(UnitTypeColorDef::GetUnitTypeColor(type)),
      Count(count),
      Level(level),
      HasLevel(level > 0),
      Available(available) {}

bool LoadingScreenStartEventContext::CloseButtonPanel() {
  const bool wasOpen = ShowButtonPanel;
  ShowButtonPanel = false;
  return wasOpen;
}

void LoadingScreenStartEventContext::Start() {
  if (!CloseButtonPanel()) return;
  diagnostics::CheatCallInPresets::Reset();
  EventManager->QueueEvent(LoadingSelectEventEvent::Start, OperationEntityId.Get());
}

void LoadingScreenStartEventContext::Back() {
  if (!CloseButtonPanel()) return;
  diagnostics::CheatCallInPresets::Reset();
  EventManager->QueueEvent(LoadingSelectEventEvent::Back);
}

void LoadingScreenStartEventContext::FalseAlarm() {
  diagnostics::CheatCallInPresets::Reset();
  EventManager->QueueEvent(LoadingSelectEventEvent::FalseAlarm, OperationEntityId.Get());
}

}  // namespace vantor::realtimeoperations
