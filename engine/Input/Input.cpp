#include "engine/Input/Input.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/WidgetTouches.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

static RawInput coming, frame;
static std::function<bool(int64_t, glm::vec2)> filter;

void Input::Register() { World::AddInput(&Deliver); }

void Input::SetFilter(std::function<bool(int64_t finger, glm::vec2 position)> newFilter) { filter = std::move(newFilter); }

template <class T>
static void Append(std::vector<T>& to, const std::vector<T>& from) {
  to.insert(to.end(), from.begin(), from.end());
}

void Input::Feed(const RawInput& input) {
  Append(coming.Touches, input.Touches);
  Append(coming.Buttons, input.Buttons);
  Append(coming.Keys, input.Keys);
  Append(coming.Notices, input.Notices);
  coming.Text += input.Text;
  coming.Wheel += input.Wheel;
  coming.MousePosition = input.MousePosition;
  coming.ScreenSize = input.ScreenSize;
}

const RawInput& Input::GetFrame() { return frame; }

bool Input::IsKeyPressed(std::string_view key) {
  return std::ranges::any_of(frame.Keys, [&](const RawKey& pressed) { return pressed.Key == key && pressed.Down && !pressed.Repeated; });
}

static void Deliver(const RawTouch& touch) {
  switch (touch.Phase) {
    case TouchPhase::Began:
      if (!filter || filter(touch.Finger, touch.Position)) WidgetTouches::Begin(touch.Finger, touch.Position);
      break;
    case TouchPhase::Moved:
      WidgetTouches::Move(touch.Finger, touch.Position);
      break;
    case TouchPhase::Ended:
    case TouchPhase::Cancelled:
      WidgetTouches::End(touch.Finger, touch.Position, touch.Phase == TouchPhase::Cancelled);
  }
}

static void Deliver(WindowNotice notice) {
  if (notice == WindowNotice::Paused || notice == WindowNotice::Resumed) World::Pause(notice == WindowNotice::Paused);
  if (notice == WindowNotice::Quit) World::Quit();
}

void Input::Deliver() {
  const RawInput quiet{.MousePosition = coming.MousePosition, .ScreenSize = coming.ScreenSize};
  frame = std::exchange(coming, quiet);
  Widgets::SetScreenSize(frame.ScreenSize);
  for (auto notice : frame.Notices) engine::Deliver(notice);
  for (const auto& touch : frame.Touches) engine::Deliver(touch);
}

}  // namespace vantor::engine
