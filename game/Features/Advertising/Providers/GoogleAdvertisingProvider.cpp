#include "game/Features/Advertising/Providers/GoogleAdvertisingProvider.h"

#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::advertising {

using VideoGroups = analytics::AnalyticsFeatures::EducationCenter::Video;

static constexpr float videoRequestRetryTime = 30;

GoogleAdvertisingProvider::GoogleAdvertisingProvider(Ptr<core::EventManager> eventManager, Ptr<IAdService> service,
                                                     float claimRewardIfVideoNotLoadedTime)
    : eventManager(std::move(eventManager)),
      service(std::move(service)),
      claimRewardIfVideoNotLoadedTime(claimRewardIfVideoNotLoadedTime) {}

void GoogleAdvertisingProvider::LoadVideo() {
  videoRequestTimer = 0;
  for (const auto kind : {AdKind::RewardedVideo, AdKind::Interstitial}) {
    if (StateOf(kind) != State::Idle) continue;
    StateOf(kind) = State::Loading;
    service->Load(kind, Guarded(this, [this, kind](bool isLoaded) { OnLoadAnswered(kind, isLoaded); }));
  }
}

void GoogleAdvertisingProvider::OnLoadAnswered(AdKind kind, bool isLoaded) {
  StateOf(kind) = isLoaded ? State::Loaded : State::Idle;
  if (!isLoaded) videoRequestTimer = 0;
  if (kind == AdKind::RewardedVideo)
    secondsSinceFirstFailure = isLoaded ? std::nullopt : std::optional(secondsSinceFirstFailure.value_or(0));
}

void GoogleAdvertisingProvider::Update(float seconds) {
  if (isVideoPlaying) return;
  if (secondsSinceFirstFailure) *secondsSinceFirstFailure += seconds;
  videoRequestTimer += seconds;
  if (videoRequestTimer > videoRequestRetryTime) LoadVideo();
}

void GoogleAdvertisingProvider::ShowVideoAdvertisment() {
  if (isVideoPlaying) return;
  if (video == State::Loaded) return Play(AdKind::RewardedVideo, VideoGroups::STARTVIDEO);
  if (secondsSinceFirstFailure <= claimRewardIfVideoNotLoadedTime)
    return WindowUtils::ShowErrorDialog("Error.Title", "Error.EducationCentre.AdNotLoaded", {}, true);
  WindowUtils::ShowErrorDialog("Error.Title", "Error.EducationCentre.NoAdAvailable", {}, true);
  eventManager->QueueEvent(AdvertisingEvent::TriggerUnlock);
  analytics::TrackGameEvent(*eventManager, VideoGroups::NOVIDEOBUTEMERALDS);
}

void GoogleAdvertisingProvider::ShowInterstitialAdvertisment() {
  if (!isVideoPlaying && interstitial == State::Loaded) Play(AdKind::Interstitial, VideoGroups::STARTINTERSTITIAL);
}

void GoogleAdvertisingProvider::Play(AdKind kind, const char* analyticsGroup) {
  StateOf(kind) = State::Idle;
  SetPlaying(true);
  analytics::TrackGameEvent(*eventManager, analyticsGroup);
  service->Show(kind, Guarded(this, [this, kind](bool wasWatched) {
                  SetPlaying(false);
                  if (wasWatched && kind == AdKind::RewardedVideo) eventManager->QueueEvent(AdvertisingEvent::TriggerUnlock);
                  LoadVideo();
                }));
}

// Sound and polling are restored however the advertisement ends.
void GoogleAdvertisingProvider::SetPlaying(bool isPlaying) {
  isVideoPlaying = isPlaying;
  eventManager->QueueEvent(AdvertisingEvent::HibernateBackendRequests, isPlaying);
  mutes.clear();
  if (isPlaying)
    for (const auto channel : ValuesOf<AudioChannelType>()) mutes.emplace_back(channel);
}

}  // namespace vantor::advertising
