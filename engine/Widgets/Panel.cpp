/*
 * Draws the style's box over the panel's area, or nothing without a style.
 */
#include "engine/Widgets/Panel.h"

#include "engine/Widgets/Styles.h"

namespace vantor::engine {

void Panel::Paint(DrawList& list) const {
  if (!Style.empty()) list.Add(Styles::Box(Style).On(GetArea(), Colour));
}

}  // namespace vantor::engine
