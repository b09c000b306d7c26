#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Advertising/Providers/IAdvertisingProvider.h"

namespace vantor::advertising {

// Shows rewarded videos and interstitials through the provider that the server names.
class AdvertisingSystem : public BackendSystemSingleton<AdvertisingSystem> {
 public:
  bool HasVideos() const { return provider && !provider->IsSwitchedOff(); }

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  void UpdateSystem(float seconds) override;
  FIELDS(AdvertisingSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnShowAdvertisment();
  void OnShowInterstitialAd();
  void SetAdvertisingProviderByName(const std::string& name);
  std::string GetSetting(const char* key) const;

  Ptr<IAdvertisingProvider> provider;
};

}  // namespace vantor::advertising
