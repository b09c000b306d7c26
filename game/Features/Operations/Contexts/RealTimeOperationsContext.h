#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::operations {

class OperationAreaContext;
class OperationStatisticsContext;
class RealTimeMissionContext;
class RealTimeOperationContext;
struct DebugOperationContext;
struct EventTimerStartedData;
struct EventTypeFinishedData;
struct OperationsInitializedData;
struct RealTimeAreaData;
struct RealTimeEventRemovedData;
struct RealTimeOperationEventAddedData;
struct UpdateMedalsData;

// The model of the operation map: its areas, the selection and the countdown. It outlives the map's window.
class RealTimeOperationsContext : public GameContext {
 public:
  RealTimeOperationsContext();
  ~RealTimeOperationsContext() override;

  Collection<Ptr<OperationAreaContext>> Areas;

  Property<Ptr<RealTimeOperationContext>> SelectedOperation;
  Property<Ptr<RealTimeMissionContext>> SelectedMission;
  Property<bool> IsEventSelected;
  Property<bool> HighlightStartButton, ShowOperationDeleteWindow, ArrowActive;
  Property<bool> IsTutorialFinished;

  Property<int> AvailableEventSlots;
  Property<int> NewEventPrice;                                        // in emeralds; 0 if none is for sale
  Property<float> TimeUntilNextEvent, RealTimeEventCreationInterval;  // seconds
  Property<float> TimeUntilNextEventInPercentage;                     // the elapsed part, from 0 to 1

  Ptr<OperationStatisticsContext> Statistics;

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
  void OnUpdateMedals(const Ptr<UpdateMedalsData>& update);

  void OnAvailableEventSlotsChanged(int slots) { AvailableEventSlots = slots; }
  void OnEventTimerStarted(const Ptr<EventTimerStartedData>& timer);
  void UpdateCountdown();

  void OnMissionSelected(const Ptr<RealTimeMissionContext>& mission);
  void OnOperationSelected(const Ptr<RealTimeOperationContext>& operation);
  void OnOperationDeleteWindowOpen() { ShowOperationDeleteWindow = true; }
  void ClearSelection();

  void OnEventTypeFinished(const Ptr<EventTypeFinishedData>& data);

  void OnHighlightStartButton(bool isHighlighted) { HighlightStartButton = isHighlighted; }
  void OnArrow(bool isShown) { ArrowActive = isShown; }
  Ptr<DebugOperationContext> MakeDebugEntry(const std::string& text, int entityId, int eventGroupId);

  std::vector<int> debugAreas;
  int64_t lastEventUnixTimestamp = 0;
};

}  // namespace vantor::operations
