#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"
#include "game/Features/RealTimeOperations/Data/UnitCategory.h"
#include "game/Shell/GameContext.h"

namespace vantor::automissions {
class CancelAutoMissionsContext;
struct RequestedUnitItemsData;
}  // namespace vantor::automissions
namespace vantor::operations {
struct OperationData;
}

namespace vantor::realtimeoperations {

class HelicopterButtonContext;
class PlaneButtonContext;
class RealTimeContext;
class UnitItemContext;
struct CallinUnitData;
struct UnitPool;

// The panel that calls units into the running operation: one by one from a department's list, or all at once by the fast alarm.
class OperationAlertingContext : public GameContext {
 public:
  using UnitItemList = Collection<Ptr<UnitItemContext>>;

  explicit OperationAlertingContext(RealTimeContext* screen = nullptr);
  ~OperationAlertingContext() override;

  int PlayerEntityId = 0;
  Ptr<automissions::CancelAutoMissionsContext> CancelAutoMissions;
  Ptr<HelicopterButtonContext> RescueHeli, FireHeli;
  Ptr<PlaneButtonContext> Plane;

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

  void OnOperationStarted(const operations::OperationData& operation);
  bool IsUnitCategoryFull(const std::string& unitType) const;
  static UnitCategory getUnitCategory(const std::string& unitType);
  void CloseOrderListWindow();

  void OnFW();
  void OnAMB();
  void OnPOL();
  void OnTHW();
  void OnClose() { CloseOrderListWindow(); }
  void OnFastAlarmButtonPressed();

  FIELDS_IN_SOURCE(OperationAlertingContext)

 protected:
  void SetEventListeners() override;

 private:
  void Refresh();
  void UpdateBlockedUnits(const UnitItemList& items) const;
  void ProcessAlertButton(OrderListCategories category, const UnitItemList& items, EventWith<> openedEvent);
  void OnOtherButtonPressed();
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

  Ref<RealTimeContext> screen;
  Ptr<UnitPool> unitPool;  // what the operation still expects
  Ptr<automissions::RequestedUnitItemsData> presetUnits;
};

}  // namespace vantor::realtimeoperations
