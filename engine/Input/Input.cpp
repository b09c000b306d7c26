#include "engine/Input/Input.h"

#include "engine/Input/Gestures.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/LastTap.h"
#include "engine/Widgets/TextInput.h"
#include "engine/Widgets/WidgetTouches.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

static RawInput coming, frame;
static std::vector<Finger> fingers;
static bool hasFocus = true;
static std::function<bool(int64_t, glm::vec2)> filter;

void Input::Register() {
  hasFocus = true;
  Gestures::Register();
  World::AddInput(&Deliver);
}

void Input::SetFilter(std::function<bool(int64_t finger, glm::vec2 position)> newFilter) { filter = std::move(newFilter); }

template <class T>
static void Append(std::vector<T>& to, const std::vector<T>& from) {
  to.insert(to.end(), from.begin(), from.end());
}

void Input::Feed(const RawInput& input) {
  Append(coming.Touches, input.Touches);
  Append(coming.Keys, input.Keys);
  Append(coming.Notices, input.Notices);
  coming.Text += input.Text;
  coming.Wheel += input.Wheel;
  coming.MousePosition = input.MousePosition;
  coming.ScreenSize = input.ScreenSize;
}

const RawInput& Input::GetFrame() { return frame; }
bool Input::IsTouched() { return !fingers.empty(); }
bool Input::HasFocus() { return hasFocus; }

bool Input::IsKeyPressed(std::string_view key) {
  return std::ranges::any_of(frame.Keys, [&](const RawKey& pressed) { return pressed.Key == key && pressed.Down && !pressed.Repeated; });
}

// --- Delivery

static void FollowGestures() {
  std::vector<Finger> onScene;
  std::ranges::copy_if(fingers, std::back_inserter(onScene), &Finger::IsOnScene);
  Gestures::Follow(onScene);
}

static bool IsForScene(int64_t finger, glm::vec2 position) { return !filter || filter(finger, position); }

static void Begin(const RawTouch& touch) {
  if (auto field = TextInput::GetFocused(); field && !field->Covers(touch.Position)) field->Leave();
  Widgets::Layout();  // something may have changed since the last layout
  const auto touched = Widgets::Find(touch.Position);
  const bool isMeant = LastTap::Allows(touch.Position, touched);
  LastTap::Begin(touch.Position, touched);
  if (touched || !isMeant) WidgetTouches::Begin(touch.Finger, touch.Position, touched, isMeant);
  const bool isOnScene = !touched && isMeant && IsForScene(touch.Finger, touch.Position);
  fingers.push_back({touch.Finger, touch.Position, true, isOnScene});
  if (isOnScene) FollowGestures();
  fingers.back().IsNew = false;
}

static void Move(Finger& finger, glm::vec2 position) {
  if (std::exchange(finger.Position, position) == position) return;
  LastTap::Move(position);
  if (!finger.IsOnScene && !WidgetTouches::Move(finger.Id, position)) finger.IsOnScene = IsForScene(finger.Id, position);
  if (finger.IsOnScene) FollowGestures();
}

static void End(const Finger finger, bool isCancelled) {
  std::erase_if(fingers, [&](const Finger& other) { return other.Id == finger.Id; });
  LastTap::End();
  if (!finger.IsOnScene)
    WidgetTouches::End(finger.Id, finger.Position, isCancelled);
  else
    isCancelled ? Gestures::Cancel() : FollowGestures();
}

static void Deliver(const RawTouch& touch) {
  if (touch.Phase == TouchPhase::Began) return Begin(touch);
  const auto finger = std::ranges::find(fingers, touch.Finger, &Finger::Id);
  if (finger == fingers.end()) return;
  Move(*finger, touch.Position);
  if (touch.Phase != TouchPhase::Moved) End(*finger, touch.Phase == TouchPhase::Cancelled);
}

// Their release may never be reported, or arrive where it would count as a tap.
static void CancelTouches() {
  for (const auto& finger : std::vector(fingers)) End(finger, true);
}

static void Deliver(WindowNotice notice) {
  if (notice == WindowNotice::FocusLost || notice == WindowNotice::FocusGained) hasFocus = notice == WindowNotice::FocusGained;
  if (notice == WindowNotice::FocusLost || notice == WindowNotice::Paused) CancelTouches();
  if (notice == WindowNotice::Paused || notice == WindowNotice::Resumed) World::Pause(notice == WindowNotice::Paused);
  if (notice == WindowNotice::Quit) World::Quit();
}

static void Deliver(const RawKey& key) {
  if (auto field = TextInput::GetFocused(); field && key.Down) field->PressKey(key.Key);
}

template <class T>
static void DeliverAll(const std::vector<T>& all) {
  for (const auto& one : all) try {
      Deliver(one);
    } catch (const std::exception& error) {
      Console::Error(error.what());
    }
}

// The Escape that leaves a text field doesn't close the window around it as well.
static void DeliverKeys() {
  const auto field = TextInput::GetFocused();
  DeliverAll(frame.Keys);
  if (field && !TextInput::GetFocused()) std::erase_if(frame.Keys, [](const RawKey& key) { return key.Key == "Escape"; });
}

void Input::Deliver() {
  const RawInput quiet{.MousePosition = coming.MousePosition, .ScreenSize = coming.ScreenSize};
  frame = std::exchange(coming, quiet);
  Widgets::SetScreenSize(frame.ScreenSize);
  DeliverAll(frame.Notices);
  DeliverAll(frame.Touches);
  FollowGestures();  // some gestures are driven by time
  if (auto field = TextInput::GetFocused(); field && !frame.Text.empty()) Protect(*field, [&] { field->Type(frame.Text); });
  DeliverKeys();
  if (frame.Wheel != 0 && !WidgetTouches::TurnWheel(frame.MousePosition, frame.Wheel))
    Gestures::TurnWheel(frame.MousePosition, frame.Wheel);
}

}  // namespace vantor::engine
