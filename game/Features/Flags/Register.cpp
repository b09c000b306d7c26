#include "game/Features/Flags/Register.h"

#include "game/Features/Flags/Contexts/SelectFlagContext.h"

namespace vantor::flags {

void Register() { Types::Register<SelectFlagContext>(); }

}  // namespace vantor::flags
