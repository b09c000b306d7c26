#include "game/Features/Tutorial/Missions/OperationHintController.h"

#include "engine/Input/Input.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RealTimeOperations/Actions/ActionOpenRingMenu.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationCamera.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Missions/OperationStep.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/RingMenu/RingMenuContext.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::tutorial {

// The arrow falls back to the unit for a moment after each order, which must not take the camera away from the target.
static constexpr int framesBeforeCameraFollows = 4;
static constexpr int framesBeforeCameraAdvises = 90;  // whoever acts by himself keeps his view
static constexpr int framesBeforeCameraShowsArrow = 120;

static float GetArrowHeight(const rto::VantorGameObject& object) { return dynamic_cast<const rto::Car*>(&object) ? 4 : 2; }

static bool IsInRingMenu(const Ptr<rto::VantorMobileObject>& unit) {
  return ui::RingMenuContext::RingMenu && rto::GameSession::Instance().SelectedObject == unit.Get();
}

// As it does by itself after fetching a tool.
static bool IsAboutToOpenRingMenu(const Ptr<rto::VantorMobileObject>& unit) {
  const auto opensMenu = [](const Ptr<rto::Action>& action) { return bool(As<rto::ActionOpenRingMenu>(action)); };
  return rto::GameSession::Instance().SelectedObject == unit.Get() && std::ranges::any_of(unit->GetActionStack(), opensMenu);
}

static bool Holds(const Ptr<rto::VantorMobileObject>& unit, rto::EquipmentType equipment) {
  const auto person = As<rto::Human>(unit);
  return person && person->Equipment == equipment;
}

// Once it has the tool for it.
static bool CanCarryOut(const Ptr<rto::VantorMobileObject>& unit, const CommandLesson& order) {
  return rto::GameSession::Instance().GameCommandManager->GetCommandByType(order.Command)->CheckActive(unit);
}

// The buttons are in the order of the unit's commands.
static std::optional<hintarrow::RingMenuArrowRotation> FindRingMenuButton(const Ptr<rto::VantorMobileObject>& unit, rto::CommandType type) {
  const auto offered = rto::GameSession::Instance().GameCommandManager->GetAvailableCommands(unit)->availableCommands;
  const auto found = std::ranges::find(offered, type, [](const rto::AvailableCommandInfo& info) { return info.command->Type; });
  if (found == offered.end() || !found->active) return std::nullopt;
  return static_cast<hintarrow::RingMenuArrowRotation>(found - offered.begin());
}

OperationHintController::OperationHintController(OperationStep* step) : step(step) {}

void OperationHintController::SetEventListeners() {
  Listen(supervisors::SupervisorsEvent::DismissHint, &OperationHintController::OnHintReplaced);
  Listen(supervisors::SupervisorsEvent::ShowHint, &OperationHintController::OnHintReplaced);
}

void OperationHintController::RemoveListeners() {
  Show({});
  TutorialHintController::RemoveListeners();
}

void OperationHintController::Update() {
  const bool isRunning = rto::GameSession::Instance().IsRealTimeOperationRunning();
  auto next = isRunning ? step->GetGuidance(*this) : Guidance();
  if (step->IsBigHintShown()) next = {.HudArrow = next.Hint ? EventWith<bool>() : next.HudArrow};
  Show(next);
  if (isRunning) Follow(next);
}

void OperationHintController::Show(const Guidance& next) {
  if (next.Hint && next.Hint != shown.Hint) ShowHint(*next.Hint);
  if (!next.Hint && shown.Hint && !step->IsBigHintShown()) Fire(supervisors::SupervisorsEvent::DismissHint);

  if (next.Object && next.Object != shown.Object) ShowHintArrow(&next.Object->GetObject(), GetArrowHeight(*next.Object));
  if (std::exchange(isObjectArrowShown, bool(next.Object)) && !next.Object) Fire(HintArrowEvents::HideHintArrow);

  if (next.RingMenuButton != shown.RingMenuButton)
    next.RingMenuButton ? Fire(HintArrowEvents::ShowRingMenuArrow, *next.RingMenuButton) : Fire(HintArrowEvents::HideRingMenuArrow);

  if (next.HudArrow != shown.HudArrow) {
    if (shown.HudArrow) Fire(shown.HudArrow, false);
    if (next.HudArrow) Fire(next.HudArrow, true);
  }
  shown = next;
}

// The camera leads to what the player has to tap, once, and under no finger. If he hesitates, it makes room for the arrow above it, too:
// from below, that may seem to point at a car before it.
void OperationHintController::Follow(const Guidance& guidance) {
  if (guidance.Object != followed) framesOnObject = 0;
  followed = guidance.Object;
  if (!followed || ui::RingMenuContext::RingMenu || Input::IsTouched()) return;
  ++framesOnObject;
  if (framesOnObject == (guidance.IsAdvice ? framesBeforeCameraAdvises : framesBeforeCameraFollows))
    rto::OperationCamera::LeadTo({followed});
  const auto arrow = shell::FindModel<hintarrow::HintArrowContext>();
  const bool hangsOverObject = arrow->ShowHintArrowActive && arrow->ArrowRotation == 0;
  if (framesOnObject == framesBeforeCameraShowsArrow && !hangsOverObject)
    Queue(positioning::PositioningEvent::PositioningForced, Ptr<SceneObject>(&followed->GetObject()));
}

Guidance OperationHintController::Teach(const CommandLesson& lesson) const {
  if (IsHighlightedCommandOfType(lesson.Command)) {
    const auto mayExplode = [](const auto& target) { return target && target->StatusIcon->ShowExplosionInfo; };
    const auto& targets = rto::PendingOrder::Current().GetTargets();
    // Where any target will do, the player may already aim at another one.
    if (!lesson.Target) return {.Hint = lesson.CommandHint, .Object = std::ranges::max(targets, {}, mayExplode), .IsAdvice = true};
    return {.Hint = lesson.CommandHint, .Object = lesson.Target};
  }
  const auto unit = FindUnit(lesson);
  if (!unit) return {.Hint = HintId::WaitForUnits};

  const bool needsTool = lesson.Equipment && !Holds(unit, lesson.Equipment->Type);
  if (IsInRingMenu(unit)) {
    if (needsTool) return {.Hint = lesson.Equipment->FetchHint, .RingMenuButton = FindRingMenuButton(unit, lesson.Equipment->FetchCommand)};
    return {.Hint = lesson.CommandHint, .RingMenuButton = FindRingMenuButton(unit, lesson.Command)};
  }
  if (needsTool && step->IsFetchingEquipment()) return {.Hint = lesson.Equipment->FetchHint};
  if (IsAboutToOpenRingMenu(unit)) return {.Hint = lesson.CommandHint};
  const bool hasTool = lesson.Equipment && !needsTool;  // only firefighters fetch any
  const auto selectHint = hasTool ? HintId::TutorialStep01_TUT_003 : lesson.SelectHint;
  if (!unit->IsSelectable || unit->BlockCommands) return {.Hint = selectHint};
  return {.Hint = selectHint, .Object = unit};
}

// An order that the player has begun comes first, then one for the unit whose menu is open. Nothing disturbs him while he chooses a target
// for an order that is not listed.
Guidance OperationHintController::Suggest(std::vector<CommandLesson> orders, HintId otherwise) const {
  const auto begun = std::ranges::find_if(orders, IsHighlightedCommandOfType, &CommandLesson::Command);
  if (begun != orders.end()) return Teach(*begun);
  if (!rto::PendingOrder::Current().GetTargets().empty()) return {};
  std::ranges::stable_partition(orders, [](const auto& order) { return IsInRingMenu(FindUnit(order)); });
  const auto next = std::ranges::find_if(orders, [](const auto& order) {
    const auto unit = FindUnit(order);
    return unit && unit->AwaitsOrder() && CanCarryOut(unit, order);
  });
  if (next == orders.end()) return {.Hint = otherwise};
  auto advice = Teach(*next);
  advice.IsAdvice = true;
  return advice;
}

bool OperationHintController::IsHighlightedCommandOfType(rto::CommandType type) {
  const auto& order = rto::PendingOrder::Current();
  return order.GetCommand() && order.GetCommand()->Type == type && !order.GetTargets().empty();
}

// Of several such units, the one that the player has chosen or that already has the tool, or else one that can begin at once.
Ptr<rto::VantorMobileObject> OperationHintController::FindUnit(const CommandLesson& lesson) {
  auto units = rto::VantorEnviroment::Current().GetAllSquads();
  std::erase_if(units, [&](const auto& unit) { return unit->GetSquadType() != lesson.Unit; });
  if (units.empty()) return nullptr;
  return std::ranges::max(units, {}, [&](const Ptr<rto::VantorMobileObject>& unit) {
    return std::tuple(IsInRingMenu(unit) && CanCarryOut(unit, lesson), lesson.Equipment && Holds(unit, lesson.Equipment->Type),
                      unit->AwaitsOrder() && CanCarryOut(unit, lesson), unit->IsSelectable);
  });
}

}  // namespace vantor::tutorial
