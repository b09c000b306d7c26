/*
 * Carries one operation at a time from acceptance to reward. Start stores its id and difficulty,
 * CallUnits sells extra units for it, and Finish works out the reward, updates the record and
 * pays; Finish and Abort then set GameId to 0, which means that nothing is running. Calls for a
 * running operation pass through GetRunning, which refuses a wrong or finished game. Results are
 * handed on to the player status, the league and the daily score, and the records kept per
 * operation answer the queries for medals and repeats.
 */
#include "game/Backend/Mock/MockOperations.h"

#include <cmath>

#include "game/Backend/Mock/MockAutoMissions.h"
#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Backend/Mock/MockDailyScore.h"
#include "game/Backend/Mock/MockLeagues.h"
#include "game/Backend/Mock/MockPlayerStatus.h"
#include "game/Backend/Mock/MockUnits.h"
#include "game/Backend/RealTimeOperations/OperationCatalogue.h"

namespace vantor::backend::mock {

using realtimeoperations::MissionsRegistryData;
using RewardData = MissionsRegistryData::RewardData;

// Compares enum values, so MedalType has to be ordered from the worst medal to the best.
static bool IsBetterMedal(const std::string& medal, const std::string& other) {
  vantor::realtimeoperations::MedalType won, best;
  realtimeoperations::TryParseMedalName(medal, won);
  realtimeoperations::TryParseMedalName(other, best);
  return won > best;
}

void MockOperations::AddEndpoints() {
  server->Serve("mission/accept", this, &MockOperations::Start);
  server->Serve("mission/call", this, &MockOperations::CallUnits);
  server->Serve("mission/complete_event", this, &MockOperations::Finish);
  server->Serve("mission/abort", this, &MockOperations::Abort);
  server->Serve("mission/skip", this, &MockOperations::Skip);
  server->Serve("mission/medals", this, &MockOperations::GetMedals);
  server->Serve("mission/rte_counters", this, &MockOperations::GetRepeats);
}

// Automatic missions are passed on and leave the running operation alone. Any other start replaces
// it, but an unknown id is refused before the state changes.
automissions::MissionAcceptResponseData MockOperations::Start(const MockRequest& request) {
  const auto id = request.GetText("identifier");
  if (request.GetText("type") == "auto") return server->AutoMissions->Start(id);
  if (!server->GameData.FindMission(id)) throw MockRefusal("1", "No operation found with id ", id);
  auto& running = GetData();
  // The counter belongs to the automatic missions' state and is shared with them, so one id can be
  // used to abort either kind.
  running.GameId = server->State.AutoMissions.NextGameId++;
  running.Identifier = id;
  running.Difficulty = std::max(request.GetInt("difficulty"), 1);
  running.CalledUnits.clear();
  automissions::MissionAcceptResponseData answer;
  answer.MissionId = running.GameId;
  answer.TYP = running.Difficulty;
  return answer;
}

// A GameId of 0 is refused even if the request also says 0, so an operation cannot be finished and
// paid twice.
const MissionsRegistryData& MockOperations::GetRunning(const MockRequest& request) const {
  const auto* mission = server->GameData.FindMission(GetData().Identifier);
  if (!mission || GetData().GameId == 0 || request.GetInt("game_id") != GetData().GameId) throw MockRefusal("1", "No operation running");
  return *mission;
}

// The units that the fast alarm brings: what the operation needs, and of what it suggests beyond that, whatever is free.
std::map<std::string, int> MockOperations::GetFastAlarm(const MissionsRegistryData& mission) const {
  std::map<std::string, int> needed, units;
  for (const auto& minimum : mission.MinUnits) needed[minimum.TypeId] = minimum.Count;
  for (const auto& suggested : mission.RequiredUnits) {
    const auto& type = suggested.TypeId;
    const auto found = GetData().CalledUnits.find(type);
    const int called = found == GetData().CalledUnits.end() ? 0 : found->second;
    // Units already called are subtracted, as they are taken from the same stock.
    const int free = server->Units->GetFreeUnits(type) + server->Units->GetBorrowedUnits(type) - called;
    const int missing = std::max(needed[type] - called, 0);
    // Missing units come even if none is free; beyond them the free ones count, up to the
    // suggestion. With 2 needed, 3 suggested and 1 called, no free unit gives max(1, 0) = 1, and
    // five free ones give max(1, 2) = 2.
    if (const int count = std::max(missing, std::min(free, suggested.Count - called)); count > 0) units[type] = count;
  }
  return units;
}

// Calls one unit or, at a higher price, the fast alarm.
realtimeoperations::UnitCallInResponseData MockOperations::CallUnits(const MockRequest& request) {
  const auto& mission = GetRunning(request);
  auto& called = GetData().CalledUnits;
  std::map<std::string, int> units;
  float factor = 1;
  if (request.GetText("mode") == "auto") {
    units = GetFastAlarm(mission);
    factor = server->GameData.GetAtHqLevel("QUICKCALLING_FACTOR", server->Constructions->GetHqLevel());
  } else {
    units[request.GetText("identifier")] = 1;
  }
  int price = 0;
  for (const auto& [typeId, count] : units) price += server->Units->GetLevelData(typeId).CallinCost * count;
  // The factor applies to the whole sum and the fraction is dropped: two units at 500 and one at
  // 300 with a factor of 1.5 cost 1950.
  price = static_cast<int>(static_cast<float>(price) * factor);
  // Paying comes before the units are recorded, so if it throws, CalledUnits is unchanged.
  const auto paid = server->PlayerStatus->Pay({.Credits = price}, request.GetFlag("use_emeralds"));

  for (const auto& [typeId, count] : units) called[typeId] += count;
  realtimeoperations::UnitCallInResponseData answer;
  answer.NewUnits = units;
  answer.CreditsPaid = paid.Credits;
  answer.EmeraldsPaid = paid.EMeralds;
  return answer;
}

// Uses the level entered this season, which is 0 until the first points, and then gives no bonus.
// A level above the configured ones gets the bonus of the highest.
int MockOperations::GetLeagueBonus(const std::string& type) const {
  const auto& levels = server->GameData.Settings.League.Levels;
  const int level = std::min(server->State.PlayerStatus.Counters.LeagueLevel, static_cast<int>(levels.size()));
  if (level < 1) return 0;
  const auto& rewards = levels[level - 1].Rewards;
  const auto reward = std::ranges::find(rewards, type, &settings::GameRegistrySettingsData::Reward::Type);
  return reward == rewards.end() ? 0 : reward->Amount;
}

// An operation that does not list this type of reward gives 0 of it.
int MockOperations::GetReward(const MissionsRegistryData& mission, const char* type) const {
  const auto reward = std::ranges::find(mission.Rewards, type, &RewardData::Type);
  return reward == mission.Rewards.end() ? 0 : reward->Amount;
}

namespace {

// The defaults describe a finish that was too slow for any medal: no bonus on top of the plain
// reward.
struct Placing {
  std::string Medal = "none";
  float TimeBonusShare = 0;
};

// A fast finish wins a medal; each better medal adds another fifth of the time bonus.
Placing GetPlacing(const realtimeoperations::MissionsRegistryData& mission, const MockRequest& request, int difficulty) {
  Placing placing;
  // The last medal whose conditions are met gives the name, so the list must run from the lowest
  // to the highest. With limits of 300, 200 and 100, a time of 150 meets two: the second medal and
  // a share of 0.4.
  for (const auto& medal : mission.Medals)
    if (request.GetInt("time_spent") <= medal.MaxTime && difficulty >= medal.MinDifficulty) {
      placing.Medal = medal.Level;
      placing.TimeBonusShare += .2f;
    }
  return placing;
}

}  // namespace

// Rewards are worked out completely before Count and the payments run. Since Count may enter the
// player into the league, the operation that does so gets no league bonus yet.
MockOperations::MissionCompleteResponseData MockOperations::Finish(const MockRequest& request) {
  const auto& mission = GetRunning(request);
  const auto& settings = server->GameData.Settings.RTESettings;
  // Creates the record on the first finish of this operation.
  auto& record = GetData().Records[mission.MissionId];

  const auto [medal, share] = GetPlacing(mission, request, GetData().Difficulty);
  // The share moves the factor between 1 and the given maximum: 1000 with a maximum of 1.5 and a
  // share of 0.4 becomes 1200.
  const auto addTimeBonus = [&](int reward, float most) { return static_cast<float>(reward) * (1 + (most - 1) * share); };

  // The current finish is included: with a limit of 5, the bonus falls on the finish that finds 4
  // repeats, and the count then starts again at 0.
  const bool hasRepeatBonus = mission.RepeatBonusLimit > 0 && record.Repeats + 1 >= mission.RepeatBonusLimit;
  const float repeatFactor = hasRepeatBonus ? static_cast<float>(mission.RepeatBonusFactor) : 1;
  const float factor = repeatFactor * server->PlayerStatus->GetBoosterFactor();
  const auto round = [](float reward) { return static_cast<int>(std::round(reward)); };
  const float scaling = server->GameData.GetScaling("scaling_factor", GetData().Difficulty);
  // Difficulty scales the credits but not the experience.
  const int credits = round(static_cast<float>(GetReward(mission, RewardData::RewardTypeCredits)) * scaling);
  const int experience = GetReward(mission, RewardData::RewardTypeExperience);
  // The sum is added after the time bonus, yet still multiplied by the repeat and booster factors.
  // A negative bonus in the request counts as 0.
  const auto bonus = static_cast<float>(std::max(request.GetInt("exp_bonus"), 0) + GetLeagueBonus("exp"));

  MissionCompleteResponseData answer;
  answer.AchievedMedal = medal;
  answer.EMeraldsGranted = GetReward(mission, RewardData::RewardTypeEmeralds);
  answer.TYPGranted = GetData().Difficulty;
  answer.CreditsGranted =
      round(factor * (addTimeBonus(credits, settings.TimebonusFactorCredits) + static_cast<float>(GetLeagueBonus("coins"))));
  answer.ExperienceGranted = round(factor * (addTimeBonus(experience, settings.TimebonusFactorCredits) + bonus));
  // Operation points start at HQ level 2; below it none are granted, so the player does not enter
  // the league. Boosters do not raise them.
  if (server->Constructions->GetHqLevel() >= 2)
    answer.OperationPointsGranted =
        round(repeatFactor * addTimeBonus(GetReward(mission, RewardData::RewardTypeOperationPoints), settings.TimebonusFactorOP));

  ++record.Wins;
  record.Repeats = hasRepeatBonus ? 0 : record.Repeats + 1;
  if (IsBetterMedal(medal, record.Medal)) record.Medal = medal;
  Count(request, answer);
  server->PlayerStatus->Earn({.Credits = answer.CreditsGranted, .EMeralds = answer.EMeraldsGranted, .TYP = answer.TYPGranted});
  server->PlayerStatus->AddExperience(answer.ExperienceGranted);
  // Ends the operation; a second request with this id is refused by GetRunning.
  GetData().GameId = 0;
  return answer;
}

void MockOperations::Count(const MockRequest& request, const MissionCompleteResponseData& result) {
  auto& counters = server->State.PlayerStatus.Counters;
  const auto count = [&](const std::string& name, int value) {
    // Finds the field through the type description by its key. Names without a counter are
    // ignored, and those found must be of type int because of the cast.
    if (const auto* counter = counters.GetType().Find("counter." + name)) *static_cast<int*>(counter->Locate(counters)) += value;
  };
  for (const char* name : {"burns", "injuries", "wrecks", "shears", "criminals", "gapers", "salvages", "evacuations", "defects", "bombs",
                           "drownings", "helicopters", "terrorists", "missing"})
    count(name, std::max(request.GetInt(name), 0));
  count("medals_" + result.AchievedMedal, 1);
  ++counters.SuccessfulOperations;
  // Entry into the league season happens in this call, with the first points above 0.
  server->Leagues->AddOperationPoints(result.OperationPointsGranted);
  server->DailyScore->AddOperationPoints(result.OperationPointsGranted);
}

// The request does not tell which kind of game is meant, so the id is tried on both. The record is
// untouched, and the repeats towards the next bonus are kept.
bool MockOperations::Abort(const MockRequest& request) {
  const int id = request.GetInt("game_id");
  if (id == GetData().GameId) GetData().GameId = 0;
  server->AutoMissions->Cancel(id);
  return true;
}

// Discards the event, which is then replaced by another.
bool MockOperations::Skip(const MockRequest&) {
  const int level = server->Constructions->GetHqLevel();
  // The price depends on the HQ level.
  server->PlayerStatus->Pay({.EMeralds = static_cast<int>(server->GameData.GetAtHqLevel("COST_DELETE_EV", level))});
  return true;
}

// Operations that were not finished yet are left out of the answer. Using find rather than the
// index operator keeps a query from creating records.
MockOperations::Texts MockOperations::GetMedals(const MockRequest& request) {
  Texts answer;
  for (const auto& id : request.GetList("identifiers"))
    if (const auto record = GetData().Records.find(id); record != GetData().Records.end()) answer[id] = record->second.Medal;
  return answer;
}

// Reports the finishes counted towards the next repeat bonus, so the number drops to 0 after a
// bonus was paid.
MockOperations::Texts MockOperations::GetRepeats(const MockRequest& request) {
  Texts answer;
  for (const auto& id : request.GetList("identifiers"))
    if (const auto record = GetData().Records.find(id); record != GetData().Records.end())
      answer[id] = std::to_string(record->second.Repeats);
  return answer;
}

}  // namespace vantor::backend::mock
