#include "game/Features/StreetBuilder/Contexts/StreetMenuContext.h"

#include "game/Features/Constructions/Utils/GridWorldConverter.h"

namespace vantor::streetbuilder {

void StreetMenuContext::OpenAt(Vector2I street) {
  place = constructions::GridWorldConverter().ToWorldPosition(street + Vector2I(1, 1));
  ActiveBackground = false;
  Open();
  OnSetCameraPosition(*place, false);
}

void StreetMenuContext::Close() {
  if (!IsOpen()) return;
  place.reset();
  RingMenuContext::OnCloseRingMenu();
}

void StreetMenuContext::Update(float seconds) {
  RingMenuContext::Update(seconds);
  if (IsOpen()) Follow(*place);
}

}  // namespace vantor::streetbuilder
