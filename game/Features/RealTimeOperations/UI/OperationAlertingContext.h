#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"
#include "game/Features/RealTimeOperations/Data/UnitCategory.h"
#include "game/Shell/GameContext.h"

namespace vantor::automissions {
class CancelAutoMissionsContext;
struct RequestedUnitItemsData;
}  // namespace vantor::automissions
namespace vantor::inventory {
struct ItemUpdateData;
}
namespace vantor::operations {
struct OperationData;
}

namespace vantor::realtimeoperations {

class FireComponent;
class RealTimeContext;
class UnitItemContext;
class VantorGameObject;
struct CallinUnitData;
struct UnitPool;

// The panel that calls units into the running operation: one by one from a department's list, or all at once by the fast alarm.
// The special helicopters and the plane's button are in OperationAlertingContextSpecial.cpp.
class OperationAlertingContext : public GameContext {
 public:
  using UnitItemList = Collection<Ptr<UnitItemContext>>;

  explicit OperationAlertingContext(RealTimeContext* screen = nullptr);
  ~OperationAlertingContext() override;

  int PlayerEntityId = 0;
  Ptr<automissions::CancelAutoMissionsContext> CancelAutoMissions;

  UnitItemList UnitItemsF, UnitItemsR, UnitItemsP, UnitItemsT;  // by department
  UnitItemList UnitItems;                                       // the owned units of the open list
  UnitItemList UnitItemsAll;
  Property<int> VisibleUnitItemsCount;
  Property<int> HighlightedButton;  // the open list, as a number of OrderListCategories
  Property<bool> ShowOrderList;

  // How many the operation admits, and how many came.
  Property<int> UnitsMaximum{20}, VehicleMaximum{20}, HelicopterMaximum{5}, ShipMaximum{5}, AirplaneMaximum{1};
  Property<int> UnitsCalledIn, VehicleCalledIn, HelicopterCalledIn, ShipCalledIn, AirplaneCalledIn;

  Property<int> CallInPresetCost, CallInPresetSurcharge;  // credits; the cost includes the surcharge
  Property<bool> CallInPresetAvailable, FastAlarmWasClicked, HighlightFastAlarmButton{true};

  Property<int> RescueHeliCount, FireHeliCount, FreeRescueHeliCount, FreeFireHeliCount;
  Property<bool> RescueHeliButtonInteractable{true}, FireHeliButtonInteractable{true};
  Property<bool> RescueHeliButtonBlocked, FireHeliButtonBlocked, HideRescueHeliButton, HideFireHeliButton;
  Property<bool> HiglightRHButton, HiglightFHButton;                   // the player is choosing its target
  Property<int> RescueHeliWarningListCount, FireHeliWarningListCount;  // targets that need it now
  Property<bool> SpecialCommandButtonActive, SpecialCommandButtonGlow;
  Property<float> SpecialCommandButtonCooldown{1};  // falls to 0

  void OnOperationStarted(const operations::OperationData& operation);
  bool IsUnitCategoryFull(const std::string& unitType) const;
  static UnitCategory getUnitCategory(const std::string& unitType);
  void CloseOrderListWindow();
  void Update(float seconds) override;

  void OnFW();
  void OnAMB();
  void OnPOL();
  void OnTHW();
  void OnClose() { CloseOrderListWindow(); }
  void OnFastAlarmButtonPressed();
  void OnSpecialRescueHeli();
  void OnSpecialFireHeli();
  void OnSpecialCommandClicked();

  FIELDS_IN_SOURCE(OperationAlertingContext)

 protected:
  void SetEventListeners() override;

 private:
  // One of the two helicopters' buttons.
  struct HeliButton {
    const char* UnitType;
    HighlightType Highlight;
    EventWith<> ClickedEvent;
    bool IsInteractable, IsBlocked;
    int Count;
    Property<bool>& IsChoosing;
  };

  void Refresh();
  void UpdateBlockedUnits(const UnitItemList& items) const;
  void ProcessAlertButton(OrderListCategories category, const UnitItemList& items, EventWith<> openedEvent);
  void OnAvailableUnitsChanged(int playerEntityId);
  void OnUnitCalledIn(const std::string& unitType);
  void OnUnitCalledBack(const std::string& unitType);
  void OnPresetUnitsCalledIn(const Ptr<List<std::string>>& unitTypes);
  void CountUnit(const std::string& unitType, int change);
  int GetRoom(UnitCategory category) const;
  void OnSetAlarmNEFUnitInteractable(bool isInteractable);
  void OnSetAlarmRTWUnitInteractable(bool isInteractable);

  void OnUnitCallInRequestType(const Ptr<CallinUnitData>& call);
  void UpdatePreset();
  void AddPresetUnit(const std::string& unitType, bool isRequired);
  bool HasRoomForPreset() const;

  void ListenForSpecialUnits();
  void OnInventoryItemUpdated(const Ptr<inventory::ItemUpdateData>& item);
  void OnSetSpecialUnitSRUInteractable(bool isInteractable) { RescueHeliButtonInteractable = isInteractable; }
  void OnSetSpecialUnitSFUInteractable(bool isInteractable) { FireHeliButtonInteractable = isInteractable; }
  void OnHideSpecialUnitSRU(bool isHidden) { HideRescueHeliButton = isHidden; }
  void OnHideSpecialUnitSFU(bool isHidden) { HideFireHeliButton = isHidden; }
  void OnBlockSpecialUnitSRU(bool isBlocked);
  void OnBlockSpecialUnitSFU(bool isBlocked);
  void OnAddObjectToRescueHeliHighlightList(const Ptr<VantorGameObject>& person);
  void OnAddObjectToFireHeliHighlightList(const Ptr<VantorGameObject>& object);
  void OnStopSpecialUnitHighligting() { HiglightFHButton = HiglightRHButton = false; }
  void OnRescueHeliWasUsed() { TrackSpecialFeature("verticopter.rescue_used"); }
  void OnFireHeliWasUsed() { TrackSpecialFeature("verticopter.fire_used"); }
  void TrackSpecialFeature(const std::string& featureGroup);
  void PressHeliButton(const HeliButton& button);
  void ArmHelicopter(const HeliButton& button);
  void OnSetSpecialCommandButtonActive(bool isActive) { SpecialCommandButtonActive = isActive; }
  void OnResetSpecialCommandButtonCooldown(float seconds);
  void OnAirplaneFireTargets(const Ptr<FireComponent>& fire);
  void UpdateWarnings();
  void UpdateSpecialCommandButton(float seconds);

  Ref<RealTimeContext> screen;
  Ptr<UnitPool> unitPool;  // what the operation still expects
  Ptr<automissions::RequestedUnitItemsData> presetUnits;
  std::map<std::string, int> specialHelis;  // the amounts of inventory items, by type id
  std::vector<Ref<VantorGameObject>> fireHeliWarningList, rescueHeliWarningList;
  std::vector<Ref<FireComponent>> airplaneFireTargetList;
  float commandButtonCooldownDuration = 0, commandButtonCooldownTimeLeft = 0;
};

}  // namespace vantor::realtimeoperations
