#pragma once
#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/GameRootContext.h"

namespace vantor::diagnostics {

// Shows its own values in the HUD's currency bar.
class TestRegionStatusViewModel : public Behaviour {
 public:
  int Credits = 0, EMeralds = 0, TYP = 0, REP = 0;
  std::string PlayerFlagSprite;

  void OnUpdate() override {
    const auto root = shell::GameContextBehaviour::Instance ? shell::GameContextBehaviour::Instance->GetGameRootContext() : nullptr;
    if (!root) return;
    auto& region = *root->RescueBase->Region;
    region.Flag = PlayerFlagSprite;
    region.Credits = Credits;
    region.EMeralds = EMeralds;
    region.TYP = TYP;
    region.REP = REP;
  }
  FIELDS(TestRegionStatusViewModel, BASE(Behaviour), Credits, EMeralds, TYP, REP, PlayerFlagSprite)
};

}  // namespace vantor::diagnostics
