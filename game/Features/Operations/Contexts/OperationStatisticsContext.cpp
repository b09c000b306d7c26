#include "game/Features/Operations/Contexts/OperationStatisticsContext.h"

#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"

namespace vantor::operations {

using backend::realtimeoperations::RealTimeEventType;

void OperationStatisticsContext::SetFinishedTypes(
    const std::vector<Ptr<backend::realtimeoperations::ServerFinishedRealTimeEventType>>& types) {
  std::vector<Ptr<FinishedRealTimeEventTypeContext>> entries;
  int total = 0;
  for (const auto& type : types) {
    entries.push_back(New<FinishedRealTimeEventTypeContext>(type->Type, type->Count));
    total += type->Count;
  }
  while (entries.size() < MaxNumberOfObjectives) entries.push_back(New<FinishedRealTimeEventTypeContext>());
  FinishedEventTypes.Assign(entries);
  FinishedEventsCount = total;
}

void OperationStatisticsContext::AddFinished(RealTimeEventType type) {
  FinishedEventsCount = FinishedEventsCount + 1;
  for (const auto& entry : FinishedEventTypes) {
    if (entry->Type.Get() != type) continue;
    entry->Count = entry->Count + 1;
    return;
  }
  FinishedEventTypes.Add(New<FinishedRealTimeEventTypeContext>(type, 1));
}

}  // namespace vantor::operations
