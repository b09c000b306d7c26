#pragma once
#include <memory>

namespace vantor::engine {

template <auto Free>
struct FreeWith {
  void operator()(auto* object) const { Free(object); }
};
// Owns a Recast or Detour allocation, each of which has its own free function.
template <class T, auto Free>
using Owned = std::unique_ptr<T, FreeWith<Free>>;

}  // namespace vantor::engine
