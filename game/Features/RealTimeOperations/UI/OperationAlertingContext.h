#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"
#include "game/Features/RealTimeOperations/Data/UnitCategory.h"
#include "game/Shell/GameContext.h"

namespace vantor::automissions {
class CancelAutoMissionsContext;
struct RequestedUnitItemsData;
}  // namespace vantor::automissions

namespace vantor::realtimeoperations {

class HelicopterButtonContext;
class PlaneButtonContext;
class RealTimeContext;
class UnitItemContext;

// The panel that calls units into the running operation: one by one from a department's list, or all at once by the fast alarm.
class OperationAlertingContext : public GameContext {
 public:
  using UnitItemList = Collection<Ptr<UnitItemContext>>;

  explicit OperationAlertingContext(RealTimeContext* screen = nullptr);
  ~OperationAlertingContext() override;

  Ptr<automissions::CancelAutoMissionsContext> CancelAutoMissions;
  Ptr<HelicopterButtonContext> RescueHeli, FireHeli;
  Ptr<PlaneButtonContext> Plane;

  UnitItemList UnitItems;           // the owned units of the open list
  Property<int> HighlightedButton;  // the open list, as a number of OrderListCategories
  Property<bool> ShowOrderList;

  Property<int> UnitsMaximum, UnitsCalledIn;  // how many the operation admits, and how many came

  Property<int> CallInPresetCost, CallInPresetSurcharge;  // credits; the cost includes the surcharge
  Property<bool> CallInPresetAvailable, HighlightFastAlarmButton{true};

  void CloseOrderListWindow();

  void OnFW();
  void OnAMB();
  void OnPOL();
  void OnTHW();
  void OnClose() { CloseOrderListWindow(); }
  void OnFastAlarmButtonPressed();
  void Update(float seconds) override;

  FIELDS_IN_SOURCE(OperationAlertingContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnOperationStarted();
  bool IsHopeless() const;  // nobody can come any more for a task that is left
  void Refresh();
  void ProcessAlertButton(OrderListCategories category, const UnitItemList& items, EventWith<> openedEvent);
  void OnOtherButtonPressed();
  void UncoverScene();
  void OnSetAlarmNEFUnitInteractable(bool isInteractable);
  void OnSetAlarmRTWUnitInteractable(bool isInteractable);

  Ref<RealTimeContext> screen;
  Ptr<automissions::RequestedUnitItemsData> presetUnits;  // that the fast alarm calls
  float secondsWithoutHope = 0;
  bool hasOfferedAnotherTry = false;
};

}  // namespace vantor::realtimeoperations
