#pragma once
#include "game/Features/SyndicateLog/Contexts/BaseSyndicateUnitsContext.h"

namespace vantor::syndicatelog {

class LogItemContext;

// Lends a member some of the units that were asked for.
class ShareSyndicateUnitsContext : public BaseSyndicateUnitsContext {
 public:
  static constexpr const char* RequestOutdatedKey = "ShareSyndicateUnits.RequestOutdated.Text";

  Property<std::string> UserName;
  Property<int> CountRequestedUnits;

  void Reset(const LogItemContext& request);
  void OnSendButtonClick();
  FIELDS(ShareSyndicateUnitsContext, BASE(BaseSyndicateUnitsContext), UserName, CountRequestedUnits, OnSendButtonClick)

 protected:
  void SetEventListeners() override;

 private:
  void OnAddUnitToShare(const Ptr<SyndicateUnitContext>& cell);
  void OnRemoveUnitToShare(const Ptr<SelectedSyndicateUnitContext>& cell);

  std::string requestId;
};

}  // namespace vantor::syndicatelog
