#include "game/Backend/RealTimeOperations/RealTimeEventTypeUtil.h"

#include "game/Shell/GameBehaviour.h"

namespace vantor::backend::realtimeoperations {

bool RealTimeEventTypeUtil::IsShowable(RealTimeEventType type) {
  const auto accountIsAtLeast = [](shell::AccountVersion version) {
    return shell::GameBehaviour::Instance && shell::GameBehaviour::Instance->AccountVersionNumber >= static_cast<int>(version);
  };
  if (type == RealTimeEventType::Oktoberfest) return accountIsAtLeast(shell::AccountVersion::OKTOBERFEST_2018);
  if (type > RealTimeEventType::Bankrobbery) return accountIsAtLeast(shell::AccountVersion::XMAS_2018);
  return type >= RealTimeEventType::PersonInjury;
}

}  // namespace vantor::backend::realtimeoperations
