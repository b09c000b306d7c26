#include "engine/Binding/TypedBindings.h"

namespace vantor::engine {

std::vector<std::string> BoundedBinding::ReferencedPaths() const {
  std::vector<std::string> paths{Path};
  for (const auto* bound : {&MinPath, &MaxPath})
    if (!bound->empty()) paths.push_back(*bound);
  return paths;
}

std::pair<double, double> BoundedBinding::GetBounds() const {
  size_t next = 1;
  const auto& sources = GetSources();
  auto read = [&](const std::string& path, double constant) {
    return path.empty() || next >= sources.size() ? constant : ToNumber(sources[next++]->GetValue());
  };
  const double min = read(MinPath, Min);
  return {min, read(MaxPath, Max)};
}

void BoundedBinding::ApplyNewValue(double value) {
  const auto [min, max] = GetBounds();
  ApplyNewCustomBoundsValue(max == min ? 0 : std::clamp((value - min) / (max - min), 0., 1.));
}

}  // namespace vantor::engine
