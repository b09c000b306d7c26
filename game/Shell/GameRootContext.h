#pragma once
#include "game/Shell/HudContext.h"

namespace vantor::constructions {
class MapContext;
}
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
namespace vantor::infoscreen {
class InfoScreenContext;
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
namespace vantor::supplycrate {
class SupplyCrateContext;
}
namespace vantor::operations {
struct RealTimeEventStartedData;
struct RealTimeServerEventData;
}  // namespace vantor::operations

namespace vantor::shell {

// The root of all screen models. It also handles what belongs to no single screen: entering and leaving operations.
class GameRootContext : public HudContext {
 public:
  GameRootContext();
  ~GameRootContext() override;

  Ptr<constructions::MapContext> Map;
  Ptr<streetbuilder::StreetsContext> Streets;
  Ptr<supplycrate::SupplyCrateContext> SupplyCrate;
  Ptr<currency::CurrencyContext> Currency;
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
