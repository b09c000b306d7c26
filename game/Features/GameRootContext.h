#pragma once
#include "game/Features/Hud/HudContext.h"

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

namespace vantor {

// The root of all screen models. Scenes and templates bind to it; a feature finds another's model with shell::FindModel.
class GameRootContext : public hud::HudContext {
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

  FIELDS_IN_SOURCE(GameRootContext)
};

}  // namespace vantor
