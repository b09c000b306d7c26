/*
 * Describes a rectangle as two world-space triangles and drops the mesh whenever a ground comes or
 * goes.
 */
#include "engine/Navigation/NavigationGround.h"

#include "engine/Navigation/Navigation.h"

namespace vantor::engine {

GroundPatch NavigationGround::GetPatch() const {
  auto corner = [&](float x, float z) { return GetObject().ToWorld({x * Size.x / 2, 0, z * Size.y / 2}); };
  // Both triangles wind so that their normals point up; GroundTiles makes others unwalkable.
  return {{corner(-1, -1), corner(-1, 1), corner(1, 1), corner(-1, -1), corner(1, 1), corner(1, -1)}, Area};
}

void NavigationGround::OnEnable() {
  Navigation::grounds.push_back(this);
  Navigation::ForgetMesh();
}

void NavigationGround::OnDisable() {
  std::erase(Navigation::grounds, this);
  Navigation::ForgetMesh();
}

}  // namespace vantor::engine
