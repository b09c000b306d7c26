#include "game/Shell/Announcements.h"

#include "engine/Input/Input.h"
#include "engine/Scene/Time.h"
#include "engine/Scene/World.h"
#include "game/Shell/WaitingForServerSystem.h"

namespace vantor::shell {

static constexpr float secondsToRead = 1;      // of what leaves by itself
static constexpr float secondsToArrive = 1.5;  // the player sees his HQ first

// --- In windows

bool WindowAnnouncement::IsKnown() const {
  const auto open = WindowManager::Instance->GetWindow(windowId);
  return open && !open->IsClosing;
}

void WindowAnnouncement::Begin() {
  isClosed = false;
  window = WindowManager::Instance->OpenWindow(windowId, Context, nullptr, Guarded(this, [this](const Value& answer) {
                                                 isClosed = true;
                                                 for (const auto& call : std::exchange(Closed, {}))
                                                   if (call) call(answer);
                                               }));
}

// A window that a change of scene has taken away was not closed.
Announcement::Course WindowAnnouncement::Follow() {
  if (isClosed) return Course::Read;
  return WindowManager::Instance->GetWindow(windowId) == window ? Course::GoesOn : Course::TakenAway;
}

// --- The queue

Announcements& Announcements::Get() { return *WindowManager::Instance->GetObject().GetOrAdd<Announcements>(); }

void Announcements::Add(const Ptr<Announcement>& announcement) {
  auto& all = Get().all;
  const auto isLater = [&](const auto& other) { return other->Priority > announcement->Priority; };
  all.insert(std::ranges::find_if(all, isLater), announcement);
  if (announcement->IsAnswer) Get().BeginNext();
}

void Announcements::Remove(const Ptr<Announcement>& announcement) {
  if (std::erase(Get().all, announcement) && announcement->isShown) announcement->End();
}

// The parts of the HUD lie side by side, and the sign that waits for the server covers nothing for long.
static bool LeavesRoom(const Window& window) {
  return window.WindowId.starts_with("HUD_") || window.WindowId == "AutoMissionList" ||
         window.WindowId == WaitingForServerWindowContext::Id;
}

bool Announcements::IsFree(std::string_view screen, const Ptr<Window>& besides) {
  if (screen.empty()) return true;
  if (Silence::count > 0 || World::IsPaused()) return false;
  const auto& windows = WindowManager::Instance->GetWindows();
  const auto lies = [&](const Ptr<Window>& window) { return !LeavesRoom(*window) && window != besides; };
  const auto top = std::ranges::find_if(windows.rbegin(), windows.rend(), lies);
  return top == windows.rend() ? WindowManager::Instance->IsWindowAlreadyOpen(screen) : (*top)->WindowId == screen;
}

void Announcements::OnUpdate() {
  const float passed = Time::UnscaledFrameTime();
  sinceTouch = Input::GetFrame().Touches.empty() ? sinceTouch + passed : 0;
  sinceLoading = WindowManager::Instance->IsWindowAlreadyOpen("LoadingScreen") ? 0 : sinceLoading + passed;
  for (const auto& announcement : std::vector(all))
    if (announcement->isShown) Follow(announcement);
  if (!IsShowingNews()) std::erase_if(all, [](const auto& announcement) { return !announcement->isShown && announcement->IsKnown(); });
  BeginNext();
}

void Announcements::Follow(const Ptr<Announcement>& shown) {
  shown->shownFor += Time::UnscaledFrameTime();
  auto course = shown->Follow();
  if (course == Announcement::Course::GoesOn) {
    if (shown->MustBeRead || (shown->shownFor < shown->SecondsShown && IsFree(shown->Screen, shown->window))) return;
    shown->End();
    course = Announcement::Course::TakenAway;
  }
  shown->isShown = false;
  const bool hadTime = !shown->MustBeRead && shown->shownFor >= secondsToRead;
  shown->shownFor = 0;
  if (course == Announcement::Course::TakenAway && !hadTime) return;
  std::erase(all, shown);
  if (!shown->Subject.empty()) toldSubjects.insert(shown->Subject);
  shown->OnRead();
}

bool Announcements::IsShowingNews() const {
  return std::ranges::any_of(all, [](const auto& announcement) { return announcement->isShown && !announcement->IsAnswer; });
}

bool Announcements::CanBegin(const Announcement& next) const {
  if (next.isShown) return false;
  if (next.IsAnswer) return next.IsUseful();
  return sinceTouch > 0 && sinceTouch >= next.SecondsUntouched && sinceLoading >= secondsToArrive && IsFree(next.Screen) &&
         !IsShowingNews() && next.IsUseful();
}

void Announcements::BeginNext() {
  for (const auto& next : std::vector(all)) {
    if (!CanBegin(*next)) continue;
    if (next->IsOutdated() || toldSubjects.contains(next->Subject)) {
      std::erase(all, next);
      continue;
    }
    next->isShown = true;
    return next->Begin();
  }
}

}  // namespace vantor::shell
