#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::constructions {

// A sign above the HQ: an automatic mission is on offer.
class AutoMissionSignContext : public GameContext {
 public:
  FIELDS(AutoMissionSignContext, BASE(GameContext))
};

}  // namespace vantor::constructions
