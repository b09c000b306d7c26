/*
 * Places the ring menu at a street and tracks whether it is open, so that closing it twice does
 * nothing more.
 */
#include "game/Features/StreetBuilder/Contexts/StreetMenuContext.h"

#include "game/Features/Constructions/Data/GridWorldConverter.h"

namespace vantor::streetbuilder {

void StreetMenuContext::OpenAt(Vector2I street) {
  isOpen = true;
  ActiveBackground = false;
  Open();
  OnSetCameraPosition(constructions::GridWorldConverter().ToWorldPosition(street + Vector2I(1, 1)), false);
}

void StreetMenuContext::Close() {
  if (!IsOpen()) return;
  isOpen = false;
  // The base is named explicitly because a virtual call would reach an override that finds isOpen
  // false and stops.
  RingMenuContext::OnCloseRingMenu();
}

}  // namespace vantor::streetbuilder
