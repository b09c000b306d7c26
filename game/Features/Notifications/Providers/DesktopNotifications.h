#pragma once
#include "game/Features/Notifications/Data/INotificationProvider.h"

namespace vantor::notifications {

// Hands notifications to the engine, which stores them and shows them on the desktop, and remembers their ids for cancelling.
class DesktopNotifications : public INotificationProvider {
 public:
  static constexpr const char* Title = "Vantor";

  void ScheduleLocalNotification(const std::string& text, float seconds, NotificationType type, const Value& data) override;
  void CancelLocalNotification(NotificationType type, const Value& data) override;
  void CancelLocalNotification(NotificationType type) override;
  void ClearLocalNotifications() override;
  bool HasLocalNotifications(NotificationType type) const override;

 private:
  struct ScheduledNotification {
    int Id;
    NotificationType Type;
    Value Data;
  };
  void CancelFirst(const std::function<bool(const ScheduledNotification&)>& matches);
  static bool IsWaiting(const ScheduledNotification& notification);

  std::vector<ScheduledNotification> scheduledNotifications;
};

}  // namespace vantor::notifications
