#include "game/Features/AutoMissions/Contexts/CancelLoansContext.h"

#include "game/Features/AutoMissions/Contexts/AbstractAutoMissionsContext.h"
#include "game/Features/AutoMissions/Utils/LoanChoice.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"

namespace vantor::automissions {

CancelLoansContext::CancelLoansContext(AbstractAutoMissionsContext* list, Ptr<units::Loan> loan)
    : LoanData(std::move(loan)), GivenToPlayerName(LoanData->PlayerName), parentContext(list) {
  RequiredUnits.Add(New<RequiredUnitContext>(LoanData->UnitId, LoanData->UnitCount));
  ReadTime();
}

void CancelLoansContext::Update(float) { ReadTime(); }

void CancelLoansContext::ReadTime() {
  TimeDuration = static_cast<float>(LoanData->TimeDuration());
  TimeRemaining = static_cast<float>(LoanData->TimeRemaining());
  TimePercentage = GetShareDone(TimeRemaining, TimeDuration);
  Running = TimeRemaining > 0;
}

void CancelLoansContext::OnSelect() { parentContext->OnSelect(Ptr(this)); }

void CancelLoansContext::OnFinish() {
  currency::ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.ReturnUnits.Question", "ConfirmEmeraldsAction.Title", [loan = LoanData] { return GetReturnPrice(*loan); },
      NewEvent(syndicatelog::SyndicateLogUIEvent::ReturnUnits, LoanData->LoanId));
}

}  // namespace vantor::automissions
