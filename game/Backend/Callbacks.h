#pragma once
#include "game/Backend/ErrorResponseData.h"

namespace vantor::backend {

// A callback for a server answer. Calling an empty one does nothing.
template <class... Answer>
class Callback : public std::function<void(const Answer&...)> {
 public:
  using Base = std::function<void(const Answer&...)>;
  using Base::Base;

  void operator()(const Answer&... answer) const {
    if (*this) Base::operator()(answer...);
  }
};

// One of the two runs for each request, unless an error ends the game first. It runs on the main thread, possibly before the request call
// returns.
// Make the callback with Then or Guarded if its owner may be destroyed first.
template <class... Answer>
using OnSuccess = Callback<Answer...>;
struct OnError : Callback<Ptr<ErrorResponseData>> {
  using Callback::Callback;
  bool IsAwaited = true;
  bool AsksAgain = false;  // once the game is loaded
};

// For a refresh that nobody asked for: the player is not told that the game waits for it. Without a callback it is the same.
inline OnError Unawaited(OnError onError) {
  onError.IsAwaited = false;
  return onError;
}

// For what the game itself needs while it is played: whatever goes wrong, the backend asks again, with growing pauses, until there is an
// answer. It holds up nothing else meanwhile. What changes something is asked for again only if the line or a busy server was the reason.
inline OnError UntilAnswered() {
  OnError onError;
  onError.IsAwaited = false;
  onError.AsksAgain = true;
  return onError;
}

}  // namespace vantor::backend
