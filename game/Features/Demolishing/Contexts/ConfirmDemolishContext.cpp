#include "game/Features/Demolishing/Contexts/ConfirmDemolishContext.h"

#include "engine/Scene/World.h"
#include "game/Core/Localization.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/ConstructionAreas/Contexts/PlayerConstructionAreasContext.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Toolbox/MeshCombining.h"

namespace vantor::demolishing {

ConfirmDemolishContext::ConfirmDemolishContext(const Ptr<DemolitionContext>& demolition) : Demolition(demolition) {
  HasUpdate = true;
  if (!demolition) return;
  TypeId = demolition->TypeId;
  Update(0);
}

void ConfirmDemolishContext::Close(const Value& returnValue) {
  for (const auto& scenery : World::FindAll<toolbox::CombineStaticComponent>()) scenery->CombineStatic();
  ConfirmWindowContext::Close(returnValue);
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
