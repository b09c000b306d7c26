#pragma once

namespace vantor::rescueteamoverview {

void Register();

}  // namespace vantor::rescueteamoverview
