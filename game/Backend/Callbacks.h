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
using OnError = Callback<Ptr<ErrorResponseData>>;

// How a request is asked.
enum class Asking {
  Openly,        // the player is told that the game waits for the answer
  Quietly,       // nobody has asked for it, as for a refresh
  UntilAnswered  // what the game itself needs while it is played: whatever goes wrong, it is asked for again, with growing pauses, and
                 // holds up nothing else meanwhile. Only a change that the server refuses ends in an error.
};

}  // namespace vantor::backend
