#include "game/Features/Options/Register.h"

#include "game/Features/Options/Contexts/GameLanguageContext.h"
#include "game/Features/Options/Contexts/GameOptionsRootContext.h"
#include "game/Features/Options/Contexts/GameOptionsWindowContext.h"
#include "game/Features/Options/Contexts/SeparateLoginContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/WindowModels.h"

namespace vantor::options {

static Ptr<GameWindowContext> MakeOptionsWindow(const Value&) {
  return New<GameOptionsWindowContext>(shell::FindModel<GameOptionsRootContext>());
}

void Register() {
  Types::Register<GameLanguageContext, GameOptionsWindowContext, SeparateLoginContext>();
  ui::WindowModels::Register(GameOptionsWindowContext::WindowId, MakeOptionsWindow);
}

}  // namespace vantor::options
