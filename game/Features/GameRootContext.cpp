#include "game/Features/GameRootContext.h"

#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Currency/Contexts/CurrencyContext.h"
#include "game/Features/DailyScore/Contexts/DailyScoreContext.h"
#include "game/Features/EducationCenter/Contexts/EducationCenterContext.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/InfoScreen/Contexts/InfoScreenContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/StreetBuilder/Contexts/StreetsContext.h"
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"
#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"
#include "game/Input/BlockContext.h"
#include "game/UI/Contexts/WindowUIContext.h"

namespace vantor {

FIELDS_OF(GameRootContext, BASE(HudContext), Map, Streets, SupplyCrate, Currency, EducationCenter, DailyScore, InfoScreen, RescueBase,
          RealTime, Help)

// The children receive events and updates in this order.
GameRootContext::GameRootContext() {
  SubContexts = {UI, Player};
  Map = AddSubContext<constructions::MapContext>();
  Streets = AddSubContext<streetbuilder::StreetsContext>();
  SupplyCrate = AddSubContext<supplycrate::SupplyCrateContext>();
  Currency = AddSubContext<currency::CurrencyContext>();
  SubContexts.insert(SubContexts.end(), {Hint, Block, Supervisors, HintArrow});
  EducationCenter = AddSubContext<educationcenter::EducationCenterContext>();
  DailyScore = AddSubContext<dailyscore::DailyScoreContext>();
  InfoScreen = AddSubContext<infoscreen::InfoScreenContext>();
  RescueBase = AddSubContext<rescuebase::RescueBaseContext>(this, Map);
  RealTime = AddSubContext<realtimeoperations::RealTimeContext>(this);
  Help = AddSubContext<help::HelpContext>(Map);
  Map->Player = Player;
}

GameRootContext::~GameRootContext() = default;

}  // namespace vantor
