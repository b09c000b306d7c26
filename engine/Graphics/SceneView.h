#pragma once
#include "engine/Graphics/Visible.h"
#include "engine/Scene/Behaviour.h"

namespace vantor::engine {

// The light and air of a scene. The last one that is active counts.
class SceneLight : public Behaviour, public Visible {
 public:
  glm::vec3 SunDirection = Lighting().SunDirection;
  glm::vec3 SunColour = Lighting().SunColour;
  glm::vec3 SkyColour = Lighting().SkyColour;
  glm::vec3 GroundColour = Lighting().GroundColour;
  glm::vec3 FogColour = Lighting().FogColour;
  float FogStart = Lighting().FogStart;
  float FogEnd = Lighting().FogEnd;
  bool Shadows = true;

  void Show(Frame& frame) const override {
    frame.Light = {SunDirection, SunColour, SkyColour, GroundColour, Shadows, FogColour, FogStart, FogEnd};
  }
  FIELDS(SceneLight, BASE(Behaviour), SunDirection, SunColour, SkyColour, GroundColour, FogColour, FogStart, FogEnd, Shadows)
};

// What the loaded scenes show, gathered for drawing.
class SceneView {
 public:
  static void Register();
  static Frame Collect();

  // Whether the main camera has something of this object in its picture: a model on it or below, or its place where it has none.
  static bool IsSeen(const SceneObject& object);
};

}  // namespace vantor::engine
