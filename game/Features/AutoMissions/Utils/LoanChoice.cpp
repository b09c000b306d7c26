#include "game/Features/AutoMissions/Utils/LoanChoice.h"

#include "game/Backend/Shop/CurrencyUtils.h"

namespace vantor::automissions {

std::vector<Ptr<units::Loan>> FindBestCombinationOfLoans(int missingCount, const std::vector<Ptr<units::Loan>>& loans) {
  constexpr size_t mostLoans = 30;
  if (loans.size() > mostLoans || missingCount < 1) return {};

  // best[n] is the cheapest set so far that covers n units: its time, and a bit for each of its loans.
  using Choice = std::pair<int64_t, uint32_t>;
  std::vector<std::optional<Choice>> best(missingCount + 1);
  best[0] = Choice();
  for (size_t i = 0; i < loans.size(); ++i)
    for (int covered = missingCount; covered > 0; --covered) {
      const auto rest = best[std::clamp(covered - loans[i]->UnitCount, 0, covered)];
      if (!rest) continue;
      const Choice choice(rest->first + loans[i]->TimeRemaining(), rest->second | 1u << i);
      if (!best[covered] || choice < *best[covered]) best[covered] = choice;
    }

  std::vector<Ptr<units::Loan>> chosen;
  for (size_t i = 0; best.back() && i < loans.size(); ++i)
    if (best.back()->second & 1u << i) chosen.push_back(loans[i]);
  return chosen;
}

int GetReturnPrice(const units::Loan& loan) {
  return backend::shop::CurrencyUtils::GetEmeraldCosts(static_cast<float>(loan.TimeRemaining())) * loan.UnitCount;
}

}  // namespace vantor::automissions
