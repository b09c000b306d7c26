#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"

namespace vantor::realtimeoperations {

void LoadingScreenFinishEventContext::Fill(LoadingScreenFinishEventContext& other) {
  CopyProperties(other);
  Objectives.Assign(other.Objectives);
  FailConditions.Assign(other.FailConditions);
  Units.Assign(other.Units);
  OperationId = other.OperationId;
  SeasonalEvent = EventIconName.Get() == "Oktoberfest";
  SimpleScreen = true;
  BeforeLoading = true;
}

}  // namespace vantor::realtimeoperations
