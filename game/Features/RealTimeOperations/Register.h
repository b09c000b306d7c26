/*
 * Declares the one call that registers the feature's folders.
 */
#pragma once

namespace vantor::realtimeoperations {

void Register();

}  // namespace vantor::realtimeoperations
