#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend {

// Why a request got no answer that could be read.
ENUM(WwwErrorType, NoError, Unknown, UnprocessedResponse, ConnectionFailed, QsrConnectionFailed, Maintenance, DeviceOffline, Timeout,
     Unauthorized, PlayerBanned)

// The status is 0 where nobody answered, and -1 where no status could be read.
WwwErrorType ClassifyWwwError(int64_t status, bool isGameServer, bool hasUserName);

// Tells the player what went wrong, or begins the login again. Most of it ends in a new start of the game.
void HandleWwwError(WwwErrorType type, int64_t status);

}  // namespace vantor::backend
