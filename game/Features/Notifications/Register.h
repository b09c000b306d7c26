#pragma once

namespace vantor::notifications {

void Register();

}  // namespace vantor::notifications
