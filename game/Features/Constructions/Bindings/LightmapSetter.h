#pragma once
#include "engine/Graphics/Lightmap.h"
#include "engine/Scene/SceneObject.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::constructions {

// Where the model of its object lies in the light map, for each rotation.
class LightmapScaleOffset : public Behaviour {
 public:
  glm::vec4 North{1, 1, 0, 0}, East{1, 1, 0, 0}, South{1, 1, 0, 0}, West{1, 1, 0, 0};

  glm::vec4 Get(GridRotation rotation) const { return std::array{North, East, South, West}.at(static_cast<size_t>(rotation)); }
  FIELDS(LightmapScaleOffset, BASE(Behaviour), North, East, South, West)
};

// Gives all models below it the light map that was baked for a template and rotation, if there is one.
class LightmapSetter : public Behaviour {
 public:
  std::string PrefabName, PrefabFolder;
  GridRotation Rotation = GridRotation::North;

  void Apply();
  void OnStart() override { Apply(); }
  FIELDS(LightmapSetter, BASE(Behaviour), PrefabName, PrefabFolder, Rotation)

 private:
  std::shared_ptr<const Lightmap> lightmap;  // keeps its slot alive
};

}  // namespace vantor::constructions
