#pragma once
#include "game/Features/Operations/Data/OperationData.h"

namespace vantor::operations {

// An event's spawn-type text holds names of SpawnTypes, joined by "|". Unknown names are skipped.
std::vector<SpawnTypes> GetSpawnTypeList(std::string_view spawnType);
bool HasSpawnType(std::string_view spawnType, SpawnTypes type);

bool IsValidSpawnType(std::string_view spawnType);  // the event may be put on the map now
bool MayStayOnMap(std::string_view spawnType);      // also true for NO_SPAWN, which only stops new ones
bool IsOktoberfestSeason();

}  // namespace vantor::operations
