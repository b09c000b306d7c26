#pragma once
#include <glm/glm.hpp>
#include <string>
#include <vector>

namespace vantor::engine {

using ModelFace = std::vector<glm::vec3>;  // flat and convex

// The shape of one coloured part of a model. It stands on the ground at the origin and fills Size.
struct ModelShape {
  std::string Kind;
  glm::vec3 Size{1};
  float Bevel = 0;
  float TopX = 1, TopZ = 1;  // width of the top as a fraction of the bottom's
  int Sides = 0;
  char Axis = 'y';
  std::vector<glm::vec2> Points;  // an outline's corners in any scale: they are stretched to the size
  bool Fades = false;             // has a second colour

  // Returns faces wound so that their normals point outwards. Throws for an unknown kind.
  std::vector<ModelFace> MakeFaces() const;
  // How much of the second colour a point has: it grows upwards, along a rectangular flat's z, and towards a round one's rim.
  float FadeAt(const glm::vec3& point) const;
};

// Its length is proportional to the area of the face.
glm::vec3 NormalOf(const ModelFace& face);

}  // namespace vantor::engine
