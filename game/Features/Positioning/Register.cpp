#include "game/Features/Positioning/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Positioning/Input/GridDrag.h"
#include "game/Features/Positioning/Input/StartPositioningAction.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"

namespace vantor::positioning {

void Register() {
  Systems::Register<PositioningSystem>();
  Types::Register<GridDrag, StartPositioningAction>();
}

}  // namespace vantor::positioning
