#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Widgets/WorldWidget.h"

namespace vantor::toolbox {

// Its object is active only in a development build.
class DebugBuildBehaviour : public Behaviour {
 public:
  void OnWake() override;
  FIELDS(DebugBuildBehaviour, BASE(Behaviour))
};

// For objects that stand in for a manager of the root scene while a scene is started on its own.
class DisableWithSceneManager : public Behaviour {
 public:
  void OnWake() override;
  FIELDS(DisableWithSceneManager, BASE(Behaviour))
};

class DisableWithWindowManager : public Behaviour {
 public:
  void OnWake() override;
  FIELDS(DisableWithWindowManager, BASE(Behaviour))
};

ENUM(SleepSetting, SystemSetting, NeverSleep, ManualDefined)

// Says when the screen may go to sleep.
class SleepTimeoutBehaviour : public Behaviour {
 public:
  SleepSetting Setting = SleepSetting::SystemSetting;
  int DefinedTimeout = 0;  // seconds without input

  void OnWake() override;
  FIELDS(SleepTimeoutBehaviour, BASE(Behaviour), Setting, DefinedTimeout)
};

// Makes another camera the main one while it is enabled, and switches on widgets that stand in that camera's scene.
class CanvasRenderModeSwitcher : public Behaviour {
 public:
  std::vector<Ref<WorldWidget>> TargetCanvases;
  Ref<SceneObject> CameraTransform;  // by default its own object

  void OnStart() override;
  void OnEnable() override;
  void OnDisable() override;
  FIELDS(CanvasRenderModeSwitcher, BASE(Behaviour), TargetCanvases, CameraTransform)

 private:
  Ref<SceneObject> previousMainCamera;
};

}  // namespace vantor::toolbox
