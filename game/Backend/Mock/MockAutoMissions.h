#pragma once
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/Mock/MockService.h"

namespace vantor::backend::mock {

// Errands that units run alone.
class MockAutoMissions : public MockService {
 public:
  using MockService::MockService;

  automissions::MissionAcceptResponseData Start(const std::string& typeId);
  bool Cancel(int gameId);  // returns whether the errand existed
  int GetBusyUnits(const std::string& typeId) const;

  void AddEndpoints() override;

 private:
  std::vector<automissions::MissionGamesResponseData::ItemData> GetRunning(const MockRequest& request);
  automissions::MissionClaimResponseData Claim(const MockRequest& request);
  automissions::MissionDeletedResponseData Discard(const MockRequest& request);
  automissions::MissionDeletedFinishedResponseData FinishDiscard(const MockRequest& request);
  std::vector<automissions::LocksResponseData> GetLocks(const MockRequest& request);

  MockErrandsData& GetData() const { return server->State.AutoMissions; }
  const automissions::AutoEventRegistryData& GetMissionType(const MockErrand& errand) const;
  int GetRemainingSeconds(const MockErrand& errand) const;
  int GetCredits(const MockErrand& errand) const;
};

}  // namespace vantor::backend::mock
