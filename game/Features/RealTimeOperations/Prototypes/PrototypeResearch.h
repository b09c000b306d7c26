#pragma once

namespace vantor::backend::research {
struct ServerUnitSettings;
}

namespace vantor::realtimeoperations {

class VantorBaseObjectType;

// Writes the values of a research level into a unit's prototype. A missing key is logged and skips the rest of its group of values.
void ApplyResearch(VantorBaseObjectType& prototype, const backend::research::ServerUnitSettings& settings);

}  // namespace vantor::realtimeoperations
