/*
 * Taps its way through the game at random and reports what goes wrong, then finds the way back to
 * the HQ. Move makes one random tap, possibly followed by hasty ones, and Rummage repeats it with
 * checks of the screen in between. All choices draw on the same generator, so an additional draw
 * changes every later one. The count of uses per control lasts across calls and steers the choice
 * to what has been tried less.
 */
#include "tests/Support/Rummager.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/Button.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/TextInput.h"
#include "engine/Widgets/Widgets.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

static bool CanBeTapped(const Widget& widget) { return widget.IsUsable() && Ui::IsReachable(widget); }

static bool CanBeTapped(std::string_view name) { return Ui::IsShown(name) && CanBeTapped(*Ui::Find(name)); }

static bool IsLoading() {
  const auto& scenes = shell::SceneManager::Instance;
  // The scene manager is checked first because it may not exist yet.
  return !scenes || !shell::LoadingSystem::IsHQLoaded || scenes->LoadingScreenManager->IsShown();
}

Ptr<Widget> Rummager::ChooseControl() {
  std::vector<Ptr<Widget>> controls;
  std::vector<double> temptations;
  for (const auto& widget : World::FindAll<Widget>()) {
    if (!(As<Button>(widget) || As<TextInput>(widget)) || !CanBeTapped(*widget)) continue;
    const auto path = widget->GetObject().GetPath();
    controls.push_back(widget);
    // A control not used so far weighs 1 and one tapped three times 1/4. Close buttons weigh a
    // fifth of that, so that windows stay open long enough to be explored.
    temptations.push_back((path.ends_with("/Close") ? .2 : 1) / (1 + uses[path]));
  }
  if (controls.empty()) return nullptr;
  return controls[std::discrete_distribution<size_t>(temptations.begin(), temptations.end())(chance)];
}

static std::string ReadCaption(const Widget& control) {
  const auto label = control.IsGone() ? nullptr : control.GetObject().GetBelow<Label>();
  return label ? label->GetText() : "";
}

static Ptr<Button> FindButton(glm::vec2 place) {
  const auto touched = Widgets::Find(place);
  return touched ? touched->GetObject().GetInParents<Button>() : nullptr;
}

void Rummager::Move() {
  if (FurtherTaps > 0) GameDriver::Step(12);  // he looks before he taps in haste
  const auto control = ChooseControl();
  if (!control) return;
  const auto path = control->GetObject().GetPath();
  ++uses[path];
  Console::Print("Taps " + path);
  const auto isElsewhere = FurtherTaps > 0 && chance() % 3 == 0;
  const auto place =
      isElsewhere ? Widgets::GetScreenSize() * glm::vec2(chance() % 100, chance() % 100) / 100.f : control->GetScreenCentre();
  // What lies at the place is noted before the tap, because afterwards the button may be gone or
  // show something else.
  const auto seen = FindButton(place);
  const auto caption = seen ? ReadCaption(*seen) : "";
  Ui::Tap(*control);
  // Between none and FurtherTaps more taps, each after 0 to 4 frames, so that some land while the
  // screen is changing.
  for (auto taps = chance() % (FurtherTaps + 1); taps > 0; --taps) {
    GameDriver::Step(static_cast<int>(chance() % 5));
    Ui::Touch(TouchPhase::Began, place);
    for (const auto& button : World::FindAll<Button>()) {
      const bool isSame = seen && !seen->IsGone() && seen->GetObject().IsBelow(button->GetObject());  // or around it
      // A press is wrong if it reaches another button than the one seen, or the same one with a
      // new caption. A button that had no caption is only checked for being the same.
      if (button->IsPressed() && (!isSame || (!caption.empty() && ReadCaption(*button) != caption)))
        ADD_FAILURE() << button->GetObject().GetPath() << ": " << ReadCaption(*button) << " takes a tap that was meant for " << caption
                      << ", which was there before " << path;
    }
    Ui::Touch(TouchPhase::Ended, place);
  }
  // The second text holds a placeholder, a tag, a percent sign and letters beyond ASCII, which
  // careless formatting would trip over.
  if (const auto field = TextInput::GetFocused()) Ui::Type(path, chance() % 2 ? "Fire Friends" : "{0} <b>%s ä€");
}

void Rummager::Rummage(int moves) {
  for (int i = 0; i < moves && !World::HasQuit(); ++i) {
    Move();
    // About one move in four skips settling and proofreading, so the next one meets a screen still
    // in motion.
    const bool isHasty = chance() % 4 == 0;
    if (isHasty) continue;
    GameDriver::Settle();
    GameDriver::Proofread();
  }
}

bool Rummager::IsInHq() {
  return !IsLoading() && CanBeTapped("HUD_HQ/Shop") && CanBeTapped("HUD_HQ/Operations") && !Ui::IsShown("ringmenu") &&
         !Ui::IsShown("Dialog");
}

// Takes one step at most and leaves the waiting to the caller. The order goes from direct ways
// home to special cases, with Escape for whatever else is open.
static void TakeAStepHome() {
  for (const auto* way : {"BackToHQ", "StartEvent/Touch", "HUD_VisitingHQ/Home"})
    if (CanBeTapped(way)) return Ui::Tap(way);
  if (IsLoading()) return;
  if (CanBeTapped("HUD_HQ/Roads") && GameDriver::Read("UI.IsInStreetBuildMode").As<bool>()) return Ui::Tap("HUD_HQ/Roads");
  if (CanBeTapped("HUD_Operation/Settings") && !Ui::IsShown("Dialog")) {
    if (CanBeTapped("OrderList/Header/Close")) Ui::Tap("OrderList/Header/Close");
    if (realtimeoperations::GameSession::Instance().IsRealTimeOperationRunning()) OperationPlayer::Play();  // unless it was abandoned
    return;
  }
  Ui::Press("Escape");
}

void Rummager::ReturnToHq() {
  constexpr int mostSteps = 120;
  GameDriver::Settle();
  for (int step = 0; !IsInHq(); ++step) {
    if (step == mostSteps) {
      GameDriver::Picture("dead-end");
      throw InvalidOperationError("There is no way back to the HQ. " + GameDriver::ListWindows());
    }
    // One step in four is random, which can lead out of a place where the fixed ways only go round
    // in circles.
    chance() % 4 == 0 ? Move() : TakeAStepHome();
    GameDriver::Settle();
  }
}

}  // namespace vantor::test
