#include "game/Diagnostics/Tools/TestRegionStatusViewModel.h"

#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/GameRootContext.h"

namespace vantor::diagnostics {

void TestRegionStatusViewModel::OnUpdate() {
  const auto root = shell::GameContextBehaviour::Instance ? shell::GameContextBehaviour::Instance->GetGameRootContext() : nullptr;
  if (!root) return;
  auto& region = *root->RescueBase->Region;
  region.Flag = PlayerFlagSprite;
  region.Credits = Credits;
  region.EMeralds = EMeralds;
  region.TYP = TYP;
  region.REP = REP;
}

}  // namespace vantor::diagnostics
