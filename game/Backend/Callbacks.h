#pragma once
#include "game/Backend/ErrorResponseData.h"

namespace vantor::backend {

// How the server's answers reach whoever asked: exactly one of both runs, on the main thread, perhaps inside the call already.
// Who may be gone by then binds them with Guarded(this, ...). Either may be left empty.
template <class... Answer>
using OnSuccess = std::function<void(const Answer&... answer)>;
using OnError = std::function<void(const Ptr<ErrorResponseData>& error)>;

}  // namespace vantor::backend
