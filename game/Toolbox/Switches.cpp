/*
 * Behaviours that set up their object, the screen or the main camera as a scene starts. Most act
 * once, at wake. The camera switcher also follows its enabled state, handing over to the previous
 * camera when it is disabled.
 */
#include "game/Toolbox/Switches.h"

#include "engine/Graphics/Camera.h"
#include "engine/Input/ScreenSleep.h"
#include "engine/Storage/Device.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"

namespace vantor::toolbox {

void DebugBuildBehaviour::OnWake() { GetObject().SetActive(Device::Current().IsDevelopmentBuild); }

void DisableWithSceneManager::OnWake() {
  if (shell::SceneManager::Instance) GetObject().SetActive(false);
}

void DisableWithWindowManager::OnWake() {
  if (shell::WindowManager::Instance) GetObject().SetActive(false);
}

void SleepTimeoutBehaviour::OnWake() {
  using enum SleepSetting;
  ScreenSleep::KeepAwakeFor = Setting == NeverSleep ? ScreenSleep::Forever : Setting == ManualDefined ? DefinedTimeout : 0;
}

void CanvasRenderModeSwitcher::OnStart() {
  // Has to be looked up before the tag below names another camera.
  if (const auto main = Camera::GetMain()) previousMainCamera = &main->GetObject();
  // An OnEnable before this point had no previous camera to switch off, so it is repeated.
  OnEnable();
  (CameraTransform ? *CameraTransform : GetObject()).Tag = "MainCamera";
  for (const auto& canvas : TargetCanvases) canvas->SetEnabled(true);
}

void CanvasRenderModeSwitcher::OnEnable() {
  if (previousMainCamera) previousMainCamera->SetActive(false);
}

void CanvasRenderModeSwitcher::OnDisable() {
  if (previousMainCamera) previousMainCamera->SetActive(true);
}

}  // namespace vantor::toolbox
