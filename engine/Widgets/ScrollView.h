#pragma once
#include "engine/Core/Delegate.h"
#include "engine/Widgets/Panel.h"
#include "engine/Widgets/TouchTarget.h"

namespace vantor::engine {

// Shows part of its single, larger child. It can be dragged and flung, and springs back at the ends.
class ScrollView : public Panel, public TouchTarget {
 public:
  ScrollView();

  bool Horizontal = false;
  bool Vertical = true;
  bool IsHeld = false;  // then neither a finger nor the wheel moves it
  Event<> DragBegan, DragEnded;

  // How far it is scrolled, in pixels from the upper left corner.
  glm::vec2 GetOffset() const { return offset; }
  void SetOffset(glm::vec2 newOffset);  // also stops any movement
  // From 0 to 1; y is 1 at the top.
  glm::vec2 GetNormalizedPosition() const;
  void SetNormalizedPosition(glm::vec2 position);
  // Scrolls just far enough to show it.
  void Reveal(const Widget& inner) { Reveal(inner.GetArea()); }
  void Reveal(const Rect& area);

  std::vector<Rect> Arrange() const override;
  void PaintOver(DrawList& list) const override;
  bool BlocksTouches() const override { return true; }
  void OnUpdate() override;

  bool Halt() override;  // a flung list
  bool CanDrag(glm::vec2 movement) const override;
  void OnDrag(glm::vec2 point, glm::vec2 movement) override;
  void OnDragEnd() override;
  FIELDS(ScrollView, BASE(Panel), Horizontal, Vertical)

 private:
  glm::vec2 GetContentSize() const;
  glm::vec2 GetLimit() const;  // the largest offset

  glm::vec2 offset{0};
  glm::vec2 speed{0};    // pixels per second
  glm::vec2 dragged{0};  // in this frame
  bool isDragged = false;
};

}  // namespace vantor::engine
