#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Backend/Syndicate/SyndicateResponses.h"
#include "game/Features/Syndicate/Data/SyndicateUnitItem.h"
#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::syndicatelog {

// Keeps the units that members lend each other in the player's counts, and asks for, sends and takes back units.
class SyndicateUnitsSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(SyndicateUnitsSystem, BASE(BackendSystem))

 private:
  using LoansAnswer = backend::syndicate::LoadLoansResponseData;
  using Loans = std::vector<Ptr<units::Loan>>;

  void OnAvailableUnitsChanged(int entityId);
  void UpdateLimits();

  void OnLoadLoans();
  void OnLoadLoansCompleted(const Ptr<LoansAnswer>& answer);
  void OnLoadLoansFailed();
  void ResetLoanCounts();
  Loans ReadLoans(const std::vector<LoansAnswer::Details>& entries);
  void AddLoansToLog();

  void OnRequestUnits(const Ptr<syndicate::RequestSyndicateUnitsData>& request);
  void OnRequestUnitsCompleted(const Ptr<syndicate::RequestSyndicateUnitsData>& request);
  void OnLogItemsUpdate();
  void OnLoadRequests(bool ownOnly);
  void OnLoadRequestsCompleted(std::optional<bool> ownOnly,
                               const std::vector<Ptr<backend::syndicate::CurrentSyndicateUnitRequestsResponseData>>& requests);

  void OnSendUnits(const Ptr<syndicate::SentSyndicateUnitsData>& sent);
  void OnSendUnitsCompleted(const std::vector<Ptr<backend::syndicate::SentUnitsResponseData>>& sent);
  void ReloadAll();
  void OnRefused();
  void OnReturnUnits(int loanId);
  void OnReturnUnitsCompleted(const Ptr<syndicate::ReturnSyndicateUnitsData>& returned);
  void ChangeLentCount(const std::string& typeId, int change);
  void Track(const char* group, const std::string& typeId, int count);

  int playerEntityId = 0;
  Ptr<units::AvailableUnitsComponent> availableUnits;  // null until the player's units are known
  Ptr<units::LoanUnitsComponent> loanUnits;            // null until the first loans have arrived
  Ptr<LoansAnswer> earlyLoans;                         // arrived before the player's units
  std::map<std::string, int> allRequestedUnits;        // by type, in the player's open requests
  std::map<std::string, Ptr<syndicate::SyndicateUnitItem>> unitsDict;
  int64_t nextUpdateUnixTimeStamp = 0;  // when the first loan ends, or a failed reading is tried again; 0 without either
};

}  // namespace vantor::syndicatelog
