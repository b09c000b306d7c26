/*
 * Turns the rotors every frame and scales the rope between its wound-up length and a target.
 * InitRopeAnimation must run before UpdateRopeAnimation, which only blends towards the scale
 * worked out there. The ground state slows the rotors and switches the swinging off.
 */
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterComponent.h"

#include "engine/Graphics/Model.h"
#include "engine/Scene/Time.h"
#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Toolbox/SwingComponent.h"

namespace vantor::realtimeoperations {

void HelicopterComponent::OnWake() {
  if (ParticleEffect) ParticleEffect->Emits = false;
  UpdateRopeAnimation(0);
  if (!GameSession::IsInRealTimeOperationMap()) SetOnGround(true);
}

void HelicopterComponent::OnUpdate() {
  // The factor 1000 matches speeds given in thousands of degrees. In the air, a frame of .02
  // seconds at speed 500 makes 10000 degrees, which fmod cuts to 280.
  const float degrees = Time::FrameTime() * (isOnGround ? GroundRotorFactor : 1) * 1000;
  const auto turn = [&](const Ref<SceneObject>& rotor, float speed) {
    const auto step = glm::angleAxis(glm::radians(std::fmod(degrees * speed, 360.f)), glm::vec3(0, 1, 0));
    rotor->SetLocalRotation(glm::normalize(rotor->GetLocalRotation() * step));
  };
  // The sign flips before each use, so neighbouring top rotors turn in opposite directions.
  for (float sign = 1; const auto& rotor : TopRotor) turn(rotor, (sign = -sign) * TopRotorSpeed);
  for (const auto& rotor : SideRotor) turn(rotor, SideRotorSpeed);
}

void HelicopterComponent::SetOnGround(bool onGround) {
  if (std::exchange(isOnGround, onGround) == onGround) return;
  if (const auto swing = GetObject().GetBelow<toolbox::SwingComponent>(true)) swing->SetEnabled(!onGround);
}

void HelicopterComponent::InitRopeAnimation(glm::vec3 targetPosition) {
  const auto model = Rope ? Rope->GetBelow<Model>(true) : nullptr;
  const float meshLength = model ? model->GetMesh()->Bounds.Size().y : 0;
  // With the rope at height 20, the target at 0 and an offset of 2, a 3 metre mesh needs a scale
  // of 6. Without a measurable mesh the scale stays 1.
  ropeTargetScale = meshLength > 0 ? std::abs(targetPosition.y + RopeTargetHeightOffset - Rope->GetPosition().y) / meshLength : 1;
}

void HelicopterComponent::UpdateRopeAnimation(float progress) {
  if (Rope) Rope->SetLocalScale({1, glm::mix(1.f, ropeTargetScale, std::clamp(progress, 0.f, 1.f)), 1});
}

void HelicopterComponent::StartRopeAudio() { audioSourceObject = AudioUtils::OnPlay3DSound(&GetObject(), "Winch01"); }

void HelicopterComponent::EndRopeAudio() { AudioUtils::FadeAndDestroy(std::exchange(audioSourceObject, nullptr)); }

}  // namespace vantor::realtimeoperations
