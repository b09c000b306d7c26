#include "engine/Graphics/ModelLibrary.h"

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

// Removes a number of up to three digits from the end of "NAME_02" and returns it; without one, the name stays and nothing is returned.
static std::string TakeNumber(std::string& name) {
  constexpr size_t MostDigits = 3;
  const size_t mark = name.rfind('_');
  if (mark == std::string::npos || mark == 0) return "";
  const std::string number = name.substr(mark + 1);
  if (number.size() > MostDigits || number.find_first_not_of("0123456789") != std::string::npos) return "";
  name.resize(mark);
  return number;
}

// The theme of the department whose vehicle or person the model is: "B_DEPOT_F_CAR_NEW" is the fire brigade's.
static std::string FindTheme(const std::string& name) {
  static constexpr std::pair<const char*, const char*> Themes[] = {{"F", "fire"}, {"P", "police"}, {"R", "medical"}, {"T", "technical"}};
  const std::string words = "_" + name;
  for (const auto& [letter, theme] : Themes)
    for (const char* kind : {"_CAR", "_PERS"})
      if (words.find(std::string("_") + letter + kind) != std::string::npos) return theme;
  return "";
}

static std::string FindStandIn(const std::string& name) {
  if (name.starts_with("B_")) return "any_building";
  if (name.starts_with("CA")) return "any_area";
  if (name.starts_with("D_")) return "any_decoration";
  if (name.find("_CAR") != std::string::npos) return "any_vehicle";
  if (name.find("_PERS") != std::string::npos) return "any_person";
  return "any_object";
}

// The model itself, or its fallback.
ModelLibrary::Request ModelLibrary::Find(const std::string& model) const {
  constexpr size_t LongestName = 100;  // a longer one is no model's, but may come from another player
  constexpr std::string_view Site = "_CONSTRUCTION";
  ModelLine line = ModelLine::Parse(model);
  Request request{line.Kind, line.Options};
  if (folder.Models.contains(request.Name)) return request;
  if (request.Name.size() > LongestName) return {FindStandIn(request.Name), request.Slots, true};

  // "D_STATUE_MEDIC_02_2" is the model D_STATUE_MEDIC at level 2.
  std::string name = request.Name;
  for (std::string number; !(number = TakeNumber(name)).empty();) {
    request.Slots.insert({"level", number});
    if (folder.Models.contains(name)) return {name, request.Slots};
  }

  if (const std::string theme = FindTheme(request.Name); !theme.empty()) request.Slots.insert({"theme", theme});
  if (request.Name.ends_with(Site)) {
    const Request building = Find(request.Name.substr(0, request.Name.size() - Site.size()));
    const glm::ivec2 size = FindFootprint(building);
    request.Slots.insert({"footprint", std::to_string(size.x) + "x" + std::to_string(size.y)});
    return {std::min(size.x, size.y) < 5 ? "site_small" : "site", request.Slots, building.IsStandIn};
  }
  return {FindStandIn(request.Name), request.Slots, true};
}

}  // namespace vantor::engine
