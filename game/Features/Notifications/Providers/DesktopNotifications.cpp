#include "game/Features/Notifications/Providers/DesktopNotifications.h"

#include "engine/Storage/Notifications.h"

namespace vantor::notifications {

void DesktopNotifications::ScheduleLocalNotification(const std::string& text, float seconds, NotificationType type, const Value& data) {
  std::erase_if(scheduledNotifications, std::not_fn(IsWaiting));
  scheduledNotifications.push_back({Notifications::Schedule(Title, text, seconds), type, data});
}

void DesktopNotifications::CancelLocalNotification(NotificationType type, const Value& data) {
  CancelFirst([&](const auto& notification) { return notification.Type == type && notification.Data == data; });
}

void DesktopNotifications::CancelLocalNotification(NotificationType type) {
  CancelFirst([&](const auto& notification) { return notification.Type == type; });
}

void DesktopNotifications::CancelFirst(const std::function<bool(const ScheduledNotification&)>& matches) {
  const auto found = std::ranges::find_if(scheduledNotifications, matches);
  if (found == scheduledNotifications.end()) return;
  Notifications::Cancel(found->Id);
  scheduledNotifications.erase(found);
}

void DesktopNotifications::ClearLocalNotifications() {
  Notifications::Clear();
  scheduledNotifications.clear();
}

bool DesktopNotifications::HasLocalNotifications(NotificationType type) const {
  return std::ranges::any_of(scheduledNotifications, [&](const auto& each) { return each.Type == type && IsWaiting(each); });
}

bool DesktopNotifications::IsWaiting(const ScheduledNotification& notification) {
  return std::ranges::count(Notifications::GetWaiting(), notification.Id, &engine::Notification::Id) > 0;
}

}  // namespace vantor::notifications
