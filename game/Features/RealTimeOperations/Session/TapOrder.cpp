#include "game/Features/RealTimeOperations/Session/TapOrder.h"

#include "game/Core/EventManager.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterKind.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/TapAdvice.h"
#include "game/Features/RealTimeOperations/Session/TargetGlow.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

bool TapOrder::GiveToUnit(const Ptr<VantorGameObject>& target) {
  const auto& session = GameSession::Instance();
  CommandContext context{.caller = session.SelectedObject};
  session.GameCommandManager->ChooseCommand(context, target);
  if (!context.command) return false;
  session.GameCommandManager->Execute(context);
  TapAdvice::Dismiss();
  TargetGlow::Current().Flash(target);
  return true;
}

void TapOrder::OfferToHelicopter(const Ptr<VantorGameObject>& target) {
  auto& session = GameSession::Instance();
  auto& events = *session.Operation->GetEventManager();
  const auto helicopter = PendingOrder::Current().GetHelicopter();
  const bool suits = session.GameCommandManager->DoCheckSpecialForceTarget(helicopter, target);
  PendingOrder::Current().End();
  if (!suits) return events.QueueEvent(RealTimeOperationEvent::SpezialUnitWasNotUse);

  Logger<TapOrder>().LogDebug("Call in a special unit: {0}", target->Name);
  TapAdvice::Dismiss();
  TargetGlow::Current().Flash(target);
  session.SpecialForceTargets.emplace_back(target);
  auto call = New<CallinUnitData>();
  call->UnitType = helicopter;
  events.QueueEvent(RealTimeOperationEvent::UnitCallInRequestType, call);
  events.QueueEvent(HelicopterKind::Find(helicopter)->Used);
}

}  // namespace vantor::realtimeoperations
