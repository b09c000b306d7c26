#include "engine/Graphics/ModelLibrary.h"

#include <regex>

#include "engine/Graphics/ModelBuilder.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

// Parts below this fraction of the model's size, or below this absolute size, are left out of the distant mesh.
static constexpr float FarDetail = .09f, SmallestFarPart = 1.1f;

ModelLibrary& ModelLibrary::Shared() {
  static ModelLibrary library(Resources::GetRoot() / "models");
  return library;
}

std::vector<std::string> ModelLibrary::GetNames() const {
  std::vector<std::string> names;
  for (const auto& [name, model] : folder.Models)
    if (!model.IsPiece) names.push_back(name);
  return names;
}

ModelLibrary::Mesh ModelLibrary::Get(const std::string& name) {
  const std::string model = Season.empty() ? name : name + " season=" + Season;
  auto& [mesh, lastScene] = meshes[model];
  lastScene = scene;
  if (mesh) return mesh;
  auto built = Build(model, 0);
  glm::vec3 size = built->Bounds.Size();
  built->Far = Build(model, std::min(SmallestFarPart, FarDetail * std::max({size.x, size.y, size.z})));
  if (built->Far->Indices.empty()) built->Far = Build(model, 0);  // litter has nothing but small parts
  return mesh = built;
}

void ModelLibrary::StartScene() {
  constexpr int keptScenes = 2;  // going there and back again rebuilds nothing
  ++scene;
  std::erase_if(meshes, [&](const auto& entry) {
    const auto& [mesh, lastScene] = entry.second;
    return scene - lastScene > keptScenes && mesh.use_count() <= 1;
  });
}

glm::ivec2 ModelLibrary::GetFootprint(const std::string& model) const { return FindFootprint(Find(model)); }

std::shared_ptr<MeshData> ModelLibrary::Build(const std::string& model, float smallest) const {
  Request request = Find(model);
  auto mesh = std::make_shared<MeshData>(ModelBuilder(folder).Build(request.Name, request.Slots, smallest));
  // Constructions are modelled around their centre, but the grid anchors them at a corner.
  glm::ivec2 footprint = FindFootprint(request);
  if (footprint.x > 0) mesh->Move(glm::vec3(-footprint.x, 0, footprint.y) * TileSize / 2.f);
  return mesh;
}

// An alias has the footprint of its base model.
glm::ivec2 ModelLibrary::FindFootprint(const Request& request) const {
  glm::ivec2 footprint = request.Slots.GetFootprint();
  for (auto model = folder.Models.find(request.Name); footprint.x == 0 && model != folder.Models.end();) {
    footprint = model->second.Slots.GetFootprint();
    model = folder.Models.find(model->second.Base);
  }
  return footprint;
}

// The model itself, or its fallback.
ModelLibrary::Request ModelLibrary::Find(const std::string& model) const {
  ModelLine line = ModelLine::Parse(model);
  Request request{line.Kind, line.Options};
  if (folder.Models.contains(request.Name)) return request;

  // "D_STATUE_MEDIC_02_2" is the model D_STATUE_MEDIC at level 2.
  std::smatch parts;
  static const std::regex Numbered("(.+)_(\\d{1,3})");
  for (std::string name = request.Name; std::regex_match(name, parts, Numbered);) {
    request.Slots.insert({"level", parts[2]});
    name = parts[1].str();
    if (folder.Models.contains(name)) return {name, request.Slots};
  }

  static const std::regex Department("(?:.*_)?([FPRT])_(?:CAR|PERS).*");
  static const std::map<std::string, std::string> Themes = {{"F", "fire"}, {"P", "police"}, {"R", "medical"}, {"T", "technical"}};
  if (std::regex_match(request.Name, parts, Department)) request.Slots.insert({"theme", Themes.at(parts[1])});

  static const std::regex Site("(.+)_CONSTRUCTION");
  if (std::regex_match(request.Name, parts, Site)) {
    glm::ivec2 size = GetFootprint(parts[1]);
    request.Slots.insert({"footprint", std::to_string(size.x) + "x" + std::to_string(size.y)});
    return {std::min(size.x, size.y) < 5 ? "site_small" : "site", request.Slots};
  }
  static const std::pair<std::regex, const char*> StandIns[] = {
      {std::regex("B_.*"), "any_building"},    {std::regex("CA.*"), "any_area"},        {std::regex("D_.*"), "any_decoration"},
      {std::regex(".*_CAR.*"), "any_vehicle"}, {std::regex(".*_PERS.*"), "any_person"}, {std::regex(".*"), "any_object"},
  };
  for (const auto& [names, standIn] : StandIns)
    if (std::regex_match(request.Name, names)) return {standIn, request.Slots, true};
  return request;
}

}  // namespace vantor::engine
