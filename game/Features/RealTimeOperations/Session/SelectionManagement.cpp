#include "game/Features/RealTimeOperations/Session/SelectionManagement.h"

#include "engine/Graphics/Camera.h"
#include "engine/Input/Input.h"
#include "game/Audio/AudioUtils.h"
#include "game/Core/EventManager.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionHeal.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/TapAdvice.h"
#include "game/Features/RealTimeOperations/Session/TapOrder.h"
#include "game/Features/RealTimeOperations/Session/TapTarget.h"
#include "game/Features/RealTimeOperations/UI/SquadVoices.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

void SelectionManagement::OnTap(const Ptr<Gesture>& tap) { TapScene(tap->StartPosition); }

void SelectionManagement::TapScene(glm::vec2 screenPoint) {
  auto& session = GameSession::Instance();
  if (!session.Operation) return;
  auto& events = *session.Operation->GetEventManager();
  events.QueueEvent(RealTimeOperationEvent::SceenTouch);
  events.QueueEvent(RealTimeOperationEvent::StopSpecialUnitHighligting);
  if (!Camera::GetMain()) return;

  const auto tapped = TapTarget::Find(screenPoint);
  if (!tapped) {
    session.Deselect();
  } else if (!TapOrder::GiveToUnit(tapped) && !AskForOrder(tapped)) {
    TapAdvice::Give(tapped);
    session.SelectedObject = nullptr;
    TapOrder::OfferToHelicopter(tapped);
    Logger<SelectionManagement>().LogDebug("We have a hit");
    if (const auto unit = As<VantorMobileObject>(tapped); unit && unit->HasRingMenu()) {
      OpenRingMenu(unit);
      events.QueueEvent(RealTimeOperationEvent::UnitSelected, tapped);
    }
  }
  events.QueueEvent(RealTimeOperationEvent::TabInScene, Ptr<VantorGameObject>(session.SelectedObject.Lock()));
}

void SelectionManagement::TapBadge(const Ptr<VantorMobileObject>& unit) {
  const auto& touches = Input::GetFrame().Touches;
  const auto behind = touches.empty() ? nullptr : TapTarget::Find(touches.back().Position);
  if (behind && PendingOrder::Current().IsTarget(*behind))
    TapScene(touches.back().Position);
  else
    OpenRingMenu(unit);
}

void SelectionManagement::TapBesideMenu(glm::vec2 screenPoint, bool hasAskedForOrder) {
  const auto tapped = TapTarget::Find(screenPoint);
  const auto unit = As<VantorMobileObject>(tapped);
  if (unit && unit->HasRingMenu() && unit != GameSession::Instance().SelectedObject.Lock())
    OpenRingMenu(unit);
  else if (tapped && !hasAskedForOrder)  // whoever taps there again wants to close the menu
    AskForOrder(tapped);
}

// Whoever taps a target before he has chosen the order only has to choose it. Returns false if there is none for the selected unit.
bool SelectionManagement::AskForOrder(const Ptr<VantorGameObject>& target) {
  if (!TapAdvice::LacksOrder(target)) return false;
  ShowCommands(GameSession::Instance().SelectedObject.Lock(), TapAdvice::ChooseOrder);
  return true;
}

void SelectionManagement::OpenRingMenu(const Ptr<VantorMobileObject>& unit) {
  Logger<SelectionManagement>().LogDebug("SelectionManagement: Open ring menu");
  auto& session = GameSession::Instance();
  if (session.IsRealTimeEventTimerNotRunning()) return;
  session.SelectedObject = unit;
  PendingOrder::Current().End();  // the last unit's command is not this one's
  ShowCommands(unit);
  SquadVoices::StartFeedbackVoices(unit, VoiceFeedbackType::SELECTION);
  if (const auto heal = As<ActionHeal>(unit->GetCurrentAction()); heal && heal->TargetStateAction == Vantor_INJURED_TYPE::LAYING)
    AudioUtils::OnPlaySound("TOVIK_DOCTOR_EKG_01");
}

void SelectionManagement::ShowCommands(const Ptr<VantorMobileObject>& unit, std::string_view advice) {
  const auto& session = GameSession::Instance();
  if (!session.Operation || session.IsRealTimeEventTimerNotRunning()) return;  // its pause would hold up the debriefing for good
  auto& events = *session.Operation->GetEventManager();
  const auto commands = session.GameCommandManager->GetAvailableCommands(unit);
  commands->advice = advice;
  events.QueueEvent(RealTimeOperationEvent::OpenRingMenu, commands);
  events.QueueEvent(RealTimeOperationEvent::SetRingMenuPosition, Ptr(&unit->GetObject()));
  const auto& prototype = unit->Prototype;
  events.QueueEvent(RealTimeOperationEvent::SetEntityLevel, prototype ? prototype->DisplayLevel : 0);
  events.QueueEvent(RealTimeOperationEvent::SetEntityName, prototype ? "Unit." + prototype->Slug : "-");
}

}  // namespace vantor::realtimeoperations
