#include "game/Features/RealTimeOperations/Commands/Command.h"

#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/SquadVoices.h"

namespace vantor::realtimeoperations {

bool Command::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return CommandInfo::Find(Type)->IsListedFor(caller->GetSquadType());
}

bool Command::DoCheckCaller(const Ptr<VantorMobileObject>& caller) const {
  if (const auto operation = GameSession::Instance().Operation) operation->OnCommandCheckCaller(*this, caller);
  return CheckCaller(caller);
}

bool Command::DoCheckTarget(const CommandContext& context) const {
  if (const auto operation = GameSession::Instance().Operation) operation->OnCommandCheckTarget(context);
  return CheckTarget(context);
}

bool Command::DoPushActions(const CommandContext& context) const {
  if (Type != CommandType::CMD_OPENINFOSCREEN && Type != CommandType::CMD_DOG_TRACK)
    SquadVoices::StartFeedbackVoices(context.caller, VoiceFeedbackType::FEEDBACK);
  return PushActions(context);
}

bool Command::IsTargetNullOrCaller(const CommandContext& context) { return !context.target || context.target == context.caller; }

bool Command::Holds(const Ptr<VantorMobileObject>& caller, EquipmentType equipment) {
  const auto person = As<Human>(caller);
  return person && person->Equipment == equipment;
}

void Command::Report(OperationHook hook, const CommandContext& context) {
  GameSession::Report(hook, context.caller.Lock(), context.target);
}

bool Command::Accepts(const Ptr<VantorMobileObject>& caller, VantorGameObject& target) const {
  return CheckTarget({nullptr, caller, &target});
}

bool Command::IsAlreadyExecutingActionOnTarget(const std::type_info& action, const CommandContext& context) {
  const auto queued = context.caller->GetActionStack().FindAction(action);
  return queued && queued->Target == context.target;
}

}  // namespace vantor::realtimeoperations
