#pragma once
#include "engine/Navigation/WalkableMesh.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

class Model;

// Makes the models below its object solid: nobody walks through them. Agents, and what has an obstacle of its own, are left out.
class NavigationScenery : public Behaviour {
 public:
  static constexpr float WidestThing = 12;  // larger models are whole lots, and mostly air

  std::vector<Ptr<Model>> FindModels() const;
  std::vector<Solid> GetSolids() const;
  std::vector<ObstacleBox> GetBoxes() const;  // around the lower part of each single thing

  void OnEnable() override;
  void OnDisable() override;
  FIELDS(NavigationScenery, BASE(Behaviour))
};

}  // namespace vantor::engine
