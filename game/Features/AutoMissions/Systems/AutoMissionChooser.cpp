#include "game/Features/AutoMissions/Systems/AutoMissionChooser.h"

#include "game/Core/Random.h"

namespace vantor::automissions {

namespace {

using Record = AutoMissionChooser::Record;
using Records = AutoMissionChooser::Records;

// Seconds, both ends included.
struct DurationRange {
  int Shortest = 0, Longest = std::numeric_limits<int>::max();

  bool operator()(const Record& record) const { return record->TotalDuration >= Shortest && record->TotalDuration <= Longest; }
};

constexpr int lastBeginnerLevel = 2;
constexpr DurationRange anyDuration, firstLevelDuration{.Longest = 60}, beginnerDuration{.Longest = 600};
constexpr DurationRange wantedDurations[] = {{.Shortest = 12600}, {.Longest = 1860}, {.Longest = 5460}};

Records Filter(const Records& records, const auto& condition) {
  Records found;
  std::ranges::copy_if(records, std::back_inserter(found), condition);
  return found;
}

Record PickAny(const Records& records) { return records.empty() ? nullptr : core::Random::Item(records); }

}  // namespace

Record AutoMissionChooser::Choose(const Records& all) const {
  const auto candidates = Filter(all, [this](const Record& record) { return !IsOutgrown(*record); });
  const auto isPlayable = [this](const Record& record) { return CheckUnitsAvailable(record); };
  const auto lacksOneDepot = [&](const Record& record) { return !isPlayable(record) && IsOnlyOneBuildableDepotMissing(record); };
  if (!ReplacesDiscardedMission && std::ranges::all_of(Offered, isPlayable))  // one that has to wait is enough, whatever it lacks
    if (auto tempting = ChooseWithMissingDepot(Filter(candidates, lacksOneDepot))) return tempting;
  return ChooseByDuration(Filter(candidates, isPlayable));
}

// Whoever has many vehicles of a type has better things for them to do.
bool AutoMissionChooser::IsOutgrown(const backend::automissions::ServerAutoMission& record) const {
  return std::ranges::any_of(record.MaxUnits, [this](const auto& most) { return GetOwnedUnits(most.TypeId) > most.Count; });
}

bool AutoMissionChooser::CheckUnitsAvailable(const Record& record) const {
  return std::ranges::all_of(record->RequiredUnits, [this](const auto& units) { return GetOwnedUnits(units.TypeId) >= units.Count; });
}

bool AutoMissionChooser::IsOnlyOneBuildableDepotMissing(const Record& record) const {
  const auto lacksOneUnit = [this](const auto& units) {
    const auto depotLevel = GetDepotHqLevel(units.TypeId, units.Count);
    return depotLevel && *depotLevel <= HqLevel + 1 && GetOwnedUnits(units.TypeId) + 1 == units.Count;
  };
  return std::ranges::count_if(record->RequiredUnits, lacksOneUnit) == 1;
}

int AutoMissionChooser::GetHqLevelDistance(const Record& record) const {
  constexpr int unreachableLevel = 1000;
  int distance = 0;
  for (const auto& units : record->RequiredUnits)
    distance = std::max(distance, GetDepotHqLevel(units.TypeId, units.Count).value_or(unreachableLevel) - HqLevel);
  return distance;
}

// Depots that can be built now come before those of the next HQ level.
Record AutoMissionChooser::ChooseWithMissingDepot(const Records& candidates) const {
  for (const auto duration : {HqLevel <= lastBeginnerLevel ? beginnerDuration : anyDuration, anyDuration})
    for (const int distance : {0, 1})
      if (auto record = PickAny(Filter(candidates, [&](const Record& r) { return duration(r) && GetHqLevelDistance(r) == distance; })))
        return record;
  return PickAny(candidates);
}

Record AutoMissionChooser::ChooseByDuration(const Records& candidates) const {
  if (HqLevel <= lastBeginnerLevel)
    if (auto record = PickAny(Filter(candidates, HqLevel <= 1 ? firstLevelDuration : beginnerDuration))) return record;
  for (const auto duration : wantedDurations)
    if (std::ranges::none_of(Offered, duration))
      if (auto record = PickAny(Filter(candidates, duration))) return record;
  return PickAny(candidates);
}

}  // namespace vantor::automissions
