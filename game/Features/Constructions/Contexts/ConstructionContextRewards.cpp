#include "engine/Core/TextFormat.h"
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/ServerTime.h"
#include "game/Backend/Throttling.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/Analytics/Utils/Tracking.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Utils/DepotReward.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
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

// The player gets the credits at once; the server's answer is checked later.
void ConstructionContext::OnClaimFromDepot(int constructionId) {
  const auto credits = GetComponent<ConstructionCreditComponent>();
  const auto reward = GetComponent<AutoRewardComponent>();
  if (constructionId != GetConstructionId() || TutorialState::IsTutorialActive || VisitingPlayer || !credits || !reward) return;
  const int64_t now = ServerTime::UnixTimestamp();
  const float earned = DepotReward::GetCredits(*credits, *reward, now);
  const int base = static_cast<int>(std::round(earned));
  const auto booster = GetPlayerComponent<player::ExperienceBoostComponent>();
  const bool isBoosted = booster && booster->BoosterActive();
  const int total = isBoosted ? static_cast<int>(std::round(earned * booster->Factor)) : base;
  CoinsValue = FormatValue(total, "N0");
  CoinsBaseValue = FormatValue(isBoosted ? base : 0, "N0");
  CoinsBonusValue = FormatValue(total - base, "N0");
  ShowRewards = true;
  rewardSeconds = 0;

  const Ref<backend::IBackend> backend = GetBackend();  // which keeps the request
  // The server ends an upgrade up to a second earlier, and pays the new rate from then on.
  const auto level = GetComponent<upgrading::ConstructionLevelComponent>();
  const bool isUpgradeEnding = level && level->FinishedTimestamp != 0 && level->FinishedTimestamp / 1000 - now <= 1;
  const auto onClaimed = Guarded(this, [=, this](const Ptr<backend::automissions::MissionDepotClaimResponseData>& answer, const auto&) {
    OnDepotRewardClaimed(*answer, isUpgradeEnding);
  });
  const auto claim = [=](const backend::OnError& onError) {
    backend->AutoMissions->ClaimFromDepot(constructionId, now, onClaimed, onError);
  };
  AskUntilServed(backend, backend::MessageErrorCodes::BACKEND_HQ_COLLECT, claim);
  EventManager->QueueEvent(currency::CurrencyAction::AddCredits, total);
  analytics::TrackGameEvent(*EventManager, "currency.credits.added", {{"amount", total}, {"reason", "depot_reward"}});

  lastCreditsReward = total;
  CreditsReward = 0;
  lastCreditsTimestamp = std::exchange(reward->LastCollectTimestamp, now);
  Update(0);
}

void ConstructionContext::OnDepotRewardClaimed(const backend::automissions::MissionDepotClaimResponseData& answer, bool wasUpgradeEnding) {
  const int paid = answer.RewardCredits.value_or(lastCreditsReward);
  if (paid == lastCreditsReward) return;
  EventManager->QueueEvent(currency::CurrencyAction::AddCredits, paid - lastCreditsReward);
  const auto reward = GetComponent<AutoRewardComponent>();
  if (!reward || wasUpgradeEnding) return;
  Logger<ConstructionContext>().LogError(
      "Server | We assumed the credit reward wrong, we assumed {0} but got {1} (last collect: {2}, current collect: {3})",
      lastCreditsReward, paid, lastCreditsTimestamp, reward->LastCollectTimestamp);
}

void ConstructionContext::OnAutoMissionRewardClaimed(int credits) {
  ShowRewards = true;
  rewardSeconds = 3;  // the next updates end it
  CoinsValue = FormatValue(credits, "N0");
  CoinsBaseValue = "0";
  CoinsBonusValue = "0";
  Update(0);
}

}  // namespace vantor::constructions
