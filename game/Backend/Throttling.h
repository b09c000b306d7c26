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

// Repeats a failed request. If the server never accepts it, the player gets an error dialog even for a throttled one, and the game restarts
// with what the server has stored.
inline void AskAgain(const Ptr<IBackend>& backend, MessageErrorCodes code, std::function<void(OnError)> ask) {
  constexpr float waitSeconds = 5;
  constexpr int repeats = 4;
  const auto giveUp = [=](const Ptr<ErrorResponseData>& error) {
    const bool isThrottled = error && error->HasCode("THROTTLED");
    backend->OnServerErrorDefault(isThrottled ? New<ErrorResponseData>("1", "Throttled too often") : error, code);
  };
  backend->OnServerRetryAfter(waitSeconds, repeats, std::move(ask), giveUp);
}

// For a request whose effect the player already sees, or waits for: it is repeated while the server throttles it.
inline void AskUntilServed(const Ptr<IBackend>& backend, MessageErrorCodes code, const std::function<void(OnError)>& ask) {
  ask(DefaultErrorOr(backend, code, [=] { AskAgain(backend, code, ask); }));
}

}  // namespace vantor::backend
