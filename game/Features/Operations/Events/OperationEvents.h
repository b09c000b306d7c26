/*
 * Declares the messages that drive the operations feature and report on it, and ties those that
 * take data to one payload type each. RealTimeOperationAction holds requests;
 * RealTimeOperationEvent holds reports along with some requests of its own, and smaller enums
 * serve the server, the event pool, the timers and the medal window. A sender queues an enumerator
 * together with the type that its CARRIES line names, as the result windows do with
 * MissionOutcome, and an enumerator without such a line goes out alone. A changed payload type
 * therefore has to be followed by both the senders and the listeners of that message.
 */
#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"
#include "game/Features/Operations/Data/OperationData.h"

namespace vantor::automissions {
// Used below inside Ptr only, so a declaration is enough here and whoever creates or reads one
// needs the full type. It goes with UnitCallInPresetCheckBalance, while
// UnitCallInPresetCheckedBalance takes FastAlarmData, so a handler cannot pass the same object on
// from one to the other.
struct RequestedUnitItemsData;
}
namespace vantor::engine {
// SetRingMenuPosition hands over the object itself rather than coordinates, so the receiver has to
// take the position from it.
class SceneObject;
}

namespace vantor::realtimeoperations {
class FireComponent;
// Travels as a list with ObjectivesLoaded and with ObjectivesUpdated, so a listener for the update
// must not expect a single changed objective. ObjectiveNeedsAttention carries nothing and so
// cannot tell which objective is meant.
class Objective;
// UnitSelected and the two helicopter highlights require an object, while UnitSpawned and
// TabInScene carry an optional one, so their listeners must handle the empty case before using it.
class VantorGameObject;
// Goes with OpenRingMenu, so the menu gets its commands in the same message that opens it.
// CloseRingMenu takes no data.
struct AvailableCommandList;
// Shared by UnitCallInRequestType and UnitCallInRequestTypeCheckedBalance, so a request can keep
// its data across the balance check. UnitCalledIn and UnitCalledBack carry just a type id.
struct CallinUnitData;
// Belongs to UnitCallInPresetCheckedBalance. The action FastAlarmEvent, in spite of the similar
// name, carries an entity number and not this type.
struct FastAlarmData;
}  // namespace vantor::realtimeoperations

namespace vantor::ui {
// Goes with OperationMapIndexChanged, whose name suggests a number: the listener receives a
// context object, not an index.
struct ContextGameObject;
// AddHintIcon and RemoveHintIcon take the same type, so the sender of a removal has to supply this
// data too, not just an id.
struct StatusIconEventData;
}  // namespace vantor::ui

namespace vantor::operations {

// HighlightNewArea passes the area's context itself, whereas RequestAreaEvents names an area by
// its entity number and AddNewArea passes a list of RealTimeAreaData.
class OperationAreaContext;
// Goes with EventFinished. EventTypeFinished has a payload type of its own, so handlers for the
// two cannot share a parameter type.
struct EventFinishedData;
// Goes with EventTimerChanged, in spite of the word Started. EventTimerReset has no data and so
// names no particular timer.
struct EventTimerStartedData;
struct EventTypeFinishedData;
// The request FinishRealTimeOperation must bring this data, while CancelRealTimeOperation takes
// none.
struct FinishRealTimeOperationData;
// Goes with the event StartRealTimeOperationCheated. The action StartRealTimeOperationAtLevel
// takes raw text instead, so splitting it into words falls to its handler.
struct LevelCheatData;
// Optional with OperationFinished: an operation may be reported as finished without any data, so a
// listener must test for it before reading.
struct OperationFinishedData;
// Goes with OperationShowResult. OperationConfirmedResult, which the result windows send when the
// player leaves them, carries a bare MissionOutcome instead, so the details shown have to be taken
// from this message and not from the confirmation.
struct OperationShowResultData;
// Optional with RealTimeOperationEvent::Initialized. RealTimeServerEvent, RealTimeEventPoolEvent
// and OfflineTimerEvent have an Initialized too, so it has to be named with its enum; the first
// two bring payloads of their own and the last brings none.
struct OperationsInitializedData;
// Since AddNewArea lists the unlocked areas in full, a listener has to expect areas that it
// already received with an earlier message.
struct RealTimeAreaData;
// Payload of RealTimeEventPoolEvent::Initialized, so it reaches listeners of the pool's enum and
// not those of RealTimeOperationEvent::Initialized.
struct RealTimeData;
// Goes with EventRemoved, the report. The request RemoveEvent takes an entity number or an
// identifier, so its handler has to accept both forms, and RemoveTutorialEvent takes the
// identifier only.
struct RealTimeEventRemovedData;
// OperationStarted carries this and OperationPreStart only an entity number, so a listener that
// needs more than the number has to use OperationStarted.
struct RealTimeEventStartedData;
// Goes with EventAdded. The totals travel apart as plain numbers: EventCountChanged counts the
// events on the map, AvailableEventSlotsChanged the slots still free, so the two must not be mixed
// up.
struct RealTimeOperationEventAddedData;
// Payload of RealTimeServerEvent::Initialized, the only message of its enum.
struct RealTimeServerEventData;
// UpdateMedals is a request and belongs to RealTimeOperationAction. MedalEvent holds just
// PopupClosed, which the medal window listens for and which brings no data.
struct UpdateMedalsData;
// Required with UpdateRTECounters, unlike the numbers of RequestPaidNewEvent and
// BlockEventForNextRequest, which are optional and may be left empty.
struct UpdateRTECountersData;

// Requests to the operation map and to the running operation.
ENUM(RealTimeOperationAction, Init, StartRealTimeOperation, FinishRealTimeOperation, CancelRealTimeOperation, StartRealTimeOperationAtLevel,
     RequestNewEvent, RequestPaidNewEvent, RequestExtraEventCheck, FastAlarmEvent, RemoveEvent, RemoveTutorialEvent, MapInitialized,
     SelectOperation, DeselectOperation, RefreshEventsAfterTutorial, BuyNewEvent, PaidForNewEvent, BlockEventForNextRequest,
     EventSpawnInfoError, UpdateMedals, UpdateRTECounters, RequestCheatNewEvent, StartAgain)

// What happens on the operation map and in a running operation, and what its screens are told.
ENUM(RealTimeOperationEvent,
     // The operation map, and the life of an operation.
     SceenTouch, Initialized, RequestAreaEvents, RequestDepotEvent, StartRealTimeOperationCheated, ArrowEvent, RequestEventCount,
     MissionAdded, AddNewArea, HighlightNewArea, MissionRemoved, OperationSelected, OperationStarted, OperationPreStart,
     OperationShowResult, OperationConfirmedResult, OperationFinished, OperationUseFixEventGroup, EventAdded, EventTimerChanged,
     EventTimerReset, AvailableEventSlotsChanged, EventRemoved, EventCountChanged,
     // Loading the operation's scene.
     ObjectivesLoaded,  // the operation's objectives
     RTETriggerScriptLoaded, ObjectivesUpdated, LoadMap, OperationInitialized, SceneLoaded, HideUnusedEventTarget, InitCamera, InitPath,
     InitRealTimeUI, UIInitialized, LoadRealTimeUI, UILoaded, LoadInitPhaseZero, LoadInitPhaseOne, LoadInitPhaseTwo, LoadInitPhaseThree,
     LoadInitPhaseFour, LoadInitPhaseFive, LoadRTETriggerScript, SceneLoadedDirect, StartRealTimeScene, StartGameScene,
     // The ring menu.
     OpenRingMenu, CloseRingMenu,
     SetRingMenuPosition,  // SceneObject: the menu's anchor
     SetEntityName,
     // Calling units in.
     UnitCallInRequestType, UnitCallInRequestTypeCheckedBalance, UnitCallBackRequest, UnitCalledIn, SpecialCarCalling, PresetUnitsCalledIn,
     UnitCalledBack, UnitCallInPresetCheckBalance, UnitCallInPresetCheckedBalance, UnitCountChanged,
     // The operation's screen and scene objects.
     AddHintIcon, RemoveHintIcon, UnitSpawned, UnitSelected, UnitFireHeliWasUse, UnitRescueHeliWasUse, SpezialUnitWasNotUse, TabInScene,
     SpecialUnitButtonClicked, SpecialUnitButtonRHClicked, SpecialUnitButtonFHClicked, ClearSelection, SpecialCommandButtonClicked,
     SetSpecialCommandButtonActive, ResetSpecialCommandButtonCooldown,
     // Results, the map's items, the tutorial.
     EventFinished, EventTypeFinished, ObjectiveNeedsAttention, OperationMapIndexChanged, RequestTutorialEvent, HighlightEvent,
     HighlightStartButton, EquipmentChanged, CmdEquipmentChanged, SetEntityLevel, ResetOperationTime, ResetExpBonus,
     SetFastAlarmExtraCostPayed,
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
     HighlightFireHeli, HighlightRescueHeli, ScreenCapture, BlockSpecialUnitSRU, BlockSpecialUnitSFU, HideSpecialUnitSRU,
     HideSpecialUnitSFU)

ENUM(RealTimeServerEvent, Initialized)
ENUM(RealTimeEventPoolEvent, Initialized)
ENUM(RealTimeEventStartStopEvent, ResetCalledInUnitsCount, CleanUp)
ENUM(OfflineTimerEvent, Init, Initialized)
ENUM(OperationAreaAnimationEvent, Disable)
ENUM(MedalEvent, PopupClosed)

CARRIES(RealTimeOperationAction::StartRealTimeOperation, Value)  // int: the event's entity, or string: its identifier
CARRIES(RealTimeOperationAction::FinishRealTimeOperation, Ptr<FinishRealTimeOperationData>)
CARRIES(RealTimeOperationAction::StartRealTimeOperationAtLevel,
        std::string)  // a command line: the second word is an event's identifier, the third a difficulty
CARRIES(RealTimeOperationAction::RequestPaidNewEvent, std::optional<int>)       // emeralds to spend
CARRIES(RealTimeOperationAction::FastAlarmEvent, int)                           // the event's entity
CARRIES(RealTimeOperationAction::RemoveEvent, Value)                            // int: the event's entity, or string: its identifier
CARRIES(RealTimeOperationAction::RemoveTutorialEvent, std::string)              // the event's identifier
CARRIES(RealTimeOperationAction::PaidForNewEvent, int)                          // the price in emeralds that was shown
CARRIES(RealTimeOperationAction::BlockEventForNextRequest, std::optional<int>)  // the event's entity
CARRIES(RealTimeOperationAction::UpdateMedals, Ptr<UpdateMedalsData>)
CARRIES(RealTimeOperationAction::UpdateRTECounters, Ptr<UpdateRTECountersData>)

CARRIES(RealTimeOperationEvent::Initialized, std::optional<Ptr<OperationsInitializedData>>)
CARRIES(RealTimeOperationEvent::RequestAreaEvents, int)          // the area's entity
CARRIES(RealTimeOperationEvent::RequestDepotEvent, std::string)  // unit type id of the upgraded depot
CARRIES(RealTimeOperationEvent::StartRealTimeOperationCheated, Ptr<LevelCheatData>)
CARRIES(RealTimeOperationEvent::ArrowEvent, bool)
CARRIES(RealTimeOperationEvent::AddNewArea, Ptr<List<Ptr<RealTimeAreaData>>>)  // every unlocked area
CARRIES(RealTimeOperationEvent::HighlightNewArea, Ptr<OperationAreaContext>)
CARRIES(RealTimeOperationEvent::OperationSelected, int)  // entity id
CARRIES(RealTimeOperationEvent::OperationStarted, Ptr<RealTimeEventStartedData>)
CARRIES(RealTimeOperationEvent::OperationPreStart, int)  // entity id
CARRIES(RealTimeOperationEvent::OperationShowResult, Ptr<OperationShowResultData>)
CARRIES(RealTimeOperationEvent::OperationConfirmedResult, MissionOutcome)
CARRIES(RealTimeOperationEvent::OperationFinished, std::optional<Ptr<OperationFinishedData>>)
CARRIES(RealTimeOperationEvent::OperationUseFixEventGroup, int)  // event group
CARRIES(RealTimeOperationEvent::EventAdded, Ptr<RealTimeOperationEventAddedData>)
CARRIES(RealTimeOperationEvent::EventTimerChanged, Ptr<EventTimerStartedData>)
CARRIES(RealTimeOperationEvent::AvailableEventSlotsChanged, int)  // free slots
CARRIES(RealTimeOperationEvent::EventRemoved, Ptr<RealTimeEventRemovedData>)
CARRIES(RealTimeOperationEvent::EventCountChanged, int)  // events on the map
CARRIES(RealTimeOperationEvent::ObjectivesLoaded, Ptr<List<Ptr<realtimeoperations::Objective>>>)
CARRIES(RealTimeOperationEvent::ObjectivesUpdated, Ptr<List<Ptr<realtimeoperations::Objective>>>)
CARRIES(RealTimeOperationEvent::OpenRingMenu, Ptr<realtimeoperations::AvailableCommandList>)
CARRIES(RealTimeOperationEvent::SetRingMenuPosition, Ptr<SceneObject>)
CARRIES(RealTimeOperationEvent::SetEntityName, Value)  // any: its text is shown
CARRIES(RealTimeOperationEvent::UnitCallInRequestType, Ptr<realtimeoperations::CallinUnitData>)
CARRIES(RealTimeOperationEvent::UnitCallBackRequest, std::string)             // unit type id
CARRIES(RealTimeOperationEvent::UnitCalledIn, std::string)                    // unit type id
CARRIES(RealTimeOperationEvent::SpecialCarCalling, std::string)               // unit type id
CARRIES(RealTimeOperationEvent::PresetUnitsCalledIn, Ptr<List<std::string>>)  // a unit type id for each unit
CARRIES(RealTimeOperationEvent::UnitCalledBack, std::string)                  // unit type id
CARRIES(RealTimeOperationEvent::AddHintIcon, Ptr<ui::StatusIconEventData>)
CARRIES(RealTimeOperationEvent::RemoveHintIcon, Ptr<ui::StatusIconEventData>)
CARRIES(RealTimeOperationEvent::EventFinished, Ptr<EventFinishedData>)
CARRIES(RealTimeOperationEvent::EventTypeFinished, Ptr<EventTypeFinishedData>)
CARRIES(RealTimeOperationEvent::OperationMapIndexChanged, Ptr<ui::ContextGameObject>)
CARRIES(RealTimeOperationEvent::RequestTutorialEvent, std::string)  // event identifier
CARRIES(RealTimeOperationEvent::HighlightEvent, bool)
CARRIES(RealTimeOperationEvent::HighlightStartButton, bool)
CARRIES(RealTimeOperationEvent::SetEntityLevel, int)
CARRIES(RealTimeOperationEvent::SetFastAlarmExtraCostPayed, int)
CARRIES(RealTimeOperationEvent::ShowFastAlarmButton, bool)
CARRIES(RealTimeOperationEvent::ShowAlarmFWButton, bool)
CARRIES(RealTimeOperationEvent::ShowAlarmAMBButton, bool)
CARRIES(RealTimeOperationEvent::ShowAlarmPOLButton, bool)
CARRIES(RealTimeOperationEvent::ShowAlarmTHWButton, bool)
CARRIES(RealTimeOperationEvent::ShowHQButton, bool)
CARRIES(RealTimeOperationEvent::SetRTEUIInteractable, bool)
CARRIES(RealTimeOperationEvent::SetHQUIInteractable, bool)
CARRIES(RealTimeOperationEvent::SetAlarmButtonsInteractable, bool)
CARRIES(RealTimeOperationEvent::SetAlarmFWButtonsInteractable, bool)
CARRIES(RealTimeOperationEvent::SetAlarmAMBButtonsInteractable, bool)
CARRIES(RealTimeOperationEvent::SetAlarmNEFUnitInteractable, bool)
CARRIES(RealTimeOperationEvent::SetAlarmRTWUnitInteractable, bool)
CARRIES(RealTimeOperationEvent::SetStreetButtonInteractable, bool)
CARRIES(RealTimeOperationEvent::SetShopButtonInteractable, bool)
CARRIES(RealTimeOperationEvent::SetMapButtonInteractable, bool)
CARRIES(RealTimeOperationEvent::SetAutoMissionInteractable, bool)
CARRIES(RealTimeOperationEvent::SetDeleteAutoMissionInteractable, bool)
CARRIES(RealTimeOperationEvent::SetFastAlarmButtonInteractable, bool)
CARRIES(RealTimeOperationEvent::SetInventoryButtonInteractable, bool)
CARRIES(RealTimeOperationEvent::SetShopEmeraldsButtonInteractable, bool)
CARRIES(RealTimeOperationEvent::SetShopCreditsButtonInteractable, bool)
CARRIES(RealTimeOperationEvent::SetShopREPsButtonInteractable, bool)
CARRIES(RealTimeOperationEvent::SetPlayerProfilButtonInteractable, bool)
CARRIES(RealTimeOperationEvent::SetSpecialUnitSRUInteractable, bool)
CARRIES(RealTimeOperationEvent::SetSpecialUnitSFUInteractable, bool)
CARRIES(RealTimeOperationEvent::SetHQUIActive, bool)
CARRIES(RealTimeOperationEvent::SetRTEUIActive, bool)
CARRIES(RealTimeOperationEvent::BlockSpecialUnitSRU, bool)
CARRIES(RealTimeOperationEvent::BlockSpecialUnitSFU, bool)
CARRIES(RealTimeOperationEvent::UnitCallInRequestTypeCheckedBalance, Ptr<realtimeoperations::CallinUnitData>)
CARRIES(RealTimeOperationEvent::UnitCallInPresetCheckBalance, Ptr<automissions::RequestedUnitItemsData>)
CARRIES(RealTimeOperationEvent::UnitCallInPresetCheckedBalance, Ptr<realtimeoperations::FastAlarmData>)
CARRIES(RealTimeOperationEvent::UnitSpawned, std::optional<Ptr<realtimeoperations::VantorGameObject>>)
CARRIES(RealTimeOperationEvent::CmdEquipmentChanged, Value)  // the equipment's type
CARRIES(RealTimeOperationEvent::EquipmentChanged, Value)
CARRIES(RealTimeOperationEvent::UnitSelected, Ptr<realtimeoperations::VantorGameObject>)
CARRIES(RealTimeOperationEvent::SpecialUnitButtonClicked, std::string)  // a stored flight's type id
CARRIES(RealTimeOperationEvent::HighlightFireHeli, Ptr<realtimeoperations::VantorGameObject>)
CARRIES(RealTimeOperationEvent::HighlightRescueHeli, Ptr<realtimeoperations::VantorGameObject>)
CARRIES(RealTimeOperationEvent::TabInScene, std::optional<Ptr<realtimeoperations::VantorGameObject>>)
CARRIES(RealTimeOperationEvent::SetSpecialCommandButtonActive, bool)
CARRIES(RealTimeOperationEvent::HideSpecialUnitSRU, bool)
CARRIES(RealTimeOperationEvent::HideSpecialUnitSFU, bool)
CARRIES(RealTimeOperationEvent::ResetSpecialCommandButtonCooldown, float)

CARRIES(RealTimeServerEvent::Initialized, Ptr<RealTimeServerEventData>)

CARRIES(RealTimeEventPoolEvent::Initialized, Ptr<RealTimeData>)

}  // namespace vantor::operations
