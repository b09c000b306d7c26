#include "engine/Navigation/NavigationScenery.h"

#include "engine/Graphics/Model.h"
#include "engine/Navigation/Navigation.h"

namespace vantor::engine {

namespace {

// What ends below is driven over, and what begins above is passed beneath.
Bounds GetPartInTheWay(const MeshData& mesh) {
  constexpr float lowest = .4f, highest = 2;
  Bounds part;
  for (size_t i = 0; i < mesh.Indices.size(); i += 3) {
    const auto corner = [&](size_t index) { return mesh.Vertices[mesh.Indices[i + index]].Position; };
    if (std::max({corner(0).y, corner(1).y, corner(2).y}) < lowest) continue;
    for (size_t index = 0; index < 3; ++index)
      if (corner(index).y < highest) part.Add(corner(index));
  }
  return part;
}

}  // namespace

std::vector<Ptr<Model>> NavigationScenery::FindModels() const {
  std::vector<Ptr<Model>> solids;
  GetObject().Visit([&](const SceneObject& object) {
    if (!object.IsActive() || object.Get<NavigationAgent>() || object.Get<NavigationObstacle>()) return false;
    if (const auto model = object.Get<Model>(); model && !model->Ground) solids.push_back(model);
    return true;
  });
  return solids;
}

std::vector<Solid> NavigationScenery::GetSolids() const {
  std::vector<Solid> solids;
  for (const auto& model : FindModels()) {
    const auto& mesh = model->GetMesh();
    if (!mesh || mesh->Indices.empty()) continue;
    const auto& place = model->GetObject().GetMatrix();
    auto& solid = solids.emplace_back(Solid{.Bounds = model->GetBounds()});
    for (const uint32_t index : mesh->Indices) solid.Corners.emplace_back(place * glm::vec4(mesh->Vertices[index].Position, 1));
  }
  return solids;
}

std::vector<ObstacleBox> NavigationScenery::GetBoxes() const {
  std::vector<ObstacleBox> boxes;
  for (const auto& model : FindModels()) {
    const auto& mesh = model->GetMesh();
    if (!mesh || std::max(mesh->Bounds.Size().x, mesh->Bounds.Size().z) > WidestThing) continue;
    const auto part = GetPartInTheWay(*mesh);
    const auto& object = model->GetObject();
    if (!part.IsEmpty()) boxes.push_back({{object.ToWorld(part.Centre()), object.GetRotation()}, part.Size() * object.GetScale()});
  }
  return boxes;
}

void NavigationScenery::OnEnable() {
  Navigation::sceneries.push_back(this);
  Navigation::ForgetMesh();
}

void NavigationScenery::OnDisable() {
  std::erase(Navigation::sceneries, this);
  Navigation::ForgetMesh();
}

}  // namespace vantor::engine
