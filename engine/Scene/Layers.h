#pragma once
#include <cstdint>
#include <initializer_list>
#include <string_view>

namespace vantor::engine {

// Up to 32 named layers, numbered on first use. Masks select them for cameras and ray casts.
class Layers {
 public:
  static int Get(std::string_view name);
  static uint32_t Mask(std::initializer_list<std::string_view> names);
  static constexpr uint32_t All = ~0u;
};

}  // namespace vantor::engine
