#include "game/Features/EducationCenter/Contexts/EducationCenterContext.h"

#include "game/Audio/AudioUtils.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Advertising/Systems/AdvertisingSystem.h"
#include "game/Features/EducationCenter/Contexts/EducationCenterWindowContext.h"
#include "game/Features/EducationCenter/Events/EducationCenterEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::educationcenter {

using advertising::AdvertisingEvent;

void EducationCenterContext::SetEventListeners() {
  Listen(AdvertisingEvent::Initialized, &EducationCenterContext::UpdateInfos);
  Listen(visiting::VisitPlayerEvent::LeavingPlayer, &EducationCenterContext::UpdateInfos);
  Listen(EducationCenterEvent::Open, &EducationCenterContext::OnOpenWindow);
  Listen(EducationCenterEvent::Appeared, &EducationCenterContext::OnAppeared);
  Listen(EducationCenterEvent::SetEducationInfos, &EducationCenterContext::OnSetEducationInfos);
  Listen(EducationCenterEvent::SetAdvertisingWatched, &EducationCenterContext::OnSetAdvertisingWatched);
  Listen(EducationCenterEvent::EMeraldsAdded, &EducationCenterContext::OnEMeraldsAdded);
  Listen(AdvertisingEvent::TriggerUnlock, &EducationCenterContext::OnTriggerUnlock);
}

void EducationCenterContext::UpdateInfos() { EventManager->QueueEvent(EducationCenterEvent::UpdateInfos); }

void EducationCenterContext::OnOpenWindow() {
  if (visiting::Visit::IsOn) return;
  const bool isFilmKnown = HasFilms() && nextVideoTimeStamp > 0;
  if (!isFilmKnown && !RewardAvailable) {
    UpdateInfos();
    return WindowUtils::ShowInformationDialog("EducationCenter.Title", "EducationCenter.Closed");
  }
  auto window = New<EducationCenterWindowContext>();
  window->EducationCenter = this;
  shell::WindowManager::Instance->OpenWindow(EducationCenterWindowContext::WindowId, window);
  AudioUtils::OnPlaySound("DEPOT_SIM_SELECT");
  GetReward();
  UpdateInfos();
}

void EducationCenterContext::OnSetEducationInfos(const Ptr<EducationNextVideoInfoData>& infos) {
  constexpr int timeTolerance = 30;
  Reward = infos->EMeralds;
  RemainingTime = infos->ETA < 1 ? 0 : infos->ETA + timeTolerance;
  nextVideoTimeStamp = ServerTime::UnixTimestamp() + RemainingTime;
  if (RemainingTime > 0) RewardAvailable = false;  // the server pays once per waiting period
  OfferVideo();
}

// Advertisements pay for them, and a server may do without any.
bool EducationCenterContext::HasFilms() {
  const auto advertising = advertising::AdvertisingSystem::Instance;
  return advertising && advertising->HasVideos();
}

void EducationCenterContext::OfferVideo() { VideoAvailable = HasFilms() && RemainingTime == 0 && !RewardAvailable; }

void EducationCenterContext::Update(float seconds) {
  GameContext::Update(seconds);
  if (RemainingTime == 0) return;
  RemainingTime = std::max<int64_t>(0, nextVideoTimeStamp - ServerTime::UnixTimestamp());
  OfferVideo();
}

// --- Films and their rewards

void EducationCenterContext::PlayVideo() {
  if (VideoAvailable) EventManager->QueueEvent(AdvertisingEvent::ShowVideoAdvertisment);
}

void EducationCenterContext::OnTriggerUnlock() {
  EventManager->QueueEvent(EducationCenterEvent::SaveAdvertisingWatched, true);
  OnOpenWindow();
  OnSetAdvertisingWatched(true);
}

// A paid film may still be marked as open if the game was killed meanwhile. The next one is offered only once the server has told its time.
void EducationCenterContext::OnSetAdvertisingWatched(bool watched) {
  RewardAvailable = watched && RemainingTime == 0;
  if (RewardAvailable) VideoAvailable = false;
}

void EducationCenterContext::GetReward() {
  if (RewardAvailable) EventManager->QueueEvent(EducationCenterEvent::ClaimAdReward);
}

void EducationCenterContext::OnEMeraldsAdded() {
  RewardAvailable = false;
  nextVideoTimeStamp = 0;
  EventManager->QueueEvent(EducationCenterEvent::SaveAdvertisingWatched, false);
  UpdateInfos();
}

}  // namespace vantor::educationcenter
