#include "game/Features/RescueTeamOverview/Register.h"

#include "game/Features/RescueTeamOverview/Contexts/RescueTeamWindowContext.h"

namespace vantor::rescueteamoverview {

void Register() { Types::Register<RescueTeamWindowContext>(); }

}  // namespace vantor::rescueteamoverview
