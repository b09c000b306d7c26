#pragma once
#include "game/Features/Operations/Data/OperationData.h"

namespace vantor::backend::realtimeoperations {
struct ServerRealTimeAreaEvent;
struct ServerRealTimeOperationArea;
}  // namespace vantor::backend::realtimeoperations

namespace vantor::operations {

// All that the server keeps of the player's events. The maps are keyed by the events' identifiers.
struct RealTimeServerEventData : Object {
  std::vector<Ptr<backend::realtimeoperations::ServerRealTimeOperationObjective>> Objectives;
  std::vector<Ptr<backend::realtimeoperations::ServerRealTimeOperationArea>> Areas;
  std::vector<Ptr<backend::realtimeoperations::ServerRealTimeAreaEvent>> AreaEvents;  // which event is where on the map
  std::vector<std::string> LastTenSpawnedEvents, LastTenPlayedEvents;                 // the newest first
  std::map<std::string, float> EventBestTimes;                                        // seconds
  std::map<std::string, realtimeoperations::MedalType> Medals;
  std::map<std::string, int> RTECounters;  // how often each was completed
};

}  // namespace vantor::operations
