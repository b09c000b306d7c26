#include "game/Features/LevelUpInfo/Systems/LevelUpInfoSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Achievements/Contexts/AchievementPopUpContext.h"
#include "game/Features/Achievements/Events/AchievementEventData.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"
#include "game/Features/LevelUpInfo/Events/QueuedWindowEvent.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Shell/Announcements.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::levelupinfo {

using achievements::AchievementPopUpContext;

static constexpr const char* notesKey = "UnreadNews";

class News : public shell::WindowAnnouncement {
 public:
  News(const Ptr<QueuedWindowContext>& model, LevelUpInfoSystem& system)
      : WindowAnnouncement(model->GetWindowId(), model), model(model), system(&system) {
    Subject = model->GetSubject();
    MustBeRead = !model->ClosesItself();
    if (MustBeRead) SecondsUntouched = 0;  // the player may just have asked for it
  }

  std::string GetNote() const { return model->GetNote(); }
  bool IsOutdated() const override { return model->IsOutdated(); }
  void Begin() override {
    WindowAnnouncement::Begin();
    model->OnShown();
  }
  void OnRead() override {
    model->OnRead();
    system->StoreNotes();
  }

 private:
  Ptr<QueuedWindowContext> model;
  Ref<LevelUpInfoSystem> system;
};

void LevelUpInfoSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(shell::LoadingEvent::HQLoaded, &LevelUpInfoSystem::OnGameLoaded);
  Listen(player::PlayerEvent::LevelChanged, &LevelUpInfoSystem::OnPlayerLevelChanged);
  Listen(achievements::AchievementEvent::ShowAchievementPopUp, &LevelUpInfoSystem::OnAchievementFullfiled);
  Listen(QueuedWindowEvent::Add, &LevelUpInfoSystem::OnAddQueuedWindow);
}

// --- News

void LevelUpInfoSystem::OnPlayerLevelChanged(int playerEntityId) {
  AnnounceLevel(EntityManager->GetComponent<player::ExperienceComponent>(playerEntityId)->Level);
}

void LevelUpInfoSystem::OnAchievementFullfiled(const Ptr<achievements::AchievementPopUpData>& data) {
  AnnounceAchievement(data->TypeID, data->TargetValue);
}

void LevelUpInfoSystem::AnnounceLevel(int level) {
  auto window = New<LevelUpInfoContext>();
  window->SetLevel(level);
  OnAddQueuedWindow(window);
}

void LevelUpInfoSystem::AnnounceAchievement(const std::string& typeId, int target) {
  auto window = New<AchievementPopUpContext>();
  window->SetLevel(typeId, target);
  OnAddQueuedWindow(window);
}

void LevelUpInfoSystem::OnAddQueuedWindow(const Ptr<QueuedWindowContext>& window) {
  Announcements::Add(New<News>(window, *this));
  StoreNotes();
}

// --- What the player had no time to read before he ended the game

void LevelUpInfoSystem::StoreNotes() {
  std::vector<std::string> notes;
  for (const auto& announcement : Announcements::Get().GetAll())
    if (const auto news = As<News>(announcement); news && !news->GetNote().empty()) notes.push_back(news->GetNote());
  if (notes != stored) Backend->UserRegistry->Put(notesKey, notes);
  stored = notes;
}

// Before there are new ones: the game may go on in an operation.
void LevelUpInfoSystem::OnGameLoaded() {
  Backend->UserRegistry->GetOrDefault<std::vector<std::string>>(notesKey, Then(&LevelUpInfoSystem::OnNotesRead), {});
}

void LevelUpInfoSystem::OnNotesRead(const std::vector<std::string>& notes) {
  stored = notes;
  for (const auto& note : notes) {
    const auto end = std::min(note.find(' '), note.size());
    const auto kind = note.substr(0, end);
    const int number = ParseNumber<int>(note.substr(end)).value_or(0);
    kind == LevelUpInfoContext::WindowId ? AnnounceLevel(number) : AnnounceAchievement(kind, number);
  }
}

}  // namespace vantor::levelupinfo
