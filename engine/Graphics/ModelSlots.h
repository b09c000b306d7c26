#pragma once
#include <glm/glm.hpp>
#include <map>
#include <string>
#include <vector>

namespace vantor::engine {

inline constexpr float TileSize = 2;

// Names that a model leaves open, such as "main", and what stands for them: a colour, another model or a number.
class ModelSlots : public std::map<std::string, std::string> {
 public:
  using map::map;

  // What a word means here. Of several choices the slot "variant" picks one, "tile|brick|slate", or the slot "level",
  // "hut>house>palace": the highest levels have the last.
  std::string Resolve(const std::string& text) const;
  // A sum in which slots and the footprint's width W and depth D may occur: ".5W-1".
  float Number(const std::string& sum) const;
  std::vector<float> Numbers(const std::string& list) const;

  // "6x4" in the slot "footprint" are tiles from left to right and from back to front; (0, 0) without it.
  glm::ivec2 GetFootprint() const;

 private:
  std::string Choose(const std::string& text) const;
  float ValueOf(const std::string& name) const;
};

}  // namespace vantor::engine
