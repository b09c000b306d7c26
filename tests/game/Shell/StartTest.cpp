#include "engine/Scene/World.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "tests/Support/Play.h"

namespace vantor::shell {

using test::Play;

static const LoadingScreenContext& Screen() { return *SceneManager::Instance->LoadingScreenManager->LoadingScreen; }

TEST(StartTest, TheProgramReachesTheHqBehindTheLoadingScreen) {
  Play::Start();
  Play::Until([] { return SceneManager::Instance && SceneManager::Instance->LoadingScreenManager->IsShown(); });
  EXPECT_EQ(Screen().LoadingProgress, 0);
  float last = 0;
  Play::Until([&] {
    EXPECT_GE(Screen().LoadingProgress, last);
    last = Screen().LoadingProgress;
    return LoadingSystem::IsHQLoaded;
  });
  Play::ReachHq();
  EXPECT_EQ(Screen().LoadingProgress, 1);
  EXPECT_FALSE(WindowManager::Instance->IsWindowAlreadyOpen("LoadingScreen"));
}

// Nothing of the old run survives, and the new one gets as far.
TEST(StartTest, ARestartBeginsAnewInTheSameProcess) {
  Play::Start();
  Play::ReachHq();
  const Ref<core::Game> firstGame = GameBehaviour::Instance->GetGame();
  const Ref<GameRootContext> firstRoot = GameContextBehaviour::Instance->GetGameRootContext();
  const Ref<SceneManager> firstManager = SceneManager::Instance;
  const auto countObjects = [] { return World::FindAll<Behaviour>(true).size(); };
  const auto objects = countObjects();

  SceneManager::Instance->RestartGame();
  Play::Step(2);
  EXPECT_FALSE(LoadingSystem::IsHQLoaded);
  EXPECT_FALSE(firstManager);
  EXPECT_FALSE(firstGame);
  EXPECT_FALSE(firstRoot);

  Play::Until([] { return bool(SceneManager::Instance); });
  Play::ReachHq();
  EXPECT_EQ(countObjects(), objects);
}

}  // namespace vantor::shell
