#include "game/Backend/Mock/MockUnits.h"

#include "game/Backend/Mock/MockAutoMissions.h"

namespace vantor::backend::mock {

void MockUnits::AddEndpoints() { server->Serve("hq/units", this, &MockUnits::GetUnits); }

std::string MockUnits::GetVehicle(const std::string& typeId) const {
  for (const auto& vehicle : server->GameData.Vehicles)
    for (const auto& member : vehicle.Units)
      if (member.Identifier == typeId) return vehicle.Identifier;
  return typeId;
}

int MockUnits::GetExistingUnits(const std::string& typeId) const {
  int units = 0;
  for (const auto& [id, depot] : server->State.Constructions.Constructions) {
    const auto* type = server->GameData.FindBuilding(depot.TypeId);
    const auto* level = server->GameData.FindBuildingLevel(depot.TypeId, depot.Level);
    if (level && type->BaseData.UnitTypeId == typeId && !depot.IsInventory) units += level->UnitCount;
  }
  return units;
}

int MockUnits::GetFreeUnits(const std::string& typeId) const {
  int units = GetExistingUnits(typeId) - server->AutoMissions->GetBusyUnits(typeId);
  for (const auto& loan : server->State.UnitLoans.Loans)
    if (loan.LentBy == server->State.PlayerStatus.Id && loan.TypeId == typeId) units -= loan.Count;
  return units;
}

int MockUnits::GetBorrowedUnits(const std::string& typeId) const {
  int units = 0;
  for (const auto& loan : server->State.UnitLoans.Loans)
    if (loan.AskedBy == server->State.PlayerStatus.Id && loan.LentBy != 0 && loan.TypeId == typeId) units += loan.Count;
  return units;
}

int MockUnits::GetLevel(const std::string& typeId) const {
  const auto vehicle = GetVehicle(typeId);
  const auto researched = server->State.Research.find(vehicle);
  if (researched != server->State.Research.end()) return researched->second.Level;
  const auto depot = std::ranges::find(server->GameData.Buildings, vehicle, [](const auto& type) { return type.BaseData.UnitTypeId; });
  return depot == server->GameData.Buildings.end() ? 1 : std::max(depot->BaseData.VehicleInitLevel, 1);
}

const research::ServerForceLevelData& MockUnits::GetLevelData(const std::string& typeId) const {
  const auto* force = server->GameData.FindForce(typeId);
  if (!force || force->Levels.empty()) throw MockRefusal("1", "There is no unit of type ", typeId, ".");
  return force->Levels[std::min<size_t>(GetLevel(typeId), force->Levels.size()) - 1];
}

std::vector<research::ServerUnitData> MockUnits::GetUnits(const MockRequest&) {
  std::vector<research::ServerUnitData> answer;
  for (const auto& vehicle : server->GameData.Vehicles) {
    const int slots = GetExistingUnits(vehicle.Identifier);
    if (slots == 0) continue;
    auto& unit = answer.emplace_back();
    unit.Identifier = vehicle.Identifier;
    unit.VehicleLevel = GetLevel(vehicle.Identifier);
    unit.DepotSlots = slots;
    unit.BusyUnits = server->AutoMissions->GetBusyUnits(vehicle.Identifier);
    const auto researched = server->State.Research.find(vehicle.Identifier);
    if (researched != server->State.Research.end() && researched->second.ReadyAt > 0) {
      unit.UpgradeScheduled = 1;
      unit.Eta = server->GetSecondsUntil(researched->second.ReadyAt) + 1;
    }
    for (const auto& member : vehicle.Units) {
      auto& person = unit.Personal.emplace_back();
      person.Identifier = member.Identifier;
      person.Level = unit.VehicleLevel;
    }
  }
  return answer;
}

}  // namespace vantor::backend::mock
