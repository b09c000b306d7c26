#pragma once
#include <list>

#include "engine/Audio/Mute.h"
#include "game/Core/EventManager.h"
#include "game/Features/Advertising/Providers/IAdService.h"
#include "game/Features/Advertising/Providers/IAdvertisingProvider.h"

namespace vantor::advertising {

// Keeps a rewarded video and an interstitial loaded. When videos fail to load for long, the reward is granted without one.
class GoogleAdvertisingProvider : public IAdvertisingProvider {
 public:
  GoogleAdvertisingProvider(Ptr<core::EventManager> eventManager, Ptr<IAdService> service, float claimRewardIfVideoNotLoadedTime);

  void LoadVideo();
  void Update(float seconds) override;
  void ShowVideoAdvertisment() override;
  void ShowInterstitialAdvertisment() override;

 private:
  enum class State { Idle, Loading, Loaded };

  State& StateOf(AdKind kind) { return kind == AdKind::RewardedVideo ? video : interstitial; }
  void OnLoadAnswered(AdKind kind, bool isLoaded);
  void Play(AdKind kind, const char* analyticsGroup);
  void SetPlaying(bool isPlaying);

  Ptr<core::EventManager> eventManager;
  Ptr<IAdService> service;
  float claimRewardIfVideoNotLoadedTime;
  State video = State::Idle, interstitial = State::Idle;
  float videoRequestTimer = 0;
  std::optional<float> secondsSinceFirstFailure;
  bool isVideoPlaying = false;
  std::list<Mute> mutes;  // of all channels meanwhile
};

}  // namespace vantor::advertising
