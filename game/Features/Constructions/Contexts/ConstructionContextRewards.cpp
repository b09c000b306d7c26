#include "engine/Core/TextFormat.h"
#include "game/Backend/ServerTime.h"
#include "game/Core/Random.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Utils/DepotReward.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"

namespace vantor::constructions {

using building::AutoRewardComponent;
using upgrading::ConstructionCreditComponent;

// The bubble appears once about a fifth of the buffer is full, with some jitter so that they do not all appear at once.
bool ConstructionContext::UpdateCreditsReward(float seconds) {
  const auto credits = GetComponent<ConstructionCreditComponent>();
  const auto reward = GetComponent<AutoRewardComponent>();
  const float buffer = credits ? DepotReward::GetBuffer(*credits) : 0;
  if (!reward || Level < 1 || VisitingPlayer || buffer < 1) return false;

  CreditsReward = static_cast<int>(std::round(DepotReward::GetCredits(*credits, *reward, ServerTime::UnixTimestamp())));
  CreditsRewardPercent = static_cast<float>(CreditsReward) / buffer;
  constexpr float threshold = .2f;
  const bool isEnough = static_cast<float>(CreditsReward) >= threshold * static_cast<float>(credits->CreditsBuffer);
  if (!isEnough && rewardDelay <= 0) rewardDelay = core::Random::Between(.1f, 4.f);
  if (!isEnough || rewardDelay <= 0) return isEnough;
  rewardDelay -= seconds;
  return false;
}

void ConstructionContext::OnCollectRewards() {
  if (IsCreditsRewardCollectable) EventManager->QueueEvent(ConstructionEvent::ClaimFromDepot, GetConstructionId());
}

void ConstructionContext::OnDepotClaimed(const Ptr<DepotClaimedData>& claimed) {
  CoinsValue = FormatValue(claimed->Credits, "N0");
  ShowRewards = true;
  rewardSeconds = 0;
  CreditsReward = 0;
  Update(0);
}

void ConstructionContext::OnAutoMissionRewardClaimed(int credits) {
  ShowRewards = true;
  rewardSeconds = 3;  // the next updates end it
  CoinsValue = FormatValue(credits, "N0");
  Update(0);
}

}  // namespace vantor::constructions
