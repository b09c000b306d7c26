#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Research/IBackendResearch.h"
#include "game/Backend/Research/ResearchRegistryData.h"

namespace vantor::backend::research {

class ServerResearch : public ServerService<IBackendResearch> {
 public:
  using ServerService::ServerService;

  const std::vector<Ptr<ServerUpgradeType>>& GetUpgradeTypes() const override { return upgradeTypes; }
  void FindAll(OnSuccess<Ptr<FindAllUpgradesData>> onSuccess, OnError onError) override;
  void FindUpgrades(OnSuccess<Ptr<FindAllUpgradesData>> onSuccess, OnError onError) override;
  void FinishUpgrade(const std::string& typeId, OnSuccess<Ptr<UpgradeResponseData>> onSuccess, OnError onError) override;
  Ptr<ServerUpgradeType> GetUpgradeType(const std::string& typeId) const override;
  Ptr<ServerVehicleInfo> GetVehicleInfo(const std::string& typeId) const override;
  int GetUnitCount(const std::string& vehicleTypeId) const override;
  void Upgrade(const std::string& typeId, bool useEmeralds, OnSuccess<Ptr<UpgradeResponseData>> onSuccess, OnError onError) override;

 private:
  void FindUpgradeTypes(std::function<void()> onFound);
  Ptr<ServerVehicleInfo> FindVehicleOf(const std::string& forceId) const;
  Ptr<ServerUpgradeType> CreateUpgradeType(const ServerForcesData& force) const;

  std::vector<Ptr<ServerUpgradeType>> upgradeTypes;
  std::vector<Ptr<ServerVehicleInfo>> vehicleInfos;
  std::map<std::string, int> unitCounts;
};

}  // namespace vantor::backend::research
