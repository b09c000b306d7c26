#include "engine/Widgets/Label.h"

#include "engine/Binding/Texts.h"
#include "engine/Graphics/FontMetrics.h"
#include "engine/Widgets/Styles.h"

namespace vantor::engine {

const std::string& Label::GetText() const {
  if (Key.empty()) return Text;
  if (localisedKey != Key || localisedVersion != Texts::GetVersion()) {
    localised = Texts::Get(Key);
    localisedKey = Key;
    localisedVersion = Texts::GetVersion();
  }
  return localised;
}

void Label::SetText(std::string text) {
  Text = std::move(text);
  Key.clear();
}

float Label::GetFontSize() const { return FontSize > 0 ? FontSize : Styles::Text(Style).Size; }

glm::vec2 Label::Measure(glm::vec2 around) const {
  auto size = Widget::Measure(around);
  if (Grow) size.y = FontMetrics::Of(FontStyle::Bold).Height(GetText(), GetFontSize(), size.x);
  return size;
}

void Label::Paint(DrawList& list) const { PaintText(list, GetArea(), GetText(), Colour); }

void Label::PaintText(DrawList& list, const Rect& area, const std::string& text, const glm::vec4& colour) const {
  if (text.empty()) return;
  const auto& style = Styles::Text(Style);
  list.Add(TextShape{.Area = area,
                     .Text = text,
                     .Size = GetFontSize(),
                     .Style = style.Medium ? FontStyle::Medium : FontStyle::Bold,
                     .Colour = style.Colour * colour,
                     .Align = Align,
                     .Wrap = Wrap || Grow,
                     .Shrink = Shrink,
                     .Outline = style.Outline,
                     .OutlineColour = style.OutlineColour,
                     .ShadowOffset = style.ShadowOffset,
                     .ShadowColour = style.ShadowColour});
}

}  // namespace vantor::engine
