#include "game/Features/Constructions/Contexts/CreditsBubble.h"

#include "engine/Core/TextFormat.h"
#include "game/Core/Random.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Constructions/Utils/DepotReward.h"
#include "game/Features/Currency/Utils/CreditLimit.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::constructions {

using decoboost::DecoBoostEvent;

CreditsBubble::CreditsBubble(Ref<ConstructionContext> owner) : construction(std::move(owner)) { EntityId = construction->EntityId; }

void CreditsBubble::SetEventListeners() {
  ListenFor(EntityId, ConstructionEvent::DepotClaimed, &CreditsBubble::OnDepotClaimed);
  Listen(DecoBoostEvent::SuppressRewardIcon, &CreditsBubble::OnSuppressRewardIcon);
  Listen(DecoBoostEvent::DepotCreditsReceived, &CreditsBubble::OnDepotCreditsReceived);
  if (TypeIdComparator::IsHQ(construction->TypeId.Get()) && !construction->VisitingPlayer)
    Listen(automissions::AutoMissionEvent::AutoMissionRewardClaimed, &CreditsBubble::OnAutoMissionRewardClaimed);
}

void CreditsBubble::Update(float seconds) {
  GameEntityContext::Update(seconds);
  construction->IsCreditsRewardCollectable = currency::CreditLimit::GetRoom() > 0;
  construction->IsCreditsRewardRed = !construction->IsCreditsRewardCollectable;
  if (construction->ShowRewards) {
    construction->ShowRewards = floatingTime >= 0;
    floatingTime -= seconds;
  }
  construction->HasReward = IsDue(seconds) && TutorialState::Allows(Gate::DepotCredits) && !construction->ShowRewards;
}

// It appears once about a fifth of the buffer is full, with some jitter so that not all appear at once.
bool CreditsBubble::IsDue(float seconds) {
  const auto credits = GetComponent<upgrading::ConstructionCreditComponent>();
  const auto reward = GetComponent<building::AutoRewardComponent>();
  const float buffer = credits ? DepotReward::GetBuffer(*credits) : 0;
  if (!reward || construction->Level < 1 || construction->VisitingPlayer || buffer < 1) return false;

  const float earned = std::round(DepotReward::GetCredits(*credits, *reward, ServerTime::UnixTimestamp()));
  construction->CreditsReward = static_cast<int>(earned);
  construction->CreditsRewardPercent = earned / buffer;
  constexpr float threshold = .2f;
  const bool isEnough = earned >= threshold * static_cast<float>(credits->CreditsBuffer);
  if (!isEnough && delay <= 0) delay = core::Random::Between(.1f, 4.f);
  if (!isEnough || delay <= 0) return isEnough;
  delay -= seconds;
  return false;
}

// They are not booked yet, and those above the limit never will be.
void CreditsBubble::OnDepotClaimed(const Ptr<DepotClaimedData>& claimed) {
  FloatUp(std::min(claimed->Credits, currency::CreditLimit::GetRoom()), 3);
}

void CreditsBubble::OnAutoMissionRewardClaimed(int credits) { FloatUp(credits, 0); }  // the next updates end it

void CreditsBubble::FloatUp(int credits, float seconds) {
  construction->CoinsValue = FormatValue(credits, "N0");
  construction->ShowRewards = true;
  floatingTime = seconds;
  Update(0);
}

void CreditsBubble::OnSuppressRewardIcon() { construction->SuppressRewardIcon = true; }
void CreditsBubble::OnDepotCreditsReceived() { construction->SuppressRewardIcon = false; }

}  // namespace vantor::constructions
