#include "game/Input/AndroidHardwareBackButtonBehaviour.h"

#include <ranges>

#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Button.h"
#include "engine/Widgets/Widgets.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/RealTimeOperations/Data/OperationPhase.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WindowContext.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::input {

using ui::RingMenuContext;

// Its window may keep fingers off it for a moment, as the shop does while it hands over what was chosen. One that fills the screen behind a
// menu can still be pressed beside it.
static bool IsCovered(const Button& button, const SceneObject& window) {
  const auto& area = button.GetArea();
  return std::ranges::all_of(std::array{area.Centre(), area.Min + 1.f}, [&](glm::vec2 point) {
    const auto touched = Widgets::Find(button.ToScreen(point));
    return touched && touched->GetObject().IsBelow(window) && !touched->GetObject().IsBelow(button.GetObject());
  });
}

// The button that leaves a window or its inner page, or null if there is none to press now. A question within the window is drawn last.
static Ptr<Button> FindWayOut(const shell::Window& window) {
  if (!window.Root) return nullptr;
  auto buttons = window.Root->GetObject().GetAllBelow<Button>();
  std::ranges::reverse(buttons);
  for (const auto* name : {"Back", "Close"}) {
    const auto found = std::ranges::find_if(
        buttons, [&](const auto& button) { return button->GetObject().Name == name && !IsCovered(*button, window.Root->GetObject()); });
    if (found != buttons.end()) return (*found)->IsUsable() ? *found : nullptr;
  }
  return nullptr;
}

// A part of the game's own screen, or a sign that something is under way.
static bool IsNoPlaceToLeave(const shell::Window& window) {
  const auto root = window.Root ? window.Root->GetObject().Get<Widget>() : nullptr;
  return !As<shell::WindowContext>(window.Context) || (root && !root->Touchable);
}

// In the tutorial, where the supervisor is nearly always speaking, the key asks whether to quit.
static bool LeaveAdvice() {
  const auto screen = World::FindObject("HUD_Supervisor");
  const auto advice = screen ? screen->FindBelow("Big")->Get<Button>() : nullptr;
  if (!advice || tutorial::TutorialState::IsTutorialActive || Widgets::Find(advice->GetScreenCentre()) != advice) return false;
  advice->Click();
  return true;
}

static bool LeaveUppermostWindow() {
  const auto windows = shell::WindowManager::Instance->GetWindows();  // a copy, since this may close one
  for (const auto& window : std::views::reverse(windows)) {
    const auto button = FindWayOut(*window);
    if (window == RingMenuContext::RingMenu.Lock())
      As<RingMenuContext>(window->Context)->Cancel();
    else if (button)
      button->Click();
    else if (IsNoPlaceToLeave(*window))
      continue;
    return true;
  }
  return false;
}

// A loading screen may cover the way home already.
static bool LeaveVisit() {
  const auto hud = World::FindObject("HUD_VisitingHQ");
  const auto home = hud ? hud->FindBelow("Home")->Get<Button>() : nullptr;
  if (home && Widgets::Find(home->GetScreenCentre()) == home) home->Click();
  return bool(home);
}

static bool LeaveMode() {
  const auto hud = shell::FindModel<ui::WindowUIContext>();
  if (!hud) return false;
  if (World::FindObject("ChatPanel"))
    hud->OpenChat();
  else if (hud->ShowPanelSettingsOpen)
    hud->HidePanelSettings();
  else if (streetbuilder::StreetMode::IsOn())
    hud->LeaveStreetMode();
  else if (positioning::Placing::IsOn())  // its ring menu has not opened yet
    hud->LeaveMap();
  else
    return false;
  return true;
}

// Until its result is sent. The tutorial starts its operations again by itself.
static bool WouldGiveUpOperation() {
  using realtimeoperations::CurrentOperation, realtimeoperations::OperationPhase;
  return CurrentOperation::IsWithin(OperationPhase::Playing, OperationPhase::Decided) && !tutorial::TutorialState::IsTutorialActive;
}

void AndroidHardwareBackButtonBehaviour::OnUpdate() {
  if (!Input::IsKeyPressed("Escape") || LeaveAdvice() || LeaveUppermostWindow() || LeaveMode() || LeaveVisit()) return;
  WindowUtils::ShowDialog({.Title = "Game.Quit.Title",
                           .Text = WouldGiveUpOperation() ? "Game.Quit.Operation" : "Game.Quit.Text",
                           .Okay = {.Text = "Game.Quit", .Callback = &World::Quit},
                           .No = {.Text = "Insufficient.Later"}});
}

}  // namespace vantor::input
