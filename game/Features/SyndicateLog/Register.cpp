#include "game/Features/SyndicateLog/Register.h"

#include "game/Features/SyndicateLog/Contexts/LogItemContext.h"
#include "game/Features/SyndicateLog/Contexts/SyndicateUnitsWindowContexts.h"
#include "game/Features/SyndicateLog/Systems/SyndicateLogSystem.h"
#include "game/Features/SyndicateLog/Systems/SyndicateUnitsSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::syndicatelog {

void Register() {
  Systems::Register<SyndicateLogSystem>();
  Systems::Register<SyndicateUnitsSystem>();
  Types::Register<LogItemContext, RequestSyndicateUnitsWindowContext, ShareSyndicateUnitsWindowContext>();
}

}  // namespace vantor::syndicatelog
