#pragma once

#include "game/Backend/IBackend.h"

namespace vantor::backend {

// The default error handling ignores a throttled request. A caller that others wait for says here how to go on without the answer.
inline OnError DefaultErrorOr(const Ptr<IBackend>& backend, MessageErrorCodes code, std::function<void()> onThrottled) {
  return [onError = backend->DefaultError(code), onThrottled = std::move(onThrottled)](const Ptr<ErrorResponseData>& error) {
    onError(error);
    if (error && error->HasCode("THROTTLED")) onThrottled();
  };
}

}  // namespace vantor::backend
