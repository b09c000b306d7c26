#include "game/Features/RealTimeOperations/Commands/Police/CmdArrestPerson.h"

#include "game/Features/RealTimeOperations/Actions/Police/ActionArrestPerson.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

Obstacle CmdArrestPerson::FindObstacle(const CommandContext& context) const {
  const auto gangster = GetFreeGangsterTyp(context);
  const auto officer = context.caller ? context.caller->GetSquadType() : SquadType::SQUAD_NONE;
  const bool isSuitable = officer == SquadType::SQUAD_POLICEMAN ? gangster == GangsterTyp::THUG
                          : officer == SquadType::SQUAD_SEK ? gangster == GangsterTyp::TERRORIST && As<Human>(context.target)->IsStunned()
                                                            : gangster != GangsterTyp::UNDEFINED;
  return isSuitable ? FindObstacleOnFoot(context) : Obstacle::Unsuitable;
}

void CmdArrestPerson::PushActions(const CommandContext& context) const {
  StartWith(context, EquipmentType::EQUIP_NONE);
  context.caller->Queue<ActionGoto>()->Init(context.target.Lock());
  context.caller->Queue<ActionArrestPerson>()->Init(As<Human>(context.target));
}

}  // namespace vantor::realtimeoperations
