#include "game/Features/Notifications/Systems/NotificationSystem.h"

#include "engine/Input/Input.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Core/Localization.h"
#include "game/Core/ServerTime.h"
#include "game/Features/AutoMissions/Components/AutoMissionComponents.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Notifications/Providers/DesktopNotifications.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::notifications {

using automissions::AutoMissionEvent;
using operations::RealTimeOperationEvent;
using research::ResearchEvent;
using tutorial::TutorialState;
using visiting::VisitPlayerEvent;

static constexpr float cancelNotificationSeconds = 5;
static constexpr float retentionSeconds = 172'800;

void NotificationSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  provider = New<DesktopNotifications>();
  Listen(backend::auth::AuthEvent::Authenticated, &NotificationSystem::OnInitNotification);
  Listen(constructions::ConstructionEvent::ConstructionAdded, &NotificationSystem::OnConstructionAdded);
  Listen(building::BuildEvent::ConstructionFinished, &NotificationSystem::OnConstructionFinished);
  Listen(upgrading::UpgradeEvent::UpgradeStarted, &NotificationSystem::OnConstructionUpgradeStarted);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &NotificationSystem::OnUpgradeFinished);
  Listen(ResearchEvent::UpgradeAdded, &NotificationSystem::OnResearchStarted);
  Listen(ResearchEvent::UpgradeStarted, &NotificationSystem::OnResearchStarted);
  Listen(ResearchEvent::UpgradeFinished, &NotificationSystem::OnResearchFinished);
  Listen(AutoMissionEvent::AutoMissionAdded, &NotificationSystem::OnAutoMissionStarted);
  Listen(AutoMissionEvent::AutoMissionStartTime, &NotificationSystem::OnAutoMissionStarted);
  Listen(AutoMissionEvent::AutoMissionFinished, &NotificationSystem::OnAutoMissionEnded);
  Listen(AutoMissionEvent::AutoMissionCancelled, &NotificationSystem::OnAutoMissionEnded);
  Listen(RealTimeOperationEvent::AvailableEventSlotsChanged, &NotificationSystem::OnAvailableEventSlotsChanged);
  Listen(RealTimeOperationEvent::EventTimerChanged, &NotificationSystem::OnRealTimeEventTimerStarted);
  Listen(VisitPlayerEvent::LeavingPlayer, &NotificationSystem::OnLeavingPlayer);
  Listen(shell::FocusEvent::FocusRecived, &NotificationSystem::OnFocusReceived);
  Listen(shell::FocusEvent::FocusLost, &NotificationSystem::OnFocusLost);
}

// The game keeps running behind other windows, so its timers end unseen.
static bool IsAway() { return !Input::HasFocus(); }

void NotificationSystem::UpdateSystem(float seconds) {
  GameSystem::UpdateSystem(seconds);
  if (!IsAway()) provider->CancelDueNotifications(cancelNotificationSeconds);
}

// Loading schedules the running timers again.
void NotificationSystem::OnInitNotification() {
  provider->ClearLocalNotifications();
  if (IsAway()) OnFocusLost();
}

void NotificationSystem::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& added) {
  if (visiting::Visit::IsOn) return;
  const auto build = EntityManager->GetComponent<building::BuildComponent>(added->EntityId);
  if (!build || build->FinishedTimestamp <= ServerTime::UnixMilliTimestamp()) return OnConstructionUpgradeStarted(added->EntityId);
  Schedule(Localization::Format("LocalNotification.ConstructionComplete", GetConstructionName(added->EntityId)), build->FinishedTimestamp,
           NotificationType::ConstructionComplete, added->EntityId);
}

void NotificationSystem::OnConstructionUpgradeStarted(int entityId) {
  const auto level = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(entityId);
  if (!level || level->FinishedTimestamp == 0) return;
  Schedule(Localization::Format("LocalNotification.ConstructionUpgraded", GetConstructionName(entityId), level->Level + 1),
           level->FinishedTimestamp, NotificationType::ConstructionUpgraded, entityId);
}

std::string NotificationSystem::GetConstructionName(int entityId) const {
  const auto& typeId = EntityManager->GetComponent<constructions::TypeComponent>(entityId)->TypeId;
  return Localization::Get(shop::ShopItemTextConverter::GetShopItemName(typeId));
}

void NotificationSystem::OnResearchStarted(const Ptr<research::UpgradeAddedData>& started) {
  const auto upgrade = EntityManager->GetComponent<research::UpgradeComponent>(started->EntityId);
  if (!upgrade || upgrade->FinishedTimestamp == 0) return;
  Schedule(Localization::Format("LocalNotification.ResearchComplete", Localization::Get("Unit." + upgrade->TypeId)),
           upgrade->FinishedTimestamp, NotificationType::ResearchComplete, started->EntityId);
}

void NotificationSystem::OnResearchFinished(const Ptr<research::UpgradeFinishedData>& finished) {
  Cancel(NotificationType::ResearchComplete, finished->EntityId);
}

void NotificationSystem::OnAutoMissionStarted(int entityId) {
  const auto timing = EntityManager->GetComponent<automissions::AutoMissionTimingComponent>(entityId);
  if (!timing || !timing->Running) return;
  Schedule(Localization::Get("LocalNotification.AutoMissionComplete"), timing->FinishedTimestamp, NotificationType::AutoMissionComplete,
           entityId);
}

void NotificationSystem::OnAvailableEventSlotsChanged(int slots) {
  eventSlotsAvailable = slots;
  if (slots < 1) Cancel(NotificationType::NewRealTimeEvent);
}

void NotificationSystem::OnRealTimeEventTimerStarted(const Ptr<operations::EventTimerStartedData>& timer) {
  if (eventSlotsAvailable < 1 || !TutorialState::Allows(Gate::Offers)) return;
  const int64_t due = timer->LastEventUnixTimestamp + static_cast<int64_t>(timer->RealTimeEventCreationInterval);
  Schedule(Localization::Get("LocalNotification.NewRealTimeEvent"), due * 1000, NotificationType::NewRealTimeEvent);
}

// The player's own constructions come back as new entities, which schedule their timers again.
void NotificationSystem::OnLeavingPlayer() {
  for (const auto type : {NotificationType::ConstructionComplete, NotificationType::ConstructionUpgraded})
    while (provider->HasLocalNotifications(type)) provider->CancelLocalNotification(type);
}

// Without the server's clock, which nobody knows before the login.
void NotificationSystem::OnFocusLost() {
  provider->ScheduleLocalNotification(Localization::Get("LocalNotification.Retention"), retentionSeconds, NotificationType::Retention, {});
}

void NotificationSystem::Schedule(const std::string& text, int64_t dueTimestamp, NotificationType type, const Value& data) {
  const auto seconds = static_cast<float>(dueTimestamp - ServerTime::UnixMilliTimestamp()) / 1000;
  if (seconds > 0) provider->ScheduleLocalNotification(text, seconds, type, data);
}

void NotificationSystem::Cancel(NotificationType type, const Value& data) {
  if (!IsAway()) provider->CancelLocalNotification(type, data);
}

}  // namespace vantor::notifications
