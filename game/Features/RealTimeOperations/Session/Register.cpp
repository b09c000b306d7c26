#include "game/Features/RealTimeOperations/Session/Register.h"

#include "game/Features/RealTimeOperations/Bars/CountdownTimer.h"
#include "game/Features/RealTimeOperations/Bars/ProgressBarBehaviour.h"

namespace vantor::realtimeoperations {

void RegisterSession() { Types::Register<CountdownTimer, ProgressBarBehaviour>(); }

}  // namespace vantor::realtimeoperations
