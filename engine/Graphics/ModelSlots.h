#pragma once
#include <glm/glm.hpp>
#include <map>
#include <string>
#include <vector>

namespace vantor::engine {

inline constexpr float TileSize = 2;

// A model's parameters, such as "main", and their values: a colour, another model or a number.
class ModelSlots : public std::map<std::string, std::string> {
 public:
  using map::map;

  // Resolves a word. The slot "variant" picks from "tile|brick|slate", and the slot "level" from "hut>house>palace", where levels beyond
  // the end get the last entry.
  std::string Resolve(const std::string& text) const;
  // Evaluates a sum that may use slots and the footprint's width W and depth D: ".5W-1".
  float Number(const std::string& sum) const;
  std::vector<float> Numbers(const std::string& list) const;

  // The slot "footprint" as width by depth in tiles ("6x4"); (0, 0) if unset.
  glm::ivec2 GetFootprint() const;

 private:
  std::string Choose(const std::string& text) const;
  float ValueOf(const std::string& name) const;
};

}  // namespace vantor::engine
