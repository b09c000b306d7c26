#include "game/Features/Analytics/Utils/Tracking.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

// Lists the object once, and drops the entries that have been destroyed.
template <class T>
static void Watch(std::vector<Ref<T>>& list, const Ptr<T>& object) {
  std::erase_if(list, [&](const auto& entry) { return !entry || entry.Get() == object.Get(); });
  list.push_back(object);
}

void OperationAlertingContext::ListenForSpecialUnits() {
  using Panel = OperationAlertingContext;
  Listen(inventory::InventoryEvent::ItemUpdated, &Panel::OnInventoryItemUpdated);
  Listen(RealTimeOperationEvent::SetSpecialUnitSRUInteractable, &Panel::OnSetSpecialUnitSRUInteractable);
  Listen(RealTimeOperationEvent::SetSpecialUnitSFUInteractable, &Panel::OnSetSpecialUnitSFUInteractable);
  Listen(RealTimeOperationEvent::BlockSpecialUnitSRU, &Panel::OnBlockSpecialUnitSRU);
  Listen(RealTimeOperationEvent::BlockSpecialUnitSFU, &Panel::OnBlockSpecialUnitSFU);
  Listen(RealTimeOperationEvent::HideSpecialUnitSRU, &Panel::OnHideSpecialUnitSRU);
  Listen(RealTimeOperationEvent::HideSpecialUnitSFU, &Panel::OnHideSpecialUnitSFU);
  Listen(RealTimeOperationEvent::HighlightFireHeli, &Panel::OnAddObjectToFireHeliHighlightList);
  Listen(RealTimeOperationEvent::HighlightRescueHeli, &Panel::OnAddObjectToRescueHeliHighlightList);
  Listen(RealTimeOperationEvent::StopSpecialUnitHighligting, &Panel::OnStopSpecialUnitHighligting);
  Listen(RealTimeOperationEvent::SetSpecialCommandButtonActive, &Panel::OnSetSpecialCommandButtonActive);
  Listen(RealTimeOperationEvent::ResetSpecialCommandButtonCooldown, &Panel::OnResetSpecialCommandButtonCooldown);
  Listen(RealTimeOperationEvent::AirplaneFireTargets, &Panel::OnAirplaneFireTargets);
  Listen(RealTimeOperationEvent::UnitFireHeliWasUse, &Panel::OnFireHeliWasUsed);
  Listen(RealTimeOperationEvent::UnitRescueHeliWasUse, &Panel::OnRescueHeliWasUsed);
}

// --- The helicopters

void OperationAlertingContext::OnInventoryItemUpdated(const Ptr<inventory::ItemUpdateData>& item) {
  specialHelis[item->TypeId] = item->Amount;
  const auto count = [this](std::string_view unitType, bool onlyFree) {
    int sum = 0;
    for (const auto& [typeId, amount] : specialHelis)
      if (typeId.starts_with(unitType) && (!onlyFree || typeId.find("FREE") != typeId.npos)) sum += amount;
    return sum;
  };
  RescueHeliCount = count("S_CAR_RH", false);
  FreeRescueHeliCount = count("S_CAR_RH", true);
  FireHeliCount = count("S_CAR_LH", false);
  FreeFireHeliCount = count("S_CAR_LH", true);
}

void OperationAlertingContext::OnBlockSpecialUnitSRU(bool isBlocked) {
  RescueHeliButtonBlocked = isBlocked;
  rescueHeliWarningList.clear();
}

void OperationAlertingContext::OnBlockSpecialUnitSFU(bool isBlocked) {
  FireHeliButtonBlocked = isBlocked;
  fireHeliWarningList.clear();
}

void OperationAlertingContext::OnSpecialRescueHeli() {
  PressHeliButton({"S_CAR_RH", HighlightType::SpecialRescueHeli, RealTimeOperationEvent::SpecialUnitButtonRHClicked,
                   RescueHeliButtonInteractable, RescueHeliButtonBlocked, RescueHeliCount, HiglightRHButton});
}

void OperationAlertingContext::OnSpecialFireHeli() {
  PressHeliButton({"S_CAR_LH", HighlightType::SpecialFireHeli, RealTimeOperationEvent::SpecialUnitButtonFHClicked,
                   FireHeliButtonInteractable, FireHeliButtonBlocked, FireHeliCount, HiglightFHButton});
}

void OperationAlertingContext::PressHeliButton(const HeliButton& button) {
  if (GameSession::Instance().IsRealTimeEventTimerNotRunning() || !button.IsInteractable) return;
  if (button.IsBlocked) return EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHint, "Vantor_SPECIALUNIT_TUT_01");
  if (button.Count == 0) return EventManager->QueueEvent(ui::MenuBarUIEvent::RealTimeOperationShopButtonClicked);
  const bool wasChoosing = button.IsChoosing;
  OnStopSpecialUnitHighligting();
  if (wasChoosing) {
    GameSession::Instance().UnitToCallOnSelect.clear();
    return VantorEnviroment::Current().CleanHighlightList();
  }
  button.IsChoosing = true;
  HighlightFastAlarmButton = false;
  screen->UI->HidePanelSettings();
  ArmHelicopter(button);
  EventManager->QueueEvent(button.ClickedEvent);
}

// The next tap on a highlighted target calls it in.
void OperationAlertingContext::ArmHelicopter(const HeliButton& button) {
  auto& session = GameSession::Instance();
  session.Deselect();
  session.UnitToCallOnSelect = button.UnitType;

  auto& scene = VantorEnviroment::Current();
  scene.CleanHighlightList();
  scene.SetHighlightUpdateInfos(nullptr, nullptr, button.Highlight);
  const bool isRescue = button.Highlight == HighlightType::SpecialRescueHeli;
  for (const auto& target : isRescue ? scene.GetTransportableTargetForRescueHeli() : scene.GetBurningObjects())
    if (!target->BlockedBySpecialForce) scene.AddHighlightObjects(target);
}

void OperationAlertingContext::TrackSpecialFeature(const std::string& featureGroup) {
  analytics::TrackFeature(*EventManager, featureGroup);
}

void OperationAlertingContext::OnAddObjectToRescueHeliHighlightList(const Ptr<VantorGameObject>& person) {
  Watch(rescueHeliWarningList, person);
}

void OperationAlertingContext::OnAddObjectToFireHeliHighlightList(const Ptr<VantorGameObject>& object) {
  Watch(fireHeliWarningList, object);
}

void OperationAlertingContext::UpdateWarnings() {
  const auto mayExplode = [](const auto& object) { return object && object->StatusIcon->ShowExplosionInfo; };
  const auto needsRescue = [](const auto& object) {
    const auto person = As<Human>(object);
    return person && person->StatusIcon->ShowMDInfo && !person->GetHealthComponent()->IsBurried && !person->IsDrowning() &&
           !person->GetTransporter();
  };
  FireHeliWarningListCount = int(std::ranges::count_if(fireHeliWarningList, mayExplode));
  RescueHeliWarningListCount = int(std::ranges::count_if(rescueHeliWarningList, needsRescue));
}

// --- The plane

void OperationAlertingContext::OnResetSpecialCommandButtonCooldown(float seconds) {
  commandButtonCooldownDuration = commandButtonCooldownTimeLeft = seconds;
  SpecialCommandButtonCooldown = seconds > 0 ? 1 : 0;
  SpecialCommandButtonGlow = false;
}

void OperationAlertingContext::OnAirplaneFireTargets(const Ptr<FireComponent>& fire) { Watch(airplaneFireTargetList, fire); }

void OperationAlertingContext::UpdateSpecialCommandButton(float seconds) {
  if (commandButtonCooldownTimeLeft > 0) {
    commandButtonCooldownTimeLeft = std::max(commandButtonCooldownTimeLeft - seconds, 0.f);
    SpecialCommandButtonCooldown = commandButtonCooldownTimeLeft / commandButtonCooldownDuration;
  }
  SpecialCommandButtonGlow = std::ranges::any_of(airplaneFireTargetList, [](const auto& fire) { return fire && fire->IsBurning(); });
}

void OperationAlertingContext::OnSpecialCommandClicked() {
  if (GameSession::Instance().IsRealTimeEventTimerNotRunning() || !SpecialCommandButtonActive || SpecialCommandButtonCooldown > 0) return;
  EventManager->QueueEvent(RealTimeOperationEvent::SpecialCommandButtonClicked);
}

}  // namespace vantor::realtimeoperations
