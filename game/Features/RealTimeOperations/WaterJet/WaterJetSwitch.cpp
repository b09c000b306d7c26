#include "game/Features/RealTimeOperations/WaterJet/WaterJetSwitch.h"

#include "game/Features/RealTimeOperations/WaterJet/GeometryProvider.h"

namespace vantor::realtimeoperations {

void WaterJetSwitch::Start(GeometryProvider& jet) {
  if (!std::exchange(started, true)) jet.ResetState(true, false);
}

void WaterJetSwitch::Stop(GeometryProvider& jet) {
  if (std::exchange(started, false)) jet.ResetState(false, true);
}

}  // namespace vantor::realtimeoperations
