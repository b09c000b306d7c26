#pragma once
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"

namespace vantor::constructions {

// The credits that wait in a depot.
struct DepotReward {
  static float GetBuffer(const upgrading::ConstructionCreditComponent& credits) {
    return static_cast<float>(credits.CreditsBuffer) * credits.CreditsBufferFactor;
  }
  // What was earned since the last collection, up to the buffer.
  static float GetCredits(const upgrading::ConstructionCreditComponent& credits, const building::AutoRewardComponent& reward,
                          int64_t unixTimestamp) {
    if (reward.LastCollectTimestamp <= 0) return 0;
    const float hours = static_cast<float>(unixTimestamp - reward.LastCollectTimestamp) / 3600;
    const float earned = static_cast<float>(credits.CreditsPerHour) * credits.CreditsPerHourFactor * hours;
    return std::clamp(earned, 0.f, std::max(0.f, GetBuffer(credits)));
  }
};

}  // namespace vantor::constructions
