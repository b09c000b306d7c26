#pragma once
#include "game/Features/AutoMissions/Contexts/SelectableCardContext.h"
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::automissions {

// Units that the player lent and may want back.
class CancelLoansContext : public SelectableCardContext {
 public:
  CancelLoansContext() = default;
  CancelLoansContext(AbstractAutoMissionsContext* list, Ptr<units::Loan> loan);

  Ptr<units::Loan> LoanData;
  Property<std::string> GivenToPlayerName;
  Property<float> TimeDuration, TimeRemaining, TimePercentage;  // seconds

  void Update(float seconds) override;
  void OnSelect();
  void OnFinish();
  FIELDS(CancelLoansContext, BASE(SelectableCardContext), GivenToPlayerName, TimeDuration, TimeRemaining, TimePercentage, OnSelect,
         OnFinish)

 private:
  void ReadTime();

  Ref<AbstractAutoMissionsContext> parentContext;
};

}  // namespace vantor::automissions
