/*
 * Draws a flickering glow while there is firelight, then the soot, as ground marks whose reach and
 * opacity follow Firelight and Soot.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/ScorchMark.h"

#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Objects/GroundMark.h"

namespace vantor::realtimeoperations {

void ScorchMark::OnDraw(Frame& frame) const {
  constexpr GroundMark mark{.Height = .06f, .Lift = .2f, .Raggedness = .45f};
  constexpr glm::vec3 ash(.14f, .11f, .1f), glow(1, .55f, .12f);
  if (Firelight > 0) {
    const double phase = Time::Now() + GetObject().GetPosition().x;  // neighbours flicker out of step
    // The product of the sines stays between -1 and 1, so the strength swings between 0.7 and 1
    // times Firelight. At full light the glow thus reaches 2.4 to 3 beyond the outline.
    const float strength = Firelight * float(.85 + .15 * std::sin(9 * phase) * std::sin(5.3 * phase));
    frame.Surfaces.push_back(mark.Make(GetObject(), {{0, {glow, .5f * strength}}, {1 + 2 * strength, {glow, 0}}}));
  }
  frame.Surfaces.push_back(mark.Make(GetObject(), {{-.4f, {ash, .7f * Soot}}, {.5f * Soot, {ash, .45f * Soot}}, {1.3f * Soot, {ash, 0}}}));
}

}  // namespace vantor::realtimeoperations
