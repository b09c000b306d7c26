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
  struct RunningErrand : Object {
    int Id = 0;
    std::string Type = "auto";
    std::string Identifier;
    int RunningSeconds = 0;
    std::string BoosterFactor;
    FIELDS(RunningErrand, Id, KEY(Type, "game_type"), KEY(Identifier, "mission_identifier"), KEY(RunningSeconds, "running_sec"),
           KEY(BoosterFactor, "booster_factor"))
  };
  struct Lock : Object {
    std::string Category = "ae";
    int Age = 0;  // seconds since it began
    int Eta = 0;  // seconds until it ends
    FIELDS(Lock, KEY(Category, "cat"), KEY(Age, "age"), KEY(Eta, "eta"))
  };

  std::vector<RunningErrand> GetRunning(const MockRequest& request);
  automissions::MissionClaimResponseData Claim(const MockRequest& request);
  automissions::MissionDeletedResponseData Discard(const MockRequest& request);
  automissions::MissionDeletedFinishedResponseData FinishDiscard(const MockRequest& request);
  std::vector<Lock> GetLocks(const MockRequest& request);

  MockErrandsData& GetData() const { return server->State.AutoMissions; }
  const automissions::AutoEventRegistryData& GetMissionType(const MockErrand& errand) const;
  int GetRemainingSeconds(const MockErrand& errand) const;
  int GetCredits(const MockErrand& errand) const;
};

}  // namespace vantor::backend::mock
