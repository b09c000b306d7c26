/*
 * Turns a text or localisation key into a shape to draw, fitted to the widget's area. Paint builds
 * the shape from the style, lets Fit adjust its text and size, and adds it to the list; with an
 * icon, PaintIcon first takes the icon's room away. The translation and the last fitting are
 * cached in mutable members, so painting an unchanged label repeats neither.
 */
#include "engine/Widgets/Label.h"

#include "engine/Binding/Texts.h"
#include "engine/Graphics/FontMetrics.h"
#include "engine/Widgets/Styles.h"

namespace vantor::engine {

const std::string& Label::GetText() const {
  if (Key.empty()) return Text;
  // The version is compared too, since the same key can give another text after the texts have
  // changed.
  if (localisedKey != Key || localisedVersion != Texts::GetVersion()) {
    localised = Texts::Get(Key);
    localisedKey = Key;
    localisedVersion = Texts::GetVersion();
  }
  return localised;
}

void Label::SetText(std::string text) {
  Text = std::move(text);
  // A key left in place would take precedence over the new text.
  Key.clear();
}

float Label::GetFontSize() const { return FontSize > 0 ? FontSize : Styles::Text(Style).Size; }

TextShape Label::Shape(const Rect& area, const std::string& text) const {
  const auto& style = Styles::Text(Style);
  return {.Area = area,
          .Text = text,
          .Size = GetFontSize(),
          .Colour = style.Colour * Colour,
          .Align = Align,
          .Wrap = Wrap || Grow,
          .Shrink = Shrink,
          .Outline = style.Outline,
          .OutlineColour = style.OutlineColour,
          .ShadowOffset = style.ShadowOffset,
          .ShadowColour = style.ShadowColour};
}

glm::vec2 Label::Measure(glm::vec2 around) const {
  auto size = Widget::Measure(around);
  // The height depends on the width, so the width has to be settled first.
  if (Grow) size.y = FontMetrics::Get().Height(GetText(), GetFontSize(), size.x);
  return size;
}

void Label::Paint(DrawList& list) const {
  auto text = Shape(GetArea(), GetText());
  if (Icon.empty())
    Fit(text);
  else
    PaintIcon(list, text);
  if (!text.Text.empty()) list.Add(std::move(text));
}

// Measuring takes longer than painting, and most texts stay as they are.
void Label::Fit(TextShape& text) const {
  // Position and colour don't matter here, so a label that moves or fades isn't measured again.
  const auto isSame = [](const TextShape& one, const TextShape& other) {
    return one.Text == other.Text && one.Area.Size() == other.Area.Size() && one.Size == other.Size && one.Wrap == other.Wrap &&
           one.Shrink == other.Shrink;
  };
  if (!isSame(text, asked)) {
    asked = fitted = text;
    FontMetrics::Fit(fitted);
  }
  // Only what fitting may change is copied back; area, alignment and colours stay those of this
  // call.
  text.Text = fitted.Text;
  text.Size = fitted.Size;
  text.Shrink = fitted.Shrink;
}

// Paints the icon directly before the text, and aligns both as one.
void Label::PaintIcon(DrawList& list, TextShape& text) const {
  const float side = text.Size * 1.25f, gap = text.Text.empty() ? 0 : side * .3f;
  const auto area = text.Area;
  text.Area.Min.x += side + gap;
  Fit(text);
  const float width = std::min(FontMetrics::Get().Width(text.Text, text.Size), text.Area.Size().x);
  // With size 32 the icon takes 40 and the gap 12. In a width of 300, a text of 100 leaves 148
  // free, so centred content starts at 74 and its text at 126.
  const float left = glm::mix(area.Min.x, area.Max.x - side - gap - width, Align.x);
  list.Add(ImageShape{.Area = Rect::Around({left + side / 2, area.Centre().y}, glm::vec2(side)),
                      .Picture = Icon,
                      .Tint = IconTint.empty() ? glm::vec4(1) : Styles::Colour(IconTint)});
  text.Area.Min.x = left + side + gap;
  // The alignment is already contained in left.
  text.Align.x = 0;
}

}  // namespace vantor::engine
