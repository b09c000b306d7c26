#include "game/Features/Research/Systems/UpgradeCatalogue.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Research/IBackendResearch.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Research/Events/ResearchEventData.h"

namespace vantor::research {

using backend::research::FindAllUpgradesData;
using backend::research::ServerUpgrade;
using backend::research::ServerUpgradeLevel;

void UpgradeCatalogue::Create(const FindAllUpgradesData& progress) {
  for (const auto& type : backend->Research->GetUpgradeTypes()) {
    const auto upgrade = New<UpgradeComponent>();
    upgrade->TypeId = type->TypeId;
    upgrade->Units = type->Units;
    upgrade->RequiredConstructionTypeId = type->RequiredConstructionTypeId;
    for (const auto& level : type->Levels) upgrade->Levels.push_back(CreateLevel(*level, ++upgrade->MaxLevel));
    if (const auto own = FindProgress(progress, type->TypeId)) {
      upgrade->NextLevel = own->NextLevel;
      if (own->RemainingUpgradeTime > 0)
        upgrade->FinishedTimestamp = ServerTime::UnixMilliTimestamp() + static_cast<int64_t>(own->RemainingUpgradeTime * 1000);
    }
    upgrades.push_back({entities->CreateEntity(), upgrade});
    entities->InitEntity(upgrades.back().EntityId, {Ptr<EntityComponent>(upgrade)});
  }
  for (const auto& [entityId, upgrade] : upgrades)
    for (const auto& typeId : upgrade->Units)
      if (const auto* child = GetUpgradeByTypeId(typeId); child && typeId != upgrade->TypeId) upgrade->ChildId = child->EntityId;
}

int UpgradeCatalogue::CreateLevel(const ServerUpgradeLevel& values, int level) {
  const auto component = New<UpgradeLevelComponent>();
  component->Level = level;
  component->DisplayLevel = values.DisplayLevel;
  component->Cost = values.Cost;
  component->TYPCost = values.TYPCost;
  component->REPCost = values.REPCost;
  component->Duration = values.Duration;
  component->VisibleAtResearchLevel = values.VisibleAtResearchLevel;
  component->SortIndex = values.SortIndex;
  component->UnitSettings = New<backend::research::ServerUnitSettings>();
  component->UnitSettings->Settings = values.UnitSettings.Settings;

  const auto lock = New<locking::LockedByConstructionLevelComponent>();
  lock->ConstructionTypeId = backend->ConstructionTypes->GetResearchTypeId();
  lock->RequiredLevel = values.RequiredResearchLevel;

  const int entityId = entities->CreateEntity();
  entities->InitEntity(entityId, std::vector<Ptr<EntityComponent>>{component, New<locking::LockableComponent>(), lock});
  return entityId;
}

Ptr<ServerUpgrade> UpgradeCatalogue::FindProgress(const FindAllUpgradesData& all, const std::string& typeId) {
  const auto found = std::ranges::find(all.Upgrades, typeId, [](const auto& upgrade) { return upgrade->TypeId; });
  return found == all.Upgrades.end() ? nullptr : *found;
}

const Upgrade* UpgradeCatalogue::GetUpgradeByEntityId(int entityId) const {
  const auto found = std::ranges::find(upgrades, entityId, &Upgrade::EntityId);
  return found == upgrades.end() ? nullptr : &*found;
}

const Upgrade* UpgradeCatalogue::GetUpgradeByTypeId(const std::string& typeId) const {
  const auto found = std::ranges::find_if(upgrades, [&](const Upgrade& upgrade) { return upgrade.Component->TypeId == typeId; });
  return found == upgrades.end() ? nullptr : &*found;
}

static const Ptr<ServerUpgradeLevel>& GetNearestLevel(const std::vector<Ptr<ServerUpgradeLevel>>& levels, int level) {
  return levels[std::clamp(level, 1, static_cast<int>(levels.size())) - 1];
}

Ptr<UpgradeLevelComponent> UpgradeCatalogue::GetLevel(const Upgrade& upgrade, int level) const {
  const int entityId = upgrade.Component->GetLevelEntity(level);
  return entityId > 0 ? entities->GetComponent<UpgradeLevelComponent>(entityId) : nullptr;
}

Ptr<UpgradeData> UpgradeCatalogue::GetUpgradeData(const std::string& typeId) const {
  const auto* found = GetUpgradeByTypeId(typeId);
  const auto type = backend->Research->GetUpgradeType(typeId);
  if (!found || !type || type->Levels.empty()) return nullptr;
  const auto& upgrade = *found->Component;
  const auto depot = backend->ConstructionTypes->GetConstructionType(upgrade.RequiredConstructionTypeId);

  const auto data = New<UpgradeData>();
  data->TypeId = typeId;
  data->UpgradeType = type;
  data->CurrentLevelInt = upgrade.GetLevel();
  data->CurrentLevel = GetNearestLevel(type->Levels, data->CurrentLevelInt);
  data->InitialLevel = type->Levels.front();
  data->MaxLevel = type->Levels.back();
  data->FirstDisplayLevel = GetNearestLevel(type->Levels, depot ? depot->VehicleInitLevel : 1)->DisplayLevel;
  for (const auto& crewTypeId : upgrade.Units) {
    const auto* crew = GetUpgradeByTypeId(crewTypeId);
    const auto crewType = backend->Research->GetUpgradeType(crewTypeId);
    if (crewTypeId == typeId || !crew || !crewType || crewType->Levels.empty()) continue;
    data->CurrentUnitLevel = GetNearestLevel(crewType->Levels, std::min(crew->Component->NextLevel - 1, upgrade.MaxLevel));
    break;
  }
  return data;
}

}  // namespace vantor::research
