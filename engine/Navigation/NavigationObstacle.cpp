/*
 * Keeps a box-shaped hole in the mesh in line with the object. Follow compares the current box
 * with the known one and replaces the hole only when they differ.
 */
#include "engine/Navigation/NavigationObstacle.h"

#include "engine/Navigation/Navigation.h"
#include "engine/Physics/Collider.h"

namespace vantor::engine {

void NavigationObstacle::OnEnable() {
  collider = GetObject().Get<BoxCollider>();
  Navigation::obstacles.push_back(this);
}

void NavigationObstacle::OnDisable() {
  std::erase(Navigation::obstacles, this);
  // ForgetMesh clears known along with the mesh, so a known hole means that the mesh exists.
  if (known) Navigation::mesh->RemoveObstacle(id);
  known.reset();
}

ObstacleBox NavigationObstacle::GetBox() const {
  auto& object = GetObject();
  glm::vec3 centre = Centre, size = Size;
  if (collider && size == glm::vec3(0)) {
    centre = collider->Centre;
    size = collider->Size;
  }
  return {{object.ToWorld(centre), object.GetRotation()}, size * object.GetScale()};
}

void NavigationObstacle::Follow() {
  std::optional<ObstacleBox> box;
  if (Carves) box = GetBox();
  if (box == known) return;
  if (known) Navigation::mesh->RemoveObstacle(id);
  if (box) id = Navigation::mesh->AddObstacle(*box);
  known = box;
}

}  // namespace vantor::engine
