#pragma once
#include "engine/Core/Core.h"

namespace vantor::core {

// The value with the next larger number; wraps around after the last.
template <NamedEnum E>
E NextValue(E value) {
  auto values = ValuesOf<E>();
  std::ranges::sort(values);
  if (!std::ranges::binary_search(values, value))
    throw ArgumentError("'" + ToName(value) + "' is no value of enum '" + DescribeEnum(value).Name + "'.", "value");
  const auto next = std::ranges::upper_bound(values, value);  // two names may share a number
  return next == values.end() ? values.front() : *next;
}

}  // namespace vantor::core
