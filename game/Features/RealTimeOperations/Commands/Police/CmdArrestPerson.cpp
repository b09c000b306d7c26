#include "game/Features/RealTimeOperations/Commands/Police/CmdArrestPerson.h"

#include "game/Features/RealTimeOperations/Actions/Police/ActionArrestPerson.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

bool CmdArrestPerson::CheckTarget(const CommandContext& context) const {
  const auto gangster = GetFreeGangsterTyp(context);
  switch (context.caller ? context.caller->GetSquadType() : SquadType::SQUAD_NONE) {
    case SquadType::SQUAD_POLICEMAN:
      return gangster == GangsterTyp::THUG;
    case SquadType::SQUAD_SEK:
      return gangster == GangsterTyp::TERRORIST && As<Human>(context.target)->IsStunned();
    default:
      return gangster != GangsterTyp::UNDEFINED;
  }
}

bool CmdArrestPerson::PushActions(const CommandContext& context) const {
  if (IsAlreadyExecutingActionOnTarget<ActionArrestPerson>(context)) return false;
  StartWith(context, EquipmentType::EQUIP_NONE);
  context.caller->Queue<ActionGoto>()->Init(context.target.Lock());
  context.caller->Queue<ActionArrestPerson>()->Init(As<Human>(context.target));
  return true;
}

}  // namespace vantor::realtimeoperations
