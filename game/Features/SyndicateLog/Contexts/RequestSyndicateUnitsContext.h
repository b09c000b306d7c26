#pragma once
#include <set>

#include "game/Features/SyndicateLog/Contexts/BaseSyndicateUnitsContext.h"

namespace vantor::backend::syndicate {
struct SyndicateError;
}
namespace vantor::constructions {
struct ConstructionAddedData;
struct ConstructionRemovedData;
}  // namespace vantor::constructions

namespace vantor::syndicatelog {

// Asks the syndicate for units, one of a type.
class RequestSyndicateUnitsContext : public BaseSyndicateUnitsContext {
 public:
  static constexpr const char* RequestUnitsFailedKey = "RequestSyndicateUnits.RequestFailed.Text";

  Property<std::string> MessageText;
  Property<bool> CanRequestUnits;  // a depot is large enough
  Property<int> MinDepotLevel;

  void OnRequestButtonClick();
  FIELDS(RequestSyndicateUnitsContext, BASE(BaseSyndicateUnitsContext), MessageText, CanRequestUnits, MinDepotLevel, OnRequestButtonClick)

 protected:
  void SetEventListeners() override;
  bool Offers(const syndicate::SyndicateUnitItem& item) const override;
  void OnLimitsChanged() override;

 private:
  void OnAddUnitRequest(const Ptr<SyndicateUnitContext>& cell);
  void OnRemoveUnitRequest(const Ptr<SelectedSyndicateUnitContext>& cell);
  void OnRequestUnitsError(const Ptr<backend::syndicate::SyndicateError>& error);
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void UpdateCanRequestUnits();

  std::set<int> depots;  // entity ids
};

}  // namespace vantor::syndicatelog
