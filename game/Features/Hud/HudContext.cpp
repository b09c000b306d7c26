#include "game/Features/Hud/HudContext.h"

#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"
#include "game/Input/BlockContext.h"
#include "game/UI/Contexts/WindowUIContext.h"

namespace vantor::hud {

FIELDS_OF(HudContext, BASE(GameContext), UI, Hint, Block, Supervisors, HintArrow, Player)

HudContext::HudContext()
    : UI(New<ui::WindowUIContext>()),
      Hint(New<hints::HintContext>()),
      Block(New<input::BlockContext>()),
      Supervisors(New<supervisors::SupervisorsContext>()),
      HintArrow(New<hintarrow::HintArrowContext>()),
      Player(New<player::PlayerStatusContext>()) {}

HudContext::HudContext(const HudContext* root)
    : UI(root->UI),
      Hint(root->Hint),
      Block(root->Block),
      Supervisors(root->Supervisors),
      HintArrow(root->HintArrow),
      Player(root->Player) {}

HudContext::~HudContext() = default;

}  // namespace vantor::hud
