#include "game/Features/Selection/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Selection/Input/ReleaseFinger.h"
#include "game/Features/Selection/Input/SelectOnTap.h"
#include "game/Features/Selection/Input/SelectionCommand.h"
#include "game/Features/Selection/Systems/SelectionSystem.h"

namespace vantor::selection {

void Register() {
  Systems::Register<SelectionSystem>();
  Types::Register<AutoMissionSign, MapSign, OnTapBinding, ReleaseFinger, SelectionCommand, SelectOnTap>();
}

}  // namespace vantor::selection
