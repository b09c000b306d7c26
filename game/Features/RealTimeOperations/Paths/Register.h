/*
 * Declares the one call that registers the path components' types.
 */
#pragma once

namespace vantor::realtimeoperations {

void RegisterPaths();

}  // namespace vantor::realtimeoperations
