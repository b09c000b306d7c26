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
};

// For a refresh that nobody asked for: it may be refused, but a broken connection does not end the game. Without a callback it is the same.
inline OnError Unawaited(OnError onError) {
  onError.IsAwaited = false;
  return onError;
}

}  // namespace vantor::backend
