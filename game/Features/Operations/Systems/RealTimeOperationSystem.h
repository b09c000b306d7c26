#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Operations/Data/RealTimeData.h"
#include "game/Features/Operations/Data/RealTimeServerEventData.h"
#include "game/Features/Operations/Utils/ServerRecords.h"

namespace vantor::ui {
struct ContextGameObject;
}

namespace vantor::operations {

class RealTimeRequestEventSystem;
class UnitCallInSystem;
struct EventTimerStartedData;

// The state of the operation map: which events are in which slot of which area. It stores every change on the server.
class RealTimeOperationSystem : public BackendSystemSingleton<RealTimeOperationSystem> {
 public:
  static constexpr int SlotsPerArea = 8;

  RealTimeOperationSystem();
  ~RealTimeOperationSystem() override;

  std::vector<Ptr<RealTimeAreaData>> Areas;
  std::map<int, std::vector<Ptr<ServerRealTimeOperation>>> AreaEvents;  // each area's pool, by its server id
  std::vector<std::string> LastTenSpawnedEvents, LastTenPlayedEvents;   // the newest first

  int GetHqLevel() const;
  int GetCurrentEventCount() const;
  int GetAvailableEventSlots() const;
  int GetNewEventPrice() const;  // of one before its time, in emeralds; 0 if none can be had
  std::vector<Ptr<RealTimeAreaData>> GetUnlockedAreas() const;
  bool AllowsFlight(const std::string& helicopter) const;

  // The stored entries of an area.
  std::vector<EventValues>* GetServerEvents(int areaId) const;  // null if it has no record
  ServerRealTimeAreaEvent& GetOrCreateServerRealtimeEventArea(int areaId);

  bool RemoveEvent(const RealTimeEventData& event);
  void RemovePlayedEvent(const RealTimeEventData& event);
  void PutBack(const std::string& identifier, int difficulty);  // a won event that can be played again
  void AnnounceEventCount();
  void SaveAreaEvents();
  void Clear();

  static void AddToLastTen(std::vector<std::string>& lastTen, const std::string& identifier);

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(RealTimeOperationSystem, BASE(BackendSystem))

 private:
  void OnServerInitialized(const Ptr<RealTimeServerEventData>& data);
  void OnEventPoolInitialized(const Ptr<RealTimeData>& pool);
  void OnServerFindFinishedEvents(const Ptr<backend::realtimeoperations::FindFinishedEventsResponseData>& answer);
  void FillAreasWithAvailableEvents();
  void PlaceStoredEvent(RealTimeAreaData& area, const RealTimeEventData& event, const EventValues& entry);

  void OnRemoveEvent(const core::GameEvent& request);
  void OnRemoveTutorialEvent(const core::GameEvent& request);
  void OnFastAlarmEvent(int entityId);
  void OnOperationMapIndexChanged(const Ptr<ui::ContextGameObject>& place);
  EventValues* FindEntry(int areaId, const std::string& identifier) const;

  void OnBuyNewEvent();
  void OnPaidForNewEvent(int confirmedPrice);
  void OnEventTimerStarted(const Ptr<EventTimerStartedData>& timer);

  void OnHqLevelChanged();
  void OnHqUpgraded();
  void OnBackFromVisit();

  Ptr<RealTimeRequestEventSystem> requests;
  Ptr<UnitCallInSystem> callIns;
  std::vector<Ptr<ServerRealTimeAreaEvent>> serverAreaEvents;
  // What the timer last told, in seconds.
  int64_t lastEventUnixTimestamp = 0;
  float RealTimeEventCreationInterval = 300;
};

}  // namespace vantor::operations
