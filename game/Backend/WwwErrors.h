#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend {

// Why a request got no readable response.
ENUM(WwwErrorType, NoError, Unknown, UnprocessedResponse, ConnectionFailed, QsrConnectionFailed, Maintenance, DeviceOffline, Timeout,
     Unauthorized, PlayerBanned)

// The status is 0 if there was no response, and -1 if it had no readable status.
WwwErrorType ClassifyWwwError(int64_t status, bool isGameServer, bool hasUserName);

// Shows the error to the player or restarts the login. Most errors end in a restart of the game.
void HandleWwwError(WwwErrorType type, int64_t status);

}  // namespace vantor::backend
