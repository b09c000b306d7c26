/*
 * Suspends and restores the scene's camera in response to events from full-screen windows, the
 * operation map and loading. Switch changes everything that belongs to a suspension together:
 * camera, backdrop, grading, movement, UI and selection. The camera reference is set as long as
 * there is a camera to restore, and isOperationMap blocks the ordinary events. The separate
 * isResting flag outlasts a camera that vanished with its scene, so OnLoaded can still tidy up.
 */
#include "game/Camera/FullScreenUiCameraSystem.h"

#include "engine/Graphics/SceneView.h"
#include "engine/Scene/World.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Camera/Events/CameraEvents.h"
#include "game/Camera/SceneStill.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::camera {

using operations::RealTimeOperationEvent;
using shell::LoadingEvent;
using shop::ShopUIEvent;
using ui::MenuBarUIEvent;

void FullScreenUiCameraSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(FullScreenUiCameraEvent::Enable, &FullScreenUiCameraSystem::OnEnable);
  Listen(FullScreenUiCameraEvent::Disable, &FullScreenUiCameraSystem::OnDisable);
  Listen(operations::RealTimeOperationAction::StartRealTimeOperation, &FullScreenUiCameraSystem::OnDisable);
  Listen(LoadingEvent::RescueBaseLoadingFinished, &FullScreenUiCameraSystem::OnRescueBaseLoadingFinished);
  Listen(LoadingEvent::RealTimeEventLoadingFinished, &FullScreenUiCameraSystem::OnRealTimeEventLoadingFinished);
  Listen(ShopUIEvent::OperationMapOpened, &FullScreenUiCameraSystem::OnOperationMapOpened);
  Listen(ShopUIEvent::OperationMapClosed, &FullScreenUiCameraSystem::OnOperationMapClosed);
}

void FullScreenUiCameraSystem::OnEnable() {
  // A second Enable keeps the camera already held; replacing it would lose the one that OnDisable
  // must switch back on.
  if (isOperationMap || camera) return;
  camera = Camera::GetMain();
  if (!camera) return Logger(this).LogWarning("[FullScreenUiCameraSystem.OnEnable] no main camera found");
  Switch(true);
}

// Every start of an operation ends the suspension, whether there is one or not.
void FullScreenUiCameraSystem::OnDisable() {
  if (isOperationMap) return;
  if (!camera) return Logger(this).LogInfo("[FullScreenUiCameraSystem.OnDisable] no main camera found");
  Switch(false);
  // Cleared after Switch, which still needs it, so that the next Enable can suspend a camera
  // again.
  camera = nullptr;
}

static void ShowBackdrop(bool isShown) {
  if (const auto backdrop = World::FindObject("FullScreenBackdrop", true)) backdrop->SetActive(isShown);
}

void FullScreenUiCameraSystem::Switch(bool rest) {
  isResting = rest;
  // The still is captured before the next line switches the camera off.
  if (isResting) SceneStill::Capture();
  camera->SetEnabled(!isResting);
  const auto cameras = World::FindAll<Camera>();  // some full screens show a scene of their own
  // Evaluated after the change above, so the suspended camera itself does not count. The backdrop
  // appears just when no enabled camera is left and the operation map is closed.
  const bool isSceneShown = isOperationMap || std::ranges::any_of(cameras, [](const auto& other) { return other->IsEnabled(); });
  ShowBackdrop(isResting && !isSceneShown);
  if (const auto grading = camera->GetObject().Get<ColourGrading>()) grading->SetEnabled(!isResting);
  // Disabling the mover stops its easing and also the gesture movers, which do nothing while their
  // target is disabled.
  if (const auto mover = camera->GetObject().Get<EasedMovementBehaviour>())
    mover->SetEnabled(!isResting);
  else
    Logger(this).LogWarning("[FullScreenUiCameraSystem.SetEasedMovementBehaviour] Camera has no EasedMovementBehaviour component");
  // The base and an operation have different UI events; the scene loaded last decides which are
  // sent.
  if (isRescueBase)
    EventManager->FireImmediately(isResting ? EventWith<>(MenuBarUIEvent::HideUI) : MenuBarUIEvent::ShowUI);
  else
    EventManager->FireImmediately(isResting ? EventWith<>(RealTimeOperationEvent::HideUI) : RealTimeOperationEvent::ShowUI);
  EventManager->FireImmediately(selection::SelectionEvent::EnableSelection, !isResting);
}

// The map's own Enable and Disable arrive while it is marked as open, and are ignored.
void FullScreenUiCameraSystem::OnOperationMapOpened() {
  // The map is marked as open even if a window has already suspended the camera. That suspension
  // then passes to the map, and the window's own Disable no longer ends it.
  if (std::exchange(isOperationMap, true) || camera) return;
  camera = Camera::GetMain();
  if (camera) Switch(true);
}

void FullScreenUiCameraSystem::OnOperationMapClosed() {
  // Must be reset first, because OnDisable returns early while the map counts as open.
  isOperationMap = false;
  OnDisable();
}

// A scene that ends under the map or another full screen takes its suspended camera along.
void FullScreenUiCameraSystem::OnLoaded(bool rescueBase) {
  isRescueBase = rescueBase;
  isOperationMap = false;
  // A camera that still exists stays suspended until its Disable arrives. If it is gone, the
  // exchange lets the clean-up run once, and just the backdrop and the selection need restoring,
  // since grading and mover sat on the camera's object.
  if (camera || !std::exchange(isResting, false)) return;
  ShowBackdrop(false);
  EventManager->FireImmediately(selection::SelectionEvent::EnableSelection, true);
}

}  // namespace vantor::camera
