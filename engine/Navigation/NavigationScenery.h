#pragma once
#include "engine/Navigation/WalkableMesh.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Makes the models below its object solid: nobody walks through them. Agents, and what has an obstacle of its own, are left out.
class NavigationScenery : public Behaviour {
 public:
  static constexpr float WidestThing = 12;  // larger models are whole lots, and mostly air

  void AddTo(std::vector<Solid>& solids, std::vector<ObstacleBox>& things) const;  // a thing is the lower part of a single model

  void OnEnable() override;
  void OnDisable() override;
  FIELDS(NavigationScenery, BASE(Behaviour))
};

}  // namespace vantor::engine
