#include "game/Features/ConstructionAreas/Contexts/PlayerConstructionAreasContext.h"

#include "game/Features/ConstructionAreas/Components/PlayerConstructionAreasComponent.h"
#include "game/Features/ConstructionAreas/Events/ConstructionAreaEvents.h"

namespace vantor::constructionareas {

void PlayerConstructionAreasContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager,
                                          int entityId) {
  GameEntityContext::Init(eventManager, entityManager, entityId);
  ReadCounts();
}

void PlayerConstructionAreasContext::SetEventListeners() {
  for (const auto changed : {ConstructionAreaEvent::UnlockedAreasCountChanged, ConstructionAreaEvent::UnlockingAreasCountChanged,
                             ConstructionAreaEvent::MaxUnlockedAreasChanged})
    Listen(changed, &PlayerConstructionAreasContext::ReadCounts);
}

void PlayerConstructionAreasContext::ReadCounts() {
  const auto areas = GetComponent<PlayerConstructionAreasComponent>();
  if (!areas) return;
  MaxUnlockedAreas = areas->MaxUnlockedAreas;
  UnlockedAreasCount = areas->UnlockedAreasCount;
  UnlockingAreasCount = areas->UnlockingAreasCount;
}

}  // namespace vantor::constructionareas
