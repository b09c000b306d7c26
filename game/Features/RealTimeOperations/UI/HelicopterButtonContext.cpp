#include "game/Features/RealTimeOperations/UI/HelicopterButtonContext.h"

#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Game/OperationCamera.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"
#include "game/Features/RealTimeOperations/Session/HelicopterKind.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

FIELDS_OF(HelicopterButtonContext, BASE(GameContext), Count, FreeCount, HasTarget, WarningCount, Interactable, Blocked, Hidden, IsChoosing,
          OnPressed)

void HelicopterButtonContext::SetEventListeners() {
  using Self = HelicopterButtonContext;
  Listen(inventory::InventoryEvent::ItemUpdated, &Self::OnInventoryItemUpdated);
  Listen(kind.SetInteractable, &Self::OnSetInteractable);
  Listen(kind.Block, &Self::OnBlock);
  Listen(kind.Hide, &Self::OnHide);
  Listen(kind.TargetAnnounced, &Self::OnTargetAnnounced);
  Listen(kind.Used, &Self::OnUsed);
  Listen(RealTimeOperationEvent::SpecialUnitButtonClicked, &Self::OnFlightChosen);
  Listen(RealTimeOperationEvent::OperationStarted, &Self::StopChoosing);
  Listen(RealTimeOperationEvent::StopSpecialUnitHighligting, &Self::StopChoosing);
  // The next tap now chooses a target for another unit.
  Listen(RealTimeOperationEvent::OpenRingMenu, &Self::StopChoosing);
  Listen(RealTimeOperationEvent::SpecialCommandButtonClicked, &Self::StopChoosing);
}

void HelicopterButtonContext::OnInventoryItemUpdated(const Ptr<inventory::ItemUpdateData>& item) {
  if (!item->TypeId.starts_with(kind.UnitType)) return;
  amounts[item->TypeId] = item->Amount;
  int all = 0, free = 0;
  for (const auto& [typeId, amount] : amounts) {
    all += amount;
    if (typeId.find("FREE") != typeId.npos) free += amount;
  }
  Count = all;
  FreeCount = free;
}

void HelicopterButtonContext::OnBlock(bool isBlocked) {
  Blocked = isBlocked;
  announced.clear();
}

void HelicopterButtonContext::OnTargetAnnounced(const Ptr<VantorGameObject>& target) {
  std::erase(announced, target.Get());
  announced.push_back(target);
}

void HelicopterButtonContext::Update(float seconds) {
  GameContext::Update(seconds);
  HasTarget = HelicopterCall::FindLeastObstacle(kind.UnitType) == Obstacle::None;
  const auto waits = [this](const auto& target) { return target && !target->BlockedBySpecialForce && kind.NeedsIt(target); };
  WarningCount = int(std::ranges::count_if(announced, waits));
}

// The next tap on a highlighted target calls it in; a second press ends the choice.
void HelicopterButtonContext::OnPressed() {
  auto& session = GameSession::Instance();
  if (session.IsRealTimeEventTimerNotRunning() || !Interactable) return;
  if (Blocked) return EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHint, "Vantor_SPECIALUNIT_TUT_01");

  const bool wasChoosing = IsChoosing;
  EventManager->FireImmediately(RealTimeOperationEvent::StopSpecialUnitHighligting);
  session.Deselect();
  if (wasChoosing) return;
  if (const auto obstacle = HelicopterCall::FindLeastObstacle(kind.UnitType); obstacle != Obstacle::None)
    return EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip,
                                    HelicopterCall::Explain(kind.UnitType, obstacle));
  if (Count == 0) return EventManager->QueueEvent(ui::MenuBarUIEvent::RealTimeOperationShopButtonClicked);
  PendingOrder::Current().Begin(kind.UnitType);
  IsChoosing = true;
  OperationCamera::LeadTo(PendingOrder::Current().GetTargets());
  EventManager->QueueEvent(kind.Pressed);
}

void HelicopterButtonContext::OnFlightChosen(const std::string& typeId) {
  if (typeId.starts_with(kind.UnitType) && !IsChoosing) OnPressed();
}

void HelicopterButtonContext::OnUsed() { analytics::TrackFeature(*EventManager, kind.AnalyticsFeature); }

}  // namespace vantor::realtimeoperations
