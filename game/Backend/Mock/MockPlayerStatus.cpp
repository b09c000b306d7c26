/*
 * Keeps the player's account in the server's State.PlayerStatus and answers the "user/" endpoints
 * from it. Balances go down through Pay and up through Earn, which other services call too, so the
 * limits on them are enforced here. The credit limit follows the HQ level, and the same limit
 * feeds the exchange rate when emeralds replace missing credits. Reset fills the account from the
 * starting data that the server has selected.
 */
#include "game/Backend/Mock/MockPlayerStatus.h"

#include <cmath>

#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Backend/Mock/MockLeagues.h"

namespace vantor::backend::mock {

static constexpr int videoReward = 2;  // emeralds
static constexpr int secondsToNextVideo = 3600;

void MockPlayerStatus::AddEndpoints() {
  server->Serve("user/get", this, &MockPlayerStatus::GetPlayer);
  server->Serve("user/counters", this, &MockPlayerStatus::GetCounters);
  server->Serve("user/ad_next", this, &MockPlayerStatus::GetNextVideo);
  server->Serve("user/ad_claim", this, &MockPlayerStatus::ClaimVideo);
}

// The server blanks its whole state before it calls this, so fields not set here, such as the
// booster and the time of the next video, keep their defaults.
void MockPlayerStatus::Reset() {
  const auto& account = server->GetStartingData().Account;
  auto& player = GetData();
  player.Id = 1;
  player.Name = "Chief";
  player.Credits = account.Credits;
  player.EMeralds = account.EMeralds;
  player.TYP = account.TYP;
  player.REP = account.REP;
  player.Experience = account.Experience;
  player.Level = account.Level;
  player.Counters = {};  // the starting constructions do not count as the player's achievements
}

int MockPlayerStatus::GetMaxCredits() const {
  return static_cast<int>(server->GameData.GetAtHqLevel("TOTAL_MAX_CREDITS", server->Constructions->GetHqLevel()));
}

backend::shop::ExchangeRates MockPlayerStatus::GetExchangeRates() const {
  return backend::shop::ExchangeRates([this](const std::string& key) { return server->GameData.GetSetting(key); });
}

float MockPlayerStatus::GetBoosterFactor() const { return GetBoosterFactorAt(server->GetSeconds()); }

float MockPlayerStatus::GetBoosterFactorAt(int64_t seconds) const {
  const auto& booster = server->State.PlayerStatus.Booster;
  // The comparison is strict, so the booster no longer counts at the very second of its end.
  return booster.DisabledTimestamp > seconds ? booster.BoosterFactor : 1;
}

// Checks all currencies before the first deduction, so a refusal leaves the account untouched.
// Returns what was really taken, which differs from the price if emeralds stood in for credits:
// with 300 credits and a price of 500, it takes the 300 and converts the missing 200.
MockAmounts MockPlayerStatus::Pay(const MockAmounts& price, bool useEmeralds, const Shortages& shortages) {
  auto& player = GetData();
  const auto refuse = [&](int currency, int required) {
    // The index follows the order of the Shortages array: credits, emeralds, typ, rep. Callers
    // that pass their own array must keep this order.
    throw MockRefusal(shortages[currency].Code, "Not enough ", shortages[currency].Currency, ". Required: ", required, ".");
  };
  auto paid = price;
  if (price.Credits > player.Credits) {
    if (!useEmeralds) refuse(0, price.Credits);
    const auto missing = static_cast<float>(price.Credits - player.Credits);
    paid.Credits = player.Credits;
    // Rounded up, so that a fraction costs a whole emerald: 2.1 becomes 3. It is added to the
    // emeralds that the price itself may ask for.
    paid.EMeralds += static_cast<int>(std::ceil(GetExchangeRates().GetEmeraldCostsByWorstExchangeRate(missing, GetMaxCredits())));
  }
  // Must come after the conversion, so that the emeralds replacing credits are checked as well.
  if (paid.EMeralds > player.EMeralds) refuse(1, paid.EMeralds);
  if (paid.TYP > player.TYP) refuse(2, paid.TYP);
  if (paid.REP > player.REP) refuse(3, paid.REP);
  player.Credits -= paid.Credits;
  player.EMeralds -= paid.EMeralds;
  player.TYP -= paid.TYP;
  player.REP -= paid.REP;
  return paid;
}

void MockPlayerStatus::Earn(const MockAmounts& reward) {
  auto& player = GetData();
  // The outer max protects a balance that is already above the limit. With a limit of 1000, 900 +
  // 300 gives 1000, but 1200 + 300 stays 1200 instead of falling to 1000.
  player.Credits = std::max(player.Credits, std::min(player.Credits + reward.Credits, GetMaxCredits()));
  player.EMeralds += reward.EMeralds;
  player.TYP += reward.TYP;
  player.REP += reward.REP;
  player.Counters.CreditsGained += reward.Credits;
  player.Counters.EmeraldsGained += reward.EMeralds;
}

void MockPlayerStatus::AddExperience(int experience) {
  auto& player = GetData();
  const auto& ranks = server->GameData.Ranks;
  player.Experience += experience;
  player.Counters.ExperienceGained += experience;
  // Experience counts from the start of the current level, and ranks[Level - 1] is the cost of
  // leaving it. With ranks 100, 250 and 600, a level 1 player with 390 pays 100 and 250 and ends
  // at level 3 with 40. At the last level the loop stops and experience just accumulates.
  while (player.Level < static_cast<int>(ranks.size()) && player.Experience >= ranks[player.Level - 1])
    player.Experience -= ranks[player.Level++ - 1];
}

playerstatus::UserGetResponseData MockPlayerStatus::GetPlayer(const MockRequest&) {
  const auto& player = GetData();
  playerstatus::UserGetResponseData answer;
  answer.Id = player.Id;
  answer.UserName = player.Name;
  answer.Language = "en";
  answer.Account.Credits = static_cast<float>(player.Credits);
  answer.Account.Emeralds = static_cast<float>(player.EMeralds);
  answer.Account.TYP = static_cast<float>(player.TYP);
  answer.Account.REP = static_cast<float>(player.REP);
  answer.Account.Experience = player.Experience;
  answer.Account.Level = player.Level;
  if (player.Counters.LeagueLevel > 0) answer.League.LeagueId = MockLeagues::LeagueId;
  answer.League.LeagueLevel = player.Counters.LeagueLevel;
  answer.Booster = New<playerstatus::UserGetResponseData::BoosterData>(player.Booster);
  answer.Boosters.ExperienceBoosterData = answer.Booster;
  return answer;
}

// Until the season's first operation the player is in no league, but the counter already tells its level.
playerstatus::CountersResponseData MockPlayerStatus::GetCounters(const MockRequest&) {
  // A copy, so the level filled in below does not reach the saved counters, where GetPlayer takes
  // 0 to mean that there is no league.
  auto counters = GetData().Counters;
  counters.LeagueLevel = server->Leagues->GetLevel();
  return counters;
}

playerstatus::EducationInfoResponseData MockPlayerStatus::GetNextVideo(const MockRequest&) {
  playerstatus::EducationInfoResponseData answer;
  answer.EMeralds = videoReward;
  answer.ETA = static_cast<int>(std::max<int64_t>(0, GetData().NextVideoAt - server->GetSeconds()));
  return answer;
}

playerstatus::EducationCenterRewardResponseData MockPlayerStatus::ClaimVideo(const MockRequest& request) {
  // Uses the same calculation that tells the client its waiting time, so a claim is accepted
  // exactly when the reported wait is 0. The next wait starts at the claim, not at the time when
  // the video became due.
  if (GetNextVideo(request).ETA > 0) throw MockRefusal("1", "The next video is not due yet.");
  GetData().NextVideoAt = server->GetSeconds() + secondsToNextVideo;
  Earn({.EMeralds = videoReward});
  playerstatus::EducationCenterRewardResponseData answer;
  answer.EMeralds = videoReward;
  return answer;
}

}  // namespace vantor::backend::mock
