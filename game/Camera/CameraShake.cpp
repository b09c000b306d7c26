#include "game/Camera/CameraShake.h"

#include "engine/Scene/Time.h"
#include "game/Core/Random.h"

namespace vantor::camera {

static constexpr float ShakeEnd = .01f;  // the remaining duration at which a shake is over

static glm::vec3 RandomPointInUnitSphere() {
  const auto draw = [] { return core::Random::Between(-1.f, 1.f); };
  for (;;)
    if (const glm::vec3 point{draw(), draw(), draw()}; glm::length(point) <= 1) return point;
}

void CameraShake::ShakeCamera(float delay, float amount, float duration) {
  startAmount = shakeAmount += amount;
  startDuration = shakeDuration += duration;
  if (!isRunning && IsActive()) StartRoutine(Shake(delay));
}

void CameraShake::OnDisable() {
  StopRoutines();
  if (initRotation) GetObject().SetLocalRotation(*initRotation);
  initRotation.reset();
  isRunning = false;
}

Routine CameraShake::Shake(float delay) {
  isRunning = true;
  if (delay > 0) co_await Seconds(delay);
  initRotation = GetObject().GetLocalRotation();
  while (shakeDuration > ShakeEnd) {
    Step(Time::FrameTime());
    co_await NextFrame();
  }
  GetObject().SetLocalRotation(*std::exchange(initRotation, std::nullopt));
  isRunning = false;
}

void CameraShake::Step(float seconds) {
  const auto offset = glm::radians(RandomPointInUnitSphere() * shakeAmount);
  shakeAmount = startAmount * shakeDuration / startDuration;
  shakeDuration *= 1 - std::clamp(seconds, 0.f, 1.f);

  const auto target = *initRotation * glm::angleAxis(offset.y, glm::vec3(0, 1, 0)) * glm::angleAxis(offset.x, glm::vec3(1, 0, 0));
  const float share = smooth ? std::clamp(seconds * smoothAmount, 0.f, 1.f) : 1;
  GetObject().SetLocalRotation(glm::normalize(glm::lerp(GetObject().GetLocalRotation(), target, share)));
}

}  // namespace vantor::camera
