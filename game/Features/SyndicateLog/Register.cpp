/*
 * Registers the two systems and the context types of this feature. Both systems are needed:
 * SyndicateUnitsSystem reads the player's open requests when SyndicateLogSystem announces a loaded
 * log.
 */
#include "game/Features/SyndicateLog/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/SyndicateLog/Contexts/LogItemContext.h"
#include "game/Features/SyndicateLog/Contexts/SyndicateUnitsWindowContexts.h"
#include "game/Features/SyndicateLog/Systems/SyndicateLogSystem.h"
#include "game/Features/SyndicateLog/Systems/SyndicateUnitsSystem.h"

namespace vantor::syndicatelog {

void Register() {
  Systems::Register<SyndicateLogSystem>();
  Systems::Register<SyndicateUnitsSystem>();
  Types::Register<LogItemContext, RequestSyndicateUnitsWindowContext, ShareSyndicateUnitsWindowContext>();
}

}  // namespace vantor::syndicatelog
