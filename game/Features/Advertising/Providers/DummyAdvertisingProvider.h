#pragma once
#include "game/Core/EventManager.h"
#include "game/Features/Advertising/Providers/IAdvertisingProvider.h"

namespace vantor::advertising {

// Tests the reward flow without a service: from five seconds after its creation, it rewards every request at once.
class DummyAdvertisingProvider : public IAdvertisingProvider {
 public:
  explicit DummyAdvertisingProvider(Ptr<core::EventManager> eventManager) : eventManager(std::move(eventManager)) {}

  void Update(float seconds) override { secondsUntilLoaded -= seconds; }
  void ShowVideoAdvertisment() override;
  void ShowInterstitialAdvertisment() override;

 private:
  Ptr<core::EventManager> eventManager;
  float secondsUntilLoaded = 5;
};

}  // namespace vantor::advertising
