#pragma once
#include "game/Backend/RealTimeOperations/OperationTypes.h"
#include "game/Features/Operations/Contexts/RealTimeOperationContext.h"

namespace vantor::operations {

// An area of the map with its events.
class OperationAreaContext : public ui::GameEntityContext {
 public:
  Property<std::string> AreaName;
  Property<bool> IsActive;  // highlights a new area
  Collection<Ptr<RealTimeOperationContext>> Events;
  Ptr<RealTimeMissionContext> Mission;
  FIELDS(OperationAreaContext, BASE(ui::GameEntityContext), AreaName, IsActive, Events, Mission)
};

struct FinishedRealTimeEventContext : Context {
  Property<std::string> EventType;  // a map's name
  Property<int> Count;
  FIELDS(FinishedRealTimeEventContext, BASE(Context), EventType, Count)
};

struct FinishedRealTimeEventTypeContext : Context {
  Property<backend::realtimeoperations::RealTimeEventType> Type;
  Property<std::string> TypeString;
  Property<int> Count;
  Property<bool> Active{true}, SeasonalEvent{true};
  FIELDS(FinishedRealTimeEventTypeContext, BASE(Context), Type, TypeString, Count, Active, SeasonalEvent)
};

struct DebugOperationContext : Context {
  Property<std::string> DebugOperationText;
  FIELDS(DebugOperationContext, BASE(Context), DebugOperationText)
};

// The operation map.
class RealTimeOperationsContext : public GameContext {
 public:
  Collection<Ptr<OperationAreaContext>> Areas;
  Property<int> AreaCount;

  Property<Ptr<RealTimeOperationContext>> SelectedOperation;
  Property<Ptr<RealTimeMissionContext>> SelectedMission;
  Property<bool> IsEventSelected, IsMissionSelected;
  Property<bool> HighlightStartButton, ShowOperationDeleteWindow, ArrowActive;
  Property<std::string> HintText;
  Property<bool> ShowActiveSupervisors;

  Property<int> AvailableEventSlots;
  Property<float> TimeUntilNextEvent, RealTimeEventCreationInterval;  // seconds
  Property<float> TimeUntilNextEventInPercentage;

  // What the player has finished.
  Collection<Ptr<FinishedRealTimeEventContext>> FinishedEvents;
  Collection<Ptr<FinishedRealTimeEventTypeContext>> FinishedEventTypes;
  Property<int> FinishedEventsCount;
  Property<int> TotalBronzeMedals, TotalSilverMedals, TotalGoldMedals, TotalPlatinMedals, TotalDiamondMedals;

  Collection<Ptr<DebugOperationContext>> DebugOperations;
  FIELDS(RealTimeOperationsContext, BASE(GameContext), Areas, AreaCount, SelectedOperation, SelectedMission, IsEventSelected,
         IsMissionSelected, HighlightStartButton, ShowOperationDeleteWindow, ArrowActive, HintText, ShowActiveSupervisors,
         AvailableEventSlots, TimeUntilNextEvent, RealTimeEventCreationInterval, TimeUntilNextEventInPercentage, FinishedEvents,
         FinishedEventTypes, FinishedEventsCount, TotalBronzeMedals, TotalSilverMedals, TotalGoldMedals, TotalPlatinMedals,
         TotalDiamondMedals, DebugOperations)
};

}  // namespace vantor::operations
