#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"

namespace vantor::backend::mock {

// The player and the other members of the syndicate lend each other units.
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
  bool IsOwn(const MockUnitLoan& loan) const { return loan.AskedBy == server->State.PlayerStatus.Id; }
  int GetFellow() const;  // one of the other members; 0 if there is none
  MockUnitLoan& Add(int askedBy, const std::string& typeId, int count);
  void Lend(MockUnitLoan& loan, int playerId);
  void AskThePlayer(int fellow);
};

}  // namespace vantor::backend::mock
