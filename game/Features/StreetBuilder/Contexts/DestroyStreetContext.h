#pragma once
#include "game/Features/StreetBuilder/Contexts/StreetMenuContext.h"

namespace vantor::streetbuilder {

// Removes the streets that were marked.
class DestroyStreetContext : public StreetMenuContext {
 public:
  void OnOpenMenu(int streetId);
  FIELDS(DestroyStreetContext, BASE(StreetMenuContext))
};

}  // namespace vantor::streetbuilder
