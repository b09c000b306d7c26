#include "game/Features/DailyScore/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/DailyScore/Contexts/DailyScoreContext.h"
#include "game/Features/DailyScore/Contexts/DailyScoreWindowContext.h"
#include "game/Features/DailyScore/Systems/DailyScoreSystem.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/WindowModels.h"

namespace vantor::dailyscore {

static Ptr<GameWindowContext> MakeDailyScoreWindow(const Value&) {
  return New<DailyScoreWindowContext>(shell::FindModel<DailyScoreContext>());
}

void Register() {
  Systems::Register<DailyScoreSystem>();
  Types::Register<DailyScoreWindowContext>();
  ui::WindowModels::Register(DailyScoreWindowContext::SceneId, MakeDailyScoreWindow);
}

}  // namespace vantor::dailyscore
