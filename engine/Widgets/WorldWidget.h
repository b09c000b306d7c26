#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Stands on the screen over a point of the scene, such as a badge over a building. Everything else on the screen covers it.
class WorldWidget : public Widget {
 public:
  WorldWidget() {
    Anchor = {0, 0};
    Pivot = {.5f, .5f};
    Order = "world";
  }

  Ref<SceneObject> Target;  // whose place counts: its own object's unless set
  glm::vec3 Offset{0};      // in the scene
  float Distance = 0;       // from the camera, where it has its own size; 0: it has it everywhere

  bool BeginLayout() override;
  float GetDepth() const override { return depth; }
  glm::vec2 GetPosition() const override { return point; }
  BeginGroup GetGroup() const override;
  FIELDS(WorldWidget, BASE(Widget), Target, Offset, Distance)

 private:
  glm::vec2 point{0};
  float depth = 1;
};

}  // namespace vantor::engine
