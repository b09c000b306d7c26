/*
 * Runs upgrades as timers in State.Research, keyed by vehicle, where a ReadyAt of 0 means that
 * none is running. Upgrade checks the rules, takes the price and sets the timer. It ends in
 * Finish, either early through FinishUpgrade for emeralds or through FinishTimers, which the
 * server calls before it handles a request.
 */
#include "game/Backend/Mock/MockResearch.h"

#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Backend/Mock/MockPlayerStatus.h"
#include "game/Backend/Mock/MockUnits.h"
#include "game/Backend/Shop/CurrencyUtils.h"

namespace vantor::backend::mock {

void MockResearch::AddEndpoints() {
  server->Serve("hq/develop", this, &MockResearch::Upgrade);
  server->Serve("hq/complete", this, &MockResearch::FinishUpgrade);
}

research::UpgradeResponseData MockResearch::Upgrade(const MockRequest& request) {
  const auto typeId = request.GetText("identifier");
  const auto* force = server->GameData.FindForce(typeId);
  const int level = server->Units->GetLevel(typeId);
  if (!force) throw MockRefusal("1", "Upgrade of type ", typeId, " doesn't exist.");
  for (const auto& [vehicle, upgrade] : server->State.Research)
    if (upgrade.ReadyAt > 0) throw MockRefusal("2", "Upgrade of type ", vehicle, " is already upgrading.");
  if (level >= static_cast<int>(force->Levels.size())) throw MockRefusal("3", "Upgrade of type ", typeId, " already reached max level.");
  // Levels counts from 0, so the entry at the current level describes the next one: at level 3
  // this is the fourth entry. The check above keeps the index inside the list.
  const auto& next = force->Levels[level];
  const auto& center = server->GameData.Settings.General.ResearchTypeId;
  if (server->Constructions->GetHighestLevel(center) < next.AvailableFromDevLevel)
    throw MockRefusal("4", "Requires construction ", center, " with level ", next.AvailableFromDevLevel, " to upgrade.");
  const MockAmounts price{.Credits = next.CostCredits, .TYP = next.CostTYP, .REP = next.CostREP};
  // Has to stay the last check, because it takes the price. A refusal after it would cost the
  // player something for nothing.
  const auto paid = server->PlayerStatus->Pay(price, request.GetFlag("use_emeralds"));

  auto& upgrade = server->State.Research[server->Units->GetVehicle(typeId)];
  // The stored level stays the current one until Finish raises it, while the answer already names
  // the level being worked on.
  upgrade.Level = level;
  // The 64-bit factor prevents an overflow: 30 days are 2592000 seconds, and their milliseconds no
  // longer fit into a 32-bit int.
  upgrade.ReadyAt = server->GetMilliseconds() + next.BuildTime * int64_t{1000};
  research::UpgradeResponseData answer;
  answer.Level = level + 1;
  answer.EmeraldsPaid = paid.EMeralds;
  answer.TYPPaid = paid.TYP;
  return answer;
}

research::UpgradeResponseData MockResearch::FinishUpgrade(const MockRequest& request) {
  const auto typeId = request.GetText("identifier");
  if (!server->GameData.FindForce(typeId)) throw MockRefusal("1", "Upgrade of type ", typeId, " doesn't exist.");
  const auto upgrade = server->State.Research.find(server->Units->GetVehicle(typeId));
  if (upgrade == server->State.Research.end() || upgrade->second.ReadyAt == 0)
    throw MockRefusal("ITEM_NOT_FINISHABLE", "Upgrade of type ", typeId, " is not upgrading.");
  const int price = backend::shop::CurrencyUtils::GetEmeraldCosts(static_cast<float>(server->GetSecondsUntil(upgrade->second.ReadyAt)));
  // Pay would refuse too, but this text names the upgrade.
  if (server->State.PlayerStatus.EMeralds < price) throw MockRefusal("3", "Not enough emeralds to finish upgrade of type ", typeId, ".");
  server->PlayerStatus->Pay({.EMeralds = price});
  Finish(upgrade->second);

  research::UpgradeResponseData answer;
  // Read after Finish, so this is the new level, the same that Upgrade announced.
  answer.Level = upgrade->second.Level;
  answer.EmeraldsPaid = price;
  return answer;
}

void MockResearch::Finish(MockUpgrade& upgrade) {
  upgrade.ReadyAt = 0;
  ++upgrade.Level;
  ++server->State.PlayerStatus.Counters.UnitsUpgraded;
}

// A timer with 999 ms left counts as 0 seconds and finishes; with 1000 ms left it does not. The
// test for ReadyAt > 0 is essential: idle entries have 0 seconds left as well and would otherwise
// gain a level at each request.
void MockResearch::FinishTimers() {
  for (auto& [vehicle, upgrade] : server->State.Research)
    if (upgrade.ReadyAt > 0 && server->GetSecondsUntil(upgrade.ReadyAt) == 0) Finish(upgrade);
}

}  // namespace vantor::backend::mock
