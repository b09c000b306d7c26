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

// Repeats a failed request. If the server never accepts it, that counts as an ordinary error even for a throttled one.
inline void AskAgain(Ref<IBackend> backend, std::function<void(OnError)> ask, OnError onError) {
  constexpr float waitSeconds = 5;
  constexpr int repeats = 4;
  const auto giveUp = [onError = std::move(onError)](const Ptr<ErrorResponseData>& error) {
    const bool isThrottled = error && error->HasCode("THROTTLED");
    onError(isThrottled ? New<ErrorResponseData>("1", "Throttled too often") : error);
  };
  backend->OnServerRetryAfter(waitSeconds, repeats, std::move(ask), giveUp);
}
// In the end the player gets an error dialog, and the game restarts with what the server has stored.
inline void AskAgain(const Ptr<IBackend>& backend, MessageErrorCodes code, std::function<void(OnError)> ask) {
  AskAgain(backend, std::move(ask), backend->DefaultError(code));
}

// For a request whose effect the player already sees, or waits for: it is repeated while the server throttles it.
inline void AskUntilServed(Ref<IBackend> backend, const std::function<void(OnError)>& ask, const OnError& onError) {
  ask([=](const Ptr<ErrorResponseData>& error) {
    if (error && error->HasCode("THROTTLED"))
      AskAgain(backend, ask, onError);
    else
      onError(error);
  });
}
inline void AskUntilServed(const Ptr<IBackend>& backend, MessageErrorCodes code, const std::function<void(OnError)>& ask) {
  AskUntilServed(backend, ask, backend->DefaultError(code));
}

}  // namespace vantor::backend
