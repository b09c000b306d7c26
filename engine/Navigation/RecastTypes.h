#pragma once
#include <memory>
#include <optional>

namespace vantor::engine {

template <auto Free>
struct FreeWith {
  void operator()(auto* object) const { Free(object); }
};
// What Recast and Detour allocate, each with its own function to free it.
template <class T, auto Free>
using Owned = std::unique_ptr<T, FreeWith<Free>>;

// Recast keeps 0 for ground that nobody walks on.
inline unsigned char ToRecastArea(std::optional<int> area) { return area ? *area + 1 : 0; }

}  // namespace vantor::engine
