#pragma once

namespace vantor::realtimeoperations {

void RegisterPersons();

}  // namespace vantor::realtimeoperations
