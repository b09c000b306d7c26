#pragma once
#include <glm/glm.hpp>
#include <string>
#include <vector>

namespace vantor::engine {

using ModelFace = std::vector<glm::vec3>;  // flat and convex

// The form of one coloured part of a model. It stands on the ground at the origin, as large as Size.
struct ModelShape {
  std::string Kind;
  glm::vec3 Size{1};
  float Bevel = 0;
  float TopX = 1, TopZ = 1;  // how wide the upper end is, as a share of the lower end
  int Sides = 0;
  char Axis = 'y';
  std::vector<glm::vec2> Points;  // an outline's corners in any scale: they are stretched to the size

  // Faces whose corners run so that their normals point outwards. Throws if there is no such kind.
  std::vector<ModelFace> MakeFaces() const;
};

// Twice its length is the area of the face.
glm::vec3 NormalOf(const ModelFace& face);

}  // namespace vantor::engine
