#pragma once
#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"

namespace vantor::realtimeoperations {

// Calling units into the running operation.
class OperationAlertingContext : public GameContext {
 public:
  int PlayerEntityId = 0;

  Collection<Ptr<UnitItemContext>> UnitItemsF, UnitItemsR, UnitItemsP, UnitItemsT;  // by department
  Collection<Ptr<UnitItemContext>> UnitItems;                                       // of the open list
  Collection<Ptr<UnitItemContext>> UnitItemsAll;
  Property<int> VisibleUnitItemsCount, HighlightedButton;
  Property<bool> ShowOrderList;

  // How many the operation admits, and how many came.
  Property<int> UnitsMaximum{20}, VehicleMaximum{20}, HelicopterMaximum{5}, ShipMaximum{5}, AirplaneMaximum{1};
  Property<int> UnitsCalledIn, VehicleCalledIn, HelicopterCalledIn, ShipCalledIn, AirplaneCalledIn;

  Property<int> CallInPresetCost;
  Property<bool> CallInPresetAvailable, FastAlarmWasClicked, HighlightFastAlarmButton{true};

  // The special helicopters, and the command for the plane.
  Property<int> RescueHeliCount, FireHeliCount, FreeRescueHeliCount, FreeFireHeliCount;
  Property<bool> RescueHeliButtonInteractable{true}, FireHeliButtonInteractable{true};
  Property<bool> RescueHeliButtonBlocked, FireHeliButtonBlocked, HideRescueHeliButton, HideFireHeliButton;
  Property<bool> HiglightRHButton, HiglightFHButton;
  Property<int> RescueHeliWarningListCount, FireHeliWarningListCount;
  Property<bool> SpecialCommandButtonActive, SpecialCommandButtonGlow;
  Property<float> SpecialCommandButtonCooldown{1};

  Ptr<automissions::CancelAutoMissionsContext> CancelAutoMissions = AddSubContext<automissions::CancelAutoMissionsContext>();
  FIELDS(OperationAlertingContext, BASE(GameContext), UnitItemsF, UnitItemsR, UnitItemsP, UnitItemsT, UnitItems, UnitItemsAll,
         VisibleUnitItemsCount, HighlightedButton, ShowOrderList, UnitsMaximum, VehicleMaximum, HelicopterMaximum, ShipMaximum,
         AirplaneMaximum, UnitsCalledIn, VehicleCalledIn, HelicopterCalledIn, ShipCalledIn, AirplaneCalledIn, CallInPresetCost,
         CallInPresetAvailable, FastAlarmWasClicked, HighlightFastAlarmButton, RescueHeliCount, FireHeliCount, FreeRescueHeliCount,
         FreeFireHeliCount, RescueHeliButtonInteractable, FireHeliButtonInteractable, RescueHeliButtonBlocked, FireHeliButtonBlocked,
         HideRescueHeliButton, HideFireHeliButton, HiglightRHButton, HiglightFHButton, RescueHeliWarningListCount, FireHeliWarningListCount,
         SpecialCommandButtonActive, SpecialCommandButtonGlow, SpecialCommandButtonCooldown, CancelAutoMissions)
};

}  // namespace vantor::realtimeoperations
