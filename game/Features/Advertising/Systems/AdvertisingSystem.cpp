#include "game/Features/Advertising/Systems/AdvertisingSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Advertising/Providers/DravoAdvertisingProvider.h"
#include "game/Features/Advertising/Providers/GoogleAdvertisingProvider.h"
#include "game/Features/Advertising/Providers/LocalFilmService.h"

namespace vantor::advertising {

static constexpr float defaultRetryTime = 120;

void AdvertisingSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  Logger(this).LogDebug("[AdvertisingSystem.Init]");
  GameSystemSingleton::Init(configuration);
  Listen(AdvertisingEvent::Init, &AdvertisingSystem::OnInit);
  Listen(AdvertisingEvent::ShowVideoAdvertisment, &AdvertisingSystem::OnShowAdvertisment);
  Listen(AdvertisingEvent::ShowInterstitialAdvertisment, &AdvertisingSystem::OnShowInterstitialAd);
}

void AdvertisingSystem::DeInit() {
  Logger(this).LogDebug("[AdvertisingSystem.DeInit]");
  provider = nullptr;
  GameSystemSingleton::DeInit();
}

void AdvertisingSystem::UpdateSystem(float seconds) {
  BackendSystem::UpdateSystem(seconds);
  if (provider) provider->Update(seconds);
}

void AdvertisingSystem::OnInit() {
  Logger(this).LogDebug("[AdvertisingSystem.OnInit]");
  SetAdvertisingProviderByName(GetSetting("ADVERTISING_PROVIDER"));
  EventManager->QueueEvent(AdvertisingEvent::Initialized);
}

void AdvertisingSystem::SetAdvertisingProviderByName(const std::string& name) {
  Logger(this).LogDebug("[AdvertisingSystem.SetAdvertisingProviderByName] {0}", name);
  if (name == "Google") {
    const float retryTime = ParseNumber<float>(GetSetting("VIDEO_NOT_LOADED_RETRY_TIME")).value_or(defaultRetryTime);
    const auto google = New<GoogleAdvertisingProvider>(EventManager, New<LocalFilmService>(), retryTime);
    google->LoadVideo();
    provider = google;
  } else if (name == "Dravo") {
    provider = New<DravoAdvertisingProvider>();
  } else if (name != "Vungle") {
    Logger(this).LogWarning("[AdvertisingSystem.OnInit] unknown advertising provider name '{0}'", name);
  }
}

std::string AdvertisingSystem::GetSetting(const char* key) const {
  Value value;
  return Backend->BackendSettings->TryGetKeyValue(key, value) ? value.ToText() : "";
}

void AdvertisingSystem::OnShowAdvertisment() {
  Logger(this).LogDebug("[AdvertisingSystem.OnShowAdvertisment]");
  if (provider) provider->ShowVideoAdvertisment();
}

void AdvertisingSystem::OnShowInterstitialAd() {
  Logger(this).LogDebug("[AdvertisingSystem.OnShowInterstitialAd]");
  if (provider) provider->ShowInterstitialAdvertisment();
}

}  // namespace vantor::advertising
