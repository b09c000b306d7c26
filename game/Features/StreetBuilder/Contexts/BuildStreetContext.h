#pragma once
#include "game/Features/StreetBuilder/Contexts/StreetMenuContext.h"

namespace vantor::streetbuilder {

// Builds the street that was drawn. Closing it any other way ends the drawing.
class BuildStreetContext : public StreetMenuContext {
 public:
  void OnOpenMenu(Vector2I handle, bool isInvalid);
  FIELDS(BuildStreetContext, BASE(StreetMenuContext))

 protected:
  void OnCloseRingMenu() override;
};

}  // namespace vantor::streetbuilder
