#pragma once

namespace vantor::realtimeoperations {

void RegisterSession();

}  // namespace vantor::realtimeoperations
