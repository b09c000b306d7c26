#include "game/Features/Achievements/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Achievements/Contexts/AchievementOverviewWindowContext.h"
#include "game/Features/Achievements/Contexts/AchievementPopUpContext.h"
#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/Features/Achievements/Dummy/DummyAchievementOverviewWindowContext.h"
#include "game/Features/Achievements/Platforms/LocalPlatformAchievements.h"
#include "game/Features/Achievements/Systems/AchievementSystem.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/WindowModels.h"

namespace vantor::achievements {

static Ptr<GameWindowContext> MakeOverview(const Value&) {
  const auto window = New<AchievementOverviewWindowContext>();
  window->Achievements = shell::FindModel<AchievementsContext>();
  window->Player = shell::FindModel<player::PlayerStatusContext>();
  window->Achievements->PutCollectibleFirst();
  for (const auto& achievement : window->Achievements->Achievements) achievement->Present();  // the language may have changed
  return window;
}

void Register() {
  IPlatformAchievements::Instance = New<LocalPlatformAchievements>();
  Systems::Register<AchievementSystem>();
  Types::Register<AchievementOverviewWindowContext, AchievementPopUpContext, DummyAchievementOverviewWindowContext>();
  ui::WindowModels::Register(AchievementOverviewWindowContext::WindowId, MakeOverview);
}

}  // namespace vantor::achievements
