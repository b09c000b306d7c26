#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Operations/Contexts/FinishedEventContexts.h"
#include "game/Shell/GameContext.h"

namespace vantor::operations {

class OperationAreaContext;
class RealTimeMissionContext;
class RealTimeOperationContext;
struct DebugOperationContext;
struct EventFinishedData;
struct EventTimerStartedData;
struct EventTypeFinishedData;
struct OperationsInitializedData;
struct RealTimeAreaData;
struct RealTimeEventRemovedData;
struct RealTimeOperationEventAddedData;

// The model of the operation map: its areas, the selection, the countdown and the statistics. It outlives the map's window.
class RealTimeOperationsContext : public GameContext {
 public:
  static constexpr int MaxNumberOfObjectives = 18;  // fixed slots of FinishedEventTypes; later types are appended

  RealTimeOperationsContext();
  ~RealTimeOperationsContext() override;

  Collection<Ptr<OperationAreaContext>> Areas;
  Property<int> AreaCount;

  Property<Ptr<RealTimeOperationContext>> SelectedOperation;
  Property<Ptr<RealTimeMissionContext>> SelectedMission;
  Property<bool> IsEventSelected, IsMissionSelected;
  Property<bool> HighlightStartButton, ShowOperationDeleteWindow, ArrowActive;
  Property<std::string> HintText;
  Property<bool> ShowActiveSupervisors, IsTutorialFinished;

  Property<int> AvailableEventSlots;
  Property<float> TimeUntilNextEvent, RealTimeEventCreationInterval;  // seconds
  Property<float> TimeUntilNextEventInPercentage;                     // the elapsed part, from 0 to 1

  // What the player has finished. The medal totals are set only by profiles.
  Collection<Ptr<FinishedRealTimeEventContext>> FinishedEvents;
  Collection<Ptr<FinishedRealTimeEventTypeContext>> FinishedEventTypes;
  Property<int> FinishedEventsCount;
  Property<int> TotalBronzeMedals, TotalSilverMedals, TotalGoldMedals, TotalPlatinMedals, TotalDiamondMedals;

  Collection<Ptr<DebugOperationContext>> DebugOperations;

  Ptr<OperationAreaContext> FindAreaByEntityId(int areaEntity) const;  // null if there is none
  void Clear();
  void ShowDebugOperations();
  void ShowDebugEventDifficulty(const DebugOperationContext& chosen);

  void OnStart();
  void OnDismissSelection();
  void CloseOperationDeleteWindow() { ShowOperationDeleteWindow = false; }
  void OnDebugOperationBack() { ShowDebugOperations(); }

  void Update(float seconds) override;
  FIELDS_IN_SOURCE(RealTimeOperationsContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnInitialized(const Ptr<OperationsInitializedData>& data);
  void AddUnlockedAreas();
  void OnAddNewArea(const Ptr<List<Ptr<RealTimeAreaData>>>& unlocked);
  void AddArea(const RealTimeAreaData& data);
  void AnnounceNewArea(const Ptr<OperationAreaContext>& area);
  void OnEventAdded(const Ptr<RealTimeOperationEventAddedData>& data);
  void OnEventRemoved(const Ptr<RealTimeEventRemovedData>& data);
  Ptr<RealTimeOperationContext> FindOperation(int entityId) const;
  void OnLockChanged(const core::GameEvent& event);

  void OnAvailableEventSlotsChanged(int slots) { AvailableEventSlots = slots; }
  void OnEventTimerStarted(const Ptr<EventTimerStartedData>& timer);
  void UpdateCountdown();

  void OnMissionSelected(const Ptr<RealTimeMissionContext>& mission);
  void OnOperationSelected(const Ptr<RealTimeOperationContext>& operation);
  void OnOperationDeleteWindowOpen() { ShowOperationDeleteWindow = true; }
  void ClearSelection();

  void LoadStatistics(const OperationsInitializedData& data);
  Ptr<FinishedRealTimeEventTypeContext> AddFinishedType();
  void OnEventFinished(const Ptr<EventFinishedData>& data);
  void OnEventTypeFinished(const Ptr<EventTypeFinishedData>& data);

  void OnHighlightStartButton(bool isHighlighted) { HighlightStartButton = isHighlighted; }
  void OnArrow(bool isShown);
  void OnShowTutorialHint(const core::GameEvent& event);
  void OnDismissTutorialHint() { ShowActiveSupervisors = false; }
  Ptr<DebugOperationContext> MakeDebugEntry(const std::string& text, int entityId, int eventGroupId);

  std::vector<int> debugAreas;
  int64_t lastEventUnixTimestamp = 0;
};

}  // namespace vantor::operations
