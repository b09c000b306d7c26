#pragma once
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Advertising/Providers/IAdvertisingProvider.h"

namespace vantor::advertising {

// A service that is switched off: it shows nothing and grants nothing.
class DravoAdvertisingProvider : public IAdvertisingProvider {
 public:
  bool IsSwitchedOff() const override { return true; }
  void ShowVideoAdvertisment() override { Logger(this).LogDebug("[DravoAdvertisingProvider.ShowVideoAdvertisment] Dravo Ad is disabled"); }
  void ShowInterstitialAdvertisment() override {}
};

}  // namespace vantor::advertising
