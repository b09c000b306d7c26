#include "game/Backend/Research/ServerResearch.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/KnownContent.h"

namespace vantor::backend::research {

// The responses do not say what was upgraded.
static OnSuccess<Ptr<UpgradeResponseData>> WithTypeId(const std::string& typeId, OnSuccess<Ptr<UpgradeResponseData>> onSuccess) {
  return [=](const Ptr<UpgradeResponseData>& response) {
    response->TypeId = typeId;
    onSuccess(response);
  };
}

void ServerResearch::Upgrade(const std::string& typeId, bool useEmeralds, OnSuccess<Ptr<UpgradeResponseData>> onSuccess, OnError onError) {
  backend->Change("hq/develop", {{"identifier", typeId}, {"use_emeralds", useEmeralds}}, WithTypeId(typeId, onSuccess), onError);
}

void ServerResearch::FinishUpgrade(const std::string& typeId, OnSuccess<Ptr<UpgradeResponseData>> onSuccess, OnError onError) {
  // Asked again, it could pay for the next level, if another device has begun that meanwhile.
  backend->Change("hq/complete", {{"identifier", typeId}}, WithTypeId(typeId, onSuccess), onError);
}

void ServerResearch::FindAll(OnSuccess<Ptr<FindAllUpgradesData>> onSuccess, OnError onError) {
  backend->GameRegistry->GetOrDefault<std::vector<ServerUpgradeData>>(
      "vehicles",
      [=, this](const std::vector<ServerUpgradeData>& vehicles) {
        vehicleInfos.clear();
        for (const auto& vehicle : vehicles) {
          if (!KnownContent::IncludesUnit(vehicle.Identifier)) continue;
          const auto& info = vehicleInfos.emplace_back(New<ServerVehicleInfo>());
          info->TypeId = vehicle.Identifier;
          for (const auto& unit : vehicle.Units)
            if (KnownContent::IncludesUnit(unit.Identifier)) info->Units.push_back(unit.Identifier);
        }
        FindUpgradeTypes([=, this] { FindUpgrades(onSuccess, onError); });
      },
      backend->DefaultError(MessageErrorCodes::BACKEND_GET_REGISTRY));
}

void ServerResearch::FindUpgradeTypes(std::function<void()> onFound) {
  backend->GameRegistry->GetOrDefault<std::vector<ServerForcesData>>(
      "forces",
      [=, this](const std::vector<ServerForcesData>& forces) {
        upgradeTypes.clear();
        for (const auto& force : forces)
          if (KnownContent::IncludesUnit(force.Identifier)) upgradeTypes.push_back(CreateUpgradeType(force));
        onFound();
      },
      backend->DefaultError(MessageErrorCodes::BACKEND_GET_REGISTRY));
}

// The vehicle itself, or the first that has the unit in its crew.
Ptr<ServerVehicleInfo> ServerResearch::FindVehicleOf(const std::string& forceId) const {
  if (auto vehicle = GetVehicleInfo(forceId)) return vehicle;
  for (const auto& vehicle : vehicleInfos)
    if (std::ranges::count(vehicle->Units, forceId) > 0) return vehicle;
  return nullptr;
}

Ptr<ServerUpgradeType> ServerResearch::CreateUpgradeType(const ServerForcesData& force) const {
  auto type = New<ServerUpgradeType>();
  type->TypeId = force.Identifier;
  if (const auto vehicle = FindVehicleOf(force.Identifier)) {
    if (const auto depot = backend->ConstructionTypes->GetConstructionForUnit(vehicle->TypeId))
      type->RequiredConstructionTypeId = depot->TypeId;
    type->Units = vehicle->Units;
  }
  type->Units.push_back(force.Identifier);
  for (const auto& data : force.Levels) {
    const auto& level = type->Levels.emplace_back(New<ServerUpgradeLevel>());
    level->DisplayLevel = data.DisplayLevel;
    level->Cost = data.CostCredits;
    level->TYPCost = data.CostTYP;
    level->REPCost = data.CostREP;
    level->Duration = data.BuildTime;
    level->RequiredResearchLevel = data.AvailableFromDevLevel;
    level->UnitSettings.Settings = data.Settings;
    level->VisibleAtResearchLevel = data.VisibleFromDevLevel;
    level->CallinCost = data.CallinCost;
    level->AERewardCrFactor = data.AERewardCrFactor;
    level->SortIndex = data.ShopPosition;
  }
  return type;
}

void ServerResearch::FindUpgrades(OnSuccess<Ptr<FindAllUpgradesData>> onSuccess, OnError onError) {
  backend->Read<std::vector<ServerUnitData>>(
      "hq/units", {{"personnel", true}},
      [=, this](const std::vector<ServerUnitData>& vehicles) {
        auto response = New<FindAllUpgradesData>();
        unitCounts.clear();
        for (const auto& vehicle : vehicles) {
          unitCounts[vehicle.Identifier] = vehicle.DepotSlots;
          // A crew is always trained for its vehicle's next level.
          const auto add = [&](const auto& unit) {
            const auto& upgrade = response->Upgrades.emplace_back(New<ServerUpgrade>());
            upgrade->NextLevel = vehicle.VehicleLevel + 1;
            upgrade->RemainingUpgradeTime = unit.IsUpgradeScheduled() ? static_cast<float>(unit.Eta) : 0;
            upgrade->TypeId = unit.Identifier;
          };
          add(vehicle);
          for (const auto& person : vehicle.Personal) add(person);
        }
        onSuccess(response);
      },
      onError);
}

Ptr<ServerUpgradeType> ServerResearch::GetUpgradeType(const std::string& typeId) const {
  const auto found = std::ranges::find(upgradeTypes, typeId, [](const auto& type) { return type->TypeId; });
  return found == upgradeTypes.end() ? nullptr : *found;
}

Ptr<ServerVehicleInfo> ServerResearch::GetVehicleInfo(const std::string& typeId) const {
  const auto found = std::ranges::find(vehicleInfos, typeId, [](const auto& vehicle) { return vehicle->TypeId; });
  return found == vehicleInfos.end() ? nullptr : *found;
}

int ServerResearch::GetUnitCount(const std::string& vehicleTypeId) const {
  const auto found = unitCounts.find(vehicleTypeId);
  return found == unitCounts.end() ? 0 : found->second;
}

}  // namespace vantor::backend::research
