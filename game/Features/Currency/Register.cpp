#include "game/Features/Currency/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Currency/Bindings/UnaffordableStyle.h"
#include "game/Features/Currency/Contexts/CollectedContext.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Contexts/InsufficientContexts.h"
#include "game/Features/Currency/Systems/CurrencySystem.h"

namespace vantor::currency {

void Register() {
  Systems::Register<CurrencySystem>();
  Types::Register<CollectedContext, ConfirmEmeraldsActionContext, InsufficientCreditsContext, InsufficientEmeraldsContext,
                  InsufficientREPContext, InsufficientTYPContext, UnaffordableStyle>();
}

}  // namespace vantor::currency
