#include "game/Backend/KnownContent.h"

#include "engine/Graphics/ModelLibrary.h"
#include "engine/Graphics/Pictures.h"
#include "engine/Storage/Resources.h"
#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/AutoMissions/AutoEventRegistryData.h"
#include "game/Backend/ConstructionTypes/BuildingData.h"
#include "game/Backend/RealTimeOperations/MissionsRegistryData.h"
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

bool KnownContent::Includes(const automissions::AutoEventRegistryData& errand) {
  return Report(errand.Identifier, Localization::Exists(errand.Identifier) && AreUnitsKnown(errand.RequiredUnits));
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

// Lessons happen at a place of their own. All others are staged at one that several operations share.
static bool IsStaged(const realtimeoperations::MissionsRegistryData& operation) {
  const auto staging = "/" + operation.MissionId + ".xml";
  return operation.SpawnType == "NO_SPAWN" ||
         std::ranges::any_of(Resources::List("templates/events"), [&](const auto& file) { return file.ends_with(staging); });
}

bool KnownContent::Includes(const realtimeoperations::MissionsRegistryData& operation) {
  return Report(operation.MissionId, IsStaged(operation) && Localization::Exists(operation.MissionName) &&
                                         AreUnitsKnown(operation.RequiredUnits) && AreUnitsKnown(operation.MinUnits));
}

}  // namespace vantor::backend
