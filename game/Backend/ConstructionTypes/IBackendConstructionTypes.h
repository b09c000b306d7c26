#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/ConstructionTypes/ServerConstructionType.h"

namespace vantor::backend::constructiontypes {

// The catalogue of building types.
class IBackendConstructionTypes : public Object {
 public:
  // Both are empty before Init.
  virtual const std::vector<Ptr<ServerConstructionType>>& GetConstructionTypes() const = 0;  // what the player can have
  // Also what came after this client, and only stands on a map.
  virtual const std::vector<Ptr<ServerConstructionType>>& GetAllConstructionTypes() const = 0;
  virtual std::string GetDepotTypeIdPrefix() const = 0;
  virtual std::string GetHeadquarterTypeId() const = 0;
  virtual std::string GetResearchTypeId() const = 0;
  virtual std::string GetStreetTypeId() const = 0;
  // Of all types. Null if nothing matches; both throw before Init.
  virtual Ptr<ServerConstructionType> GetConstructionForUnit(const std::string& vehicleTypeId) const = 0;
  virtual Ptr<ServerConstructionType> GetConstructionType(const std::string& typeId) const = 0;
  virtual void Init(OnSuccess<> onSuccess, OnError onError) = 0;
  virtual bool IsDepotType(const std::string& typeId) const = 0;
};

}  // namespace vantor::backend::constructiontypes
