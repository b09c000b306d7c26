#include "game/Features/LevelUpInfo/Systems/LevelUpInfoSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Achievements/Contexts/AchievementPopUpContext.h"
#include "game/Features/Achievements/Events/AchievementEventData.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"
#include "game/Features/LevelUpInfo/Events/QueuedWindowEvent.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Visiting/Events/VisitStages.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Shell/Announcements.h"

namespace vantor::levelupinfo {

using achievements::AchievementPopUpContext;
using visiting::LeftPlayerEvent;
using visiting::VisitedPlayerEvent;

class News : public shell::WindowAnnouncement {
 public:
  explicit News(const Ptr<QueuedWindowContext>& model) : WindowAnnouncement(model->GetWindowId(), model), model(model) {
    MustBeRead = !model->ClosesItself();
    if (MustBeRead) SecondsUntouched = 0;  // the player may just have asked for it
  }

  bool IsOutdated() const override { return model->IsOutdated(); }
  void Begin() override {
    WindowAnnouncement::Begin();
    model->OnShown();
  }
  void OnRead() override { model->OnRead(); }

 private:
  Ptr<QueuedWindowContext> model;
};

void LevelUpInfoSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(player::PlayerEvent::LevelChanged, &LevelUpInfoSystem::OnPlayerLevelChanged);
  Listen(achievements::AchievementEvent::ShowAchievementPopUp, &LevelUpInfoSystem::OnAchievementFullfiled);
  Listen(QueuedWindowEvent::Add, &LevelUpInfoSystem::OnAddQueuedWindow);
  Listen(VisitedPlayerEvent::LevelUpInfoSystem, &LevelUpInfoSystem::OnPlayerVisited);
  Listen(LeftPlayerEvent::LevelUpInfoSystem, &LevelUpInfoSystem::OnPlayerLeft);
}

void LevelUpInfoSystem::OnPlayerLevelChanged(int playerEntityId) {
  if (isVisiting) return;
  auto window = New<LevelUpInfoContext>();
  window->SetLevel(EntityManager->GetComponent<player::ExperienceComponent>(playerEntityId)->Level);
  OnAddQueuedWindow(window);
}

void LevelUpInfoSystem::OnAchievementFullfiled(const Ptr<achievements::AchievementPopUpData>& data) {
  if (isVisiting) return;
  auto window = New<AchievementPopUpContext>();
  window->SetLevel(data->TypeID, data->TargetValue);
  OnAddQueuedWindow(window);
}

void LevelUpInfoSystem::OnAddQueuedWindow(const Ptr<QueuedWindowContext>& window) { Announcements::Add(New<News>(window)); }

void LevelUpInfoSystem::OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data) {
  Logger(this).LogInfo("[LevelUpInfoSystem.OnPlayerVisited]");
  isVisiting = true;
  visiting::PassOn(*EventManager, VisitedPlayerEvent::PlayerStatusSystem, data);
}

void LevelUpInfoSystem::OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data) {
  Logger(this).LogInfo("[LevelUpInfoSystem.OnPlayerLeft]");
  isVisiting = false;
  visiting::PassOn(*EventManager, LeftPlayerEvent::PlayerStatusSystem, data);
}

}  // namespace vantor::levelupinfo
