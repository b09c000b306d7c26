#pragma once
#include <memory>

namespace vantor::engine {

template <auto Free>
struct FreeWith {
  void operator()(auto* object) const { Free(object); }
};
// Owns an object of a C library, which has its own function to free it: Owned<X509, X509_free>.
template <class T, auto Free>
using Owned = std::unique_ptr<T, FreeWith<Free>>;

}  // namespace vantor::engine
