#include "game/Core/GameSystem.h"

#include "engine/Scene/Time.h"

namespace vantor::core {

void GameSystem::Init(const Ptr<IAttributeTable>& configuration) {
  if (configuration) InitFromAttributeTable(*this, *configuration, EntityManager.Get());
}

// Counts fixed steps rather than time, so regular updates continue while the game is paused.
void GameSystem::UpdateSystem(float) {
  timeSinceLastRegularSystemUpdate += Time::FixedStep;
  if (timeSinceLastRegularSystemUpdate < RegularUpdateRate) return;
  OnRegularSystemUpdate(timeSinceLastRegularSystemUpdate);
  timeSinceLastRegularSystemUpdate = 0;
}

}  // namespace vantor::core
