/*
 * Each update moves a progress value through a repeating cycle and measures the speed of the
 * reference object. GetSwing turns both into an offset and angles, which are then scaled and
 * applied according to the type. A jump has to be reported through OnTeleport, or it counts as
 * travel.
 */
#include "game/Toolbox/SwingComponent.h"

#include "engine/Core/Rotation.h"
#include "engine/Scene/Time.h"
#include "game/Core/Random.h"

namespace vantor::toolbox {

void SwingComponent::OnEnable() {
  progress = core::Random::Between(0.f, 1.f);  // so that neighbours do not swing in sync
  OnTeleport(ReferenceObject ? ReferenceObject->GetPosition() : glm::vec3(0));
}

void SwingComponent::OnTeleport(glm::vec3 position) {
  oldPosition = position;
  speed = 0;
}

void SwingComponent::OnUpdate() {
  const float seconds = Time::FrameTime();
  // Guards the division by the frame time below.
  if (seconds <= 0) return;
  // With a cycle of 4 seconds, a frame of .1 adds .025, and .99 wraps to .015.
  progress = std::fmod(progress + seconds / Cycle, 1.f);
  if (ReferenceObject) {
    const auto position = ReferenceObject->GetPosition();
    speed = std::min(glm::distance(position, oldPosition) / seconds, MaxSpeed);
    oldPosition = position;
  }

  const auto [offset, angles] = GetSwing();
  auto& object = GetObject();
  // Only the height is driven; the other two coordinates keep their values.
  if (Type == SwingType::PULSE) {
    const auto place = object.GetLocalPosition();
    object.SetLocalPosition({place.x, offset.y * TranslationIntensity, place.z});
  } else if (Type != SwingType::CAR) {
    object.SetLocalPosition(offset * TranslationIntensity);
    object.SetLocalRotation(FromEulerAngles(angles * RotationIntensity));
  }
}

// Waves of different periods, which all restart with each cycle.
std::pair<glm::vec3, glm::vec3> SwingComponent::GetSwing() const {
  // Whole numbers of periods make each wave end where it began, so the wrap causes no jerk.
  const auto wave = [&](int times) { return std::cos(glm::two_pi<float>() * float(times) * progress); };
  const float lean = speed * SkewIntensity;
  switch (Type) {
    case SwingType::HELICOPTER:
      return {glm::vec3(.06f * wave(11), .04f * wave(10), .03f * wave(9)) * wave(2),
              glm::vec3(wave(8) * wave(5) + lean, .9f * wave(7) * wave(5), .8f * wave(6) * wave(5))};
    case SwingType::BOAT:
      return {glm::vec3(.035f * wave(8), .1f * wave(7), .02f * wave(6)), glm::vec3(.2f * wave(11) - lean, .8f * wave(10), wave(9))};
    default:
      return {glm::vec3(0, wave(1), 0), glm::vec3(0)};
  }
}

}  // namespace vantor::toolbox
