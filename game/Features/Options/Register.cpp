#include "game/Features/Options/Register.h"

#include "game/Features/Options/Contexts/GameLanguageContext.h"
#include "game/Features/Options/Contexts/GameOptionsWindowContext.h"
#include "game/Features/Options/Contexts/SeparateLoginContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameRootContext.h"
#include "game/UI/WindowModels.h"

namespace vantor::options {

static Ptr<GameWindowContext> MakeOptionsWindow(const Ptr<shell::GameRootContext>& root, const Value&) {
  return New<GameOptionsWindowContext>(root->RescueBase->Options);
}

void Register() {
  Types::Register<GameLanguageContext, GameOptionsWindowContext, SeparateLoginContext>();
  ui::WindowModels::Register(GameOptionsWindowContext::WindowId, MakeOptionsWindow);
}

}  // namespace vantor::options
