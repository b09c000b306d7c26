#pragma once
#include "game/Backend/ErrorResponseData.h"

namespace vantor::backend {

// A function to call when an answer is there; an empty one stands for whoever does not care.
template <class... Answer>
class Callback : public std::function<void(const Answer&...)> {
 public:
  using Base = std::function<void(const Answer&...)>;
  using Base::Base;

  void operator()(const Answer&... answer) const {
    if (*this) Base::operator()(answer...);
  }
};

// How the server's answers reach whoever asked: exactly one of both runs, on the main thread, perhaps inside the call already.
// Who may be gone by then binds them with Guarded(this, ...).
template <class... Answer>
using OnSuccess = Callback<Answer...>;
using OnError = Callback<Ptr<ErrorResponseData>>;

}  // namespace vantor::backend
