#include "game/Features/Hints/Register.h"

#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"

namespace vantor::hints {

void Register() { Types::Register<OutsideViewTutorialArrow, OutsideViewHintItem, OutsideViewHintIconItem>(); }

}  // namespace vantor::hints
