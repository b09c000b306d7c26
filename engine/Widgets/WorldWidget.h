#pragma once
#include "engine/Widgets/TouchTarget.h"
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// A widget that follows a point in the scene, such as a badge over a building. All other widgets are drawn over it.
class WorldWidget : public Widget, public TouchTarget {
 public:
  WorldWidget() {
    Anchor = {0, 0};
    Pivot = {.5f, .5f};
    Order = "world";
  }

  Ref<SceneObject> Target;  // the object to follow; defaults to its own
  glm::vec3 Offset{0};      // in world space
  glm::vec2 Aside{0};       // on the screen, in its own pixels
  float Distance = 0;       // the camera distance at which it has its natural size; 0 for a constant size
  float Clearance = 0;      // it fades out when it comes this close to the screen's upper or lower edge, to leave room for controls

  bool BeginLayout() override;
  float GetDepth() const override { return depth; }
  glm::vec2 GetPosition() const override { return point + Aside * ScaleAt(depth); }
  BeginGroup GetGroup() const override;
  bool LetDragThrough() override { return true; }  // it is no obstacle to moving the scene
  float ScaleAt(float cameraDistance) const;
  FIELDS(WorldWidget, BASE(Widget), Target, Offset, Distance, Clearance)

 private:
  float GetVisibility() const;

  glm::vec2 point{0};
  float depth = 1;
};

}  // namespace vantor::engine
