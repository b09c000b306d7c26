/*
 * Makes each press a loop of looks: dismiss the news, find the control, try to tap it, scroll
 * towards it if that fails, and let a few frames pass. Tap and TapItem share TapWhenPossible and
 * differ in how they find their widget, while Open, Close and Until repeat until a window or a
 * condition has the wanted state. Every such loop is bounded, and one that runs out ends in
 * GiveUp, which throws with the caller's place and a list of the windows.
 */
#include "tests/Support/Career/PatientUi.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/LazyItemsBinding.h"
#include "engine/Widgets/ScrollView.h"
#include "engine/Widgets/Widgets.h"
#include "game/Shell/WindowManager.h"

namespace vantor::test {

// A wait lasts 120 looks of 5 frames, or 600 frames, plus those that DismissNews and the condition
// itself use up.
static constexpr int framesBetweenLooks = 5, mostLooks = 120;

// Only these windows are closed unasked. The prefix "InfoScreen" does not cover "Information",
// which RewardCollector answers itself.
static bool IsNews(const Ptr<shell::Window>& window) {
  static const std::set<std::string> ids{"AchievementPopUp", "DailyScore",  "HQLevelUpInfo",     "LeagueEnd",
                                         "LeagueStart",      "LevelUpInfo", "PlayerLeagueReset", "SyndicateLeagueReset"};
  return ids.contains(window->WindowId) || window->WindowId.starts_with("InfoScreen");
}

bool PatientUi::TryTap(const Ptr<Widget>& widget) {
  if (!widget || !widget->IsUsable() || !Ui::IsReachable(*widget)) return false;
  Ui::Tap(*widget);
  return true;
}

static bool TryClose(const shell::Window& window) {
  // Several windows can have a button named "Close", so only one below this window's root counts.
  // The search stops at the first button that takes the tap.
  const auto isInWindow = [&](const Ptr<Widget>& button) { return window.Root && button->GetObject().IsBelow(window.Root->GetObject()); };
  return std::ranges::any_of(Ui::FindAll("Close"), [&](const auto& button) { return isInWindow(button) && PatientUi::TryTap(button); });
}

// Returns false if the list did not move.
static bool Scroll(const ScrollView& list, glm::vec2 way) {
  constexpr float longestStroke = 150, slowly = .6f;
  if (!Ui::IsReachable(list)) return false;
  const auto from = list.GetScreenCentre(), offset = list.GetOffset();
  // The list's directions mask the stroke: in a vertical list a way of (40, -900) becomes (0,
  // -150).
  Ui::Drag(from, from + glm::clamp(way * glm::vec2(list.Horizontal, list.Vertical), -longestStroke, longestStroke), slowly);
  // Waits for the list to come to rest, which is when two looks in a row differ by less than 1.
  // Only then does the offset tell whether the drag had an effect.
  GameDriver::Until(
      [&, last = glm::vec2(-1)]() mutable { return glm::distance(std::exchange(last, list.GetOffset()), list.GetOffset()) < 1; });
  return glm::distance(offset, list.GetOffset()) > 1;
}

static void ScrollTowards(const Widget& widget) {
  // The way leads from the widget to the middle of the list: with the middle at 400 and the widget
  // at 700 it is -300, which Scroll cuts to -150. A widget outside a list stays where it is.
  if (const auto list = widget.GetObject().GetInParents<ScrollView>()) Scroll(*list, list->GetScreenCentre() - widget.GetScreenCentre());
}

// In a long list only the items in view exist, so it is searched down to its end and up again.
static void Browse(glm::vec2& way) {
  const auto items = World::Find<LazyItemsBinding>();
  // A list that did not move has reached its end, so the next look scrolls the other way.
  if (items && !Scroll(*items->GetObject().GetInParents<ScrollView>(), way)) way = -way;
}

static void TapWhenPossible(const std::string& name, const std::function<Ptr<Widget>()>& find, Caller caller) {
  for (int look = 0; look < mostLooks; ++look) {
    PatientUi::DismissNews();
    const auto widget = find();
    // Tapping comes before scrolling, so a control that can be used already is not moved away.
    if (PatientUi::TryTap(widget)) return GameDriver::Settle();
    if (widget) ScrollTowards(*widget);
    GameDriver::Step(framesBetweenLooks);
  }
  PatientUi::GiveUp(name + " can't be tapped", caller);
}

void PatientUi::Tap(const std::string& name, Caller caller) {
  TapWhenPossible(name, [&] { return Ui::IsShown(name) ? Ui::Find(name) : nullptr; }, caller);
}

void PatientUi::TapItem(const std::string& name, const Context& item, Caller caller) {
  // The way lives in the closure, so the search keeps its direction from one look to the next. Its
  // length does not matter beyond the longest stroke, to which Scroll limits it.
  const auto find = [&, way = glm::vec2(0, -Widgets::GetScreenSize().y)]() mutable {
    const auto widget = FindItem(name, item);
    if (!widget) Browse(way);
    return widget;
  };
  TapWhenPossible(name, find, caller);
}

void PatientUi::Open(const std::string& button, const std::string& windowId, Caller caller) {
  constexpr int mostTaps = 5;  // the HUD takes one press per second
  // A window that is already open needs no tap.
  for (int taps = 0; !GameDriver::IsOpen(windowId); ++taps) {
    if (taps == mostTaps) GiveUp(button + " does not open " + windowId, caller);
    Tap(button, caller);
  }
}

void PatientUi::Close(const std::string& windowId, Caller caller) {
  Until(
      [&] {
        // Looked up again each time, because the window may be gone since the last look.
        const auto window = shell::WindowManager::Instance->GetWindow(windowId);
        if (window && TryClose(*window)) GameDriver::Settle();
        return !GameDriver::IsOpen(windowId);
      },
      caller);
}

void PatientUi::Until(const std::function<bool()>& condition, Caller caller) {
  // The condition is tested first, so one that already holds costs no frame and dismisses nothing.
  for (int look = 0; !condition(); ++look) {
    if (look == mostLooks) GiveUp("this does not come about", caller);
    DismissNews();
    GameDriver::Step(framesBetweenLooks);
  }
}

// Some news have no button and go by themselves.
void PatientUi::DismissNews() {
  for (int look = 0; look < mostLooks; ++look) {
    const auto windows = shell::WindowManager::Instance->GetWindows();
    const bool isAdvised = Ui::IsShown("HUD_Supervisor/Big");
    if (!isAdvised && std::ranges::none_of(windows, IsNews)) return;
    // Uses TryTap and not Tap, which would call DismissNews again.
    if (isAdvised) TryTap(Ui::Find("HUD_Supervisor/Big"));
    for (const auto& window : windows)
      if (IsNews(window)) TryClose(*window);
    GameDriver::Step(framesBetweenLooks);
  }
  GiveUp("the news don't go away");
}

Ptr<Widget> PatientUi::FindItem(const std::string& name, const Context& item) {
  for (const auto& widget : Ui::FindAll(name))
    if (ContextHolder::Find(widget->GetObject())->GetContext().Get() == &item) return widget;
  return nullptr;
}

void PatientUi::GiveUp(const std::string& reason, Caller caller) {
  throw InvalidOperationError(ToText(caller) + ": " + reason + ". " + GameDriver::ListWindows());
}

}  // namespace vantor::test
