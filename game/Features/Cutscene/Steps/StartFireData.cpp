#include "game/Features/Cutscene/Steps/StartFireData.h"

#include "game/Features/RealTimeOperations/Objects/Fire/BurnableMobileObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"

namespace vantor::cutscene {

void StartFireData::Load() {
  target = FindTarget(targetName);
  if (!target) return;
  halfBurnState = target->FindPath("burn_half");
  if (objectBurnState == BurnState::FullBurnState) fullBurnState = target->FindPath("burn_full");
}

void StartFireData::OnStepStarted() {
  if (!target) return;
  const auto showFlames = [&](const auto& burnable) {
    if (burnable) burnable->StartParticleEffectWithoutBurning(false);
    if (burnable && fullBurnState) burnable->StartParticleEffectWithoutBurning(true);
  };
  showFlames(target->Get<realtimeoperations::BurnableObject>());
  showFlames(target->Get<realtimeoperations::BurnableMobileObject>());
}

void StartFireData::OnStepFinished() {
  for (const auto& flames : {halfBurnState, fullBurnState})
    if (turnOffAtEnd && flames) flames->SetActive(false);
}

}  // namespace vantor::cutscene
