#pragma once
#include "engine/Core/Core.h"

namespace vantor::core {

// The value with the next larger number; wraps around after the last.
template <NamedEnum E>
E NextValue(E value) {
  auto values = ValuesOf<E>();
  std::ranges::sort(values);
  const auto found = std::ranges::find(values, value);
  if (found == values.end())
    throw ArgumentError("'" + ToName(value) + "' is no value of enum '" + DescribeEnum(value).Name + "'.", "value");
  return found + 1 == values.end() ? values.front() : found[1];
}

}  // namespace vantor::core
