#pragma once
#include "engine/Graphics/ParticleSystem.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterStrechterBehaviour.h"

namespace vantor::audio {
class AudioSourceObject;
}

namespace vantor::realtimeoperations {

// Animates a helicopter: its rotors, and the winch with rope and stretcher.
class HelicopterComponent : public Behaviour {
 public:
  std::vector<Ref<SceneObject>> TopRotor, SideRotor;  // each turns about its own up axis
  float TopRotorSpeed = 500, SideRotorSpeed = 360;    // in thousands of degrees per second
  float GroundRotorFactor = .1f;
  Ref<ParticleSystem> ParticleEffect;  // the water that it drops
  Ref<SceneObject> Rope;               // hangs down from its origin; its y scale lets it out
  Ref<HelicopterStrechterBehaviour> Stretcher;
  float RopeTargetHeightOffset = 2;  // the rope ends this far above its target

  bool IsOnGround() const { return isOnGround; }
  void SetOnGround(bool onGround);

  void InitRopeAnimation(glm::vec3 targetPosition);
  void UpdateRopeAnimation(float progress);  // from 0, wound up, to 1, at the target
  void StartRopeAudio();
  void EndRopeAudio();

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(HelicopterComponent, BASE(Behaviour), TopRotor, SideRotor, TopRotorSpeed, SideRotorSpeed, GroundRotorFactor, ParticleEffect, Rope,
         Stretcher, RopeTargetHeightOffset)

 private:
  bool isOnGround = false;
  float ropeTargetScale = 1;
  Ref<audio::AudioSourceObject> audioSourceObject;
};

}  // namespace vantor::realtimeoperations
