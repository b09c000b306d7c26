/*
 * Turns a server target into an objective in two steps, each driven by a constant table.
 * DetermineObjectiveKind maps the target's type and state to a kind, and Create looks up the
 * factory of the class that serves this kind and calls it. Several kinds can share one class,
 * which HaveSameClass detects by comparing their factories. A new kind needs an entry in both
 * tables: without the first it is reported as Undefined, without the second Create returns null.
 */
#include "game/Features/RealTimeOperations/Objectives/ObjectiveTypes.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objectives/BHRescuePersonObjective.h"
#include "game/Features/RealTimeOperations/Objectives/BurriedObjective.h"
#include "game/Features/RealTimeOperations/Objectives/CutFenceObjective.h"
#include "game/Features/RealTimeOperations/Objectives/DefectObjective.h"
#include "game/Features/RealTimeOperations/Objectives/DefuseObjective.h"
#include "game/Features/RealTimeOperations/Objectives/FireObjective.h"
#include "game/Features/RealTimeOperations/Objectives/GaperObjective.h"
#include "game/Features/RealTimeOperations/Objectives/MissingPersonObjective.h"
#include "game/Features/RealTimeOperations/Objectives/PersonArrestObjective.h"
#include "game/Features/RealTimeOperations/Objectives/PersonDrowningObjective.h"
#include "game/Features/RealTimeOperations/Objectives/PersonInjuryObjective.h"
#include "game/Features/RealTimeOperations/Objectives/RescueDrownWreckObjective.h"
#include "game/Features/RealTimeOperations/Objectives/TerroristObjective.h"
#include "game/Features/RealTimeOperations/Objectives/TowCarObjective.h"
#include "game/Features/RealTimeOperations/Objectives/TrapPersonObjective.h"
#include "game/Features/RealTimeOperations/Objectives/WindowPersonObjective.h"

namespace vantor::realtimeoperations {

namespace {

using Kind = ObjectivesKind;
using ObjectiveFactory = Ptr<Objective> (*)(Ptr<ObjectiveTarget>, Kind);

// Gives the constructors one common signature, so that they fit into a table of plain function
// pointers. T needs a constructor that takes the definition and the kind.
template <class T>
Ptr<Objective> MakeObjective(Ptr<ObjectiveTarget> definition, Kind kind) {
  return New<T>(std::move(definition), kind);
}

// The one place that ties kinds to classes. The address of the factory also serves as the identity
// of the class, so a class must keep a single row; its further kinds go into that row's list.
ObjectiveFactory FindFactory(Kind kind) {
  // Built on the first call and kept from then on.
  static const std::pair<ObjectiveFactory, std::vector<Kind>> classes[] = {
      {MakeObjective<FireObjective>, {Kind::ObjectFire}},
      {MakeObjective<PersonInjuryObjective>, {Kind::Injured}},
      {MakeObjective<TrapPersonObjective>, {Kind::TrapPerson}},
      {MakeObjective<GaperObjective>, {Kind::Gaper}},
      {MakeObjective<BurriedObjective>, {Kind::Burried}},
      {MakeObjective<PersonArrestObjective>, {Kind::Gangster}},
      {MakeObjective<TerroristObjective>, {Kind::Terrorist}},
      {MakeObjective<RescueDrownWreckObjective>, {Kind::RescueWreck}},
      {MakeObjective<CutFenceObjective>, {Kind::CutFence}},
      {MakeObjective<TowCarObjective>, {Kind::TowCar}},
      {MakeObjective<PersonDrowningObjective>, {Kind::RescueDrowningPerson}},
      {MakeObjective<WindowPersonObjective>, {Kind::WindowPerson}},
      {MakeObjective<DefectObjective>,
       {Kind::Defect, Kind::DefectHydrant, Kind::DefectRailwayBarrier, Kind::DefectElectricity, Kind::DefectGas, Kind::DefectLift}},
      {MakeObjective<DefuseObjective>, {Kind::Bomb, Kind::BombAircraft, Kind::BombTerrorist}},
      {MakeObjective<BHRescuePersonObjective>, {Kind::BHRescue}},
      {MakeObjective<MissingPersonObjective>, {Kind::MissingPerson, Kind::MissingGangster}},
  };
  // The first row that lists the kind wins, so a kind belongs in one row only.
  for (const auto& [factory, kinds] : classes)
    if (std::ranges::count(kinds, kind) > 0) return factory;
  // Reached for Decoration, MakeActive and Undefined, among others, which have no row.
  return nullptr;
}

}  // namespace

// The state alone does not decide: Drowning means RescueDrowningPerson for a Person, but
// RescueWreck for a Car or CarWreck. Burning leads to ObjectFire for each type that allows it.
ObjectivesKind ObjectiveTypes::DetermineObjectiveKind(TargetStates state, TargetTypes type) {
  using State = TargetStates;
  // Defects and bombs map to their specific kinds, such as DefectGas or BombAircraft, and these
  // meet again in one class in FindFactory.
  static const std::map<TargetTypes, std::map<State, Kind>> kinds = {
      {TargetTypes::Person,
       {{State::Drowning, Kind::RescueDrowningPerson},
        {State::Gangster, Kind::Gangster},
        {State::Terrorist, Kind::Terrorist},
        {State::Gaper, Kind::Gaper},
        {State::Injured, Kind::Injured},
        {State::MissingPerson, Kind::MissingPerson},
        {State::MissingGangster, Kind::MissingGangster},
        {State::Decoration, Kind::Decoration},
        {State::BHRescue, Kind::BHRescue}}},
      {TargetTypes::Building, {{State::Burning, Kind::ObjectFire}, {State::WindowPerson, Kind::WindowPerson}}},
      {TargetTypes::Car, {{State::Burning, Kind::ObjectFire}, {State::Drowning, Kind::RescueWreck}}},
      {TargetTypes::CarWreck,
       {{State::Drowning, Kind::RescueWreck},
        {State::Burning, Kind::ObjectFire},
        {State::TrapPerson, Kind::TrapPerson},
        {State::TowCar, Kind::TowCar}}},
      {TargetTypes::Ruins, {{State::BuriedTarget, Kind::Burried}, {State::Burning, Kind::ObjectFire}}},
      {TargetTypes::Defect,
       {{State::DefectHydrant, Kind::DefectHydrant},
        {State::DefectRailwayBarrier, Kind::DefectRailwayBarrier},
        {State::DefectElectricity, Kind::DefectElectricity},
        {State::DefectGas, Kind::DefectGas},
        {State::DefectLift, Kind::DefectLift},
        {State::Burning, Kind::ObjectFire}}},
      {TargetTypes::Bomb, {{State::BombAircraft, Kind::BombAircraft}, {State::BombTerrorist, Kind::BombTerrorist}}},
      {TargetTypes::Object, {{State::Burning, Kind::ObjectFire}, {State::CutFence, Kind::CutFence}}},
      {TargetTypes::NonInteractiveObject, {{State::None, Kind::MakeActive}}},
  };
  // The type has to be checked before its states are looked up, because at() throws for a missing
  // key.
  if (kinds.contains(type) && kinds.at(type).contains(state)) return kinds.at(type).at(state);
  // A Building with the state Drowning ends here, for example. The caller gets Undefined, for
  // which Create returns null.
  Logger<ObjectiveTypes>().LogError("Editor | TargetState {0} is not a valid state for {1}. Cannot find objective", ToName(state),
                                    ToName(type));
  return Kind::Undefined;
}

// Null does not have to mean bad data: a Person with the state Decoration is a valid pair and logs
// nothing, yet has no objective.
Ptr<Objective> ObjectiveTypes::Create(ObjectivesKind kind, Ptr<ObjectiveTarget> definition) {
  const auto factory = FindFactory(kind);
  // The kind is passed on as well, since a shared class cannot tell from its type alone which of
  // its kinds it was made for.
  return factory ? factory(std::move(definition), kind) : nullptr;
}

// True as well for two kinds that both lack a class, such as Decoration and MakeActive, because
// both lookups give null.
bool ObjectiveTypes::HaveSameClass(ObjectivesKind first, ObjectivesKind second) { return FindFactory(first) == FindFactory(second); }

}  // namespace vantor::realtimeoperations
