#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::constructionareas {

// How much land the player has cleared.
class PlayerConstructionAreasContext : public ui::GameEntityContext {
 public:
  Property<int> MaxUnlockedAreas, UnlockedAreasCount, UnlockingAreasCount;

  using GameEntityContext::Init;
  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId);
  FIELDS(PlayerConstructionAreasContext, BASE(ui::GameEntityContext), MaxUnlockedAreas, UnlockedAreasCount, UnlockingAreasCount)

 protected:
  void SetEventListeners() override;

 private:
  void ReadCounts();
};

}  // namespace vantor::constructionareas
