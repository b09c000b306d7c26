#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::automissions {

class AutoMissionContext;
struct RequestedUnitItemsData;

// Requests to the automatic missions.
ENUM(AutoMissionAction, Init, ClaimReward, CompleteImmediately, Start, Cancel, Select, DeleteStarted, DeleteFinished,
     DeleteFinishedImmediately, DeleteFinishedImmediatelyAndDeleteAnother, MissionAdded, UpdateLockState, PresetRequestCallback)

ENUM(AutoMissionEvent, Initialized, AutoMissionAdded, AutoMissionStarted, AutoMissionStartTime, AutoMissionCancelled,
     AutoMissionAvailableCount, AutoMissionReturnAllBlockingLoans, AutoMissionRemoved, TutorialAutoMissionRemoved, UnitsFreed,
     InsufficientUnits, AutoMissionFinished, AutoMissionRewardClaimed, NotConnectedToStreet, AutoMissionDeleted, AutoMissionAvailable,
     AutoMissionCompletedImmediately, SetRunningButtonsInteractable, SetRunningButtonsNotInteractable, OpenCancelAutoMissions,
     UpdateCancelAutoMissions, CloseCancelAutoMissions, AutoMissionSelect, RefreshAutoEvent, ClaimAllFinishedMissions, CheckNewDepots,
     NewDepotsChecked)

struct ClaimAutoMissionData : Object {
  int EntityId = 0;
  int Credits = 0, Experience = 0;  // the amounts shown to the player
};

// Ends one mission's discard for emeralds, to discard the next.
struct DeleteAnotherAutoMissionData : Object {
  int EmeraldsCost = 0;
  int LockedMissionEntityId = 0;
  int ClickedMissionEntityId = 0;
};

CARRIES(AutoMissionAction::ClaimReward, Ptr<ClaimAutoMissionData>)
CARRIES(AutoMissionAction::CompleteImmediately, Ptr<ClaimAutoMissionData>)
CARRIES(AutoMissionAction::Start, int)                      // entity id
CARRIES(AutoMissionAction::Cancel, int)                     // entity id
CARRIES(AutoMissionAction::DeleteStarted, int)              // entity id
CARRIES(AutoMissionAction::DeleteFinished, int)             // entity id
CARRIES(AutoMissionAction::DeleteFinishedImmediately, int)  // entity id
CARRIES(AutoMissionAction::DeleteFinishedImmediatelyAndDeleteAnother, Ptr<DeleteAnotherAutoMissionData>)

CARRIES(AutoMissionEvent::AutoMissionAdded, int)
CARRIES(AutoMissionEvent::AutoMissionStarted, int)
CARRIES(AutoMissionEvent::AutoMissionStartTime, int)
CARRIES(AutoMissionEvent::AutoMissionCancelled, int)
CARRIES(AutoMissionEvent::AutoMissionAvailableCount, int)  // how many missions are on offer
CARRIES(AutoMissionEvent::AutoMissionReturnAllBlockingLoans, Ptr<AutoMissionContext>)
CARRIES(AutoMissionEvent::AutoMissionRemoved, int)
CARRIES(AutoMissionEvent::TutorialAutoMissionRemoved, int)
CARRIES(AutoMissionEvent::InsufficientUnits, int)
CARRIES(AutoMissionEvent::AutoMissionFinished, int)
CARRIES(AutoMissionEvent::AutoMissionRewardClaimed, int)  // the credits
CARRIES(AutoMissionEvent::NotConnectedToStreet, int)
CARRIES(AutoMissionEvent::AutoMissionDeleted, int)
CARRIES(AutoMissionEvent::AutoMissionAvailable, bool)  // whether any is on offer
CARRIES(AutoMissionEvent::AutoMissionCompletedImmediately, int)
CARRIES(AutoMissionEvent::SetRunningButtonsInteractable, int)
CARRIES(AutoMissionEvent::SetRunningButtonsNotInteractable, int)
CARRIES(AutoMissionEvent::OpenCancelAutoMissions, Ptr<RequestedUnitItemsData>)
CARRIES(AutoMissionEvent::UpdateCancelAutoMissions, Ptr<RequestedUnitItemsData>)
CARRIES(AutoMissionEvent::RefreshAutoEvent, bool)  // offer missions regularly again

}  // namespace vantor::automissions
