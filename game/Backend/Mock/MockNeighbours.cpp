/*
 * Derives a believable history for simulated players from a few given values, so that none of it
 * has to be stored. GetCounters turns level, HQ level and skill into statistics, and
 * ClaimAchievements and GetRegistry build on these. No randomness is involved, so the same
 * neighbour looks the same on each request. The lookups at the end return pointers into the lists,
 * which hold as long as those lists are not changed.
 */
#include "game/Backend/Mock/MockNeighbours.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Backend/Achievements/ConditionTypes.h"
#include "game/Backend/RealTimeOperations/RealTimeEventTypeUtil.h"
#include "game/Features/Player/Data/Counter.h"

namespace vantor::backend::mock {

// Goes through the runtime type description, so maps with enum keys can be written too.
template <class T>
static std::string ToJsonText(const T& value) {
  return WriteJson(ValueTypeOf<T>(), &value).dump();
}

playerstatus::CountersResponseData NeighbourData::GetCounters() const {
  const int operations = Level * 6;
  // Percent of the operations, rounded down and possibly above 100: level 10 means 60 operations
  // and share(150) = 90 fires.
  const auto share = [&](int percent) { return operations * percent / 100; };
  playerstatus::CountersResponseData counters;
  counters.SuccessfulOperations = operations;
  counters.ExtinguishedFires = share(150);
  counters.TreatedInjuries = share(120);
  counters.RemovedWrecks = share(50);
  counters.ArrestedCriminals = share(30);
  counters.RescuedLockedPersons = share(25);
  counters.RepairedDefects = share(20);
  counters.SentAwayGapers = share(15);
  counters.RescueEvacuations = share(10);
  counters.MedalsGold = share(Skill / 2);
  counters.MedalsSilver = share(30);
  // Bronze takes the remainder, so the medals add up to the operations despite rounding. With 60
  // operations and skill 80 this is 24 gold, 18 silver and 18 bronze.
  counters.MedalsBronze = operations - counters.MedalsGold - counters.MedalsSilver;
  counters.OperationPoints = Level * Skill;
  counters.MaxLeagueOp = Skill * 5;
  counters.MaxDecorationsPlaced = HqLevel * 4;
  counters.AchievementPoints = AchievementPoints;
  counters.DepotsBuilt = HqLevel * 2;
  return counters;
}

// Appends to the list and adds to the points, so it must run once per neighbour. The counters are
// read before the loop; points gained in it do not help to reach further levels.
void NeighbourData::ClaimAchievements(const std::vector<achievements::AchievementRegistryData>& levels) {
  using Reward = achievements::AchievementRegistryData::RewardData;
  auto reached = GetCounters().ToDictionary();
  // The two levels are not counters and have to be added for conditions that name them.
  reached[achievements::ConditionTypes::PlayerLevel] = Level;
  reached[achievements::ConditionTypes::HqLevel] = HqLevel;
  for (const auto& level : levels) {
    if (std::ranges::any_of(level.Conditions, [&](const auto& condition) { return reached[condition.Identifier] < condition.Operand; }))
      continue;
    Achievements.push_back(level.Identifier);
    for (const auto& reward : level.Rewards)
      if (reward.Type == Reward::RewardTypePoints) AchievementPoints += reward.Amount;
  }
}

// A larger HQ has seen more event types. Half of the operations take them in turn, the others fall on a few that differ by player.
std::map<std::string, std::string> NeighbourData::GetRegistry() const {
  using namespace realtimeoperations;
  const auto counters = GetCounters();
  std::vector<RealTimeEventType> kinds;
  for (const auto kind : ValuesOf<RealTimeEventType>())
    if (RealTimeEventTypeUtil::IsShowable(kind) && std::ssize(kinds) < HqLevel * 3) kinds.push_back(kind);
  std::map<RealTimeEventType, int> finishedEvents;
  for (int operation = 0; operation < counters.SuccessfulOperations; ++operation) {
    // With 6 kinds and Id 1, even operations walk through all six, while the odd ones give 2, 10,
    // 26, 50 and so on, which fall on kinds 2 and 4 alone. HqLevel must be at least 1 if there are
    // operations, as the list of kinds may not be empty.
    const int kind = operation % 2 == 0 ? operation / 2 : operation * operation + Id;
    ++finishedEvents[kinds.at(kind % kinds.size())];
  }

  const std::map<player::Counter, int> storedCounters{{player::Counter::MaxDecorationsPlaced, counters.MaxDecorationsPlaced},
                                                      {player::Counter::MaxLeagueOp, counters.MaxLeagueOp}};
  // Each value is a JSON text of its own, so even the flag is written with quotes.
  return {{"flag", nlohmann::json(Flag).dump()}, {"counters", ToJsonText(storedCounters)}, {"finished_events", ToJsonText(finishedEvents)}};
}

const NeighbourData* NeighboursData::Find(int playerId) const {
  const auto found = std::ranges::find(Players, playerId, &NeighbourData::Id);
  return found == Players.end() ? nullptr : &*found;
}

const NeighbourSyndicateData* NeighboursData::FindSyndicate(const std::string& id) const {
  // Compares as text, so an id that is not a number simply finds nothing.
  const auto found = std::ranges::find(Syndicates, id, [](const auto& syndicate) { return std::to_string(syndicate.Id); });
  return found == Syndicates.end() ? nullptr : &*found;
}

const NeighbourSyndicateData* NeighboursData::FindSyndicateOf(int playerId) const {
  for (const auto& syndicate : Syndicates)
    if (std::ranges::count(syndicate.Members, playerId) > 0) return &syndicate;
  return nullptr;
}

}  // namespace vantor::backend::mock
