#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Shows the icons of units that houses or trees hide from the player.
class CoverIconsManager : public Object {
 public:
  static constexpr int MaxIcons = 10;

  void Init();
  void Destroy();
  void Update(float timeElapsed);  // has the registry check the units a few times per second

  void ResetIcons();
  void SetCoverIcon(SceneObject& unit, const std::string& iconName);  // does nothing once all icons are in use
  bool HasFreeIcon() const { return root && usedIcons < MaxIcons; }

 private:
  Ref<SceneObject> root;  // the icons are its children
  int usedIcons = 0;
  float timeToNextCheck = 0;
};

}  // namespace vantor::realtimeoperations
