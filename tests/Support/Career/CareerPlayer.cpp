#include "tests/Support/Career/CareerPlayer.h"

#include "game/Features/Operations/Contexts/OperationAreaContext.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "tests/Support/Career/Applicant.h"
#include "tests/Support/Career/Builder.h"
#include "tests/Support/Career/Dispatcher.h"
#include "tests/Support/Career/ErrandRunner.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/Career/Researcher.h"
#include "tests/Support/Career/RewardCollector.h"
#include "tests/Support/Story.h"

namespace vantor::test {

static constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;

void CareerPlayer::PlayUntil(const std::function<bool()>& done) {
  for (NoteMilestones(); !done(); NoteMilestones()) {
    PatientUi::DismissNews();
    if (Act()) continue;
    if (IsSittingOver())
      TakeABreak();
    else
      Wait();
  }
}

// Buying comes first, so that the purse has room for what is collected.
bool CareerPlayer::Act() {
  const bool hasBought = Buy();
  if (!hasBought && chronicle.Book("emptied depots", Builder::CollectCredits)) return true;  // too little to end a wait
  const bool hasActed = hasBought || DoChore() || (!IsSittingOver() && (StartErrand(minute) || PlayOperation()));
  if (hasActed) wait = 0;
  return hasActed;
}

bool CareerPlayer::DoChore() {
  static const std::pair<const char*, bool (*)()> chores[]{
      {"achievements", RewardCollector::ClaimAchievement},
      {"crates", RewardCollector::OpenCrate},
      {"streets", Builder::ExtendStreet},
      {"celebrations", Builder::Celebrate},
      {"finished errands", ErrandRunner::Claim},
      {"started errands", ErrandRunner::StartWithSpareUnits},
      {"discarded errands", ErrandRunner::Discard},
      {"syndicate applications", Applicant::Apply},
  };
  return std::ranges::any_of(chores, [this](const auto& chore) { return chronicle.Book(chore.first, chore.second); });
}

// The player saves up for the best buy, and keeps enough to call the units to an operation.
bool CareerPlayer::Buy() {
  constexpr int reservePerHqLevel = 300;
  Purchases purchases;
  Builder::ListPurchases(purchases);
  Researcher::ListPurchases(purchases);
  const auto best = std::ranges::min_element(purchases, {}, [](const Purchase& purchase) { return purchase.Price / purchase.Worth; });
  if (best == purchases.end() || best->Price + reservePerHqLevel * Hq::GetLevel() > Story::Credits()) return false;
  lastPurchase = chronicle.GetSeconds();
  return chronicle.Book(best->Kind, [&] {
    best->Make();
    return true;
  });
}

bool CareerPlayer::PlayOperation() {
  const auto emergency = Dispatcher::FindPlayable();
  if (!emergency) return false;
  ++operationsOfSitting;
  return chronicle.Book("operations", [&] {
    const auto name = Format("{0} at difficulty {1}", emergency->ServerId.Get(), emergency->RTELevel.Get());
    if (!Dispatcher::Play(emergency)) chronicle.Reach("lost " + name);
    return true;
  });
}

bool CareerPlayer::StartErrand(int longestSeconds) {
  return chronicle.Book("started errands", [=] { return ErrandRunner::Start(longestSeconds); });
}

void CareerPlayer::Wait() {
  const int before = chronicle.GetSeconds();
  Story::PassTime(4);
  wait += chronicle.GetSeconds() - before;
  longestWait = std::max(longestWait, wait);
}

void CareerPlayer::TakeABreak() {
  if (std::exchange(operationsOfSitting, 0) == 0) PatientUi::GiveUp("no emergency could be played. " + Dispatcher::Describe());
  if (chronicle.GetSeconds() > lastPurchase + day) PatientUi::GiveUp("nothing could be bought for a day");

  static constexpr int untilNextSitting[]{5 * hour, 7 * hour, 12 * hour};
  const int seconds = untilNextSitting[breaks++ % std::size(untilNextSitting)] - Sitting;
  while (StartErrand(seconds)) continue;
  GameDriver::Kill();
  GameDriver::MoveClock(seconds);
  chronicle.LeaveOut(seconds);
  Story::Enter();
  GameDriver::Settle();
  sittingEnd = chronicle.GetSeconds() + Sitting;
  wait = 0;
}

void CareerPlayer::NoteMilestones() {
  chronicle.Reach(Format("HQ level {0}", Hq::GetLevel()));
  for (const auto& area : Hq::GetScreen().RealTimeOperations->Areas) chronicle.Reach("area " + area->AreaName.Get());
  if (Applicant::IsMember()) chronicle.Reach("member of a syndicate");
  if (!Hq::Find("CA_")) chronicle.Reach("all land cleared");
}

}  // namespace vantor::test
