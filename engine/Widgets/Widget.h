#pragma once
#include "engine/Graphics/DrawList.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

class Widget;

// A widget's result from the last layout, which its children inherit.
struct WidgetPlace {
  Rect Area;                // before scaling and rotation
  glm::mat3 ToScreen{1};    // the accumulated scaling and rotation
  Ref<Widget> Clipper;      // the nearest ancestor that clips
  bool IsUsable = true;     // it and all its ancestors are interactable
  bool IsTouchable = true;  // it and all its ancestors are touchable
};

// A screen rectangle that can paint itself and contain other widgets; an object has at most one. The object's position moves it in virtual
// pixels, with y pointing down; its scale and roll transform it and its children around its centre. A widget without a parent widget is
// laid out on the screen itself.
class Widget : public Behaviour {
 public:
  glm::vec2 Size{0};
  glm::vec2 Stretch{0};            // the fraction of the parent's size that it takes; Size is added
  glm::vec2 Anchor{.5f};           // the point of the parent that it is attached to: 0 is left or top, 1 is right or bottom
  std::optional<glm::vec2> Pivot;  // its own point that lies on the anchor; defaults to Anchor
  glm::vec4 Colour{1};             // multiplies its own colours
  float Alpha = 1;                 // also applies to its children
  bool Interactable = true;        // false disables it and its children
  bool Touchable = true;           // false lets touches pass through it and its children
  bool Clip = false;               // clips its children
  std::string Order = "window";    // for a root widget, its layer in the style sheet; within a layer the newest is on top

  const Rect& GetArea() const { return place.Area; }
  glm::vec2 ToScreen(glm::vec2 point) const { return place.ToScreen * glm::vec3(point, 1); }
  glm::vec2 FromScreen(glm::vec2 point) const { return glm::inverse(place.ToScreen) * glm::vec3(point, 1); }
  glm::vec2 GetScreenCentre() const { return ToScreen(GetArea().Centre()); }
  Rect GetScreenArea() const;                // what is seen of it, if it is not turned
  bool Covers(glm::vec2 screenPoint) const;  // takes clipping into account
  bool IsUsable() const { return place.IsUsable; }
  bool TakesTouches() const { return place.IsTouchable && BlocksTouches(); }
  std::vector<Ptr<Widget>> GetInner() const;  // its active direct children

  // Called on root widgets before each layout. Returning false hides the widget.
  virtual bool BeginLayout() { return true; }
  virtual float GetDepth() const { return 0; }  // nearer widgets cover farther ones
  virtual glm::vec2 GetPosition() const { return GetObject().GetLocalPosition(); }
  virtual glm::vec2 Measure(glm::vec2 around) const { return Size + Stretch * around; }
  // Returns the area of each child. If the list is empty, all children share the whole area.
  virtual std::vector<Rect> Arrange() const { return {}; }
  virtual bool BlocksTouches() const { return false; }  // keeps touches from reaching what is behind it

  virtual BeginGroup GetGroup() const;           // the clip and transform for it and its children
  virtual float GetBounce() const { return 1; }  // scales what is painted, but not what a finger touches
  virtual void Paint(DrawList& list) const {}
  virtual void PaintOver(DrawList& list) const {}  // painted over its children

  void OnEnable() final;  // subclasses use OnShown and OnHidden
  void OnDisable() final;
  virtual void OnShown() {}
  virtual void OnHidden() {}
  FIELDS(Widget, BASE(Behaviour), Size, Stretch, Anchor, Pivot, Colour, Alpha, Interactable, Touchable, Clip, Order)

 private:
  friend class Widgets;
  WidgetPlace place;
  int layer = 0;           // Order as a number, looked up once per frame
  int64_t appearance = 0;  // a new number whenever it is shown
};

}  // namespace vantor::engine
