/*
 * Declares the one call that registers the vehicle types.
 */
#pragma once

namespace vantor::realtimeoperations {

void RegisterVehicles();

}  // namespace vantor::realtimeoperations
