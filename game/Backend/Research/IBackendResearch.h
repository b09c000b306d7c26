#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/Data/ServerUpgradeType.h"

namespace vantor::backend::research {

struct ServerVehicleInfo : Object {
  std::string TypeId;
  std::vector<std::string> Units;  // its crew
};

// Where the player's research of one unit type stands.
struct ServerUpgrade : Object {
  int NextLevel = 0;               // the level that the next research reaches
  float RemainingUpgradeTime = 0;  // seconds; 0 while none runs
  std::string TypeId;
  FIELDS(ServerUpgrade, NextLevel, RemainingUpgradeTime, TypeId)
};

struct FindAllUpgradesData : Object {
  std::vector<Ptr<ServerUpgrade>> Upgrades;
};

struct UpgradeResponseData : Object {
  std::string TypeId;
  int Level = 0;
  int64_t ValidFrom = 0;
  int EmeraldsPaid = 0;
  int TYPPaid = 0;
  FIELDS(UpgradeResponseData, KEY(Level, "level"), KEY(ValidFrom, "valid_from"), KEY(EmeraldsPaid, "em_paid"), KEY(TYPPaid, "typ_paid"))
};

class IBackendResearch : public Object {
 public:
  virtual const std::vector<Ptr<ServerUpgradeType>>& GetUpgradeTypes() const = 0;                 // empty before FindAll
  virtual void FindAll(OnSuccess<Ptr<FindAllUpgradesData>> onSuccess, OnError onError) = 0;       // also reads the types
  virtual void FindUpgrades(OnSuccess<Ptr<FindAllUpgradesData>> onSuccess, OnError onError) = 0;  // once the types are known
  virtual void FinishUpgrade(const std::string& typeId, OnSuccess<Ptr<UpgradeResponseData>> onSuccess, OnError onError) = 0;
  virtual Ptr<ServerUpgradeType> GetUpgradeType(const std::string& typeId) const = 0;  // this and the next return null if not found
  virtual Ptr<ServerVehicleInfo> GetVehicleInfo(const std::string& typeId) const = 0;
  virtual int GetUnitCount(const std::string& vehicleTypeId) const = 0;  // in the player's depots, as the server counts them
  virtual void Upgrade(const std::string& typeId, bool useEmeralds, OnSuccess<Ptr<UpgradeResponseData>> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::research
