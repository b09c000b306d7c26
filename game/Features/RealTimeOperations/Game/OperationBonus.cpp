/*
 * Turns reports of finished work into experience points. OnReport looks up the hook in BonusRules,
 * gets a factor from the rule's function, multiplies it by the difficulty and shows the amount
 * above the unit or its target. ResetExpBonus clears the sum and marks the burning fires, and
 * ForExtinguishing uses up those marks, so the reset has to happen when the fires already burn.
 */
#include "game/Features/RealTimeOperations/Game/OperationBonus.h"

#include "engine/Scene/World.h"
#include "game/Audio/AudioUtils.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {

constexpr int LowestBonusDifficulty = 1, HighestBonusDifficulty = 10;

using Unit = const Ptr<VantorGameObject>&;

// Gives a fixed factor the same signature as the computed ones, so that both fit into one table of
// function pointers.
template <int Factor>
int Always(Unit, Unit) {
  return Factor;
}

// A factor of 0 means no bonus: OnReport then adds nothing and plays no sound.
int ForPatientSent(Unit vehicle, Unit) { return vehicle->GetSquadType() == SquadType::SQUAD_RTW ? 1 : 0; }

int ForArrestedSent(Unit vehicle, Unit) {
  if (vehicle->GetSquadType() != SquadType::SQUAD_SEKT) return 2;
  // Counts the list as it is at the time of the report: three criminals give a factor of 12, an
  // empty list gives none.
  return 4 * static_cast<int>(As<VantorMobileObject>(vehicle)->CriminalList.size());
}

int ForArrest(Unit officer, Unit) { return officer->GetSquadType() == SquadType::SQUAD_SEK ? 2 : 1; }

// Only the fires that burned when play began pay, and only once; a helicopter earns its bonus every time.
int ForExtinguishing(Unit, Unit target) {
  const auto fire = target->GetObject().GetBelow<FireComponent>();
  if (!fire) return 0;
  // The mark is taken before the helicopter is considered, so a helicopter uses it up too. If the
  // same fire is later put out without one, it pays 0.
  const bool wasThereAtTheStart = std::exchange(fire->ExpBonusForExtinguish, false);
  return fire->isExtinguishedByHeli ? 4 : wasThereAtTheStart ? 2 : 0;
}

enum class ShownOver { Unit, Target };

struct BonusRule {
  OperationHook Hook;
  int (*GetFactor)(Unit unit, Unit target);
  ShownOver Where = ShownOver::Unit;
};

// The search stops at the first match, so a second rule for the same hook would have no effect.
// Hooks that are not listed earn nothing.
constexpr BonusRule BonusRules[] = {
    {OperationHook::OnCmdSendPatient, ForPatientSent},
    {OperationHook::OnCmdSendArrested, ForArrestedSent},
    {OperationHook::OnActionDogTrackFinished, Always<2>},
    {OperationHook::OnActionHealPersonFullHealth, Always<1>},
    {OperationHook::OnActionRescuePersonWithHeliOnStretcher, Always<4>, ShownOver::Target},
    {OperationHook::OnActionUseShearsFinished, Always<1>},
    {OperationHook::OnActionLoadPatientOnStretcher, Always<1>},
    {OperationHook::OnActionGangsterArrested, ForArrest},
    {OperationHook::OnActionShatterResolved, Always<2>},
    {OperationHook::OnActionCarResolved, Always<1>},
    {OperationHook::OnActionExtinguished, ForExtinguishing, ShownOver::Target},
    {OperationHook::onActionTurnTablesPersonSaved, Always<2>},
    {OperationHook::OnActionLoadPassengerInBoat, Always<1>},
    {OperationHook::OnActionUnloadPassengerFromBoatFinished, Always<1>, ShownOver::Target},
    {OperationHook::OnActionUnloadPassengerFromHelicopterFinished, Always<3>, ShownOver::Target},
    {OperationHook::OnActionRepairFinished, Always<1>},
    {OperationHook::OnActionDefuseFinished, Always<2>},
    {OperationHook::OnActionGaperSendWayFinished, Always<1>},
};

}  // namespace

void OperationBonus::ResetExpBonus() {
  ExpBonus = 0;
  // Fires that are cold now stay unmarked, so one that breaks out later pays only when a
  // helicopter puts it out.
  for (const auto& fire : World::FindAll<FireComponent>())
    if (fire->Temperature > 0) fire->ExpBonusForExtinguish = true;
}

void OperationBonus::OnReport(const OperationBase& operation, OperationHook hook, Unit unit, Unit target) {
  const auto* rule = std::ranges::find(BonusRules, hook, &BonusRule::Hook);
  if (rule == std::end(BonusRules)) return;
  const int factor = rule->GetFactor(unit, target);
  if (factor <= 0) return;
  // The clamp keeps odd difficulties in range: a factor of 4 pays 4 at difficulty 0 and 40 at
  // difficulty 14.
  const int amount = factor * std::clamp(operation.OperationData->Difficulty, LowestBonusDifficulty, HighestBonusDifficulty);
  ExpBonus += amount;
  const bool showTyp = ShowTyp(operation.CountOpenTargets());
  AudioUtils::OnPlaySound("success01");
  // The amount has been added by now, so a report without the object to show it over still earns
  // the bonus.
  if (const auto& owner = rule->Where == ShownOver::Unit ? unit : target) owner->StatusIcon->ShowExpBonus(amount, showTyp);
}

// Spreads the promised icons over the work that is left, so that all have been shown by the end.
bool OperationBonus::ShowTyp(int openTargets) {
  if (TYPtoShow < 1) return false;
  // With 2 icons left and 5 open targets, a number from 0 to 4 is drawn and only a 0 shows one.
  // Once no more targets are open than icons are left, every paid bonus shows one.
  if (TYPtoShow < openTargets && core::Random::Between(0, openTargets - TYPtoShow + 1) != 0) return false;
  --TYPtoShow;
  return true;
}

}  // namespace vantor::realtimeoperations
