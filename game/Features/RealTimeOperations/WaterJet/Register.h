#pragma once

namespace vantor::realtimeoperations {

void RegisterWaterJet();

}  // namespace vantor::realtimeoperations
