/*
 * Adds penalties to the candidates for the next event, each method judging one trait. The
 * penalties add up in Value.
 */
#include "game/Features/Operations/Spawning/EventScores.h"

namespace vantor::operations {

static constexpr int bonusTimeSegments = 3;

static constexpr float crowdedLengthPenalty = 1;
static constexpr float wrongSizePenalty = 1;
static constexpr float outOfSeasonPenalty = 2;
static constexpr float recentPenalty = 3;
static constexpr float miniEventPenalty = 9;
// Outweighs the season, size, length and mini event penalties together, 2 + 1 + 1 + 9 = 13; the
// 999 below outweighs even 99 + 13 = 112.
static constexpr float latestPenalty = 99;
static constexpr float noDepotMiniEventPenalty = 999;

static void Penalize(Candidates& candidates, float penalty, auto applies) {
  for (auto& candidate : candidates)
    if (applies(*candidate.ServerData)) candidate.Value += penalty;
}

// Reorders the caller's list by bronze time, since the segments are runs of neighbors.
void EventScores::CalculateValueBonusTime(Candidates& candidates) {
  std::ranges::stable_sort(candidates, {}, [](const RTEData& candidate) { return candidate.ServerData->BonusTimeBronze; });
  std::vector<int> segmentOf;
  // Earlier segments take the remainder: 7 candidates split into 3, 2 and 2.
  for (int segment = 0; segment < bonusTimeSegments; ++segment)
    segmentOf.insert(segmentOf.end(), (candidates.size() + bonusTimeSegments - 1 - segment) / bonusTimeSegments, segment);

  std::array<int, bonusTimeSegments> onMap{};
  for (size_t i = 0; i < candidates.size(); ++i) onMap[segmentOf[i]] += candidates[i].IsOnMap;
  // With 2, 0 and 1 events on the map, the first and last segments are penalized; equal counts
  // penalize none.
  const int fewest = std::ranges::min(onMap);
  for (size_t i = 0; i < candidates.size(); ++i)
    if (onMap[segmentOf[i]] > fewest) candidates[i].Value += crowdedLengthPenalty;
}

void EventScores::CalculateValueOutOfSeason(Candidates& candidates, SpawnTypes season) {
  Penalize(candidates, outOfSeasonPenalty, [&](const auto& event) { return !HasSpawnType(event.SpawnType, season); });
}

void EventScores::CalculateValueUnitNumber(Candidates& candidates, int largeEventUnits, bool preferLarge) {
  Penalize(candidates, wrongSizePenalty, [&](const auto& event) {
    int units = 0;
    for (const auto& needed : event.NeededUnits) units += needed.Count;
    // With a limit of 5, an event of 6 units is penalized only if small ones are preferred.
    return (units >= largeEventUnits) != preferLarge;
  });
}

// Expects the latest event at the front; it costs 99 instead of 3, not both.
void EventScores::CalculateValueInLastTen(Candidates& candidates, const std::vector<std::string>& lastTen) {
  for (auto& candidate : candidates)
    if (const auto found = std::ranges::find(lastTen, candidate.ServerData->ServerId); found != lastTen.end())
      candidate.Value += found == lastTen.begin() ? latestPenalty : recentPenalty;
}

void EventScores::CalculateValueMiniEvents(Candidates& candidates) {
  float total = 0;
  for (const auto& candidate : candidates) total += static_cast<float>(candidate.ServerData->BonusTimeBronze);
  // An empty list gives no usable average, but then there is nothing to compare with it.
  const float average = total / static_cast<float>(candidates.size());
  Penalize(candidates, miniEventPenalty, [&](const auto& event) { return static_cast<float>(event.BonusTimeBronze) < average; });
}

void EventScores::CalculateValueDepotMiniEvent(Candidates& candidates) {
  for (auto& candidate : candidates)
    if (!candidate.IsDepotMiniEvent()) candidate.Value += noDepotMiniEventPenalty;
}

}  // namespace vantor::operations
