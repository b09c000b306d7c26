#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/Notifications/Data/INotificationProvider.h"

namespace vantor::constructions {
struct ConstructionAddedData;
}
namespace vantor::operations {
struct EventTimerStartedData;
}
namespace vantor::research {
struct UpgradeAddedData;
struct UpgradeFinishedData;
}  // namespace vantor::research

namespace vantor::notifications {

// Schedules a notification for the end of every timer, and withdraws it just in time while the player is in the game.
class NotificationSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(NotificationSystem, BASE(GameSystem))

 private:
  void OnInitNotification();
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& added);
  void OnConstructionFinished(int entityId) { Cancel(NotificationType::ConstructionComplete, entityId); }
  void OnConstructionUpgradeStarted(int entityId);
  void OnUpgradeFinished(int entityId) { Cancel(NotificationType::ConstructionUpgraded, entityId); }
  void OnResearchStarted(const Ptr<research::UpgradeAddedData>& started);
  void OnResearchFinished(const Ptr<research::UpgradeFinishedData>& finished);
  void OnAutoMissionStarted(int entityId);
  void OnAutoMissionEnded(int entityId) { Cancel(NotificationType::AutoMissionComplete, entityId); }
  void OnAvailableEventSlotsChanged(int slots);
  void OnRealTimeEventTimerStarted(const Ptr<operations::EventTimerStartedData>& timer);
  void OnLeavingPlayer();
  void OnFocusLost();
  void OnFocusReceived() { Cancel(NotificationType::Retention); }

  // At a server time in milliseconds. It replaces an earlier one of the same timer.
  void Schedule(const std::string& text, int64_t dueTimestamp, NotificationType type, const Value& data = {});
  void Cancel(NotificationType type, const Value& data = {});
  std::string GetConstructionName(int entityId) const;

  Ptr<INotificationProvider> provider;
  int eventSlotsAvailable = 0;
};

}  // namespace vantor::notifications
