#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::scalings {

// Loads the factors that balance the game.
class ScalingSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(ScalingSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnSetDifficultyLevel(int level) { ScalingFactorDatas::DifficultyLevel = level; }
};

}  // namespace vantor::scalings
