#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::supervisors {

// The figure that talks to the player.
class SupervisorsContext : public GameContext {
 public:
  Property<std::string> HintText;
  Property<bool> ShowActiveSupervisors, ShowActiveSupervisorsSmall;
  Property<bool> SkipEnabled;
  Property<bool> RTERunning, XmasSupervisor{true}, FirstStartAfterAccountUpdate;
  FIELDS(SupervisorsContext, BASE(GameContext), HintText, ShowActiveSupervisors, ShowActiveSupervisorsSmall, SkipEnabled, RTERunning,
         XmasSupervisor, FirstStartAfterAccountUpdate)
};

}  // namespace vantor::supervisors
