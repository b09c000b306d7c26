/*
 * Translates between counters and the server's names for them, in both directions, by searching
 * one shared table from the front.
 */
#include "game/Features/Player/Data/Counter.h"

namespace vantor::player {

// Names and counters must stay unique here, because a search returns the first match. The
// enumerators with the value 0, Invalid among them, have no row and therefore no name.
static constexpr std::pair<Counter, const char*> names[] = {
    {Counter::ExtinguishedFires, "burns"},
    {Counter::TreatedInjuries, "injuries"},
    {Counter::RemovedWrecks, "wrecks"},
    {Counter::RescuedLockedPersons, "shears"},
    {Counter::ArrestedCriminals, "criminals"},
    {Counter::SentAwayGapers, "gapers"},
    {Counter::CraneSalvages, "salvages"},
    {Counter::RescueEvacuations, "evacuations"},
    {Counter::RepairedDefects, "defects"},
    {Counter::BombsDefused, "bombs"},
    {Counter::RescuedDrowningPerson, "drownings"},
    {Counter::RescueHelicopter, "helicopters"},
    {Counter::ArrestedTerrorists, "terrorists"},
    {Counter::MissingFoundByDog, "missing"},
    {Counter::SuccessfulOperations, "successful_operations"},
    {Counter::MedalsBronze, "medals_bronze"},
    {Counter::MedalsSilver, "medals_silver"},
    {Counter::MedalsGold, "medals_gold"},
    {Counter::MedalsPlatin, "medals_platin"},
    {Counter::MedalsDiamond, "medals_diamond"},
    {Counter::MaxDecorationsPlaced, "max_decorations_placed"},
    {Counter::MaxLeagueOp, "max_league_op"},
    {Counter::PreviousRank, "prev_rank"},
    {Counter::PreviousLevel, "prev_level"},
    {Counter::PreviousSkipped, "prev_skip"},
    {Counter::PreviousOp, "prev_op"},
    {Counter::LeagueLevel, "league_level"},
    {Counter::PreviousOverallRank, "prev_overall_rank"},
    {Counter::PreviousOverallTop, "prev_overall_top"},
};
// Has to remain a whole string literal: ToKey reads it through data(), which relies on the
// terminating zero.
static constexpr std::string_view prefix = "counter.";

std::string CounterId::ToName(Counter counter) {
  const auto found = std::ranges::find(names, counter, [](const auto& entry) { return entry.first; });
  return found == std::end(names) ? "" : found->second;
}

std::string CounterId::ToKey(Counter counter) {
  const auto name = ToName(counter);
  // TreatedInjuries becomes "counter.injuries". A counter without a name gives an empty key rather
  // than the bare prefix.
  return name.empty() ? "" : prefix.data() + name;
}

Counter CounterId::FromKey(std::string_view key) {
  if (!key.starts_with(prefix)) return Counter::Invalid;
  // The rest must match a name exactly: "counter.burns" gives ExtinguishedFires, while "burns"
  // without the prefix or "counter.burn" gives Invalid.
  const auto found = std::ranges::find(names, key.substr(prefix.size()), [](const auto& entry) { return std::string_view(entry.second); });
  return found == std::end(names) ? Counter::Invalid : found->first;
}

}  // namespace vantor::player
