#pragma once
#include "game/Backend/RealTimeOperations/MissionsRegistryData.h"
#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Features/RealTimeOperations/Data/MedalType.h"

namespace vantor::backend::realtimeoperations {

using Objectives = std::vector<Ptr<ServerRealTimeOperationObjective>>;
Objectives CreateObjectives(const std::vector<ObjectivesRegistryData>& objectives);
// The ten areas of the operation map with everything that is offered on them.
std::vector<Ptr<ServerRealTimeOperationArea>> CreateAreas(const std::vector<MissionsRegistryData>& missions, const Objectives& objectives);

// "none", "bronze", "silver", "gold", "platin" or "diamond"; anything else is no medal.
bool TryParseMedalName(const std::string& medalName, vantor::realtimeoperations::MedalType& medal);

}  // namespace vantor::backend::realtimeoperations
