#pragma once
#include "engine/Graphics/DrawList.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

class Widget;

// A rectangle as the last layout left it, and what it passes on to everything inside.
struct WidgetPlace {
  Rect Area;                // before scales and turns
  glm::mat3 ToScreen{1};    // these
  Ref<Widget> Clipper;      // nothing shows beyond its edges
  bool IsUsable = true;     // everything around it is interactable
  bool IsTouchable = true;  // likewise
};

// A rectangle on the screen that may paint itself and hold other widgets; an object has one at most. The object's position moves it in
// virtual pixels, with y running down; the object's scale and roll turn it around its centre, with all that is inside.
// Without a widget above it, it stands on the screen itself.
class Widget : public Behaviour {
 public:
  glm::vec2 Size{0};
  glm::vec2 Stretch{0};            // 1: as large as its surroundings, and Size is added
  glm::vec2 Anchor{.5f};           // the point of its surroundings that it is fixed to: 0 is left or top, 1 is right or bottom
  std::optional<glm::vec2> Pivot;  // the point of its own that lies there: the same one unless set
  glm::vec4 Colour{1};             // multiplies its own colours
  float Alpha = 1;                 // of it and all inside
  bool Interactable = true;        // it and all inside can be used
  bool Touchable = true;           // fingers find it and all inside
  bool Clip = false;               // nothing inside shows beyond its edges
  std::string Order = "window";    // its layer in the style sheet, if it stands on the screen itself; within a layer the newest is on top

  const Rect& GetArea() const { return place.Area; }
  glm::vec2 ToScreen(glm::vec2 point) const { return place.ToScreen * glm::vec3(point, 1); }
  glm::vec2 FromScreen(glm::vec2 point) const { return glm::inverse(place.ToScreen) * glm::vec3(point, 1); }
  glm::vec2 GetScreenCentre() const { return ToScreen(GetArea().Centre()); }
  bool Covers(glm::vec2 screenPoint) const;  // and is not clipped there
  bool IsUsable() const { return place.IsUsable; }
  bool TakesTouches() const { return place.IsTouchable && BlocksTouches(); }
  std::vector<Ptr<Widget>> GetInner() const;  // the active ones right inside of it

  // Comes before each layout where it stands on the screen itself. False: it is out of sight.
  virtual bool BeginLayout() { return true; }
  virtual float GetDepth() const { return 0; }  // farther ones are covered
  virtual glm::vec2 GetPosition() const { return GetObject().GetLocalPosition(); }
  virtual glm::vec2 Measure(glm::vec2 around) const { return Size + Stretch * around; }
  // The room that each of the inner widgets has for itself. Without any, all of them share the whole area.
  virtual std::vector<Rect> Arrange() const { return {}; }
  virtual bool BlocksTouches() const { return false; }  // keeps fingers from what is behind it

  virtual BeginGroup GetGroup() const;  // how it and all inside are painted
  virtual void Paint(DrawList& list) const {}
  virtual void PaintOver(DrawList& list) const {}  // above all inside

  void OnEnable() final;  // for subclasses there are OnShown and OnHidden
  void OnDisable() final;
  virtual void OnShown() {}
  virtual void OnHidden() {}
  FIELDS(Widget, BASE(Behaviour), Size, Stretch, Anchor, Pivot, Colour, Alpha, Interactable, Touchable, Clip, Order)

 private:
  friend class Widgets;
  WidgetPlace place;
  int layer = 0;  // of Order, looked up once a frame
};

}  // namespace vantor::engine
