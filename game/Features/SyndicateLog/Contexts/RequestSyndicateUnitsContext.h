#pragma once

#include "game/Features/SyndicateLog/Contexts/BaseSyndicateUnitsContext.h"

namespace vantor::backend::syndicate {
struct SyndicateError;
}

namespace vantor::syndicatelog {

// Asks the syndicate for units, one per type.
class RequestSyndicateUnitsContext : public BaseSyndicateUnitsContext {
 public:
  static constexpr const char* RequestUnitsFailedKey = "RequestSyndicateUnits.RequestFailed.Text";

  Property<std::string> MessageText;
  Property<bool> CanRequestUnits;  // a depot is large enough
  Property<int> MinDepotLevel;

  void OnRequestButtonClick();
  void Update(float seconds) override;
  FIELDS(RequestSyndicateUnitsContext, BASE(BaseSyndicateUnitsContext), MessageText, CanRequestUnits, MinDepotLevel, OnRequestButtonClick)

 protected:
  void SetEventListeners() override;
  bool Offers(const syndicate::SyndicateUnitItem& item) const override;
  void OnLimitsChanged() override;

 private:
  void OnAddUnitRequest(const Ptr<SyndicateUnitContext>& cell);
  void OnRemoveUnitRequest(const Ptr<SelectedSyndicateUnitContext>& cell);
  void OnRequestUnitsError(const Ptr<backend::syndicate::SyndicateError>& error);
  void OnConstructionsChanged() { haveConstructionsChanged = true; }

  bool haveConstructionsChanged = true;
};

}  // namespace vantor::syndicatelog
