/*
 * Paints a track with a filled part whose length follows Value.
 */
#include "engine/Widgets/ProgressBar.h"

#include "engine/Widgets/Styles.h"

namespace vantor::engine {

void ProgressBar::Paint(DrawList& list) const {
  list.Add(Styles::Box(Track).On(GetArea()));
  if (Value <= 0) return;
  auto filled = GetArea().Grown(-2);
  const auto size = filled.Size();
  // With an inside of 100 by 20, a Value of .1 gives a length of 20, not 10.
  filled.Max.x = filled.Min.x + std::max(size.x * std::min(Value, 1.f), std::min(size.x, size.y));  // at least a dot
  list.Add(Styles::Box(Style).On(filled, Colour));
}

}  // namespace vantor::engine
