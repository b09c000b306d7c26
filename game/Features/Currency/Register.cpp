#include "game/Features/Currency/Register.h"

#include "game/Features/Currency/Contexts/CollectedContext.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Contexts/InsufficientContexts.h"
#include "game/Features/Currency/Systems/CurrencySystem.h"
#include "game/Shell/Systems.h"

namespace vantor::currency {

void Register() {
  Systems::Register<CurrencySystem>();
  Types::Register<CollectedContext, ConfirmEmeraldsActionContext, InsufficientCreditsContext, InsufficientEmeraldsContext,
                  InsufficientREPContext, InsufficientTYPContext>();
}

}  // namespace vantor::currency
