#pragma once
#include "game/Core/EntityManager.h"
#include "game/Features/Operations/Data/RealTimeServerEventData.h"
#include "game/Features/Operations/Utils/ServerRecords.h"

namespace vantor::operations {

// Makes the entities of events and missions from the server's records.
struct EventEntityFactory {
  static int CreateRealTimeEventEntity(core::EntityManager& entities, const ServerRealTimeOperation& event,
                                       const RealTimeServerEventData& data);
  static int CreateRealTimeMission(core::EntityManager& entities, const ServerRealTimeMission& mission,
                                   const RealTimeServerEventData& data);
  static int GetExpectedUnitCosts(const OperationData& operation);  // in credits
};

}  // namespace vantor::operations
