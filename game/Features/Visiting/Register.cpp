#include "game/Features/Visiting/Register.h"

#include "game/Features/Visiting/Systems/VisitPlayerSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::visiting {

void Register() { Systems::Register<VisitPlayerSystem>(); }

}  // namespace vantor::visiting
