#include "game/Diagnostics/Tools/TestRegionStatusViewModel.h"

#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::diagnostics {

void TestRegionStatusViewModel::OnUpdate() {
  const auto hq = shell::FindModel<rescuebase::RescueBaseContext>();
  if (!hq) return;
  auto& region = *hq->Region;
  region.Flag = PlayerFlagSprite;
  region.Credits = Credits;
  region.EMeralds = EMeralds;
  region.TYP = TYP;
  region.REP = REP;
}

}  // namespace vantor::diagnostics
