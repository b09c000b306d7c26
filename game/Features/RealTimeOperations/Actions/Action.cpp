#include "game/Features/RealTimeOperations/Actions/Action.h"

#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

Action::Action(const Ptr<VantorGameObject>& owner, ActionInsertMode mode) : Owner(owner) {
  if (mode == AIM_NEWLIST) owner->ClearActions();
  owner->GetActionStack().PushAction(this, mode);
}

std::string Action::GetActionName() const { return TypeName(typeid(*this)); }

ActionResult Action::OnUpdateAction(float timeElapsed) {
  if (std::exchange(firstCall, false)) StartAction();
  if (ReturnDONE) return AR_DONE;

  const auto result = UpdateAction(timeElapsed);
  ++updateCounter;
  timeActive += timeElapsed;
  if (result != AR_DONE) return result;

  FinishAction();
  if (const auto person = GetOwner<Human>(); person && person->GetActionStack().GetSize() <= 1) person->OnActionFinished(true);
  return AR_DONE;
}

bool Action::IsTargetInvalid(CommandType commandType) const {
  const auto command = GameSession::Instance().GameCommandManager->GetCommandByType(commandType);
  return command && !command->CheckTarget({command, GetOwner<VantorMobileObject>(), Target});
}

void Action::Report(OperationHook hook) const { GameSession::Report(hook, Owner, Target); }

}  // namespace vantor::realtimeoperations
