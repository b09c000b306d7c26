#pragma once
#include "game/Backend/IBackend.h"
#include "game/Core/GameSystem.h"

namespace vantor::decoboost {

// Loads what the decorations do for buildings.
class DecoBoostSystem : public core::GameSystem {
 public:
  Ptr<IBackend> Backend;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(DecoBoostSystem, BASE(GameSystem), KEY(Backend, "Vantor.Backend"))

 private:
  void OnInit();
};

}  // namespace vantor::decoboost
