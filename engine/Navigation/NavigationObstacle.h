#pragma once
#include "engine/Navigation/WalkableMesh.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

class BoxCollider;

// Something that agents walk around: a house, a parked vehicle, a person on the ground. It is an upright box, rotated only about y.
class NavigationObstacle : public Behaviour {
 public:
  glm::vec3 Centre{0};
  glm::vec3 Size{0};   // if zero, the size of the object's BoxCollider
  bool Carves = true;  // if false it is ignored, for example while a vehicle drives

  ObstacleBox GetBox() const;

  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class Navigation;
  void Follow();  // adds, moves or removes its hole in the mesh

  Ref<BoxCollider> collider;
  std::optional<ObstacleBox> known;  // the hole in the mesh
  ObstacleId id = 0;                 // the hole's id

  FIELDS(NavigationObstacle, BASE(Behaviour), Centre, Size, Carves)
};

}  // namespace vantor::engine
