#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Shows a text. Give it room, or let it wrap or shrink: one that still doesn't fit ends with "…".
class Label : public Widget {
 public:
  std::string Text;
  std::string Key;  // a localisation key, used instead of Text
  std::string Style = "body";
  float FontSize = 0;         // overrides the style's
  glm::vec2 Align{.5f, .5f};  // 0 is left or top, 1 is right or bottom
  std::string Icon;           // a picture before the text
  std::string IconTint;       // a colour of the style sheet
  bool Wrap = false;          // at its width
  bool Shrink = false;        // shrinks the text to fit
  bool Grow = false;          // takes the height of its wrapped lines

  const std::string& GetText() const;  // as displayed
  virtual void SetText(std::string text);

  glm::vec2 Measure(glm::vec2 around) const override;
  void Paint(DrawList& list) const override;
  FIELDS(Label, BASE(Widget), Text, Key, Style, FontSize, Align, Icon, IconTint, Wrap, Shrink, Grow)

 protected:
  float GetFontSize() const;
  TextShape Shape(const Rect& area, const std::string& text) const;

 private:
  void Fit(TextShape& text) const;
  void PaintIcon(DrawList& list, TextShape& text) const;

  mutable TextShape asked, fitted;  // what Fit was last asked for, and its answer
  mutable std::string localised, localisedKey;
  mutable int localisedVersion = -1;
};

}  // namespace vantor::engine
