#pragma once
#include <cstdint>
#include <glm/glm.hpp>
#include <memory>
#include <string>
#include <vector>

#include "engine/Core/Geometry.h"

namespace vantor::engine {

struct MeshVertex {
  glm::vec3 Position;
  glm::vec3 Normal;
  glm::vec3 Colour;  // 0 to 1; darker undersides and feet are baked in
};

// A moving part, such as a leg, a rotor or a ladder. Its vertices rotate about the pivot and follow the parent joint.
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
  engine::Bounds Bounds;
  std::shared_ptr<const MeshData> Far;  // a low-detail version for distance and shadows; may be null

  void Move(const glm::vec3& offset) {
    for (MeshVertex& vertex : Vertices) vertex.Position += offset;
    for (MeshJoint& joint : Joints) joint.Pivot += offset;
    Bounds.Min += offset;
    Bounds.Max += offset;
  }
};

}  // namespace vantor::engine
