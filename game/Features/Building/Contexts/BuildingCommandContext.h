#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::building {

// One command button of a construction, with a picture for each of its states.
struct BuildingCommandContext : GameContext {
  Property<std::string> ButtonCommand, ButtonIcon, ButtonIconDisabled, ButtonIconPressed;
  Property<bool> Active, Enabled;
  FIELDS(BuildingCommandContext, BASE(GameContext), ButtonCommand, ButtonIcon, ButtonIconDisabled, ButtonIconPressed, Active, Enabled)
};

}  // namespace vantor::building
