#include "game/Features/RealTimeOperations/UI/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/RealTimeOperations/Systems/LoadingSelectEventSystem.h"
#include "game/Features/RealTimeOperations/Systems/RunningOperationSystem.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"

namespace vantor::realtimeoperations {

void RegisterUI() {
  Systems::Register<LoadingSelectEventSystem, RunningOperationSystem>();
  Types::Register<OperationLoadingContext, RealTimeContext, UnitItemContext>();
}

}  // namespace vantor::realtimeoperations
