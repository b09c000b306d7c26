#pragma once
#include "game/Features/Operations/Data/RealTimeData.h"
#include "game/Features/Operations/Utils/ServerRecords.h"

namespace vantor::operations {

// An event that one request may put on the map.
struct RTEData {
  Ptr<ServerRealTimeOperation> ServerData;
  Ptr<RealTimeAreaData> Area;
  bool IsOnMap = false;
  float Value = 0;  // the sum of its penalties; the lowest wins

  // Small events that show off a new depot.
  bool IsDepotMiniEvent() const {
    static constexpr std::array depotMiniEvents{"017_E", "067_E", "165_E", "190_E", "187_E", "193_E", "195_E", "202_E", "301_E", "310_E"};
    return std::ranges::find(depotMiniEvents, ServerData->ServerId) != depotMiniEvents.end();
  }
};

using Candidates = std::vector<RTEData>;

}  // namespace vantor::operations
