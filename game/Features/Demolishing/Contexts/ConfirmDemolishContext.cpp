#include "game/Features/Demolishing/Contexts/ConfirmDemolishContext.h"

#include "game/Core/Localization.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"

namespace vantor::demolishing {

ConfirmDemolishContext::ConfirmDemolishContext(const Ptr<DemolitionContext>& demolition) : Demolition(demolition) {
  HasUpdate = true;
  if (!demolition) return;
  TypeId = demolition->TypeId;
  Update(0);
}

void ConfirmDemolishContext::Update(float) {
  const auto& demolition = *Demolition.Get();
  if (demolition.IsLocked)
    Obstacle = Localization::Format("ConfirmDemolish.Locked", demolition.LockData.Get());
  else if (!demolition.IsAdjacentToBuildableArea)
    Obstacle = Localization::Get("ConfirmDemolish.NotAdjacent");
  else
    Obstacle = IsAreaLimitReached() ? Localization::Get("ConfirmDemolish.LimitReached") : "";
}

bool ConfirmDemolishContext::IsAreaLimitReached() const {
  const auto construction = As<constructions::ConstructionContext>(Demolition->Construction.Get().Lock());
  if (!construction || !construction->Player.Get() || !core::TypeIdComparator::IsConstructionArea(TypeId.Get())) return false;
  const auto& areas = construction->Player->ConstructionAreas.Get();
  return areas && areas->UnlockedAreasCount + areas->UnlockingAreasCount >= areas->MaxUnlockedAreas;
}

}  // namespace vantor::demolishing
