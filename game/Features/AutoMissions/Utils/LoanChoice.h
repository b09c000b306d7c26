#pragma once
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::automissions {

// The loans that bring back at least this many units with the least total remaining time; ties go to the earlier loans. Empty if all of
// them together are not enough.
std::vector<Ptr<units::Loan>> FindBestCombinationOfLoans(int missingCount, const std::vector<Ptr<units::Loan>>& loans);

// The price in emeralds of ending a loan now.
int GetReturnPrice(const units::Loan& loan);

}  // namespace vantor::automissions
