#include "game/Features/Visiting/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Visiting/Systems/VisitPlayerSystem.h"

namespace vantor::visiting {

void Register() { Systems::Register<VisitPlayerSystem>(); }

}  // namespace vantor::visiting
