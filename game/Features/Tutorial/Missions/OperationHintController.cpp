#include "game/Features/Tutorial/Missions/OperationHintController.h"

#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Missions/OperationStep.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::tutorial {

static constexpr float arrowHeight = 2, arrowHeightOverVehicles = 4;

static bool Holds(const Ptr<rto::VantorMobileObject>& unit, rto::EquipmentType equipment) {
  const auto person = As<rto::Human>(unit);
  return person && person->Equipment == equipment;
}

// The buttons stand in the order of the unit's commands.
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
  auto next = rto::GameSession::Instance().IsRealTimeOperationRunning() ? step->GetGuidance(*this) : Guidance();
  if (step->IsBigHintShown()) next = {.HudArrow = next.Hint ? std::nullopt : next.HudArrow};
  Show(next);
}

void OperationHintController::Show(const Guidance& next) {
  if (next.Hint && next.Hint != shown.Hint) ShowHint(*next.Hint);
  if (!next.Hint && shown.Hint && !step->IsBigHintShown()) Fire(supervisors::SupervisorsEvent::DismissHint);

  if (next.Object && next.Object != shown.Object)
    ShowHintArrow(&next.Object->GetObject(), As<rto::Car>(next.Object.Lock()) ? arrowHeightOverVehicles : arrowHeight);
  if (std::exchange(isObjectArrowShown, bool(next.Object)) && !next.Object) Fire(HintArrowEvents::HideHintArrow);

  if (next.RingMenuButton != shown.RingMenuButton)
    next.RingMenuButton ? Fire(HintArrowEvents::ShowRingMenuArrow, *next.RingMenuButton) : Fire(HintArrowEvents::HideRingMenuArrow);

  if (next.HudArrow != shown.HudArrow) {
    if (shown.HudArrow) Fire(*shown.HudArrow, false);
    if (next.HudArrow) Fire(*next.HudArrow, true);
  }
  shown = next;
}

Guidance OperationHintController::Teach(const CommandLesson& lesson) const {
  if (IsHighlightedCommandOfType(lesson.Command)) return {.Hint = lesson.CommandHint, .Object = lesson.Target};
  const auto unit = FindUnit(lesson);
  if (!unit) return {.Hint = HintId::WaitForUnits};
  const bool needsTool = lesson.Equipment && !Holds(unit, lesson.Equipment->Type);
  if (ui::RingMenuContext::RingMenu && rto::GameSession::Instance().SelectedObject == unit.Get()) {
    if (needsTool) return {.Hint = lesson.Equipment->FetchHint, .RingMenuButton = FindRingMenuButton(unit, lesson.Equipment->FetchCommand)};
    return {.Hint = lesson.CommandHint, .RingMenuButton = FindRingMenuButton(unit, lesson.Command)};
  }
  if (needsTool && step->IsFetchingEquipment()) return {.Hint = lesson.Equipment->FetchHint};
  if (!unit->IsSelectable || unit->BlockCommands) return {.Hint = lesson.SelectHint};
  return {.Hint = lesson.SelectHint, .Object = unit};
}

bool OperationHintController::IsHighlightedCommandOfType(rto::CommandType type) {
  const auto& session = rto::GameSession::Instance();
  const auto& command = session.GameCommandManager->GetCommandToHighlight();
  return command && command->Type == type && !session.Environment->HighlightedObjects.empty();
}

// Of several such units, the one that already has the tool or that the player has chosen.
Ptr<rto::VantorMobileObject> OperationHintController::FindUnit(const CommandLesson& lesson) {
  const auto& session = rto::GameSession::Instance();
  auto units = session.Environment->GetAllSquads();
  std::erase_if(units, [&](const auto& unit) { return unit->GetSquadType() != lesson.Unit; });
  if (units.empty()) return nullptr;
  return std::ranges::max(units, {}, [&](const Ptr<rto::VantorMobileObject>& unit) {
    const bool isInRingMenu = ui::RingMenuContext::RingMenu && session.SelectedObject == unit.Get();
    return std::tuple(isInRingMenu, lesson.Equipment && Holds(unit, lesson.Equipment->Type), unit->IsSelectable);
  });
}

}  // namespace vantor::tutorial
