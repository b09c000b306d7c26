/*
 * Paints the ring or arc as one shape, fitted to the shorter side of the area.
 */
#include "engine/Widgets/Ring.h"

#include "engine/Widgets/Styles.h"

namespace vantor::engine {

void Ring::Paint(DrawList& list) const {
  const auto size = GetArea().Size();
  const float radius = std::min(size.x, size.y) / 2;
  // A Width beyond the radius leaves no hole, since the inner radius stops at 0.
  list.Add(RingShape{.Centre = GetArea().Centre(),
                     .Radius = radius,
                     .InnerRadius = std::max(radius - Width, 0.f),
                     .Amount = std::clamp(Amount, 0.f, 1.f),
                     .Colour = Styles::Colour(Tint) * Colour});
}

}  // namespace vantor::engine
