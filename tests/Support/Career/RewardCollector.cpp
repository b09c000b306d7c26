/*
 * Collects finished achievements and supply crates through the screen. Both follow the same order:
 * check that there is something to take, tap it, answer the question about a full HQ, and wait
 * until the game's state shows that the reward was taken.
 */
#include "tests/Support/Career/RewardCollector.h"

#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"
#include "tests/Support/Career/Hq.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/Story.h"

namespace vantor::test {

bool RewardCollector::ClaimAchievement() {
  const auto& achievements = Hq::GetScreen().Achievements->Achievements;
  const auto found = std::ranges::find_if(achievements, [](const auto& achievement) { return achievement->IsCollectible.Get(); });
  if (found == achievements.end()) return false;
  const auto achievement = *found;
  // Copied before the claim, because the wait below recognises success by a level higher than this
  // one.
  const int level = achievement->Level;
  PatientUi::Open("Side/Achievements", "AchievementOverview");
  PatientUi::TapItem("Claim", *achievement);
  TakeWhatFits();
  PatientUi::Until([&] { return achievement->Level > level; });
  PatientUi::Close("AchievementOverview");
  return true;
}

bool RewardCollector::OpenCrate() {
  const auto crate = Story::Root()->SupplyCrate;
  // A crate that would cost emeralds is left alone.
  if (!crate->Available || Story::Server().State.SupplyCrates.Own.EMeraldsCost > 0) return false;
  Hq::TapNear(crate->Position, Hq::IsCrateAt);
  PatientUi::Tap("Open/Collect");
  TakeWhatFits();
  PatientUi::Until([&] { return !crate->Available; });
  return true;
}

void RewardCollector::TakeWhatFits() {
  // Does nothing if no such window is open, so callers need not know whether the reward fitted.
  if (GameDriver::IsOpen("Information")) PatientUi::Tap("Buttons/Okay");
}

}  // namespace vantor::test
