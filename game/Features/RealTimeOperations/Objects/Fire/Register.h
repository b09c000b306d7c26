/*
 * Declares the one call that registers the fire objects' types.
 */
#pragma once

namespace vantor::realtimeoperations {

void RegisterFireObjects();

}  // namespace vantor::realtimeoperations
