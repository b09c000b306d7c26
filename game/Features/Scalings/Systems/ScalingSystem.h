#pragma once
#include "game/Backend/IBackend.h"
#include "game/Core/GameSystem.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::scalings {

// Loads the factors that balance the game.
class ScalingSystem : public core::GameSystem {
 public:
  Ptr<IBackend> Backend;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(ScalingSystem, BASE(GameSystem), KEY(Backend, "Vantor.Backend"))

 private:
  void OnInit();
  void OnSetDifficultyLevel(int level) { ScalingFactorDatas::DifficultyLevel = level; }
};

}  // namespace vantor::scalings
