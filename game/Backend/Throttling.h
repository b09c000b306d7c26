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

// For a request whose effect the player already sees, or waits for: it is repeated while the server throttles it.
inline void AskUntilServed(const Ptr<IBackend>& backend, MessageErrorCodes code, const std::function<void(OnError)>& ask) {
  constexpr float waitSeconds = 5;
  constexpr int repeats = 4;
  ask(DefaultErrorOr(backend, code, [=] { backend->OnServerRetryAfter(waitSeconds, repeats, ask, backend->DefaultError(code)); }));
}

}  // namespace vantor::backend
