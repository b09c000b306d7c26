/*
 * Gathers what stands in a walker's way below one object. Each accepted model becomes a solid as a
 * whole, and a narrower one also yields a box round its lower part. GetPartInTheWay measures that
 * box in the mesh's own space, and AddTo then turns and scales it into the world. Enabling and
 * disabling change the list shared through Navigation, so both make it forget its mesh.
 */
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
    // A triangle with corners at heights 1, 1 and 3 adds only the two at 1, so the box stays below
    // 2.
    for (size_t index = 0; index < 3; ++index)
      if (corner(index).y < highest) part.Add(corner(index));
  }
  return part;
}

}  // namespace

void NavigationScenery::AddTo(std::vector<Solid>& solids, std::vector<ObstacleBox>& things) const {
  GetObject().Visit([&](const SceneObject& object) {
    if (!object.IsActive() || object.Get<NavigationAgent>() || object.Get<NavigationObstacle>()) return false;
    const auto model = object.Get<Model>();
    const auto mesh = model && !model->Ground ? model->GetMesh() : nullptr;
    if (!mesh || mesh->Indices.empty()) return true;

    solids.push_back({mesh, object.GetMatrix(), model->GetBounds()});
    if (std::max(mesh->Bounds.Size().x, mesh->Bounds.Size().z) > WidestThing) return true;
    if (const auto part = GetPartInTheWay(*mesh); !part.IsEmpty())
      things.push_back({{object.ToWorld(part.Centre()), object.GetRotation()}, part.Size() * object.GetScale()});
    return true;
  });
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
