#pragma once
#include "game/Backend/Mock/MockService.h"

namespace vantor::backend::mock {

// The units that the player's depots provide, and their research.
class MockUnits : public MockService {
 public:
  using MockService::MockService;

  int GetFreeUnits(const std::string& typeId) const;  // neither on an errand nor lent
  int GetBorrowedUnits(const std::string& typeId) const;
  int GetExistingUnits(const std::string& typeId) const;
  int GetLevel(const std::string& typeId) const;  // for a vehicle or a member of its crew
  // The unit's data at its research level; throws for an unknown type.
  const research::ServerForceLevelData& GetLevelData(const std::string& typeId) const;
  std::string GetVehicle(const std::string& typeId) const;  // the type itself, or the vehicle whose crew it belongs to

  void AddEndpoints() override;

 private:
  std::vector<research::ServerUnitData> GetUnits(const MockRequest& request);
};

}  // namespace vantor::backend::mock
