#pragma once
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/Graphics/Frame.h"
#include "engine/Presentation/Geometry.h"
#include "engine/Presentation/GraphicsDevice.h"
#include "engine/Presentation/Material.h"

namespace vantor::engine {

// Draws models, all instances of a mesh in one go. Meshes stay on the graphics card for as long as anybody else holds them.
class ModelPainter {
 public:
  explicit ModelPainter(GraphicsDevice& device) : device(device) {}

  void Add(const ModelInstance& model, bool isFar = false);
  // Draws what was added since the last time.
  void Draw(const Material& material);

  void DropUnusedMeshes();

 private:
  // What the shader reads for each instance.
  struct InstanceData {
    glm::vec4 Rows[3];
    glm::vec4 TintAndOpacity;
    glm::vec4 Highlight;
    float ReceivesShadow;
    float Soot;
  };
  // Some of a mesh's triangles that always stand alike.
  struct Part {
    Part(const Geometry& whole, size_t firstIndex, size_t indexCount);
    Part();

    Geometry Shape;
    std::vector<InstanceData> Instances;
  };
  struct Mesh {
    std::shared_ptr<const MeshData> Source;
    std::unique_ptr<Part> Whole;
    std::vector<std::unique_ptr<Part>> Pieces;  // the body, then each joint
  };

  Mesh& Find(const std::shared_ptr<const MeshData>& source);
  void AddPart(Part& part, const ModelInstance& model, const glm::mat4& transform);

  GraphicsDevice& device;
  std::unordered_map<const MeshData*, Mesh> meshes;
  std::vector<Part*> waiting;
};

}  // namespace vantor::engine
