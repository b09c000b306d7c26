#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/Operations/Data/RealTimeData.h"
#include "game/Features/Operations/Data/RealTimeServerEventData.h"
#include "game/Features/Operations/Utils/ServerRecords.h"

namespace vantor::operations {

struct UpdateMedalsData;
struct UpdateRTECountersData;

// Turns the server's areas, events and missions into entities, whether they are on the map or not, and keeps their medals and costs
// current.
class RealTimeEventPoolSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(RealTimeEventPoolSystem, BASE(GameSystem))

 private:
  void OnUpdateMedals(const Ptr<UpdateMedalsData>& update);
  void OnUpdateRTECounters(const Ptr<UpdateRTECountersData>& update);
  void UpdateExpectedCosts();

  void CreateEventEntities(const Ptr<RealTimeServerEventData>& data);
  Ptr<RealTimeAreaData> CreateArea(const ServerRealTimeOperationArea& serverArea, const RealTimeServerEventData& data);
  template <class Record>
  Ptr<Record> CreateRealTimeEventData(const Ptr<RealTimeAreaData>& area, int entityId) const;

  Ptr<RealTimeData> pool = New<RealTimeData>();
};

}  // namespace vantor::operations
