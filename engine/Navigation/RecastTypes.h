#pragma once
#include <memory>

namespace vantor::engine {

template <auto Free>
struct FreeWith {
  void operator()(auto* object) const { Free(object); }
};
// What Recast and Detour allocate, each with its own function to free it.
template <class T, auto Free>
using Owned = std::unique_ptr<T, FreeWith<Free>>;

}  // namespace vantor::engine
