#pragma once
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/Graphics/Frame.h"
#include "engine/Presentation/Geometry.h"
#include "engine/Presentation/GraphicsDevice.h"
#include "engine/Presentation/Material.h"

namespace vantor::engine {

// Draws models with one instanced call per mesh. A mesh stays on the GPU while anything else references it.
class ModelPainter {
 public:
  explicit ModelPainter(GraphicsDevice& device) : device(device) {}

  void Add(const ModelInstance& model, bool isFar = false);
  // Draws everything added since the last call.
  void Draw(const Material& material);

  void DropUnusedMeshes();

 private:
  // What the shader reads for each instance.
  struct InstanceData {
    glm::vec4 Rows[3];
    glm::vec4 TintAndOpacity;
    glm::vec4 Highlight;
    float Soot;
  };
  // The triangles of a mesh that share one transform.
  struct Part {
    Part(const Geometry& whole, size_t firstIndex, size_t indexCount);
    Part();

    Geometry Shape;
    std::vector<InstanceData> Instances;
  };
  struct Mesh {
    std::weak_ptr<const MeshData> Source;  // as meshes come from make_shared, it also keeps their address from being reused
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
