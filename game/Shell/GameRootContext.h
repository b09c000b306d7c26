#pragma once
#include "game/Features/Constructions/Contexts/EducationCenterConstructionContext.h"
#include "game/Features/Currency/Contexts/CurrencyContext.h"
#include "game/Features/DailyScore/Contexts/DailyScoreContext.h"
#include "game/Features/EducationCenter/Contexts/EducationCenterContext.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/InfoScreen/Contexts/InfoScreenContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/StreetBuilder/Contexts/StreetsContext.h"
#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"

namespace vantor::operations {
struct RealTimeEventStartedData;
}

namespace vantor::shell {

// The root of all screen models. What belongs to no single screen happens here: the ways into an operation and back.
class GameRootContext : public GameContext {
 public:
  GameRootContext();

  // In the order in which they hear events and are updated.
  Ptr<ui::WindowUIContext> UI = AddSubContext<ui::WindowUIContext>();
  Ptr<player::PlayerStatusContext> Player = AddSubContext<player::PlayerStatusContext>();
  Ptr<constructions::MapContext> Map = AddSubContext<constructions::MapContext>();
  Ptr<streetbuilder::StreetsContext> Streets = AddSubContext<streetbuilder::StreetsContext>();
  Ptr<constructions::EducationCenterConstructionContext> EducationCenterContext =
      AddSubContext<constructions::EducationCenterConstructionContext>();
  Ptr<supplycrate::SupplyCrateContext> SupplyCrate = AddSubContext<supplycrate::SupplyCrateContext>();
  Ptr<currency::CurrencyContext> Currency = AddSubContext<currency::CurrencyContext>();
  Ptr<hints::HintContext> Hint = AddSubContext<hints::HintContext>();
  Ptr<input::BlockContext> Block = AddSubContext<input::BlockContext>();
  Ptr<supervisors::SupervisorsContext> Supervisors = AddSubContext<supervisors::SupervisorsContext>();
  Ptr<hintarrow::HintArrowContext> HintArrow = AddSubContext<hintarrow::HintArrowContext>();
  Ptr<educationcenter::EducationCenterContext> EducationCenter = AddSubContext<educationcenter::EducationCenterContext>();
  Ptr<dailyscore::DailyScoreContext> DailyScore = AddSubContext<dailyscore::DailyScoreContext>();
  Ptr<infoscreen::InfoScreenContext> InfoScreen = AddSubContext<infoscreen::InfoScreenContext>();
  Ptr<rescuebase::RescueBaseContext> RescueBase =
      AddSubContext<rescuebase::RescueBaseContext>(UI, Map, Hint, Block, Supervisors, HintArrow, Player);
  Ptr<realtimeoperations::RealTimeContext> RealTime =
      AddSubContext<realtimeoperations::RealTimeContext>(UI, Hint, Block, Supervisors, HintArrow, Player);
  Ptr<help::HelpContext> Help = AddSubContext<help::HelpContext>(Map);

  FIELDS(GameRootContext, BASE(GameContext), UI, Player, Map, Streets, EducationCenterContext, SupplyCrate, Currency, Hint, Block,
         Supervisors, HintArrow, EducationCenter, DailyScore, InfoScreen, RescueBase, RealTime, Help)

 protected:
  void SetEventListeners() override;

 private:
  void OnOperationSelected(int operationEntityId);
  void OnOperationPreStart(int operationEntityId);
  void OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data);
  void OnOperationFinished();
  void OnPlayerBalanceUpdated(int playerEntityId);
  void OnHardwareButtonBack();
};

}  // namespace vantor::shell
