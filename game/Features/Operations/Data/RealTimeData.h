#pragma once
#include "game/Features/Operations/Components/OperationComponents.h"

namespace vantor::shop {
struct ServerIdComponent;
}

namespace vantor::operations {

struct RealTimeAreaData;

// An event that can appear on the map.
struct RealTimeEventData : Object {
  int EntityId = 0;
  int AreaId = 0;  // on the server
  Ref<RealTimeAreaData> Area;
  Ptr<operations::OperationDataComponent> OperationDataComponent;
  Ptr<operations::OperationIdComponent> OperationIdComponent;
  Ptr<shop::ServerIdComponent> ServerIdComponent;  // holds the running game's id
};

struct RealTimeMissionData : RealTimeEventData {
  Ptr<operations::MissionHighscoreComponent> MissionHighscoreComponent;
};

// An area of the operation map with all its events.
struct RealTimeAreaData : Object {
  int EntityId = 0;
  std::string AreaName;
  bool RecentlyAdded = false;
  Ptr<RealTimeMissionData> Mission;
  std::vector<Ptr<RealTimeEventData>> Events;
  Ptr<operations::OperationAreaEventsComponent> OperationAreaEventsComponent;
  Ptr<operations::OperationAreaMissionComponent> OperationAreaMissionComponent;
  Ptr<shop::ServerIdComponent> ServerIdComponent;
};

struct RealTimeData : Object {
  std::vector<Ptr<operations::RealTimeAreaData>> RealTimeAreaData;
  std::vector<Ptr<operations::RealTimeEventData>> RealTimeEventData;
};

}  // namespace vantor::operations
