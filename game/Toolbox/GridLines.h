#pragma once
#include "engine/Graphics/Frame.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::toolbox {

// Draws a grid of unit cells at its object, with a frame around it, so that developers can measure a scene.
class GridLines : public Behaviour {
 public:
  glm::vec2 GridSize{10};
  float Thickness = .05f;  // of the lines
  float OutlineThickness = .2f;
  glm::vec4 Color{1};

  void OnDraw(Frame& frame) const override;
  FIELDS(GridLines, BASE(Behaviour), GridSize, Thickness, OutlineThickness, Color)
};

}  // namespace vantor::toolbox
