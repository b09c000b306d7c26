#include "game/Features/Operations/Contexts/DebugOperationContext.h"

#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Utils/OperationUtils.h"

namespace vantor::operations {

static constexpr int strengthPerUnitLevel = 10;

void DebugOperationContext::OnDebugOperation() {
  const Ptr<DebugOperationContext> self = this;  // rebuilding the list drops this entry
  if (!Strength) return Map->ShowDebugEventDifficulty(*this);
  Map->ShowDebugOperations();

  diagnostics::CheatCallInPresets::IsActive = true;
  diagnostics::CheatCallInPresets::Level = (*Strength - OperationUtils::ToStrength(1)) / strengthPerUnitLevel + 1;
  auto cheat = New<LevelCheatData>();
  cheat->EntityId = EntityId;
  cheat->Difficulty = OperationUtils::ToDifficulty(*Strength);
  Map->EventManager->QueueEvent(RealTimeOperationEvent::OperationUseFixEventGroup, EventGroupId);
  Map->EventManager->QueueEvent(RealTimeOperationEvent::StartRealTimeOperationCheated, cheat);
}

}  // namespace vantor::operations
