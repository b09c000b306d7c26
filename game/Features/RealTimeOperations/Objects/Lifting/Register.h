/*
 * Declares the single call that registers the lifting behaviour types.
 */
#pragma once

namespace vantor::realtimeoperations {

void RegisterLifting();

}  // namespace vantor::realtimeoperations
