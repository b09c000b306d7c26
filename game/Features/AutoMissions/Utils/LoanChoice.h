#pragma once
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::automissions {

// The loans that bring back at least so many units with the least total of remaining time; of equal sets the one with the earlier
// loans. Empty if all of them together are not enough.
std::vector<Ptr<units::Loan>> FindBestCombinationOfLoans(int missingCount, const std::vector<Ptr<units::Loan>>& loans);

// The emeralds for which a loan ends now.
int GetReturnPrice(const units::Loan& loan);

}  // namespace vantor::automissions
