#pragma once
#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::decoboost {

// Gives every building its factors: the best antenna in range raises its income, and the best statue its capacity.
class DecoBoostEffects : public core::SubSystem<constructions::ConstructionSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

 private:
  void OnRecalculateAllDecoBoostEffects();
  void ClearAllDecoBoostEffects();
  void ApplyAntennaEffect(int antennaId);
  void ApplyStatueEffect(const constructions::Construction& statue);
};

}  // namespace vantor::decoboost
