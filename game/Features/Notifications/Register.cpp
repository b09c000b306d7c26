#include "game/Features/Notifications/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Notifications/Systems/NotificationSystem.h"

namespace vantor::notifications {

void Register() { Systems::Register<NotificationSystem>(); }

}  // namespace vantor::notifications
