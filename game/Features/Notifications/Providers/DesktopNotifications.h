#pragma once
#include "game/Features/Notifications/Data/INotificationProvider.h"

namespace vantor::notifications {

// Hands notifications to the engine, which stores them and shows them on the desktop.
class DesktopNotifications : public INotificationProvider {
 public:
  static constexpr const char* Title = "Vantor";

  void ScheduleLocalNotification(const std::string& text, float seconds, NotificationType type, const Value& data) override;
  void CancelLocalNotification(NotificationType type, const Value& data) override;
  void CancelLocalNotification(NotificationType type) override;
  void CancelDueNotifications(float seconds) override;
  void ClearLocalNotifications() override;
  bool HasLocalNotifications(NotificationType type) const override;
};

}  // namespace vantor::notifications
