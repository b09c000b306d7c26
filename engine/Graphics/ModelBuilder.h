#pragma once
#include "engine/Graphics/MeshData.h"
#include "engine/Graphics/ModelFolder.h"
#include "engine/Graphics/ModelShape.h"

namespace vantor::engine {

// Turns a model definition into triangles.
class ModelBuilder {
 public:
  explicit ModelBuilder(const ModelFolder& folder) : folder(folder) {}

  // For a low-detail mesh, parts below the smallest size are left out unless they are long and thin, like a mast. Errors name the file and
  // the line.
  MeshData Build(const std::string& model, const ModelSlots& slots = {}, float smallest = 0);

 private:
  // The transform and slot values that apply to the next parts.
  struct Place {
    glm::mat4 Transform{1};
    ModelSlots Slots;
    int Joint = -1;
  };
  struct Section {
    MeshJoint Joint;
    std::vector<MeshVertex> Vertices;
    std::vector<uint32_t> Indices;
  };

  void AddModel(const std::string& name, Place place);
  void AddLine(const ModelLine& line, const Place& place);
  void AddPart(const ModelLine& line, const Place& place);
  glm::vec3 FindColour(const std::string& name) const;
  static void AddFace(const ModelFace& face, const std::vector<glm::vec3>& colours, const glm::mat4& transform, Section& section);
  int AddJoint(const ModelLine& line, const Place& place);
  static std::vector<uint32_t> SortByHeight(const Section& section);
  MeshData Assemble() const;

  ModelSlots Expand(ModelSlots slots) const;

  const ModelFolder& folder;
  std::vector<Section> sections;  // the rigid body first, then the joints
  float smallest = 0;
  int depth = 0;
};

}  // namespace vantor::engine
