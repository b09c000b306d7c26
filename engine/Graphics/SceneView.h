#pragma once
#include "engine/Graphics/Frame.h"
#include "engine/Scene/Behaviour.h"

namespace vantor::engine {

// A scene's lighting and fog. Of several, the last one in the loaded scenes counts.
class SceneLight : public Behaviour {
 public:
  glm::vec3 SunDirection = Lighting().SunDirection;
  glm::vec3 SunColour = Lighting().SunColour;
  glm::vec3 SkyColour = Lighting().SkyColour;
  glm::vec3 GroundColour = Lighting().GroundColour;
  glm::vec3 FogColour = Lighting().FogColour;
  float FogStart = Lighting().FogStart;
  float FogEnd = Lighting().FogEnd;
  bool Shadows = true;

  void OnDraw(Frame& frame) const override {
    frame.Light = {SunDirection, SunColour, SkyColour, GroundColour, Shadows, FogColour, FogStart, FogEnd};
  }
  FIELDS(SceneLight, BASE(Behaviour), SunDirection, SunColour, SkyColour, GroundColour, FogColour, FogStart, FogEnd, Shadows)
};

// Sets the mood of a scene by changing all its colours a little.
class ColourGrading : public Behaviour {
 public:
  glm::vec3 Tint{1};
  float Saturation = 1, Contrast = 1;

  void OnDraw(Frame& frame) const override;
  FIELDS(ColourGrading, BASE(Behaviour), Tint, Saturation, Contrast)
};

// What the loaded scenes show, gathered for drawing.
class SceneView {
 public:
  static void Register();
  static Frame Collect();

  // Whether the main camera sees a model on this object or its descendants or, if there is no model, the object's position.
  static bool IsSeen(const SceneObject& object);
};

}  // namespace vantor::engine
