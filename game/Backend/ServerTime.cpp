#include "game/Backend/ServerTime.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::backend {

// Timers based on the device's clock would be wrong for the rest of the run.
int64_t ServerTime::GuessLead() {
  Logger<ServerTime>().LogError("Server | We tried to get a timestamp before we even got any answer from our server");
  WindowUtils::ShowNetworkErrorDialog(MessageErrorCodes::SERVER_TIME_UNINITIALIZED);
  return 0;
}

}  // namespace vantor::backend
