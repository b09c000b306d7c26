#include "tests/Support/OperationPlayer.h"

#include "engine/Graphics/Camera.h"
#include "engine/Physics/Collider.h"
#include "engine/Widgets/Widgets.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Actions/ActionOpenRingMenu.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/TapTarget.h"
#include "game/Features/RealTimeOperations/Session/TargetGlow.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/UI/RingMenu/RingMenuContext.h"
#include "tests/Support/View.h"

namespace vantor::test {

namespace rto = realtimeoperations;

namespace {

rto::GameSession& Session() { return rto::GameSession::Instance(); }

bool IsRingMenuOpen() { return bool(ui::RingMenuContext::RingMenu); }

glm::vec3 GetMiddle(const rto::VantorGameObject& object) {
  for (const auto& collider : object.GetObject().GetAllBelow<Collider>()) {
    const auto bounds = collider->GetBounds();
    if (collider->IsEnabled() && !collider->IsTrigger) return (bounds.Min + bounds.Max) / 2.f;
  }
  return object.GetPosition();
}

void WaitForRingMenu() {
  GameDriver::Until([] { return !IsRingMenuOpen() || (ui::RingMenuContext::RingMenu->Loaded && !Ui::IsShown("ringmenu/ClickWall")); }, 300);
}

bool TapBadge(const rto::VantorGameObject& unit) {
  const auto badge = unit.GetObject().FindPath("StatusIcons/RingMenu");
  const auto button = badge && badge->IsActive() ? badge->Get<Widget>() : nullptr;
  if (!button || Widgets::Find(button->GetScreenCentre()) != button) return false;
  Ui::Tap(*button);
  return true;
}

}  // namespace

bool OperationPlayer::BringIntoView(glm::vec3 place) {
  constexpr int mostDrags = 20;
  const auto isInView = [&] {
    const auto point = Camera::GetMain()->ToScreen(place);
    if (!point) return false;
    const auto cover = Widgets::Find(*point);
    return View::IsFreePoint(*point) || (cover && cover->GetObject().GetInParents<rto::VantorGameObject>());  // a badge moves along
  };
  for (int drag = 0; drag < mostDrags && !isInView(); ++drag) View::DragTowards(place);
  return isInView();
}

bool OperationPlayer::Tap(const Target& object) {
  if (!BringIntoView(GetMiddle(*object))) return false;
  const auto hits = [&](glm::vec2 point) { return View::IsFreePoint(point) && rto::TapTarget::Find(point) == object; };
  const auto search = [&] { return View::SearchAround(Camera::GetMain()->ToScreen(GetMiddle(*object)).value(), 9, 8, hits); };
  auto point = search();
  if (!point) {  // it may be hemmed in by buttons, or hidden from this angle
    View::DragTowards(GetMiddle(*object));
    point = search();
  }
  if (point && Ui::AwaitNextTap(*point)) point = search();  // the view may have glided on
  if (point) Ui::Tap(*point);
  return point.has_value();
}

void OperationPlayer::CloseRingMenu() {
  constexpr int mostTaps = 5;  // they may open the menu of whatever stands there
  WaitForRingMenu();
  for (int taps = 0; taps < mostTaps && IsRingMenuOpen(); ++taps) {
    const auto beside = Ui::Find("ringmenu/Beside");
    const auto point =
        View::SearchAround(Widgets::GetScreenSize() / 2.f, 60, 5, [&](glm::vec2 point) { return Widgets::Find(point) == beside; });
    Ui::Tap(point.value());
    GameDriver::Step(2);
    WaitForRingMenu();
  }
  GameDriver::Until([] { return !IsRingMenuOpen() && !Ui::IsShown("ringmenu"); }, 300);
}

bool OperationPlayer::Select(const Unit& unit) {
  const auto isOpenForUnit = [&] { return IsRingMenuOpen() && Session().SelectedObject == unit.Get(); };
  if (!isOpenForUnit()) {
    CloseRingMenu();
    if (!Tap(unit) && !TapBadge(*unit)) return false;
    GameDriver::Step(2);
  }
  WaitForRingMenu();
  return isOpenForUnit();
}

bool OperationPlayer::Choose(CommandType command) {
  const auto offered = Session().GameCommandManager->GetAvailableCommands(Session().SelectedObject)->availableCommands;
  const auto found = std::ranges::find(offered, command, [](const rto::AvailableCommandInfo& info) { return info.command->Type; });
  const auto buttons = Ui::Find("ringmenu/Menu/Buttons")->GetInner();
  if (found == offered.end() || !found->active || buttons.size() != offered.size()) return false;
  Ui::Tap(*buttons[found - offered.begin()]);
  GameDriver::Until([] { return !IsRingMenuOpen() && !Ui::IsShown("ringmenu"); }, 300);
  return true;
}

bool OperationPlayer::TryOrder(const Unit& unit, CommandType command, const Target& target) {
  if (command == CommandType::CMD_CALLPLANE ? !PressPlaneButton() : !Select(unit) || !Choose(command)) return false;
  if (!rto::CommandInfo::Get(command).NeedsTarget) return true;

  return target && rto::PendingOrder::Current().IsTarget(*target) && Tap(target) && rto::TargetGlow::Current().GetFlashing() == target;
}

void OperationPlayer::Order(const Unit& unit, CommandType command, const Target& target, Caller caller) {
  constexpr int tries = 3;
  for (int i = 0; i < tries; ++i)
    if (TryOrder(unit, command, target)) return;
  throw InvalidOperationError(Format("{0}: {1} takes no {2}: it or its target {3} can't be reached.\n{4}", ToText(caller), unit->GetName(),
                                     ToName(command), target ? target->GetName() : "", Describe()));
}

bool OperationPlayer::IsIdle(const Unit& unit) {
  const auto isWaiting = [](const Ptr<rto::Action>& action) { return As<rto::ActionIdle>(action) || As<rto::ActionOpenRingMenu>(action); };
  const bool hasButton = unit->GetSquadType() == rto::SquadType::SQUAD_LF;
  return !unit->IsGone() && unit->IsActive() && (unit->IsSelectable || hasButton) && !unit->BlockCommands &&
         std::ranges::all_of(unit->GetActionStack(), isWaiting);
}

OperationPlayer::Unit OperationPlayer::WaitForIdle(rto::SquadType type) {
  constexpr int mostFrames = 90 * 30;
  for (int frame = 0; frame < mostFrames; ++frame) {
    for (const auto& unit : Session().Environment->GetAllSquads())
      if (unit->GetSquadType() == type && IsIdle(unit)) return unit;
    CloseRingMenu();
    GameDriver::Step();
  }
  throw InvalidOperationError("No " + ToName(type) + " becomes idle.\n" + Describe());
}

OperationPlayer::Target OperationPlayer::Find(std::string_view objectName) {
  for (const auto& entry : Session().Environment->BaseObjectList)
    if (const auto object = As<rto::VantorGameObject>(entry); object && (object->Name == objectName || object->GetName() == objectName))
      return object;
  throw KeyNotFoundError("The operation has no object " + std::string(objectName) + ".");
}

}  // namespace vantor::test
