#pragma once

namespace vantor::realtimeoperations {

// The behaviours with which level designers mark up an operation's map.
void RegisterMarkers();

}  // namespace vantor::realtimeoperations
