#pragma once
#include <cmath>
#include <concepts>
#include <limits>
#include <optional>

namespace vantor::engine {

// The nearest integer, with halves rounded to even; nullopt if it is out of range.
template <std::signed_integral Integer>
std::optional<Integer> RoundTo(double number) {
  constexpr double end = -static_cast<double>(std::numeric_limits<Integer>::min());  // the largest 64-bit integer itself is no double
  const double rounded = std::nearbyint(number);
  return rounded >= -end && rounded < end ? std::optional(static_cast<Integer>(rounded)) : std::nullopt;
}

}  // namespace vantor::engine
