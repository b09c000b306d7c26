/*
 * Defines vectors of two and three components as plain values whose operators work on each
 * component. The templates hold the data and the arithmetic, while the named structs such as
 * Vector2I add constructors and accept the results of that arithmetic. The traits tell the engine
 * the component type and count of each vector, and the hash allows Vector2I as a key in unordered
 * containers.
 */
#pragma once
#include <cmath>
#include <functional>

#include "engine/Core/Core.h"

namespace vantor::core {

// Plain vectors for the game's rules: grid positions, directions and locations. Use std::optional where one may be missing.
template <class T>
struct Vector2 {
  T X{}, Y{};

  bool operator==(const Vector2&) const = default;
  Vector2 operator+(Vector2 other) const { return {X + other.X, Y + other.Y}; }
  Vector2 operator-(Vector2 other) const { return {X - other.X, Y - other.Y}; }
  Vector2 operator-() const { return {-X, -Y}; }
  Vector2 operator*(T factor) const { return {X * factor, Y * factor}; }
  // With integers the result is cut toward zero: (-3, 5) / 2 is (-1, 2). An integer divisor must
  // not be 0.
  Vector2 operator/(T divisor) const { return {X / divisor, Y / divisor}; }
  // A float factor gives a float vector, even for an integer vector.
  Vector2<float> operator*(float factor) const
    requires std::integral<T>
  {
    return {X * factor, Y * factor};
  }
  // Limited to integers, because a float vector already has an operator with the same parameter.
  // (3, 5) / 2.0f is (1.5, 2.5).
  Vector2<float> operator/(float divisor) const
    requires std::integral<T>
  {
    return {X / divisor, Y / divisor};
  }
  // The components become floats first, so that large integers cannot overflow when squared. (3,
  // 4) gives 5.
  float Magnitude() const { return std::hypot(static_cast<float>(X), static_cast<float>(Y)); }
  Vector2& operator+=(Vector2 other) { return *this = *this + other; }
  Vector2& operator-=(Vector2 other) { return *this = *this - other; }
};

template <class T>
struct Vector3 {
  T X{}, Y{}, Z{};

  bool operator==(const Vector3&) const = default;
  Vector3 operator+(Vector3 other) const { return {X + other.X, Y + other.Y, Z + other.Z}; }
  Vector3 operator-(Vector3 other) const { return {X - other.X, Y - other.Y, Z - other.Z}; }
  Vector3 operator-() const { return {-X, -Y, -Z}; }
  Vector3 operator*(T factor) const { return {X * factor, Y * factor, Z * factor}; }
  Vector3 operator/(T divisor) const { return {X / divisor, Y / divisor, Z / divisor}; }
  Vector3<float> operator*(float factor) const
    requires std::integral<T>
  {
    return {X * factor, Y * factor, Z * factor};
  }
  Vector3<float> operator/(float divisor) const
    requires std::integral<T>
  {
    return {X / divisor, Y / divisor, Z / divisor};
  }
  float Magnitude() const { return std::hypot(static_cast<float>(X), static_cast<float>(Y), static_cast<float>(Z)); }
};

// The operators return a Vector2<int>, which the second constructor turns back, so that Vector2I c
// = a + b compiles. As both numbers have defaults, a single int converts as well: 5 becomes (5,
// 0).
struct Vector2I : Vector2<int> {
  Vector2I(int x = 0, int y = 0) : Vector2{x, y} {}
  Vector2I(Vector2<int> other) : Vector2(other) {}
};
// An integer vector does not convert to this by itself; multiplying it by 1.0f gives a float
// vector that does.
struct Vector2F : Vector2<float> {
  Vector2F(float x = 0, float y = 0) : Vector2{x, y} {}
  Vector2F(Vector2<float> other) : Vector2(other) {}
};
struct Vector3I : Vector3<int> {
  Vector3I(int x = 0, int y = 0, int z = 0) : Vector3{x, y, z} {}
  Vector3I(Vector3<int> other) : Vector3(other) {}
};
struct Vector3F : Vector3<float> {
  Vector3F(float x = 0, float y = 0, float z = 0) : Vector3{x, y, z} {}
  Vector3F(Vector3<float> other) : Vector3(other) {}
};

}  // namespace vantor::core

namespace vantor {
using namespace core;
}

namespace vantor::engine {
// Matched by base class, so that one specialization serves Vector2<int>, Vector2I and their float
// counterparts.
template <class T>
  requires std::derived_from<T, core::Vector2<int>> || std::derived_from<T, core::Vector2<float>>
struct VectorTraits<T> {
  using Component = decltype(T::X);
  static constexpr int Count = 2;
};
template <class T>
  requires std::derived_from<T, core::Vector3<int>> || std::derived_from<T, core::Vector3<float>>
struct VectorTraits<T> {
  using Component = decltype(T::X);
  static constexpr int Count = 3;
};
}  // namespace vantor::engine

template <>
struct std::hash<vantor::core::Vector2I> {
  // The casts make the products unsigned, so they wrap around instead of overflowing, for negative
  // coordinates too. The different factors keep (1, 2) and (2, 1) apart.
  size_t operator()(vantor::core::Vector2I v) const { return static_cast<size_t>(v.X) * 73856093u ^ static_cast<size_t>(v.Y) * 19349663u; }
};
