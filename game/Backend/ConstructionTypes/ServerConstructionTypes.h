#pragma once
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend::constructiontypes {

class ServerConstructionTypes : public ServerService<IBackendConstructionTypes> {
 public:
  using ServerService::ServerService;

  const std::vector<Ptr<ServerConstructionType>>& GetConstructionTypes() const override { return knownTypes; }
  const std::vector<Ptr<ServerConstructionType>>& GetAllConstructionTypes() const override { return allTypes; }
  std::string GetDepotTypeIdPrefix() const override { return "B_DEPOT_"; }
  std::string GetHeadquarterTypeId() const override { return headquarterTypeId; }
  std::string GetResearchTypeId() const override { return researchTypeId; }
  std::string GetStreetTypeId() const override { return "D_STREET_01"; }
  Ptr<ServerConstructionType> GetConstructionForUnit(const std::string& vehicleTypeId) const override;
  Ptr<ServerConstructionType> GetConstructionType(const std::string& typeId) const override;
  void Init(OnSuccess<> onSuccess, OnError onError) override;
  bool IsDepotType(const std::string& typeId) const override { return typeId.starts_with(GetDepotTypeIdPrefix()); }

 private:
  Ptr<ServerConstructionType> Find(std::string ServerConstructionType::* id, const std::string& wanted) const;
  Ptr<ServerConstructionType> Create(const BuildingData& building) const;

  bool isInitialized = false;
  std::vector<Ptr<ServerConstructionType>> knownTypes, allTypes;
  std::string headquarterTypeId;
  std::string researchTypeId;
};

}  // namespace vantor::backend::constructiontypes
