#include "game/Features/Locking/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Locking/Systems/LockSystem.h"

namespace vantor::locking {

void Register() { Systems::Register<LockSystem>(); }

}  // namespace vantor::locking
