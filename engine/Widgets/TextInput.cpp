/*
 * Edits one line of UTF-8 text with a caret, and paints it. The static reference focused decides
 * which field has the focus, and caret is a byte position that must stay between whole letters,
 * which Next and Previous take care of. Typing and deleting end in Replace, which moves the caret,
 * drops the selection and reports the edit, whereas SetInput and SetText change the text without a
 * report. Painting and hit testing share WidthUntil, so the caret stands where a tap puts it.
 */
#include "engine/Widgets/TextInput.h"

#include "engine/Binding/Texts.h"
#include "engine/Graphics/FontMetrics.h"
#include "engine/Graphics/Utf8.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Styles.h"

namespace vantor::engine {

static Ref<TextInput> focused;

TextInput::TextInput() { Align = {0, .5f}; }

Ptr<TextInput> TextInput::GetFocused() {
  const Ptr<TextInput> field = focused;
  // A field that is no longer active counts as unfocused, even if focused still refers to it.
  return field && field->IsActive() ? field : nullptr;
}

void TextInput::Focus() {
  focused = this;
  caret = Text.size();
  isSelected = false;
}

void TextInput::FocusNext() const {
  const auto fields = GetObject().GetRoot()->GetAllBelow<TextInput>();
  const auto self = std::ranges::find(fields, this, &Ptr<TextInput>::Get);
  // After the last field it goes on with the first, so a single field focuses itself again.
  if (self != fields.end()) (std::next(self) == fields.end() ? fields.front() : *std::next(self))->Focus();
}

void TextInput::Leave() {
  if (focused == this) focused = nullptr;
}

// Puts the caret between the letters under the finger.
void TextInput::OnRelease(bool isTap) {
  if (!isTap) return;
  // Must be worked out before Focus, which moves the caret and with it the scrolled text area.
  const float x = FromScreen(pressedAt).x - GetTextArea().Min.x;
  // Focus puts the caret at the end; from there it steps back while the middle of the letter
  // before it lies right of the finger. For a letter from 20 to 30, a tap at 24 puts the caret
  // before it.
  Focus();
  while (caret > 0 && (WidthUntil(Previous(caret)) + WidthUntil(caret)) / 2 > x) caret = Previous(caret);
}

// --- Editing

static bool IsInside(char letter) { return (letter & 0xC0) == 0x80; }  // a UTF-8 continuation byte

size_t TextInput::Next(size_t place) const {
  // Steps over a whole letter: from the start of a two-byte "é" it goes from 0 to 2. At the end,
  // the string's closing zero byte stops the loop.
  while (place < Text.size() && IsInside(Text[++place])) {
  }
  return place;
}

size_t TextInput::Previous(size_t place) const {
  while (place > 0 && IsInside(Text[--place])) {
  }
  return place;
}

// What a field takes, whether it was typed, pasted or stored by somebody else: one line of limited length.
static std::string TakeLetters(std::string_view text, ptrdiff_t room) {
  std::string taken;
  while (!text.empty() && room > 0) {
    const auto before = text;
    // TakeLetter shortens text by one letter. Control characters such as line breaks are dropped
    // without using up room.
    if (TakeLetter(text) < U' ') continue;
    taken += before.substr(0, before.size() - text.size());
    --room;
  }
  return taken;
}

ptrdiff_t TextInput::GetLimit() const { return Limit > 0 ? Limit : std::numeric_limits<ptrdiff_t>::max(); }

void TextInput::SetInput(const Value& value) { SetText(TakeLetters(value.ToText(), GetLimit())); }

void TextInput::SetText(std::string text) {
  Label::SetText(std::move(text));
  // The new text may be shorter, or have the middle of a letter at this byte, so the caret is
  // moved to a valid place.
  caret = std::min(caret, Text.size());
  while (caret < Text.size() && IsInside(Text[caret])) ++caret;
}

void TextInput::Replace(size_t from, size_t to, std::string_view with) {
  // Backspace at the start or Delete at the end changes nothing, and so reports no edit.
  if (from == to && with.empty()) return;
  Text.replace(from, to - from, with);
  caret = from + with.size();
  isSelected = false;
  Edited();
}

void TextInput::Type(std::string_view typed) {
  const size_t from = isSelected ? 0 : caret, to = isSelected ? Text.size() : caret;
  // Counts letters, not bytes, by leaving out continuation bytes. With a Limit of 10 and 8 letters
  // kept, 2 more are taken; a selected text is replaced, so it counts as 0.
  const auto kept = isSelected ? 0 : std::ranges::count_if(Text, std::not_fn(IsInside));
  Replace(from, to, TakeLetters(typed, GetLimit() - kept));
}

void TextInput::PressKey(std::string_view key) {
  const auto moveTo = [&](size_t place) {
    caret = place;
    isSelected = false;
  };
  if (key == "Ctrl+A") isSelected = true;
  // Has to come before the two keys' usual handling and return, or a letter at the caret would be
  // deleted as well.
  if (isSelected && (key == "Backspace" || key == "Delete")) return Replace(0, Text.size(), "");
  if (key == "Backspace") Replace(Previous(caret), caret, "");
  if (key == "Delete") Replace(caret, Next(caret), "");
  if (key == "Left") moveTo(Previous(caret));
  if (key == "Right") moveTo(Next(caret));
  if (key == "Home") moveTo(0);
  if (key == "End") moveTo(Text.size());
  if (key == "Tab") FocusNext();
  if (key == "Return") GetObject().Send("OnSubmit");
  if (key == "Escape") Leave();
}

// --- Painting

std::string TextInput::ShownUntil(size_t end) const {
  if (!Password) return Text.substr(0, end);
  std::string dots;
  // One dot for each letter, so a caret position in Text has a matching width in dots.
  for (size_t place = 0; place < end; place = Next(place)) dots += "•";
  return dots;
}

float TextInput::WidthUntil(size_t end) const { return FontMetrics::Get().Width(ShownUntil(end), GetFontSize()); }

Rect TextInput::GetField() const { return {GetArea().Min + glm::vec2(16, 4), GetArea().Max - glm::vec2(16, 4)}; }

// Scrolls the text left if the caret would otherwise be out of view.
Rect TextInput::GetTextArea() const {
  auto area = GetField();
  // With a field 200 wide and 250 of text before the caret, the text moves left by 52; the extra 2
  // leave room for the caret.
  if (focused == this) area.Min.x -= std::max(0.f, WidthUntil(caret) + 2 - area.Size().x);
  return area;
}

void TextInput::Paint(DrawList& list) const {
  const bool hasFocus = focused == this;
  list.Add(Styles::Box(hasFocus ? Box + ".focus" : Box).On(GetArea()));
  // Clips to the field and not to the text area, which starts further left when the text is
  // scrolled.
  list.Add(BeginGroup{.Clip = GetField()});
  const auto area = GetTextArea();
  if (Text.empty() && !hasFocus) {
    auto hint = Shape(area, Texts::Get(Placeholder));
    hint.Colour.a *= .45f;
    list.Add(std::move(hint));
  } else {
    if (hasFocus && isSelected) {
      const auto colour = Styles::Colour("blue") * glm::vec4(1, 1, 1, .3f);
      list.Add(BoxShape{.Area = {area.Min, {area.Min.x + WidthUntil(Text.size()), area.Max.y}}, .Top = colour, .Bottom = colour});
    }
    list.Add(Shape(area, ShownUntil(Text.size())));
  }
  // The caret blinks: it shows for the first .6 of each second.
  if (hasFocus && std::fmod(Time::RealNow(), 1) < .6) {
    const glm::vec2 top(area.Min.x + WidthUntil(caret), area.Centre().y - GetFontSize() / 2);
    const auto colour = Styles::Colour("blue");
    list.Add(BoxShape{.Area = {top, top + glm::vec2(2.5f, GetFontSize())}, .Top = colour, .Bottom = colour});
  }
  list.Add(EndGroup());
}

}  // namespace vantor::engine
