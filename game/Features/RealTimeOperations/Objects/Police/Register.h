#pragma once

namespace vantor::realtimeoperations {

void RegisterPolice();

}  // namespace vantor::realtimeoperations
