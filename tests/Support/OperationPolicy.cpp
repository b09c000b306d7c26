/*
 * Decides for the automatic player what a unit does next and which vehicles an operation calls
 * for. Two tables of rules, urgent and later, are walked from top to bottom, and the first rule
 * that fits the unit's type, is offered by the game and finds a target becomes the order. Targets
 * are ranked by a number, lowest first, and by distance where the numbers are equal. Nothing is
 * remembered between calls: each decision reads the current scene, so the same question may get
 * another answer a frame later.
 */
#include "tests/Support/OperationPolicy.h"

#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/Police/ActionAttackObjects.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExplosionComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::test {

namespace policy {

using namespace realtimeoperations;
using enum CommandType;
using enum SquadType;
using Unit = OperationPolicy::Unit;
using Target = OperationPolicy::Target;
using Priority = OperationPolicy::Priority;

VantorEnviroment& Scene() { return VantorEnviroment::Current(); }

// Asks the game's own command which objects it accepts for this unit, so that no rule of the game
// is repeated here. An unknown command yields an empty list.
std::vector<Target> FindTargets(const Unit& unit, CommandType type) {
  const auto command = GameSession::Instance().GameCommandManager->GetCommandByType(type);
  std::vector<Target> targets;
  for (const auto& entry : Scene().BaseObjectList) {
    const auto object = As<VantorGameObject>(entry);
    // Missing persons are let through although they are not visible, since they are to be searched
    // for. CheckTarget still has the last word.
    const bool isShown = object && (object->IsVisible() || As<MissingPersonComponent>(object));
    if (command && isShown && command->CheckTarget({command, unit, object})) targets.push_back(object);
  }
  return targets;
}

// --- When a rule applies

bool Holds(const Unit& unit, EquipmentType tool) { return As<Human>(unit)->Equipment == tool; }

// One burning object with a free hydrant for this unit is enough. Without this check a firefighter
// would fetch a hose that he cannot connect.
bool HoseReachesAFire(const Unit& unit) {
  return std::ranges::any_of(Scene().GetBurningObjects(), [&](const Target& fire) { return bool(Scene().GetFreeHydrant(unit, fire)); });
}

// Whoever already holds the hose is not sent to fetch it again, which would keep him from reaching
// the rules further down.
bool NeedsHose(const Unit& unit) { return !Holds(unit, EquipmentType::EQUIP_FIREHOSE) && HoseReachesAFire(unit); }

bool HasSmallFire() { return std::ranges::any_of(Scene().GetBurningObjects(), &VantorEnviroment::ExtinguisherAllowed); }

bool NeedsExtinguisher(const Unit& unit) { return !Holds(unit, EquipmentType::EQUIP_EXTINGUISHER) && HasSmallFire(); }

bool NeedsShears(const Unit& unit) { return !Holds(unit, EquipmentType::EQUIP_SHEARS) && !FindTargets(unit, CMD_USESHEARS).empty(); }

// --- Which target comes first: the one with the lowest rank, and of equal ones the nearest. The wrong order turns the ranks round.

constexpr float Never = std::numeric_limits<float>::infinity();

// Fires with persons inside or an explosion to come rank at -2, ahead of the rest. The others are
// rounded to quarters, so that small differences in heat do not send a unit across the map: shares
// of 0.55 and 0.6 both give -0.5 and the nearer one wins, while 0.7 gives -0.75 and comes first.
float Hottest(const Target& target) {
  const auto fire = target->Get<FireComponent>();
  const bool holdsPersons = As<VantorMobileObject>(target) && As<VantorMobileObject>(target)->GetPassengerCount() > 0;
  if (holdsPersons || target->Get<ExplosionComponent>()) return -2;
  return fire ? -std::round(fire->GetTemperatureShare() * 4) / 4 : 0;
}

// Ranks by the time a person has left. With a drop time of 600 s and 25 of 100 energy left, that
// is 150 s.
float Weakest(const Target& target) {
  const auto& health = *As<Human>(target)->GetHealthComponent();
  constexpr float longest = std::numeric_limits<float>::max();
  const float secondsLeft = health.GetHealthDropTime() * health.VitalEnergy / health.GetMaxVitalEnergy();  // endless without a drain
  // The cap keeps an endless time below Never, which is infinite and would exclude the person
  // altogether. The dead get the same largest value: they come last but can still be chosen.
  return health.IsDead ? longest : std::min(longest, secondsLeft);
}

// A wreck is as urgent as the weakest person in it. One that is empty or no car gets the largest
// finite value, so it waits but is not ruled out.
float WeakestInside(const Target& wreck) {
  float weakest = std::numeric_limits<float>::max();
  if (const auto car = As<Car>(wreck))
    for (const auto& person : car->PassengerList) weakest = std::min(weakest, Weakest(person.Lock()));
  return weakest;
}

// Gapers who have a target to gape at go first, the others after them.
float InTheWay(const Target& gaper) { return As<Human>(gaper)->GaperTarget ? 0 : 1; }

float Soonest(const Target& target) { return As<Bomb>(target)->GetSecondsLeft(); }

// Whoever is attacking objects right now is arrested before those who are not.
float Fighting(const Target& thug) { return As<Human>(thug)->HasAction<ActionAttackObjects>() ? 0 : 1; }

float Live(const Target& defect) { return defect->GetPrototype<EBoxType>() ? 0 : 1; }

// Rules out persons who are stunned already or who are the target of any action, running or
// queued, in any squad's stack. This keeps two units from going for the same person.
float Untouched(const Target& target) {
  const auto isTakenOn = [&](const Unit& unit) {
    return std::ranges::any_of(unit->GetActionStack(), [&](const Ptr<Action>& action) { return action->Target == target.Get(); });
  };
  return As<Human>(target)->IsStunned() || std::ranges::any_of(Scene().GetAllSquads(), isTakenOn) ? Never : 0;
}

// --- The rules: an idle unit takes the first of its type that applies. In the wrong order, it begins with what can wait.

struct Rule {
  SquadType Unit;
  CommandType Command;
  // Without a function here the rule needs no further condition. The type is written with its
  // namespace because the member Unit hides the alias of that name.
  bool (*Applies)(const policy::Unit&) = nullptr;
  // Without a function here all targets are equally urgent and the nearest is taken.
  float (*Rank)(const Target&) = nullptr;
};

// The order within a unit type counts. A firefighter first tries to put out a fire with what he
// holds and only fetches a hose or an extinguisher when that finds no target. Rules of different
// types do not affect each other.
const Rule urgentRules[] = {
    {SQUAD_FIREFIGHTER, CMD_EXTINGUISH_HOSE, nullptr, Hottest},
    {SQUAD_FIREFIGHTER, CMD_EXTINGUISH_EXT, nullptr, Hottest},
    {SQUAD_FIREFIGHTER, CMD_EQUIP_HOSE, NeedsHose},
    {SQUAD_FIREFIGHTER, CMD_EQUIP_EXTINGUISHER, NeedsExtinguisher},
    {SQUAD_TLF, CMD_EXTINGUISH_CANNON, nullptr, Hottest},
    {SQUAD_LB, CMD_EXTINGUISH_CANNON, nullptr, Hottest},
    {SQUAD_LF, CMD_CALLPLANE, nullptr, Hottest},

    {SQUAD_DOCTOR, CMD_HEAL_PERSON, nullptr, Weakest},
    {SQUAD_POLICEMAN, CMD_USE_MEGAPHONE, nullptr, InTheWay},
    {SQUAD_ENGINEER, CMD_DEFUSE, nullptr, Soonest},
};

// Reached in the normal order only when no urgent rule gave an order. As above, using the shears
// comes before fetching them, and a dog's retreat before its tracking.
const Rule laterRules[] = {
    {SQUAD_FIREFIGHTER, CMD_USESHEARS, nullptr, WeakestInside},
    {SQUAD_FIREFIGHTER, CMD_EQUIP_SHEARS, NeedsShears},

    {SQUAD_PARAMEDICS, CMD_LOAD_PERSON},
    {SQUAD_RTW, CMD_SENDPATIENT},
    {SQUAD_DOG, CMD_DOG_RETREAT},
    {SQUAD_DOG, CMD_DOG_TRACK},
    {SQUAD_RB, CMD_LOAD_PASSENGER_IN_BOAT, nullptr, Weakest},
    {SQUAD_RB, CMD_UNLOAD_PASSENGER_FROM_BOAT},

    {SQUAD_POLICEMAN, CMD_ARREST_PERSON, nullptr, Fighting},
    {SQUAD_SEK, CMD_ARREST_PERSON},
    {SQUAD_SEK, CMD_STUN_PERSON, nullptr, Untouched},
    {SQUAD_STW, CMD_SEND_ARRESTED},
    {SQUAD_SEKT, CMD_SEND_ARRESTED},

    {SQUAD_ENGINEER, CMD_REPAIR, nullptr, Live},
    {SQUAD_TOWCAR, CMD_TOWCAR},
    {SQUAD_CRANE, CMD_LIFT_DEBRIS},
    {SQUAD_DLF, CMD_TURNTABLE},
    {SQUAD_BH, CMD_LOAD_PASSENGER_IN_HELICOPTER, nullptr, Weakest},
};

// Checks only the unit's side of a command. Whether there is anything to use it on is left to
// FindTargets.
bool IsOffered(const Unit& unit, CommandType type) {
  const auto command = GameSession::Instance().GameCommandManager->GetCommandByType(type);
  return command && command->CheckCaller(unit) && command->CheckActive(unit);
}

// Picks the lowest pair of urgency and distance. Of two patients with 30 s and 90 s left,
// MostUrgent takes the first; LeastUrgent compares -30 with -90 and takes the second. Distance is
// never reversed, so the nearest wins a tie in both orders.
Target ChooseTarget(const Unit& unit, const Rule& rule, Priority priority) {
  const auto rank = [&](const Target& target) {
    const float urgency = rule.Rank ? rule.Rank(target) : 0;
    // Never must keep its sign. As minus infinity it would come first in the wrong order instead
    // of being excluded.
    const bool isReversed = priority == Priority::LeastUrgent && urgency != Never;
    return std::pair(isReversed ? -urgency : urgency, glm::distance(target->GetPosition(), unit->GetPosition()));
  };
  const auto targets = FindTargets(unit, rule.Command);
  const auto first = std::ranges::min_element(targets, {}, rank);
  // The best rank is Never only if every target is excluded. Null then makes Decide go on to the
  // next rule.
  return first == targets.end() || rank(*first).first == Never ? nullptr : *first;
}

std::optional<OperationPolicy::Order> Decide(const Unit& unit, std::span<const Rule> rules, Priority priority) {
  for (const auto& rule : rules) {
    if (rule.Unit != unit->GetSquadType() || !IsOffered(unit, rule.Command) || (rule.Applies && !rule.Applies(unit))) continue;
    // The target stays null here, and callers must expect that.
    if (!CommandInfo::Get(rule.Command).NeedsTarget) return {{rule.Command}};
    if (const auto target = ChooseTarget(unit, rule, priority)) return {{rule.Command, target}};
  }
  return std::nullopt;
}

// While the special forces put one terrorist in handcuffs, another may show himself.
bool IsDangerous() {
  const auto handcuffs = [](const Unit& unit) { return unit->GetSquadType() == SQUAD_SEK && unit->IsCurrentAction<ActionWait>(); };
  return Scene().GetNumberOfGangsters(GangsterTyp::TERRORIST) > 0 || std::ranges::any_of(Scene().GetAllSquads(), handcuffs);
}

// Only in the wrong order does anyone go to work before the special forces have made the place safe.
std::optional<OperationPolicy::Order> Decide(const Unit& unit, Priority priority) {
  const bool isSpecialForces = unit->GetSquadType() == SQUAD_SEK || unit->GetSquadType() == SQUAD_SEKT;
  if (priority == Priority::LeastUrgent) {
    // The other table is still tried when the first gives nothing, so that the wrong order delays
    // work but leaves none undone. This branch returns before the check for danger.
    const auto order = Decide(unit, laterRules, priority);
    return order ? order : Decide(unit, urgentRules, priority);
  }
  // No order means that the unit waits. It is asked again in a later round, so it starts once the
  // place is no longer dangerous.
  if (!isSpecialForces && IsDangerous()) return std::nullopt;
  const auto order = Decide(unit, urgentRules, priority);
  return order ? order : Decide(unit, laterRules, priority);
}

}  // namespace policy

std::optional<OperationPolicy::Order> OperationPolicy::Decide(const Unit& unit, Priority priority) {
  return policy::Decide(unit, priority);
}

std::vector<std::string> OperationPolicy::GetNeededVehicles(realtimeoperations::ObjectivesKind objective) {
  using enum realtimeoperations::ObjectivesKind;
  // The first row that holds the objective wins, so a kind must not appear in a second one: its
  // vehicles there would be ignored. All vehicles of the row are needed together, as the two for
  // Injured.
  static const std::pair<std::vector<realtimeoperations::ObjectivesKind>, std::vector<std::string>> needs[] = {
      {{BuildingFire, ObjectFire, TrapPerson, CutFence}, {"F_CAR_RW"}},
      {{WindowPerson}, {"F_CAR_DL"}},
      {{Injured}, {"R_CAR_NA", "R_CAR_RW"}},
      {{MissingPerson, MissingGangster}, {"R_CAR_SH"}},
      {{RescueDrowningPerson}, {"R_CAR_RB"}},
      {{Gaper, Gangster}, {"P_CAR_SW"}},
      {{Terrorist}, {"P_CAR_SEK"}},
      {{Defect, DefectHydrant, DefectRailwayBarrier, DefectElectricity, DefectGas, DefectLift}, {"T_CAR_IG"}},
      {{Bomb, BombAircraft, BombTerrorist}, {"T_CAR_IG"}},
      {{TowCar}, {"T_CAR_AW"}},
      {{Burried, RescueWreck}, {"T_CAR_KF"}},
      {{BHRescue}, {"T_CAR_BH"}},
  };
  for (const auto& [kinds, vehicles] : needs)
    if (std::ranges::count(kinds, objective) > 0) return vehicles;
  // An objective without a row calls for no vehicle of its own.
  return {};
}

// Returns the types in the order of the table, which the caller treats as their priority. Types
// without a target stay in the list with 0.
std::vector<std::pair<std::string, int>> OperationPolicy::GetUsefulVehicles(
    const std::vector<Ptr<realtimeoperations::Objective>>& objectives) {
  using enum realtimeoperations::ObjectivesKind;
  static const struct {
    const char* Vehicle;
    std::vector<realtimeoperations::ObjectivesKind> Kinds;
    // How many targets one vehicle is to handle. The division below rounds down: with 2 each, five
    // burning objects make two vehicles useful, and a single one makes none.
    int TargetsEach;
  } uses[] = {
      {"R_CAR_RW", {Injured}, 1},
      {"T_CAR_AW", {TowCar}, 1},
      {"R_CAR_SH", {MissingPerson}, 1},
      {"T_CAR_KF", {Burried, RescueWreck}, 1},
      {"T_CAR_IG", {DefectHydrant, DefectRailwayBarrier, DefectElectricity, DefectGas, DefectLift, BombTerrorist}, 1},
      {"R_CAR_NA", {Injured}, 1},
      {"F_CAR_TL", {ObjectFire}, 2},
      {"P_CAR_SW", {Gangster}, 2},
      {"P_CAR_SEK", {Terrorist}, 2},
  };
  std::vector<std::pair<std::string, int>> useful;
  for (const auto& use : uses) {
    int targets = 0;
    for (const auto& objective : objectives) {
      const auto kind = objective->GetDefinition();
      // Adds the whole target and not what is left of it, which suits a caller that also counts
      // all vehicles called so far.
      if (std::ranges::count(use.Kinds, kind) > 0) targets += objective->GetCurrentTarget();
    }
    useful.emplace_back(use.Vehicle, targets / use.TargetsEach);
  }
  return useful;
}

}  // namespace vantor::test
