#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::hintarrow {
class HintArrowContext;
}
namespace vantor::hints {
class HintContext;
}
namespace vantor::input {
class BlockContext;
}
namespace vantor::player {
class PlayerStatusContext;
}
namespace vantor::supervisors {
class SupervisorsContext;
}
namespace vantor::ui {
class WindowUIContext;
}

namespace vantor::hud {

// The models that every HUD binds to. The root context creates and updates them; the HQ's and the operation's screens share the root's.
class HudContext : public GameContext {
 public:
  static constexpr const char* HudBlockId = "HUD_Blocked";
  static constexpr const char* HudHintArrowId = "HUD_HintArrow";
  static constexpr const char* HUDSupervisorId = "HUD_Supervisor";

  HudContext();
  explicit HudContext(const HudContext* root);
  ~HudContext() override;

  Ptr<ui::WindowUIContext> UI;
  Ptr<hints::HintContext> Hint;
  Ptr<input::BlockContext> Block;
  Ptr<supervisors::SupervisorsContext> Supervisors;
  Ptr<hintarrow::HintArrowContext> HintArrow;
  Ptr<player::PlayerStatusContext> Player;

  FIELDS_IN_SOURCE(HudContext)
};

}  // namespace vantor::hud
