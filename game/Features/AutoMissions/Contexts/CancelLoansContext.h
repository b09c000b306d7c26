#pragma once
#include "game/Features/AutoMissions/Contexts/RequiredUnitContext.h"
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::automissions {

// Units that the player lent and may want back.
class CancelLoansContext : public GameContext {
 public:
  Property<Ptr<units::Loan>> LoanData;
  Property<std::string> GivenToPlayerName;
  Property<float> TimeDuration, TimeRemaining, TimePercentage;  // seconds
  Collection<Ptr<RequiredUnitContext>> RequiredUnits;
  Property<bool> Running, Selected, IsButtonEnabled{true};
  Property<std::string> BackgroundSprite;
  FIELDS(CancelLoansContext, BASE(GameContext), LoanData, GivenToPlayerName, TimeDuration, TimeRemaining, TimePercentage, RequiredUnits,
         Running, Selected, IsButtonEnabled, BackgroundSprite)
};

}  // namespace vantor::automissions
