#include "game/Features/Notifications/Providers/DesktopNotifications.h"

#include "engine/Scene/Time.h"
#include "engine/Storage/Notifications.h"

namespace vantor::notifications {

static std::string NameOf(NotificationType type, const Value& data) { return std::string(ToName(type)) + " " + data.ToText(); }

static const engine::Notification* FindFirst(NotificationType type) {
  const auto& waiting = Notifications::GetWaiting();
  const auto found = std::ranges::find_if(waiting, [&](const auto& each) { return each.Name.starts_with(NameOf(type, {})); });
  return found == waiting.end() ? nullptr : &*found;
}

void DesktopNotifications::ScheduleLocalNotification(const std::string& text, float seconds, NotificationType type, const Value& data) {
  Notifications::Schedule(NameOf(type, data), Title, text, seconds);
}

void DesktopNotifications::CancelLocalNotification(NotificationType type, const Value& data) { Notifications::Cancel(NameOf(type, data)); }

void DesktopNotifications::CancelLocalNotification(NotificationType type) {
  if (const auto* first = FindFirst(type)) Notifications::Cancel(std::string(first->Name));
}

void DesktopNotifications::CancelDueNotifications(float seconds) {
  const auto limit = Time::UtcMilliseconds() + static_cast<int64_t>(seconds * 1000);
  for (const auto& each : std::vector(Notifications::GetWaiting()))
    if (each.Time <= limit) Notifications::Cancel(each.Name);
}

void DesktopNotifications::ClearLocalNotifications() { Notifications::Clear(); }

bool DesktopNotifications::HasLocalNotifications(NotificationType type) const { return FindFirst(type) != nullptr; }

}  // namespace vantor::notifications
