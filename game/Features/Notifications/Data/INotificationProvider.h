#pragma once
#include "game/Core/Vectors.h"

namespace vantor::notifications {

ENUM(NotificationType, Default, AutoMissionComplete, ConstructionComplete, ConstructionUpgraded, NewRealTimeEvent, ResearchComplete,
     Retention)

// Shows messages while the game is not on the screen. Type and data together name a message; the data is an entity id or empty.
class INotificationProvider : public Object {
 public:
  virtual void Init() {}
  virtual void ScheduleLocalNotification(const std::string& text, float seconds, NotificationType type, const Value& data) = 0;
  virtual void CancelLocalNotification(NotificationType type, const Value& data) = 0;  // the first with this type and data
  virtual void CancelLocalNotification(NotificationType type) = 0;                     // the first of this type
  virtual void CancelDueNotifications(float seconds) = 0;                              // all that would come within this time
  virtual void ClearLocalNotifications() = 0;
  virtual bool HasLocalNotifications(NotificationType type) const = 0;
};

}  // namespace vantor::notifications
