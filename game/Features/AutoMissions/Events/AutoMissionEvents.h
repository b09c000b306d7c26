#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {
class UnitItemContext;
}

namespace vantor::automissions {

// Requests to the automatic missions. Beside each value stands its data.
ENUM(AutoMissionAction, Init,
     ClaimReward,          // ClaimAutoMissionData
     CompleteImmediately,  // ClaimAutoMissionData
     Start,                // int: entity id
     Cancel,               // int: entity id
     Select,
     DeleteStarted,                              // int: entity id
     DeleteFinished,                             // int: entity id
     DeleteFinishedImmediately,                  // int: entity id
     DeleteFinishedImmediatelyAndDeleteAnother,  // DeleteAnotherAutoMissionData
     MissionAdded,                               // int: how many missions there are
     UpdateLockState, PresetRequestCallback)

// Where nothing else stands, the data is the mission's entity id (int).
ENUM(AutoMissionEvent,
     Initialized,  // no data
     AutoMissionAdded, AutoMissionStarted, AutoMissionStartTime, AutoMissionCancelled,
     AutoMissionAvailableCount,          // int: how many missions do not run
     AutoMissionReturnAllBlockingLoans,  // AutoMissionContext
     AutoMissionRemoved, TutorialAutoMissionRemoved,
     UnitsFreed,  // no data
     InsufficientUnits, AutoMissionFinished,
     AutoMissionRewardClaimed,  // int: the credits
     NotConnectedToStreet, AutoMissionDeleted,
     AutoMissionAvailable,  // bool: one does not run
     AutoMissionCompletedImmediately, SetRunningButtonsInteractable, SetRunningButtonsNotInteractable,
     OpenCancelAutoMissions,    // RequestedUnitItemsData
     UpdateCancelAutoMissions,  // RequestedUnitItemsData
     CloseCancelAutoMissions,   // no data
     AutoMissionSelect,         // no data
     RefreshAutoEvent,          // bool: offer missions regularly again
     ClaimAllFinishedMissions,  // no data
     CheckNewDepots,            // no data
     NewDepotsChecked)          // no data

struct ClaimAutoMissionData : Object {
  int EntityId = 0;
  int Credits = 0;  // as the player saw them
};

// Ends one mission's discard for emeralds, to discard the next.
struct DeleteAnotherAutoMissionData : Object {
  int EmeraldsCost = 0;
  int LockedMissionEntityId = 0;
  int ClickedMissionEntityId = 0;
};

// The units an operation asks for although some are busy.
struct RequestedUnitItemsData : Object {
  struct Item : Object {
    Ptr<realtimeoperations::UnitItemContext> UnitItem;
    int RequestedMinimalCount = 0;
    int RequestedExtraCount = 0;  // come too if there are any
  };
  std::vector<Ptr<Item>> items;
  bool IsFastAlarm = false;  // the preset, not a single unit
};

}  // namespace vantor::automissions
