#pragma once
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Shop/Components/ItemComponents.h"

namespace vantor::operations {

struct RealTimeAreaData;

// An event that can appear on the map.
struct RealTimeEventData : Object {
  int EntityId = 0;
  int AreaId = 0;  // the server's id
  Ref<RealTimeAreaData> Area;
  Ptr<operations::OperationDataComponent> OperationDataComponent;
  Ptr<operations::OperationIdComponent> OperationIdComponent;
  Ptr<shop::ServerIdComponent> ServerIdComponent;  // holds the running game's id

  const std::string& GetOperationId() const { return OperationIdComponent->OperationId; }
  OperationData& GetData() const { return *OperationDataComponent->Data; }
};

struct RealTimeMissionData : RealTimeEventData {
  Ptr<operations::MissionHighscoreComponent> MissionHighscoreComponent;
};

// An area of the operation map with all its events.
struct RealTimeAreaData : Object {
  static constexpr const char* SnowMap = "converted_map01_snow";  // open at every HQ level

  int EntityId = 0;
  std::string AreaName;
  Ptr<RealTimeMissionData> Mission;
  std::vector<Ptr<RealTimeEventData>> Events;
  Ptr<operations::OperationAreaEventsComponent> OperationAreaEventsComponent;
  Ptr<operations::OperationAreaMissionComponent> OperationAreaMissionComponent;
  Ptr<shop::ServerIdComponent> ServerIdComponent;

  std::string ToText() const override { return AreaName; }
  int GetServerId() const { return ServerIdComponent->ServerId; }
  std::map<int, int>& GetEventsOnMap() const { return OperationAreaEventsComponent->AvailableEventEntities; }
};

struct RealTimeData : Object {
  std::vector<Ptr<operations::RealTimeAreaData>> RealTimeAreaData;
  std::vector<Ptr<operations::RealTimeEventData>> RealTimeEventData;
};

}  // namespace vantor::operations
