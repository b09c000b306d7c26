#pragma once
#include <memory>
#include <unordered_map>

#include "engine/Graphics/MeshData.h"
#include "engine/Graphics/ModelFolder.h"

namespace vantor::engine {

// Every model of the game by its name, built when it is first asked for. Slots may follow the name: "house main=slate".
//
// x is right, y up, z forward. People and vehicles stand on the origin and look towards +z; one unit is a metre.
//
// A construction covers W x D tiles of two units. Its origin is the corner at which the grid turns it: it lies between
// x = -2W and 0 and between z = 0 and 2D, with its front towards +z. Names of street pieces tell where they are open on the
// map, where streets face South: N is towards -z, O (east) towards -x, S and W are the opposite.
class ModelLibrary {
 public:
  using Mesh = std::shared_ptr<const MeshData>;

  explicit ModelLibrary(const std::filesystem::path& folder) : folder(ModelFolder::Read(folder)) {}
  // That of the game: content/models.
  static ModelLibrary& Shared();

  std::string Season;  // a theme that whatever is asked for wears beside its own

  std::vector<std::string> GetNames() const;
  // False for what only gets a stand-in.
  bool Has(const std::string& model) const { return !Find(model).IsStandIn; }

  // Never empty: what no file has is made from its name and, if the caller adds it, its footprint: "B_NEW_1 footprint=6x4".
  // A level above the last one that there is looks like the last one.
  Mesh Get(const std::string& model);
  // In tiles; (0, 0) for what is no construction.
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

  ModelFolder folder;
  std::unordered_map<std::string, Mesh> meshes;
};

}  // namespace vantor::engine
