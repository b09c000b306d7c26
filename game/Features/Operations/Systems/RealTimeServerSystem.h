#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Operations/Data/RealTimeServerEventData.h"
#include "game/Features/Operations/Utils/ServerRecords.h"

namespace vantor::operations {

struct UpdateMedalsData;
struct UpdateRTECountersData;

// Loads all that the server keeps about the player's events, and keeps its medals and repeat counters up to date.
class RealTimeServerSystem : public BackendSystemSingleton<RealTimeServerSystem> {
 public:
  const Ptr<RealTimeServerEventData>& GetData() const { return data; }

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(RealTimeServerSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnFoundAll(const Ptr<backend::realtimeoperations::FindAllResponseData>& answer);
  void AskForRecords();
  void OnMissing(backend::MessageErrorCodes code, const Ptr<backend::ErrorResponseData>& error);
  void GoOn();
  void OnCounters(const Ptr<backend::realtimeoperations::RTECountersResponseData>& answer);
  void OnMedals(const Ptr<backend::realtimeoperations::GetMedalsResponseData>& answer);
  void OnUpdateMedals(const Ptr<UpdateMedalsData>& update);
  void OnUpdateRTECounters(const Ptr<UpdateRTECountersData>& update);

  void ValidateAreaEvents();
  bool IsValidEvent(const std::string& identifier) const;
  void CollectEventIds();

  Ptr<RealTimeServerEventData> data = New<RealTimeServerEventData>();
  std::vector<std::string> eventIds;  // whose counters and medals are asked for
  int missingRecords = 0;             // the start waits for an answer to each
};

}  // namespace vantor::operations
