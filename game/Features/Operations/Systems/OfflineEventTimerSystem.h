#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::operations {

// Turns the time that has passed, also while the game was closed, into requests for new events.
class OfflineEventTimerSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(OfflineEventTimerSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnGetTimestampSuccess(int64_t timestamp);
  void OnEventTimerReset();
  void OnAvailableEventSlotsChanged(int slots);
  void OnHqLevelChanged();
  void SetLastEventUnixTimestamp(int64_t timestamp);
  void CatchUp();
  int GetInterval() const;  // seconds between two events

  int availableEventSlots = -1;        // -1 until the map is loaded
  int64_t lastEventUnixTimestamp = 0;  // the last event or restart of the timer; 0 if there has been none
  bool initialized = false;
  bool checkedForExtraEvents = false;
};

}  // namespace vantor::operations
