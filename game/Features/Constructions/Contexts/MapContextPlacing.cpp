#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Inventory/Systems/InventorySystem.h"
#include "game/Features/Positioning/Contexts/PositioningContext.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Shop/Systems/ShopSystem.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Shell/EntityGameObjectMap.h"

namespace vantor::constructions {

using positioning::PositioningContext;
using positioning::PositioningObjectDeselectedData;

// --- The construction

void MapContext::SetLocalPositionHeight(float height, int entityId) {
  const auto sceneObject = shell::EntityGameObjectMap::Instance ? shell::EntityGameObjectMap::Instance->Find(entityId) : nullptr;
  if (!sceneObject) return;
  const auto position = sceneObject->GetLocalPosition();
  sceneObject->SetLocalPosition({position.x, height, position.z});
}

void MapContext::ShowPlace(ConstructionContext& construction, bool isValid) {
  construction.InvalidPosition = !isValid;
  const bool hasArrows = TypeIdComparator::HasColouredPositionArrow(construction.TypeId.Get());
  construction.GridSprite = std::string("building_slot") + (hasArrows ? "" : "_plain") + (isValid ? "" : "_locked");
  constexpr float floatingHeight = .6f;
  SetLocalPositionHeight(floatingHeight, construction.EntityId);
}

void MapContext::OnPositioningStarted(const Ptr<positioning::PositioningStartedData>& data) {
  constexpr float menuDelay = .7f;
  secondsToPositioningMenu = data->OpenRingMenu ? menuDelay : 0;
  const auto construction = GetConstruction(data->EntityId);
  if (!construction) return;
  ShowWaterDepotPlacement = TypeIdComparator::IsWaterDepot(construction->TypeId.Get());
  construction->ShowDecoBoostEffect = true;
  construction->OnPositioningStarted();
  ShowPlace(*construction, data->IsValid);
  PositionedConstruction = construction;
}

void MapContext::OnPositioningChanged(const Ptr<positioning::PositioningChangedData>& data) {
  const auto construction = GetConstruction(data->EntityId);
  if (!construction) return;
  construction->Position = data->NewPosition;
  construction->Rotation = data->NewRotation;
  if (construction->Positioning) ShowPlace(*construction, data->IsValid);  // not if the server has refused a move
}

void MapContext::OnPositioningEnded(const Ptr<positioning::PositioningEndedData>& data) {
  ClosePositioningMenu();
  HideWaterDepotPlacement();
  SetShowDecoBoostEffect(false);
  if (const auto construction = GetConstruction(data->EntityId)) {
    construction->InvalidPosition = false;
    construction->OnPositioningEnded();
    SetLocalPositionHeight(0, data->EntityId);
  }
  PositionedConstruction = nullptr;
}

void MapContext::OnPositioningAborted(int entityId) {
  const auto construction = GetConstruction(entityId);
  if (construction && TypeIdComparator::IsWaterDepot(construction->TypeId.Get())) HideWaterDepotPlacement();
}

void MapContext::HideWaterDepotPlacement() {
  if (!ShowWaterDepotPlacement) return;
  ShowWaterDepotPlacement = false;
  EventManager->FireImmediately(supervisors::SupervisorsEvent::DismissHint);
}

// --- Its ring menu, shown while it is not being dragged

void MapContext::OnPositioningDeselected(const Ptr<PositioningObjectDeselectedData>& data) {
  const auto construction = PositionedConstruction.Get();
  if (positioningMenu || !construction || construction->EntityId != data->EntityId) return;
  positioningMenu = New<PositioningContext>();
  positioningMenu->Construction = construction;
  if (TypeIdComparator::IsConsecutiveDecoration(construction->TypeId.Get())) {
    positioningMenu->IsConsecutiveDecoration = true;
    positioningMenu->InventoryAmount = inventory::InventorySystem::Instance->FindStored(construction->TypeId).Amount;
    positioningMenu->CreditCosts =
        data->CreditsCost > 0 ? data->CreditsCost : shop::ShopSystem::Instance->GetPriceInCredits(construction->TypeId);
  }
  positioningMenu->ShowConsecutiveDecorationData = data->ShowConsecutiveDecorationData;
  positioningMenu->Init(EventManager, EntityManager, VisitingPlayer);
  positioningMenu->OnOpenMenu();
}

void MapContext::UpdatePositioningMenu(float seconds) {
  if (positioningMenu) positioningMenu->Advance(seconds);
  if (secondsToPositioningMenu <= 0) return;
  secondsToPositioningMenu -= seconds;
  if (secondsToPositioningMenu > 0 || !PositionedConstruction.Get()) return;
  auto released = New<PositioningObjectDeselectedData>();
  released->EntityId = PositionedConstruction->EntityId;
  EventManager->FireImmediately(positioning::PositioningEvent::PositioningObjectDeselected, released);
}

void MapContext::ClosePositioningMenu() {
  core::StopwatchSystem::Stop("Place building from shop");
  secondsToPositioningMenu = 0;
  const auto menu = std::exchange(positioningMenu, nullptr);
  if (!menu) return;
  if (menu->Construction) menu->OnClickOutside();
  menu->DeInit();
}

}  // namespace vantor::constructions
