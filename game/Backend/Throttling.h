#pragma once

#include "game/Backend/IBackend.h"

namespace vantor::backend {

// The default error handler ignores a throttled request. Callers that others wait for use this to continue without the response.
inline OnError DefaultErrorOr(const Ptr<IBackend>& backend, MessageErrorCodes code, std::function<void()> onThrottled) {
  return [onError = backend->DefaultError(code), onThrottled = std::move(onThrottled)](const Ptr<ErrorResponseData>& error) {
    onError(error);
    if (error && error->HasCode("THROTTLED")) onThrottled();
  };
}

}  // namespace vantor::backend
