/*
 * Adds the FixedHintArrow component to the type registry.
 */
#include "game/Features/HintArrow/Register.h"

#include "game/Features/HintArrow/UI/FixedHintArrow.h"

namespace vantor::hintarrow {

void Register() { Types::Register<FixedHintArrow>(); }

}  // namespace vantor::hintarrow
