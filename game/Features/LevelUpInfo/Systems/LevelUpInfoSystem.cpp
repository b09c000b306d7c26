#include "game/Features/LevelUpInfo/Systems/LevelUpInfoSystem.h"

#include "engine/Input/Input.h"
#include "engine/Scene/Time.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Achievements/Contexts/AchievementPopUpContext.h"
#include "game/Features/Achievements/Events/AchievementEventData.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"
#include "game/Features/LevelUpInfo/Events/QueuedWindowEvent.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Events/VisitStages.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Shell/WindowManager.h"

namespace vantor::levelupinfo {

using achievements::AchievementPopUpContext;
using shell::WindowManager;
using visiting::LeftPlayerEvent;
using visiting::VisitedPlayerEvent;

static constexpr std::string_view higherPrioWindowIds[] = {"HQLevelUpInfo", "UpgradeConstruction", "LoadingScreen", "OperationMap",
                                                           "ringmenu",      "HUD_VisitingHQ",      "HUD_Operation", "Shop"};

// These screens, and every window that the player may want to read: news waits for them, and makes room if it is already shown.
bool LevelUpInfoSystem::IsSomethingMoreImportantOpen() const {
  return std::ranges::any_of(WindowManager::Instance->GetWindows(), [this](const auto& window) {
    if (openWindow && window->Context == openWindow) return false;
    return As<ui::GameWindowContext>(window->Context) ||
           std::ranges::find(higherPrioWindowIds, window->WindowId) != std::end(higherPrioWindowIds);
  });
}

// The player has opened it himself.
static bool IsShownAlready(const Ptr<QueuedWindowContext>& news) {
  const auto window = WindowManager::Instance->GetWindow(news->GetWindowId());
  return window && !window->IsClosing;
}

void LevelUpInfoSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(player::PlayerEvent::LevelChanged, &LevelUpInfoSystem::OnPlayerLevelChanged);
  Listen(achievements::AchievementEvent::ShowAchievementPopUp, &LevelUpInfoSystem::OnAchievementFullfiled);
  Listen(QueuedWindowEvent::Add, &LevelUpInfoSystem::OnAddQueuedWindow);
  Listen(supervisors::SupervisorsEvent::HideUIOnSupervisorBig, &LevelUpInfoSystem::OnSupervisorChanged);
  Listen(VisitedPlayerEvent::LevelUpInfoSystem, &LevelUpInfoSystem::OnPlayerVisited);
  Listen(LeftPlayerEvent::LevelUpInfoSystem, &LevelUpInfoSystem::OnPlayerLeft);
}

void LevelUpInfoSystem::OnPlayerLevelChanged(int playerEntityId) {
  if (isVisiting) return;
  auto window = New<LevelUpInfoContext>();
  window->SetLevel(EntityManager->GetComponent<player::ExperienceComponent>(playerEntityId)->Level);
  queue.push_back(window);
}

void LevelUpInfoSystem::OnAchievementFullfiled(const Ptr<achievements::AchievementPopUpData>& data) {
  if (isVisiting) return;
  auto window = New<AchievementPopUpContext>();
  window->SetLevel(data->TypeID, data->TargetValue);
  queue.push_back(window);
}

void LevelUpInfoSystem::OnAddQueuedWindow(const Ptr<QueuedWindowContext>& window) { queue.push_back(window); }

// --- One after the other

void LevelUpInfoSystem::UpdateSystem(float seconds) {
  constexpr float secondsToArrive = 1.5f;
  GameSystem::UpdateSystem(seconds);
  timeToArrival =
      WindowManager::Instance->IsWindowAlreadyOpen("LoadingScreen") ? secondsToArrive : timeToArrival - Time::UnscaledFrameTime();
  if (openWindow && HasBeenSeen()) {
    // At every level: the first ones are reached during the tutorial, when nobody gives advice.
    if (As<LevelUpInfoContext>(openWindow) && GetBackend()->HqLevel->GetCurrentHQLevel() == 1)
      EventManager->QueueEvent(tutorial::OneTimeHintEvents::UpgradeHQ);
    CloseOpenWindow();
  } else if (openWindow && openWindow->ClosesItself() && IsSomethingMoreImportantOpen()) {
    queue.push_front(openWindow);  // nobody has had time to read it
    CloseOpenWindow();
  }
  if (openWindow) return;
  std::erase_if(queue, IsShownAlready);
  if (queue.empty() || isSupervisorSpeaking || timeToArrival > 0) return;
  if (!IsSomethingMoreImportantOpen() && Input::GetFrame().Touches.empty()) OpenNext();
}

void LevelUpInfoSystem::OpenNext() {
  openWindow = queue.front();
  queue.pop_front();
  WindowManager::Instance->OpenWindow(openWindow->GetWindowId(), openWindow);
  if (As<LevelUpInfoContext>(openWindow) && std::exchange(canPlayLevelupAudio, false))
    EventManager->QueueEvent(audio::SoundEffectEvents::PlayerLevelUp);
}

bool LevelUpInfoSystem::HasBeenSeen() {
  if (!openWindow->IsOpen()) return true;  // the player has closed it
  if (!openWindow->ClosesItself()) return false;
  timer += Time::UnscaledFrameTime();
  return timer >= (IsSomethingMoreImportantOpen() ? 1 : 3);
}

void LevelUpInfoSystem::CloseOpenWindow() {
  timer = 0;
  if (const auto window = std::exchange(openWindow, nullptr)) WindowManager::Instance->CloseWindow(window->Window);
}

// --- Visits

void LevelUpInfoSystem::Clear() {
  queue.clear();
  CloseOpenWindow();
}

void LevelUpInfoSystem::OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data) {
  Logger(this).LogInfo("[LevelUpInfoSystem.OnPlayerVisited]");
  isVisiting = true;
  Clear();
  visiting::PassOn(*EventManager, VisitedPlayerEvent::PlayerStatusSystem, data);
}

void LevelUpInfoSystem::OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data) {
  Logger(this).LogInfo("[LevelUpInfoSystem.OnPlayerLeft]");
  isVisiting = false;
  Clear();
  visiting::PassOn(*EventManager, LeftPlayerEvent::PlayerStatusSystem, data);
}

}  // namespace vantor::levelupinfo
