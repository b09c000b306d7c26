#include "engine/Widgets/TextInput.h"

#include "engine/Binding/Texts.h"
#include "engine/Graphics/FontMetrics.h"
#include "engine/Graphics/Utf8.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Styles.h"

namespace vantor::engine {

static Ref<TextInput> focused;

TextInput::TextInput() { Align = {0, .5f}; }

Ptr<TextInput> TextInput::GetFocused() { return focused; }

void TextInput::Focus() {
  focused = this;
  caret = Text.size();
}

void TextInput::Leave() {
  if (focused == this) focused = nullptr;
}

void TextInput::OnRelease(bool isTap) {
  if (isTap) Focus();
}

// --- Editing

static bool IsInside(char letter) { return (letter & 0xC0) == 0x80; }  // a later byte of a letter

size_t TextInput::Next(size_t place) const {
  while (place < Text.size() && IsInside(Text[++place])) {
  }
  return place;
}

size_t TextInput::Previous(size_t place) const {
  while (place > 0 && IsInside(Text[--place])) {
  }
  return place;
}

void TextInput::SetText(std::string text) {
  Label::SetText(std::move(text));
  caret = std::min(caret, Text.size());
  while (caret < Text.size() && IsInside(Text[caret])) ++caret;
}

void TextInput::Replace(size_t from, size_t to, std::string_view with) {
  if (from == to && with.empty()) return;
  Text.replace(from, to - from, with);
  caret = from + with.size();
  Edited();
}

void TextInput::Type(std::string_view typed) {
  auto room = Limit > 0 ? Limit - std::ranges::count_if(Text, std::not_fn(IsInside)) : std::numeric_limits<ptrdiff_t>::max();
  auto rest = typed;
  while (!rest.empty() && room-- > 0) TakeLetter(rest);
  Replace(caret, caret, typed.substr(0, typed.size() - rest.size()));
}

void TextInput::PressKey(std::string_view key) {
  if (key == "Backspace") Replace(Previous(caret), caret, "");
  if (key == "Delete") Replace(caret, Next(caret), "");
  if (key == "Left") caret = Previous(caret);
  if (key == "Right") caret = Next(caret);
  if (key == "Home") caret = 0;
  if (key == "End") caret = Text.size();
  if (key == "Return") GetObject().Send("OnSubmit");
  if (key == "Escape") Leave();
}

// --- Painting

void TextInput::Paint(DrawList& list) const {
  const bool hasFocus = focused == this;
  list.Add(Styles::Box(hasFocus ? Box + ".focus" : Box).On(GetArea()));
  const Rect inner{GetArea().Min + glm::vec2(16, 4), GetArea().Max - glm::vec2(16, 4)};
  if (Text.empty() && !hasFocus) {
    auto hint = Shape(inner, Texts::Get(Placeholder));
    hint.Colour.a *= .45f;
    return list.Add(std::move(hint));
  }

  std::string shown = Text, before = Text.substr(0, caret);
  if (Password)
    for (auto* text : {&shown, &before}) {
      std::string dots;
      for (auto letters = std::ranges::count_if(*text, std::not_fn(IsInside)); letters > 0; --letters) dots += "•";
      *text = dots;
    }
  const float caretX = FontMetrics::Of(FontStyle::Bold).Width(before, GetFontSize());
  auto area = inner;
  area.Min.x -= std::max(0.f, caretX - inner.Size().x + 2);  // the caret stays in sight
  list.Add(BeginGroup{.Clip = inner});
  list.Add(Shape(area, shown));
  if (hasFocus && std::fmod(Time::RealNow(), 1) < .6) {
    const glm::vec2 top(area.Min.x + caretX, inner.Centre().y - GetFontSize() * .5f);
    const auto colour = Styles::Colour("blue");
    list.Add(BoxShape{.Area = {top, top + glm::vec2(2.5f, GetFontSize())}, .Top = colour, .Bottom = colour});
  }
  list.Add(EndGroup());
}

}  // namespace vantor::engine
