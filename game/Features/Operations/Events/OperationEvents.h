#pragma once
#include "game/Core/Vectors.h"

namespace vantor::operations {

// Requests to the operation map and to the running operation. Beside each value stands its data.
ENUM(RealTimeOperationAction, Init,
     StartRealTimeOperation,   // int: the event's entity, or string: its identifier
     FinishRealTimeOperation,  // FinishRealTimeOperationData
     CancelRealTimeOperation,
     StartRealTimeOperationAtLevel,  // string: words, the second an event's identifier, the third a difficulty
     RequestNewEvent,
     RequestPaidNewEvent,  // int: emeralds to spend, or none
     RequestExtraEventCheck,
     FastAlarmEvent,       // int: the event's entity
     RemoveEvent,          // int: the event's entity, or string: its identifier
     RemoveTutorialEvent,  // string: the event's identifier
     MapInitialized, SelectOperation, DeselectOperation, RefreshEventsAfterTutorial, BuyNewEvent,
     PaidForNewEvent,           // int: the price in emeralds that was shown
     BlockEventForNextRequest,  // int: the event's entity, or none
     EventSpawnInfoError,
     UpdateMedals,       // UpdateMedalsData
     UpdateRTECounters,  // UpdateRTECountersData
     RequestCheatNewEvent)

// What happens on the operation map and in a running operation, and what its screens are told.
ENUM(RealTimeOperationEvent,
     // The operation map, and the life of an operation.
     SceenTouch,
     Initialized,                    // OperationsInitializedData
     RequestAreaEvents,              // int: the area's entity
     RequestDepotEvent,              // string: unit type id of the upgraded depot
     StartRealTimeOperationCheated,  // LevelCheatData
     ArrowEvent,                     // bool
     RequestEventCount, MissionAdded,
     AddNewArea,        // List<Ptr<RealTimeAreaData>>: every unlocked area
     HighlightNewArea,  // OperationAreaContext
     MissionRemoved,
     OperationSelected,          // int: entity id
     OperationStarted,           // RealTimeEventStartedData
     OperationPreStart,          // int: entity id
     OperationShowResult,        // OperationShowResultData
     OperationConfirmedResult,   // MissionOutcome
     OperationFinished,          // OperationFinishedData
     OperationUseFixEventGroup,  // int: event group
     EventAdded,                 // RealTimeOperationEventAddedData
     EventTimerChanged,          // EventTimerStartedData
     EventTimerReset,
     AvailableEventSlotsChanged,  // int: free slots
     EventRemoved,                // RealTimeEventRemovedData
     EventCountChanged,           // int: events on the map
     // Loading the operation's scene.
     ObjectivesLoaded,  // the operation's objectives
     RTETriggerScriptLoaded,
     ObjectivesUpdated,  // the same
     LoadMap, OperationInitialized, SceneLoaded, HideUnusedEventTarget, InitCamera, InitPath, InitRealTimeUI, UIInitialized, LoadRealTimeUI,
     UILoaded, LoadInitPhaseZero, LoadInitPhaseOne, LoadInitPhaseTwo, LoadInitPhaseThree, LoadInitPhaseFour, LoadInitPhaseFive,
     LoadRTETriggerScript, SceneLoadedDirect, StartRealTimeScene, StartGameScene,
     // The ring menu.
     OpenRingMenu,  // AvailableCommandList
     CloseRingMenu,
     SetRingMenuPosition,  // SceneObject: the menu's anchor
     SetEntityName,        // any: its text is shown
     // Calling units in.
     UnitCallInRequestType,  // CallinUnitData
     UnitCallInRequestTypeCheckedBalance, UnitSpezialCallInRequest,
     UnitCallInRequest,  // UnitCallInRequest
     UnitCallInPresetPrepareRequest,
     UnitCallInPresetRequest,  // UnitCallInPresetRequest
     UnitCallBackRequest,      // string: unit type id
     UnitCalledIn,             // string: unit type id
     SpecialCarCalling,        // string: unit type id
     PresetUnitsCalledIn,      // List<std::string>: a unit type id for each unit
     UnitPoolListUpdate,
     UnitCalledBack,  // string: unit type id
     UnitCallInPresetCheckBalance, UnitCallInPresetCheckedBalance,
     UnitCallInPresetDoNotWaitForServer,  // UnitCallInResponseData
     UnitCallInPresetCheated, UnitCountChanged,
     // The operation's screen and scene objects.
     AddHintIcon,     // StatusIconEventData
     RemoveHintIcon,  // StatusIconEventData
     UnitSpawned, UnitSelected, UnitFireHeliWasUse, UnitRescueHeliWasUse, SpezialUnitWasNotUse, TabInScene, SpecialUnitButtonClicked,
     SpecialUnitButtonRHClicked, SpecialUnitButtonFHClicked, ClearSelection, ResetLocalAvailableCount, SpecialCommandButtonClicked,
     SetSpecialCommandButtonActive, ResetSpecialCommandButtonCooldown,
     // Results, the map's items, the tutorial.
     EventFinished,      // EventFinishedData
     EventTypeFinished,  // EventTypeFinishedData
     ObjectiveNeedsAttention,
     OperationMapIndexChanged,  // the moved item's context
     RequestTutorialEvent,      // string: event identifier
     HighlightEvent,            // bool
     HighlightStartButton,      // bool
     EquipmentChanged, CmdEquipmentChanged,
     SetEntityLevel,      // int
     SetEntityLevelName,  // string
     ResetOperationTime, ResetExpBonus, SetFastAlarmExtraCostPayed,
     // Showing, hiding and locking controls; the data is a bool where it can be on or off.
     HideUI, ShowUI, HideActionMenu, ShowActionMenu, ShowFastAlarmButton, ShowAlarmFWButton, ShowAlarmAMBButton, ShowAlarmPOLButton,
     ShowAlarmTHWButton, ShowHQButton, SetRTEUIInteractable, SetHQUIInteractable, SetAlarmButtonsInteractable,
     SetAlarmFWButtonsInteractable, SetAlarmAMBButtonsInteractable, SetAlarmNEFUnitInteractable, SetAlarmRTWUnitInteractable,
     SetStreetButtonInteractable, SetShopButtonInteractable, SetMapButtonInteractable, SetAutoMissionInteractable,
     SetDeleteAutoMissionInteractable, SetFastAlarmButtonInteractable, SetInventoryButtonInteractable, SetShopEmeraldsButtonInteractable,
     SetShopCreditsButtonInteractable, SetShopREPsButtonInteractable, SetPlayerProfilButtonInteractable, SetAlreadyInvited,
     SetSpecialUnitSRUInteractable, SetSpecialUnitSFUInteractable, BlockSpecialUnitSRUButton, BlockSpecialUnitSFUButton,
     StopSpecialUnitHighligting, AlertMenuClosed, AlertMenuFWOpened, AlertMenuAMBOpened, AlertMenuPOLOpened, AlertMenuTHWOpened,
     SetHQUIActive, SetRTEUIActive,
     // Special units, and the picture of the last moment.
     HighlightFireHeli, HighlightRescueHeli, AirplaneFireTargets, ScreenCapture,
     BlockSpecialUnitSRU,  // bool
     BlockSpecialUnitSFU,  // bool
     HideSpecialUnitSRU, HideSpecialUnitSFU)

ENUM(RealTimeServerEvent, Initialized)     // RealTimeServerEventData
ENUM(RealTimeEventPoolEvent, Initialized)  // RealTimeData
ENUM(RealTimeEventStartStopEvent, ResetCalledInUnitsCount, CleanUp)
ENUM(OfflineTimerEvent, Init, Initialized)
ENUM(OperationAreaAnimationEvent, Disable)
ENUM(MedalEvent, PopupClosed)

}  // namespace vantor::operations
