#include "game/Features/Locking/Register.h"

#include "game/Features/Locking/Systems/LockSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::locking {

void Register() { Systems::Register<LockSystem>(); }

}  // namespace vantor::locking
