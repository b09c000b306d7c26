#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::diagnostics {

// Shows its own values in the HUD's currency bar.
class TestRegionStatusViewModel : public Behaviour {
 public:
  int Credits = 0, EMeralds = 0, TYP = 0, REP = 0;
  std::string PlayerFlagSprite;

  void OnUpdate() override;
  FIELDS(TestRegionStatusViewModel, BASE(Behaviour), Credits, EMeralds, TYP, REP, PlayerFlagSprite)
};

}  // namespace vantor::diagnostics
