#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::currency {

// The player's balance; on other entities, a price.
struct CurrencyComponent : EntityComponent {
  int Credits = 0, EMeralds = 0, TYP = 0, REP = 0;
  FIELDS(CurrencyComponent, BASE(EntityComponent), Credits, EMeralds, TYP, REP)
};

}  // namespace vantor::currency
