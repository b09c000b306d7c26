#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"

namespace vantor::realtimeoperations {
class VantorGameObject;
}

namespace vantor::tutorial {

ENUM(TutorialSystemEvent, TutorialStepFinished, SaveProgress, SaveSpecialUnitsReceived, LoadTutorialStatus, TutorialStatusLoaded,
     TutorialInit, StartTutorialScene, TutorialSceneStarted, RequestTutorialEvent, TutorialEventLoaded, ForceFinishTutorial, SkipTutorial,
     ResetTutorialProgress)

// What the player did or saw: the tutorial's steps wait for these.
ENUM(TutorialEvent, HQWasLoaded, HQWasOpened, DisableBlockingTutorialStep2, DisableBlockingTutorialStep3, FallBack,
     RequestTutorialAutoEvent, EndSupervisorHint, SupervisorWasClicked, SupervisorTextWasShownXSeconds, CameraWasScrolled, CameraWasZoomed,
     CameraIsZoomedToMax, CameraIsZoomedToMin, FirefighteWasSelected, ExtinguishCommandExecuted, DoctorSelected, HealCommandExecuted,
     ParamedicsSelected, ParamedicsVehicleSelected, PatientHealed, LoadPersonCommandExecuted, SendPatientCommandExecuted,
     ParamedicsEnteredCar, WaitedViewSeconds, TowCarCommandExecuted, AllObjectivesAchieved, ShearsUsed, UnitExitCar, BarnExtinguished,
     RWCalledIn, UnitReachedHomePosition, AllUnitsReachedHomePosition, F_RW_UnitCalledIn, R_NA_UnitCalledIn, AllUnitsCalledIn,
     SpecialForceCalledIn, AllUnitsExitet, AllGeneralHintsTriggerd, Waited, WaitedForBuildings, CmdExtinguish, CmdUseShears, CloseRingMenu,
     CloseRingMenuDelayed, FinishBuildWindowClosedDelayed, SelectionChangedDelayed, CmdOpenInfoScreen, CmdDogTrack, SelectFirefighter,
     TowCarSelected, ToCloseToFire, TutorialStep01_01_Finished, UserHasZoomed, TutorialStep01_03_Finished, TimeOver, HQConnectedToStreet,
     MapIsOpen, MapIsClosed, SecondEventIsFinish, AllStreetTilesBuild, BuildingPreMenuClicked, BuildingMenuOpened, RWDepotIsChoosed,
     RWDepotIsConnectedToStreet, NADepotIsChoosed, NADepotIsConnectedToStreet, RRWDepotIsChoosed, RRWDepotIsConnectedToStreet, RRWBuilt,
     AWDepotIsChoosed, AWDepotIsConnectedToStreet, AWBuilt, AutoAlarmOpen, AutoMissionSelected, AutoMissionDeselected, AutoAlarmStarted,
     ThirdEventIsFinish, HQUpgradeStarted, HQConstructionUpgraded, ObjectivesOpened, SetHintTrigger, AllBuildingsConnectedToStreet,
     EnableAutoMissionCollectButton, SetAutoMissionScrollable, PlayerPromptToSpeedUpBuildRTW, PlayerSpeedsUpBuildRTW,
     PlayerPromptToSpeedUpBuildAW, PlayerSpeedsUpBuildAW)

// The operations that a new player begins with, after the tutorial.
ENUM(FixedRTESystemEvent, LoadFixedRTEStatus, FixedRTEStatusLoaded, StartFixedEventPhase, SkipFixedEventPhase)

// First encounters, each of which gives one hint per player.
ENUM(OneTimeHintEvents, LoadOneTimeHintStatus, OneTimeHintStatusLoaded, ConstructionAreaBuyable, FastAlertInformation, RescuePersonInWrack,
     FirefightingHelicopter, RescueHelicopter, CriminalAppear, GaperAppear, CraneLift, FirstMission, NewMap, VisitorBase,
     ReasearchCenterBuildable, EducationCenterAppears, FirstDefect, FirstDefuse, FirstUseOfDL, FirstNewEventRequest, JoinedLeague,
     NewMapArea, BuildingWaterBoats, BuildingWaterPlanes, UpgradeHQ, BuildTLF, BuildResearch, UpgradeUnit, UpgradeDepot, UpdateSystem,
     ShowHint, FirstUseOfSEK, FirstUseOfRescueDog, FirstEngineer)

CARRIES(TutorialSystemEvent::TutorialStepFinished, int)                // the step's id
CARRIES(TutorialSystemEvent::TutorialEventLoaded, std::optional<int>)  // the event's entity, unless it was on the map

CARRIES(TutorialEvent::SupervisorTextWasShownXSeconds, int)                     // position of the sub-step that showed it
CARRIES(TutorialEvent::UnitExitCar, Ptr<realtimeoperations::VantorGameObject>)  // the vehicle
CARRIES(TutorialEvent::SetAutoMissionScrollable, bool)
CARRIES(TutorialEvent::EnableAutoMissionCollectButton, bool)
CARRIES(TutorialEvent::CameraWasScrolled, float)
CARRIES(TutorialEvent::CameraWasZoomed, float)
CARRIES(TutorialEvent::UnitReachedHomePosition, Ptr<realtimeoperations::VantorGameObject>)
}  // namespace vantor::tutorial
