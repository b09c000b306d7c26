#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// A text. It is cut by nothing: give it room, or let it wrap or shrink.
class Label : public Widget {
 public:
  std::string Text;
  std::string Key;  // of a localised text, in place of Text
  std::string Style = "body";
  float FontSize = 0;         // in place of the style's
  glm::vec2 Align{.5f, .5f};  // 0 is left or top, 1 is right or bottom
  std::string Icon;           // a picture before it
  std::string IconTint;       // a colour of the style sheet
  bool Wrap = false;          // at its width
  bool Shrink = false;        // gets smaller until it fits
  bool Grow = false;          // becomes as high as its wrapped lines

  const std::string& GetText() const;  // as it is shown
  virtual void SetText(std::string text);

  glm::vec2 Measure(glm::vec2 around) const override;
  void Paint(DrawList& list) const override;
  FIELDS(Label, BASE(Widget), Text, Key, Style, FontSize, Align, Icon, IconTint, Wrap, Shrink, Grow)

 protected:
  float GetFontSize() const;
  TextShape Shape(const Rect& area, const std::string& text) const;

 private:
  void PaintIcon(DrawList& list, TextShape& text) const;

  mutable std::string localised, localisedKey;
  mutable int localisedVersion = -1;
};

}  // namespace vantor::engine
