#include "tests/Support/Ui.h"

#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/LastTap.h"
#include "engine/Widgets/TextInput.h"
#include "engine/Widgets/Widgets.h"
#include "tests/Support/Haste.h"

namespace vantor::test {

constexpr float frame = 1 / 30.f;

static RawInput Quiet() { return {.ScreenSize = Widgets::GetScreenSize()}; }

static void NextFrame() {
  World::Step(frame);
  if (Ui::AfterFrame) Ui::AfterFrame();
  if (Ui::ShowFrame) Ui::ShowFrame();
}

static void Feed(const RawInput& input) {
  Input::Feed(input);
  NextFrame();
}

std::string ToText(const Caller& caller) { return std::string(caller.file_name()) + ":" + std::to_string(caller.line()); }

std::vector<Ptr<Widget>> Ui::FindAll(std::string_view name) {
  const auto end = "/" + std::string(name);
  std::vector<Ptr<Widget>> found;
  for (const auto& widget : World::FindAll<Widget>())
    if (end.ends_with(widget->GetName()) && ("/" + widget->GetObject().GetPath()).ends_with(end)) found.push_back(widget);
  return found;
}

Ptr<Widget> Ui::Find(std::string_view name, Caller caller) {
  const auto found = FindAll(name);
  if (found.empty()) throw KeyNotFoundError(ToText(caller) + ": there is no widget " + std::string(name) + " on the screen.");
  return found.front();
}

bool Ui::IsShown(std::string_view name) { return !FindAll(name).empty(); }
std::string Ui::Text(std::string_view name, Caller caller) { return Find(name, caller)->GetObject().GetBelow<Label>()->GetText(); }

bool Ui::IsReachable(const Widget& widget) {
  const auto point = widget.GetScreenCentre();
  const auto touched = Rect{glm::vec2(0), Widgets::GetScreenSize()}.Contains(point) ? Widgets::Find(point) : nullptr;
  return touched && touched->GetObject().IsBelow(widget.GetObject());
}

void Ui::Step(float seconds) {
  for (float passed = 0; passed < seconds; passed += frame) NextFrame();
}

void Ui::Touch(TouchPhase phase, glm::vec2 point, int64_t finger) {
  auto input = Quiet();
  input.Touches = {{finger, phase, point}};
  Feed(input);
}

void TapInHaste(glm::vec2 point) {
  Ui::Touch(TouchPhase::Began, point);
  Ui::Touch(TouchPhase::Ended, point);
}

bool Ui::AwaitNextTap(glm::vec2 point) {
  constexpr float moment = .35f;
  Widgets::Layout();
  const bool isHasty = !LastTap::Allows(point, Widgets::Find(point));
  if (isHasty) Step(moment);
  return isHasty;
}

void Ui::Tap(glm::vec2 point) {
  AwaitNextTap(point);
  TapInHaste(point);
}

void Ui::Tap(std::string_view name, Caller caller) { Tap(*Find(name, caller), caller); }

void Ui::Tap(const Widget& widget, Caller caller) {
  const auto point = widget.GetScreenCentre();
  const auto touched = Widgets::Find(point);
  if (!touched || !touched->GetObject().IsBelow(widget.GetObject())) {
    const auto cover = touched ? touched->GetObject().GetPath() : "nothing";
    throw InvalidOperationError(ToText(caller) + ": " + widget.GetObject().GetPath() + " is covered by " + cover + ".");
  }
  Tap(point);
}

void Ui::Drag(glm::vec2 from, glm::vec2 to, float seconds) {
  Touch(TouchPhase::Began, from);
  const int steps = std::max(1, static_cast<int>(seconds / frame));
  for (int i = 1; i <= steps; ++i) Touch(TouchPhase::Moved, glm::mix(from, to, static_cast<float>(i) / steps));
  Touch(TouchPhase::Ended, to);
}

void Ui::Drag(std::string_view name, glm::vec2 movement) {
  const auto from = Find(name)->GetScreenCentre();
  Drag(from, from + movement);
}

void Ui::TurnWheel(float notches) {
  auto input = Quiet();
  input.MousePosition = input.ScreenSize / 2.f;
  input.Wheel = notches;
  Feed(input);
  Step(.5f);
}

void Ui::Press(std::string key) {
  auto input = Quiet();
  input.Keys = {{key, true}, {key, false}};
  Feed(input);
}

void Ui::Type(std::string_view name, std::string_view text) {
  Tap(name);
  const auto field = TextInput::GetFocused();
  if (!field) throw InvalidOperationError(std::string(name) + " can't be typed into.");
  while (!field->Text.empty()) Press("Backspace");
  auto input = Quiet();
  input.Text = text;
  Feed(input);
}

void Ui::SetScreen(glm::vec2 size) { Feed({.ScreenSize = size}); }

}  // namespace vantor::test
