#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"

#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::rescuebase {

using positioning::PositioningEvent;
using shell::LoadingEvent;
using shell::WindowManager;
using ui::MenuBarUIEvent;
using visiting::VisitPlayerAction;

void RescueBaseContext::SetEventListeners() {
  Listen(LoadingEvent::SystemsInitialized, &RescueBaseContext::LoadUI);
  Listen(PositioningEvent::PositioningStarted, &RescueBaseContext::UnloadUI);
  Listen(PositioningEvent::PositioningEnded, &RescueBaseContext::LoadUI);
  Listen(MenuBarUIEvent::HideUI, &RescueBaseContext::UnloadUI);
  Listen(MenuBarUIEvent::ShowUI, &RescueBaseContext::LoadUI);
  Listen(MenuBarUIEvent::HighlightShopButton, &RescueBaseContext::OnHighlightShopButton);
  Listen(MenuBarUIEvent::HighlightOperationButton, &RescueBaseContext::OnHighlightOperationButton);
  Listen(MenuBarUIEvent::HighlightAutoMissionButton, &RescueBaseContext::OnHighlightAutoMissionButton);
  Listen(VisitPlayerAction::VisitPlayer, &RescueBaseContext::OnVisitPlayer);
  Listen(VisitPlayerAction::LeavePlayer, &RescueBaseContext::OnLeavePlayer);
  WindowManager::Instance->WindowOpened.Add(this, &RescueBaseContext::OnWindowOpened);
}

void RescueBaseContext::DeInit() {
  GameContext::DeInit();
  ingameUIWindows.clear();
  if (WindowManager::Instance) WindowManager::Instance->WindowOpened.RemoveAll(this);
  initialized = false;
}

void RescueBaseContext::LoadUI() {
  ingameUIWindows.clear();
  const auto open = [&](const char* windowId, const Ptr<Context>& context) {
    ingameUIWindows.push_back(WindowManager::Instance->OpenWindow(windowId, context));
  };
  if (IsVistingMode) {
    open(HudVisitingHQId, this);
  } else {
    for (const auto* windowId : {HudHQId, HudBlockId, HudHintArrowId, HUDSupervisorId}) open(windowId, this);
    open(AutoMissionListId, AutoMissions);
  }
  BaseUIWithoutHintActive = true;
}

void RescueBaseContext::UnloadUI() {
  for (const auto& window : ingameUIWindows) {
    const auto& id = window->WindowId;
    const bool stays = id == HudBlockId || id == HudHintArrowId || id == HUDSupervisorId;
    if (window->Loaded && !stays) WindowManager::Instance->CloseWindow(window);
  }
  BaseUIWithoutHintActive = false;
}

void RescueBaseContext::OnWindowOpened(const Ptr<shell::Window>& window) {
  if (initialized || window->WindowId != AutoMissionListId) return;
  initialized = true;
  EventManager->QueueEvent(LoadingEvent::RescueBaseUILoaded);
}

void RescueBaseContext::OnVisitPlayer() {
  IsVistingMode = true;
  UnloadUI();
  LoadUI();
}

void RescueBaseContext::OnLeavePlayer() {
  IsVistingMode = false;
  UnloadUI();
}

void RescueBaseContext::OpenBoosterCategory() {
  const bool hasBooster = Shop->InventoryConsumableCategory->Items.GetCount() > 0;
  EventManager->QueueEvent(hasBooster ? MenuBarUIEvent::OpenInventoryBooster : MenuBarUIEvent::OpenShopBooster);
  UI->CloseStreetBuilder();
  UI->HidePanelSettings();
}

}  // namespace vantor::rescuebase
