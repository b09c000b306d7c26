#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::infoscreen {

class InfoScreenContext : public GameContext {
 public:
  Property<std::string> EmergencyText;
  FIELDS(InfoScreenContext, BASE(GameContext), EmergencyText)
};

}  // namespace vantor::infoscreen
