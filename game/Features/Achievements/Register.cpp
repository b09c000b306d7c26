#include "game/Features/Achievements/Register.h"

#include "game/Features/Achievements/Contexts/AchievementOverviewWindowContext.h"
#include "game/Features/Achievements/Contexts/AchievementPopUpContext.h"
#include "game/Features/Achievements/Systems/AchievementSystem.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameRootContext.h"
#include "game/Shell/Systems.h"
#include "game/UI/WindowModels.h"

namespace vantor::achievements {

static Ptr<GameWindowContext> MakeOverview(const Ptr<shell::GameRootContext>& root, const Value&) {
  const auto window = New<AchievementOverviewWindowContext>();
  window->Achievements = root->RescueBase->Achievements;
  window->Achievements->Refresh();
  return window;
}

void Register() {
  Systems::Register<AchievementSystem>();
  Types::Register<AchievementOverviewWindowContext, AchievementPopUpContext>();
  ui::WindowModels::Register(AchievementOverviewWindowContext::WindowId, MakeOverview);
}

}  // namespace vantor::achievements
