#pragma once

namespace vantor::realtimeoperations {
class VantorMobileObject;
}

namespace vantor::research {

class UpgradeCatalogue;

// While the developers' call-in presets are active, gives a spawned vehicle and its crew the presets' level.
void SetCheatedUnits(const UpgradeCatalogue& upgrades, realtimeoperations::VantorMobileObject& vehicle);

}  // namespace vantor::research
