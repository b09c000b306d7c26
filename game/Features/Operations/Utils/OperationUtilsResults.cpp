/*
 * Turns an objective into the two things kept about its work: a set of short names, found through
 * the states of its targets, and additions to counters, found through the class of its definition.
 * Both methods run through a fixed table to its end, so one state can give several names and
 * several kinds can feed one counter. The objective is only read.
 */
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/Player/Data/Counter.h"
#include "game/Features/RealTimeOperations/Objectives/ObjectiveTypes.h"

namespace vantor::operations {

std::set<std::string> OperationUtils::GetObjectiveNames(const realtimeoperations::Objective& objective) {
  using enum backend::realtimeoperations::TargetStates;
  // A multimap, because one state can stand for more than one name: an Injured target gives both
  // "heal" and "carry". Names repeat as well, as "cut" does for TrapPerson and CutFence.
  static const std::multimap<realtimeoperations::TargetStates, std::string> namesOfStates = {
      {Drowning, "boat"},
      {Gangster, "arrest"},
      {Terrorist, "terrorist"},
      {Gaper, "megaphone"},
      {Injured, "heal"},
      {Injured, "carry"},
      {Burning, "douse"},
      {Burning, "cool"},
      {TrapPerson, "cut"},
      {CutFence, "cut"},
      {TowCar, "towcar"},
      {WindowPerson, "dlf"},
      {RoofPerson, "rhs"},
      {BuriedTarget, "crane"},
      {DefectHydrant, "repair"},
      {DefectRailwayBarrier, "repair"},
      {DefectElectricity, "repair"},
      {DefectGas, "repair"},
      {DefectLift, "repair"},
      {BombAircraft, "defuse"},
      {BombTerrorist, "defuse"},
      {BHRescue, "bh_rescue"},
  };
  // The set merges repeats, so two Injured targets still give one "heal" and one "carry". A state
  // without a row adds nothing.
  std::set<std::string> names;
  for (const auto& target : objective.GetTargets())
    for (const auto& [state, name] : namesOfStates)
      if (std::ranges::count(target->TargetStates, state) > 0) names.insert(name);
  return names;
}

void OperationUtils::AddCounters(std::map<player::Counter, int>& counters, const realtimeoperations::Objective& objective) {
  using Kind = realtimeoperations::ObjectivesKind;
  using player::Counter;
  static constexpr std::pair<Kind, Counter> countersOfKinds[] = {
      {Kind::Injured, Counter::TreatedInjuries},        {Kind::ObjectFire, Counter::ExtinguishedFires},
      {Kind::Gangster, Counter::ArrestedCriminals},     {Kind::TowCar, Counter::RemovedWrecks},
      {Kind::Burried, Counter::CraneSalvages},          {Kind::RescueWreck, Counter::CraneSalvages},
      {Kind::WindowPerson, Counter::RescueEvacuations}, {Kind::Defect, Counter::RepairedDefects},
      {Kind::CutFence, Counter::RescuedLockedPersons},  {Kind::TrapPerson, Counter::RescuedLockedPersons},
      {Kind::Gaper, Counter::SentAwayGapers},           {Kind::RescueDrowningPerson, Counter::RescuedDrowningPerson},
      {Kind::BHRescue, Counter::RescueHelicopter},      {Kind::Bomb, Counter::BombsDefused},
      {Kind::Terrorist, Counter::ArrestedTerrorists},   {Kind::MissingPerson, Counter::MissingFoundByDog},
  };
  // A missing counter starts at 0 and an existing one is added to, so calls for several objectives
  // sum up: two Injured objectives at states 2 and 3 bring TreatedInjuries to 5.
  for (const auto& [kind, counter] : countersOfKinds)
    if (realtimeoperations::ObjectiveTypes::HaveSameClass(kind, objective.GetDefinition()))
      counters[counter] += objective.GetCurrentState();
}

}  // namespace vantor::operations
