/*
 * Keeps two crates that refill themselves: opening one pays its cost, earns its credits and at
 * once draws the next contents with a later arrival time. No timer runs; a crate is there as soon
 * as the server's clock reaches AvailableAt, which GetCrates and Open each compare for themselves.
 */
#include "game/Backend/Mock/MockSupplyCrate.h"

#include "game/Backend/Mock/MockPlayerStatus.h"
#include "game/Core/Random.h"

namespace vantor::backend::mock {

static constexpr int respawnSeconds = 1800;

void MockSupplyCrate::AddEndpoints() {
  server->Serve("crates/get", this, &MockSupplyCrate::GetCrates);
  server->Serve("crates/unlock", this, &MockSupplyCrate::Open);
}

void MockSupplyCrate::Reset() {
  Fill(server->State.SupplyCrates.Own, 0);
  Fill(server->State.SupplyCrates.Visited, 0);
}

// Amounts follow the credit capacity at the time of filling, so 5000 gives about 100 to 500
// credits, and a later change in capacity leaves a waiting crate as it is. A cost of 0 makes it
// unlocked.
void MockSupplyCrate::Fill(MockSupplyCrateData& crate, int secondsUntilItComes) {
  const int most = server->PlayerStatus->GetMaxCredits();
  crate.Credits = core::Random::Between(most / 50, most / 10);
  crate.EMeraldsCost = core::Random::Between(0, 2);
  crate.AvailableAt = server->GetSeconds() + secondsUntilItComes;
}

supplycrate::SupplyCrateResponseData MockSupplyCrate::GetCrates(const MockRequest&) {
  const auto& [own, visited, opened] =
      std::tie(server->State.SupplyCrates.Own, server->State.SupplyCrates.Visited, server->State.SupplyCrates.Opened);
  const auto now = server->GetSeconds();
  supplycrate::SupplyCrateResponseData answer;
  answer.OwnType = answer.OtherType = "coins";
  answer.OwnRespawn = answer.OtherRespawn = respawnSeconds;
  answer.OwnAmount = own.Credits;
  answer.OtherAmount = visited.Credits;
  answer.OwnCostEm = own.EMeraldsCost;
  answer.OtherCostEm = visited.EMeraldsCost;
  answer.OwnLocked = own.EMeraldsCost > 0;
  answer.OtherLocked = visited.EMeraldsCost > 0;
  answer.OwnAvailable = own.AvailableAt <= now;
  answer.OtherAvailable = visited.AvailableAt <= now;
  answer.CratesSeen = answer.CratesUnlocked = opened;
  return answer;
}

bool MockSupplyCrate::Open(const MockRequest& request) {
  auto& crates = server->State.SupplyCrates;
  // Any target but "other" means the player's own crate.
  auto& crate = request.GetText("target") == "other" ? crates.Visited : crates.Own;
  if (crate.AvailableAt > server->GetSeconds()) throw MockRefusal("1", "There is no supply crate.");
  server->PlayerStatus->Pay({.EMeralds = crate.EMeraldsCost});
  // The credits must be earned before Fill overwrites them.
  server->PlayerStatus->Earn({.Credits = crate.Credits});
  ++crates.Opened;
  Fill(crate, respawnSeconds);
  return true;
}

}  // namespace vantor::backend::mock
