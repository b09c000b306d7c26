#pragma once
#include <memory>
#include <unordered_map>

#include "engine/Graphics/MeshData.h"
#include "engine/Graphics/ModelFolder.h"

namespace vantor::engine {

// All models by name, built on first use. Slots may follow the name: "house main=slate". x is right, y up, z forward, and one unit is a
// metre. People and vehicles stand on the origin and face +z. A construction covers W x D tiles of two units, from x = -2W to 0 and from z
// = 0 to 2D, with its front towards +z; the grid rotates it about the origin. Street pieces are named after their open sides when facing
// South: N is -z, O (east) is -x, and S and W are the opposites.
class ModelLibrary {
 public:
  using Mesh = std::shared_ptr<const MeshData>;

  explicit ModelLibrary(const std::filesystem::path& folder) : folder(ModelFolder::Read(folder)) {}
  // The game's library: content/models.
  static ModelLibrary& Shared();

  std::string Season;  // a theme applied to every model in addition to its own

  std::vector<std::string> GetNames() const;
  // False for a model that would only get a placeholder.
  bool Has(const std::string& model) const { return !Find(model).IsStandIn; }

  // Never null: a missing model gets a placeholder made from its name and optional footprint, "B_NEW_1 footprint=6x4". Levels above the
  // highest defined one look like that one.
  Mesh Get(const std::string& model);
  // Forgets the models that neither the last scenes nor anybody else has used. Call it whenever the scene changes.
  void StartScene();
  // In tiles; (0, 0) if the model is not a construction.
  glm::ivec2 GetFootprint(const std::string& model) const;

 private:
  struct Request {
    std::string Name;
    ModelSlots Slots;
    bool IsStandIn = false;
  };
  Request Find(const std::string& model) const;
  glm::ivec2 FindFootprint(const Request& request) const;
  std::shared_ptr<MeshData> Build(const std::string& model, float smallest) const;

  struct Built {
    Mesh Model;
    int LastScene = 0;  // that asked for it
  };

  ModelFolder folder;
  std::unordered_map<std::string, Built> meshes;
  int scene = 0;
};

}  // namespace vantor::engine
