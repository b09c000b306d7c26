#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::realtimeoperations {

// The button that lets the fire-fighting plane drop its load. It is there while the plane is.
class PlaneButtonContext : public GameContext {
 public:
  Property<bool> Active;
  Property<bool> Glow;          // the plane is ready, and there is a fire for it
  Property<float> Cooldown{1};  // falls to 0, and stays at 1 while there is no fire for it

  void Update(float seconds) override;
  void OnPressed();

  FIELDS_IN_SOURCE(PlaneButtonContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnOperationStarted() { Active = false; }
  void OnSetActive(bool isActive) { Active = isActive; }
  void OnResetCooldown(float seconds) { cooldownDuration = seconds; }

  float cooldownDuration = 0;
};

}  // namespace vantor::realtimeoperations
