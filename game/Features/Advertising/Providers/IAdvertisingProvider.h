#pragma once
#include "engine/Core/Core.h"

namespace vantor::advertising {

// Shows the advertisements of one service.
class IAdvertisingProvider : public Object {
 public:
  virtual void Update(float seconds) {}
  virtual bool IsSwitchedOff() const { return false; }
  virtual void ShowVideoAdvertisment() = 0;  // or tells the player why not
  virtual void ShowInterstitialAdvertisment() = 0;
};

}  // namespace vantor::advertising
