#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::realtimeoperations {

class FireComponent;

// The button that lets the fire-fighting plane drop its load. It is there while the plane is.
class PlaneButtonContext : public GameContext {
 public:
  Property<bool> Active;
  Property<bool> Glow;          // something that the plane can reach burns
  Property<float> Cooldown{1};  // falls to 0

  void Update(float seconds) override;
  void OnPressed();

  FIELDS_IN_SOURCE(PlaneButtonContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnOperationStarted() { Active = false; }
  void OnSetActive(bool isActive) { Active = isActive; }
  void OnResetCooldown(float seconds);
  void OnTargetAnnounced(const Ptr<FireComponent>& fire);

  std::vector<Ref<FireComponent>> targets;
  float cooldownDuration = 0, cooldownTimeLeft = 0;
};

}  // namespace vantor::realtimeoperations
