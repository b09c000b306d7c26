/*
 * Declares a service whose handlers each take a request and return the data for its answer, from
 * starting an operation through calling units to finishing, aborting or skipping it. They keep no
 * data in the object: the state they share is the server's State.Operations, reached through
 * GetData.
 */
#pragma once
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"

namespace vantor::backend::mock {

// The operations that the player leads: calling units to them, and their rewards.
class MockOperations : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;

 private:
  using MissionsRegistryData = realtimeoperations::MissionsRegistryData;
  using MissionCompleteResponseData = realtimeoperations::MissionCompleteResponseData;
  using Texts = std::map<std::string, std::string>;

  automissions::MissionAcceptResponseData Start(const MockRequest& request);
  std::map<std::string, int> GetFastAlarm(const realtimeoperations::MissionsRegistryData& mission) const;
  realtimeoperations::UnitCallInResponseData CallUnits(const MockRequest& request);
  MissionCompleteResponseData Finish(const MockRequest& request);
  bool Abort(const MockRequest& request);
  bool Skip(const MockRequest& request);
  Texts GetMedals(const MockRequest& request);
  Texts GetRepeats(const MockRequest& request);

  // Const, yet it hands out a writable reference, because the state belongs to the server and not
  // to this object. Const helpers can therefore still change what is saved.
  MockOperationsData& GetData() const { return server->State.Operations; }
  const MissionsRegistryData& GetRunning(const MockRequest& request) const;
  int GetReward(const MissionsRegistryData& mission, const char* type) const;
  int GetLeagueBonus(const std::string& type) const;
  void Count(const MockRequest& request, const MissionCompleteResponseData& result);
};

}  // namespace vantor::backend::mock
