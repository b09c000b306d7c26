#include "game/Features/Notifications/Register.h"

#include "game/Features/Notifications/Systems/NotificationSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::notifications {

void Register() { Systems::Register<NotificationSystem>(); }

}  // namespace vantor::notifications
