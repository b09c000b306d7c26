#pragma once
#include "engine/Navigation/WalkableMesh.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Persons walk around it: a house, a parked vehicle, somebody who lies on the ground. It is upright, turned about its height only.
class NavigationObstacle : public Behaviour {
 public:
  glm::vec3 Centre{0};
  glm::vec3 Size{0};   // none: the box of the BoxCollider beside it
  bool Carves = true;  // without, nobody minds it, as while a vehicle drives

  ObstacleBox GetBox() const;

  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class Navigation;
  void Follow();  // cuts its hole, or moves or closes it

  std::optional<ObstacleBox> known;  // the hole in the mesh
  ObstacleId id = 0;                 // of the hole

  FIELDS(NavigationObstacle, BASE(Behaviour), Centre, Size, Carves)
};

}  // namespace vantor::engine
