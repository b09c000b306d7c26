#include "game/Backend/KnownContent.h"

#include "engine/Graphics/ModelLibrary.h"
#include "engine/Graphics/Pictures.h"
#include "engine/Storage/Resources.h"
#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/AutoMissions/ServerAutoMission.h"
#include "game/Backend/ConstructionTypes/BuildingData.h"
#include "game/Backend/RealTimeOperations/MissionsRegistryData.h"
#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Core/Localization.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::backend {

using units::UnitTypes;

static bool Report(const std::string& id, bool isKnown) {
  if (!isKnown) Console::Print("The server offers " + id + ", which this version doesn't know.");
  return isKnown;
}

static bool AreUnitsKnown(const auto& needed) {
  return std::ranges::all_of(needed, [](const auto& unit) { return UnitTypes::Find(unit.TypeId); });
}

bool KnownContent::IncludesUnit(const std::string& typeId) { return Report(typeId, UnitTypes::Find(typeId)); }

bool KnownContent::Includes(const achievements::AchievementRegistryData& level) {
  const auto& typeId = level.GroupId.empty() ? level.Identifier : level.GroupId;
  return Report(level.Identifier, Localization::Exists("Achievement." + typeId + ".Name"));
}

bool KnownContent::Includes(const automissions::ServerAutoMission& errand) {
  return Report(errand.TypeId, Localization::Exists(errand.TypeId) && AreUnitsKnown(errand.RequiredUnits));
}

bool KnownContent::Includes(const constructiontypes::BuildingData& building) {
  const auto& base = building.BaseData;
  const bool isNamed = std::ranges::any_of(std::array{"Building.", "Decoration."},
                                           [&](const std::string& kind) { return Localization::Exists(kind + base.TypeId + ".Name"); });
  const bool hasModel = engine::ModelLibrary::Shared().Has(base.TypeId + "_1");
  const bool hasUnit = base.UnitTypeId.empty() || UnitTypes::Find(base.UnitTypeId);
  return Report(base.TypeId, isNamed && hasModel && hasUnit && !building.Levels.empty());
}

bool KnownContent::IncludesArticle(const std::string& typeId, const std::string& picture) {
  return Report(typeId, engine::Pictures::Exists(picture));
}

static bool HasPlace(const std::string& mapName, const std::string& place) {
  const auto scene = Resources::Read("scenes/" + mapName + "_BaseScene.xml");
  return scene && scene->find('"' + place + '"') != std::string::npos;
}

// At each of the places at which it may happen.
static bool IsStaged(const realtimeoperations::MissionsRegistryData& operation,
                     const realtimeoperations::ServerRealTimeOperationObjective& objective) {
  const auto isStagedAt = [&](const std::string& place) {
    return Resources::Exists("templates/events/" + place + "/" + operation.MissionId + ".xml") &&
           std::ranges::any_of(operation.MapName, [&](const auto& mapName) { return HasPlace(mapName, place); });
  };
  return !objective.EventGroups.empty() && std::ranges::all_of(objective.EventGroups, isStagedAt);
}

static bool HasTask(const realtimeoperations::ServerRealTimeOperationObjective& objective) {
  using enum realtimeoperations::TargetStates;
  return std::ranges::any_of(objective.Targets, [](const auto& target) {
    return std::ranges::any_of(target->TargetStates, [](auto state) { return state != None && state != Decoration; });
  });
}

static bool CanBePlayed(const realtimeoperations::MissionsRegistryData& operation,
                        const std::vector<Ptr<realtimeoperations::ServerRealTimeOperationObjective>>& objectives) {
  if (operation.SpawnType == "NO_SPAWN") return true;  // a lesson, which happens at a place of its own
  bool hasTask = false;
  for (const auto& id : operation.Objectives) {
    const auto found = std::ranges::find(objectives, id, [](const auto& objective) { return objective->Identifer; });
    if (found == objectives.end() || !IsStaged(operation, **found)) return false;
    hasTask = hasTask || HasTask(**found);
  }
  return hasTask;
}

bool KnownContent::Includes(const realtimeoperations::MissionsRegistryData& operation,
                            const std::vector<Ptr<realtimeoperations::ServerRealTimeOperationObjective>>& objectives) {
  return Report(operation.MissionId, CanBePlayed(operation, objectives) && Localization::Exists(operation.MissionName) &&
                                         AreUnitsKnown(operation.RequiredUnits) && AreUnitsKnown(operation.MinUnits));
}

}  // namespace vantor::backend
