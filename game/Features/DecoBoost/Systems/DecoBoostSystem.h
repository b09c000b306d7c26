#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::decoboost {

// Loads what the decorations do for buildings.
class DecoBoostSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(DecoBoostSystem, BASE(BackendSystem))

 private:
  void OnInit();
};

}  // namespace vantor::decoboost
