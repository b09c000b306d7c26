#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"

namespace vantor::backend::mock {

// Members of the player's syndicate lend the units that the player asks for.
class MockSyndicateUnits : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;
  void FinishTimers() override;

 private:
  bool Ask(const MockRequest& request);
  std::vector<syndicate::CurrentSyndicateUnitRequestsResponseData> GetRequests(const MockRequest& request);
  syndicate::LoadLoansResponseData GetLoans(const MockRequest& request);
  vantor::syndicate::ReturnSyndicateUnitsData Return(const MockRequest& request);
  std::vector<syndicate::SentUnitsResponseData> Send(const MockRequest& request);

  MockUnitLoansData& GetData() const { return server->State.UnitLoans; }
  std::string GetLender() const;  // empty where nobody is there
};

}  // namespace vantor::backend::mock
