#include "tests/Support/TextCheck.h"

#include <regex>

#include "engine/Graphics/FontMetrics.h"
#include "engine/Graphics/Pictures.h"
#include "engine/Graphics/Utf8.h"
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/ScrollView.h"
#include "engine/Widgets/TextInput.h"
#include "engine/Widgets/Tween.h"
#include "engine/Widgets/Widgets.h"
#include "engine/Widgets/WorldWidget.h"
#include "game/Core/Localization.h"
#include "game/UI/StepAside.h"
#include "tests/Support/Screen.h"

namespace vantor::test {
namespace {

constexpr float smallestReadable = 11, overhang = 4;  // virtual pixels

// A label's text as it is painted.
struct PaintedText {
  Ptr<Label> Source;
  TextShape Shape;
  std::vector<Rect> Lines;  // the ink of each, on the screen
  glm::vec2 Size{0};

  std::string Describe() const { return Source->GetObject().GetPath() + " \"" + Shape.Text.substr(0, 60) + "\""; }
};

bool IsVisible(const Label& label) {
  for (Ptr<const SceneObject> object = &label.GetObject(); object; object = object->GetParent())
    if (const auto widget = object->Get<Widget>(); widget && widget->Alpha < .5f) return false;
  if (label.GetObject().GetInParents<WorldWidget>() && label.GetArea().Size() == glm::vec2(0)) return false;  // has never been in view
  return label.IsActive() && !label.GetText().empty() && !label.GetObject().GetInParents<TextInput>();
}

PaintedText PaintText(const Ptr<Label>& label) {
  DrawList list;
  label->Paint(list);
  PaintedText text{label, std::get<TextShape>(list.Commands.back())};
  auto& shape = text.Shape;
  shape.Size = FontMetrics::SizeOf(shape);
  const auto& metrics = FontMetrics::Get();
  const auto lines = FontMetrics::LinesOf(shape, shape.Size);
  text.Size.y = static_cast<float>(lines.size()) * shape.Size;
  float top = glm::mix(shape.Area.Min.y, shape.Area.Max.y - text.Size.y, shape.Align.y);
  for (const auto line : lines) {
    const float width = metrics.Width(line, shape.Size), left = glm::mix(shape.Area.Min.x, shape.Area.Max.x - width, shape.Align.x);
    text.Size.x = std::max(text.Size.x, width);
    text.Lines.push_back({label->ToScreen({left, top + shape.Size * .25f}), label->ToScreen({left + width, top + shape.Size * .75f})});
    top += shape.Size;
  }
  return text;
}

// An unfilled placeholder counts too, unless markup beside it shows that a test has typed it.
bool HasRawKey(const std::string& text) {
  static const std::regex key(R"(\{[A-Za-z][\w.]*\}|^(?!.*(<|‹)b).*\{\d|^[A-Z][A-Za-z]+([._][A-Z]\w+)+$)");
  return std::regex_search(text, key);
}

bool HasUnknownLetter(const TextShape& shape) {
  for (std::string_view rest = shape.Text; !rest.empty();)
    if (const auto letter = TakeLetter(rest); letter != '\n' && !FontMetrics::Get().Font().Has(letter)) return true;
  return false;
}

// Lists, signs over the scene and panels that slide in move past the edge on purpose. What steps aside does so in the next frame, and only
// the format that is played gets one.
bool LeavesTheScreen(const PaintedText& text) {
  const auto& object = text.Source->GetObject();
  if (object.GetInParents<ScrollView>() || object.GetInParents<WorldWidget>()) return false;
  if (const auto slide = object.GetInParents<MoveTween>(); slide && slide->IsPlaying()) return false;
  const Rect screen{{0, 0}, Widgets::GetScreenSize()};
  if (object.GetInParents<ui::StepAside>() && screen.Max != Input::GetFrame().ScreenSize) return false;
  return std::ranges::any_of(text.Lines, [&](const Rect& line) { return screen.Contains(line.Min) != screen.Contains(line.Max); });
}

std::string_view FindFault(const PaintedText& text) {
  const auto room = text.Shape.Area.Size();
  if (HasRawKey(text.Source->GetText())) return "is a raw key";
  if (HasUnknownLetter(text.Shape)) return "has a letter that the font lacks";
  if (text.Shape.Size < smallestReadable) return "is too small to read";
  if (room.x > 0 && text.Size.x > room.x + overhang) return "is too wide";
  if (text.Lines.size() > 1 && text.Size.y > room.y + overhang) return "is too high";
  if (FontMetrics::CutsAWord(FontMetrics::LinesOf(text.Shape, text.Shape.Size))) return "has a word that is longer than a line";
  if (LeavesTheScreen(text)) return "is cut by the edge of the screen";
  return {};
}

// Neither clipped nor behind another panel.
bool ShowsAt(const Label& label, glm::vec2 point) {
  if (!label.Covers(point)) return false;
  const auto cover = Widgets::Find(point);
  return !cover || label.GetObject().IsBelow(cover->GetObject());
}

bool Overlap(const PaintedText& one, const PaintedText& other) {
  for (const auto* text : {&one, &other})
    if (text->Source->GetObject().GetInParents<WorldWidget>()) return false;  // the camera decides where these are
  for (const auto& a : one.Lines)
    for (const auto& b : other.Lines)
      if (const auto both = a.Cut(b); both.Size().x > 1 && both.Size().y > 1)
        if (ShowsAt(*one.Source, both.Centre()) && ShowsAt(*other.Source, both.Centre())) return true;
  return false;
}

void CheckLayout(std::set<std::string>& faults) {
  Widgets::Layout();
  std::vector<PaintedText> texts;
  for (const auto& label : World::FindAll<Label>())
    if (IsVisible(*label)) texts.push_back(PaintText(label));
  for (auto text = texts.begin(); text != texts.end(); ++text) {
    if (const auto fault = FindFault(*text); !fault.empty()) faults.insert(text->Describe() + " " + std::string(fault));
    for (auto other = texts.begin(); other != text; ++other)
      if (Overlap(*text, *other)) faults.insert(text->Describe() + " overlaps " + other->Describe());
  }
}

void CheckPictures(std::set<std::string>& faults) {
  DrawList list;
  Widgets::Paint(list);
  for (const auto& command : list.Commands)
    if (const auto* image = std::get_if<ImageShape>(&command); image && !Pictures::Exists(image->Picture))
      faults.insert("The picture " + image->Picture + " is missing");
}

}  // namespace

std::set<std::string> TextCheck::Run() {
  const auto size = Widgets::GetScreenSize();
  const auto chosen = Localization::GetLanguage();
  std::set<std::string> faults;
  for (const auto& language : Localization::SupportedLanguages) {
    Localization::SetLanguage(language);
    for (const auto format : Screen::Formats) {
      Widgets::SetScreenSize(format);
      CheckLayout(faults);
    }
  }
  Localization::SetLanguage(chosen);
  Widgets::SetScreenSize(size);
  Widgets::Layout();
  CheckPictures(faults);
  return faults;
}

}  // namespace vantor::test
