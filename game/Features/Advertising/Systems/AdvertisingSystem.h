#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::advertising {

// Shows the films that the game pays for. Without an advertising service these are its own.
class AdvertisingSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(AdvertisingSystem, BASE(GameSystem))

 private:
  void OnInit();
  void OnShowAdvertisment();
  void OnVideoClosed(const Value& wasWatched);
};

}  // namespace vantor::advertising
