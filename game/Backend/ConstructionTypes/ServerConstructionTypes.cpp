#include "game/Backend/ConstructionTypes/ServerConstructionTypes.h"

#include "game/Backend/ConstructionTypes/TileList.h"
#include "game/Backend/KnownContent.h"
#include "game/Backend/Settings/GameRegistrySettingsData.h"

namespace vantor::backend::constructiontypes {

using settings::GameRegistrySettingsData;

Ptr<ServerConstructionType> ServerConstructionTypes::Find(std::string ServerConstructionType::* id, const std::string& wanted) const {
  if (!isInitialized) throw InvalidOperationError("Construction types have not been cached yet. Call FindAll first.");
  for (const auto& type : allTypes)
    if ((*type).*id == wanted) return type;
  return nullptr;
}

Ptr<ServerConstructionType> ServerConstructionTypes::GetConstructionForUnit(const std::string& vehicleTypeId) const {
  return Find(&ServerConstructionType::UnitTypeId, vehicleTypeId);
}

Ptr<ServerConstructionType> ServerConstructionTypes::GetConstructionType(const std::string& typeId) const {
  return Find(&ServerConstructionType::TypeId, typeId);
}

void ServerConstructionTypes::Init(OnSuccess<> onSuccess, OnError onError) {
  backend->GameRegistry->GetOrDefault<GameRegistrySettingsData>(
      "settings",
      [=, this](const GameRegistrySettingsData& settings) {
        headquarterTypeId = settings.General.HeadQuarterTypeId;
        researchTypeId = settings.General.ResearchTypeId;
        backend->GameRegistry->GetOrDefault<std::vector<BuildingData>>(
            "buildings",
            [=, this](const std::vector<BuildingData>& buildings) {
              knownTypes.clear();
              allTypes.clear();
              for (const auto& building : buildings) {
                if (building.BaseData.TypeId.empty()) continue;
                const auto& type = allTypes.emplace_back(Create(building));
                if (KnownContent::Includes(building)) {
                  knownTypes.push_back(type);
                  continue;
                }
                type->UnitTypeId.clear();   // its vehicles can't be sent out
                type->CanBeStored = false;  // the inventory couldn't show it
              }
              isInitialized = true;
              onSuccess();
            },
            onError);
      },
      onError);
}

Ptr<ServerConstructionType> ServerConstructionTypes::Create(const BuildingData& building) const {
  const auto& base = building.BaseData;
  auto type = New<ServerConstructionType>();
  type->VehicleInitLevel = base.VehicleInitLevel;
  type->CanBeStored = base.AllowInventory;
  type->Demolition = building.DemolitionData;
  type->HqLevelVisible = base.HqLevelVisible;
  type->SortIndex = base.ShopPosition;
  type->Tiles = ConvertToTileList(base.Shape);
  type->TypeId = base.TypeId;
  type->Unique = !base.AllowMultiple;
  type->UnitTypeId = base.UnitTypeId;
  for (const auto& data : building.Levels) {
    auto& level = type->Levels.emplace_back();
    level.Cost = data.CostCredits;
    level.InflationCost = data.CreditsInflation;
    level.EmCost = data.CostEMeralds;
    level.TYPCost = data.CostTYP;
    level.REPCost = data.CostREP;
    level.Duration = static_cast<float>(data.BuildTime);
    level.RequiredConstruction = headquarterTypeId;
    level.RequiredConstructionLevel = data.RequiredHqLevel;
    level.RequiredPlayerLevel = data.RequiredPlayerLevel;
    level.RequiredObjectiveType = data.RequiredObjectiveType;
    level.RequiredObjectiveCount = data.RequiredObjectiveCount;
    level.UnitCount = data.UnitCount;
    level.CreditsBuffer = data.MaxCredits;
    level.CreditsPerHour = data.CreditsPerHour;
  }
  if (type->Levels.empty()) type->Levels.emplace_back();  // for what may stand on a map
  return type;
}

}  // namespace vantor::backend::constructiontypes
