#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend {

// Why a request got no readable response.
ENUM(WwwErrorType, NoError, Unknown, UnprocessedResponse, ConnectionFailed, QsrConnectionFailed, Maintenance, DeviceOffline, Timeout,
     Unauthorized, PlayerBanned, Outdated)

// The status is 0 if there was no response, and -1 if it had no readable status.
inline WwwErrorType ClassifyWwwError(int64_t status, bool isGameServer, bool hasUserName) {
  if (status == 401 && hasUserName) return WwwErrorType::Unauthorized;
  if (status == -1) return WwwErrorType::UnprocessedResponse;
  if (status == 503) return WwwErrorType::Maintenance;
  if (status == 408) return WwwErrorType::Timeout;
  if (status == 403) return WwwErrorType::PlayerBanned;
  if (status == 426) return WwwErrorType::Outdated;
  if (status < 0 || status > 999) return WwwErrorType::Unknown;
  return isGameServer ? WwwErrorType::ConnectionFailed : WwwErrorType::QsrConnectionFailed;
}

}  // namespace vantor::backend
