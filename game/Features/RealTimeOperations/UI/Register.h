#pragma once

namespace vantor::realtimeoperations {

void RegisterUI();

}  // namespace vantor::realtimeoperations
