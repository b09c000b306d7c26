#include "game/Toolbox/Angles.h"

#include <cmath>
#include <numbers>

namespace vantor::toolbox::Angles {

static constexpr float fullTurn = 2 * std::numbers::pi_v<float>;

float ClampAngle(float angle) { return std::remainder(angle, fullTurn); }

float ClampAnglePositive(float angle) {
  const float rest = std::fmod(angle, fullTurn);
  return rest < 0 ? rest + fullTurn : rest;
}

float AngleDiff(float from, float to) { return ClampAngle(to - from); }

float AngleDiffPositive(float from, float to) { return ClampAnglePositive(to - from); }

float Slerp(float from, float to, float step) {
  if (step <= 0) return from;
  const float angle = AngleDiff(from, to);
  if (step >= 1 || angle == 0) return to;
  return (ClampAngle(from) * std::sin((1 - step) * angle) + ClampAngle(to) * std::sin(step * angle)) / std::sin(angle);
}

float CurveAngle(float from, float to, float step) {
  if (step <= 0) return from;
  return step >= 1 ? to : ClampAngle(from + AngleDiff(from, to) * step);
}

}  // namespace vantor::toolbox::Angles
