#pragma once

namespace vantor::toolbox::Angles {

// All in radians.
float ClampAngle(float angle);          // into [-π, π]
float ClampAnglePositive(float angle);  // into [0, 2π]
float AngleDiff(float from, float to);  // the shorter way round, signed
float AngleDiffPositive(float from, float to);
float Slerp(float from, float to, float step);       // with sine weights; meant for small differences
float CurveAngle(float from, float to, float step);  // along the unit circle, the shorter way round

}  // namespace vantor::toolbox::Angles
