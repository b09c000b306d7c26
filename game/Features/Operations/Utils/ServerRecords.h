#pragma once
#include "game/Backend/MessageErrorCodes.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"

namespace vantor::operations {

// The server's records of operations, by their short names.
using backend::MessageErrorCodes;
using backend::realtimeoperations::RealTimeEventType;
using backend::realtimeoperations::ServerRealTimeAreaEvent;
using backend::realtimeoperations::ServerRealTimeMission;
using backend::realtimeoperations::ServerRealTimeOperation;
using backend::realtimeoperations::ServerRealTimeOperationArea;
using backend::realtimeoperations::UnitCallInResponseData;
using EventValues = ServerRealTimeAreaEvent::EventValues;

inline constexpr const char* NoEventIdentifier = "-";

// A stored entry is kept when its event leaves the map, and reused for the next.
inline void ClearEntry(EventValues& entry) {
  entry.IsActive = false;
  entry.EventSlot = -1;
  entry.EventIdentifier = NoEventIdentifier;
}

}  // namespace vantor::operations
