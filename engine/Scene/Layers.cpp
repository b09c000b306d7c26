#include "engine/Scene/Layers.h"

#include <algorithm>
#include <string>
#include <vector>

#include "engine/Core/Errors.h"

namespace vantor::engine {

int Layers::Get(std::string_view name) {
  static std::vector<std::string> names{"Default"};
  auto found = std::ranges::find(names, name);
  if (found != names.end()) return static_cast<int>(found - names.begin());
  if (names.size() == 32) throw InvalidOperationError("There are 32 layers already.");
  names.emplace_back(name);
  return static_cast<int>(names.size()) - 1;
}

uint32_t Layers::Mask(std::initializer_list<std::string_view> names) {
  uint32_t mask = 0;
  for (auto name : names) mask |= 1u << Get(name);
  return mask;
}

}  // namespace vantor::engine
