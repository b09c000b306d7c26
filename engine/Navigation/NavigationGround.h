#pragma once
#include "engine/Navigation/WalkableMesh.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// A walkable rectangle, centred on its object. All grounds together make up the mesh.
class NavigationGround : public Behaviour {
 public:
  glm::vec2 Size{10};  // along the object's x and z
  int Area = 0;        // 0 to 15; where grounds overlap, the highest counts

  GroundPatch GetPatch() const;

  void OnEnable() override;
  void OnDisable() override;
  FIELDS(NavigationGround, BASE(Behaviour), Size, Area)
};

}  // namespace vantor::engine
