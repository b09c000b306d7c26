#pragma once
#include <cstdint>
#include <glm/glm.hpp>
#include <limits>
#include <string>
#include <vector>

namespace vantor::engine {

struct MeshBounds {
  glm::vec3 Min{std::numeric_limits<float>::max()};
  glm::vec3 Max{std::numeric_limits<float>::lowest()};

  bool IsEmpty() const { return Min.x > Max.x; }
  glm::vec3 Size() const { return IsEmpty() ? glm::vec3(0) : Max - Min; }
  glm::vec3 Centre() const { return IsEmpty() ? glm::vec3(0) : (Min + Max) / 2.f; }
  void Add(const glm::vec3& point) {
    Min = glm::min(Min, point);
    Max = glm::max(Max, point);
  }
};

struct MeshVertex {
  glm::vec3 Position;
  glm::vec3 Normal;
  glm::vec3 Colour;  // 0 to 1; darker undersides and feet are baked in
};

// A part that moves against the rest, such as a leg, a rotor or a ladder: its vertices turn about the pivot, and with the parent.
struct MeshJoint {
  std::string Name;
  int Parent = -1;
  glm::vec3 Pivot{0};
  uint32_t FirstVertex = 0;
  uint32_t VertexCount = 0;
};

// Triangles in the game's left-handed space, clockwise as seen from outside.
struct MeshData {
  std::vector<MeshVertex> Vertices;
  std::vector<uint32_t> Indices;
  std::vector<MeshJoint> Joints;
  MeshBounds Bounds;

  void Move(const glm::vec3& offset) {
    for (MeshVertex& vertex : Vertices) vertex.Position += offset;
    for (MeshJoint& joint : Joints) joint.Pivot += offset;
    Bounds.Min += offset;
    Bounds.Max += offset;
  }
};

}  // namespace vantor::engine
