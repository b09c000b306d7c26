#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::constructions {
class MapContext;
}  // namespace vantor::constructions
namespace vantor::currency {
class CurrencyContext;
}
namespace vantor::dailyscore {
class DailyScoreContext;
}
namespace vantor::educationcenter {
class EducationCenterContext;
}
namespace vantor::help {
class HelpContext;
}
namespace vantor::hintarrow {
class HintArrowContext;
}
namespace vantor::hints {
class HintContext;
}
namespace vantor::infoscreen {
class InfoScreenContext;
}
namespace vantor::input {
class BlockContext;
}
namespace vantor::player {
class PlayerStatusContext;
}
namespace vantor::realtimeoperations {
class RealTimeContext;
}
namespace vantor::rescuebase {
class RescueBaseContext;
}
namespace vantor::streetbuilder {
class StreetsContext;
}
namespace vantor::supervisors {
class SupervisorsContext;
}
namespace vantor::supplycrate {
class SupplyCrateContext;
}
namespace vantor::ui {
class WindowUIContext;
}
namespace vantor::operations {
struct RealTimeEventStartedData;
struct RealTimeServerEventData;
}  // namespace vantor::operations

namespace vantor::shell {

// The root of all screen models. What belongs to no single screen happens here: the ways into an operation and back.
class GameRootContext : public GameContext {
 public:
  GameRootContext();
  ~GameRootContext() override;

  Ptr<ui::WindowUIContext> UI;
  Ptr<player::PlayerStatusContext> Player;
  Ptr<constructions::MapContext> Map;
  Ptr<streetbuilder::StreetsContext> Streets;
  Ptr<supplycrate::SupplyCrateContext> SupplyCrate;
  Ptr<currency::CurrencyContext> Currency;
  Ptr<hints::HintContext> Hint;
  Ptr<input::BlockContext> Block;
  Ptr<supervisors::SupervisorsContext> Supervisors;
  Ptr<hintarrow::HintArrowContext> HintArrow;
  Ptr<educationcenter::EducationCenterContext> EducationCenter;
  Ptr<dailyscore::DailyScoreContext> DailyScore;
  Ptr<infoscreen::InfoScreenContext> InfoScreen;
  Ptr<rescuebase::RescueBaseContext> RescueBase;
  Ptr<realtimeoperations::RealTimeContext> RealTime;
  Ptr<help::HelpContext> Help;

  Ptr<operations::RealTimeServerEventData> ServerEventData;  // the briefing checks its counters

  FIELDS_IN_SOURCE(GameRootContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnServerEventDataLoaded(const Ptr<operations::RealTimeServerEventData>& data);
  void OnOperationSelected(int operationEntityId);
  void OnOperationPreStart(int operationEntityId);
  void OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data);
  void OnOperationFinished();
  void OnPlayerBalanceUpdated(int playerEntityId);
  void OnHardwareButtonBack();
};

}  // namespace vantor::shell
