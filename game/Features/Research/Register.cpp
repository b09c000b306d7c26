#include "game/Features/Research/Register.h"

#include "game/Features/Research/Systems/ResearchSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::research {

void Register() { Systems::Register<ResearchSystem>(); }

}  // namespace vantor::research
