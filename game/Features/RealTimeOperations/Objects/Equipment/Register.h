/*
 * Declares the call that registers the equipment's behaviour types.
 */
#pragma once

namespace vantor::realtimeoperations {

void RegisterEquipment();

}  // namespace vantor::realtimeoperations
