#include "engine/Scene/World.h"
#include "game/Core/Game.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/Quality/BenchmarkSystem.h"
#include "game/Shell/Quality/QualityManager.h"

namespace vantor::shell {

struct Answer : Object {
  int Count = 0;
  void OnFinished() { ++Count; }
};

// Plays a device with a speed at the full resolution and another one at the lower. Returns the frames that were measured.
static int RunBenchmark(float fullSpeed, float lowSpeed) {
  auto game = New<core::Game>();
  game->AddSystem<BenchmarkSystem>();
  game->StartGame();
  const auto answer = New<Answer>();
  game->EventManager->RegisterListener({BenchmarkEvents::BenchmarkFinished, answer.Get(), &Answer::OnFinished});
  game->EventManager->FireImmediately(BenchmarkEvents::StartBenchmark);
  int frames = 0;
  for (; answer->Count == 0 && frames < 1000; ++frames) {
    World::Step(1 / (QualityManager::GetResolutionFactor() < 1 ? lowSpeed : fullSpeed));
    game->Update(Time::FrameTime());
  }
  EXPECT_EQ(answer->Count, 1);
  EXPECT_TRUE(QualityManager::HasFrameLimit);
  game->DestroyGame();
  return frames;
}

TEST(BenchmarkSystemTest, AFastDeviceKeepsTheFullResolution) {
  EXPECT_EQ(RunBenchmark(40, 50), 60);
  EXPECT_EQ(QualityManager::GetResolutionFactor(), 1);
  EXPECT_EQ(RunBenchmark(20, 50), 0);  // measured once and for all
}

TEST(BenchmarkSystemTest, ASlowDeviceGetsALowerOneIfThatHelps) {
  EXPECT_EQ(RunBenchmark(25, 32), 120);
  EXPECT_FLOAT_EQ(QualityManager::GetResolutionFactor(), .8f);
}

TEST(BenchmarkSystemTest, ASlowDeviceKeepsTheFullOneIfTheLowerHardlyHelps) {
  EXPECT_EQ(RunBenchmark(30, 33), 120);
  EXPECT_EQ(QualityManager::GetResolutionFactor(), 1);
}

TEST(BenchmarkSystemTest, AVerySlowDeviceIsJudgedByFewerFramesSoThatThePlayerDoesNotWait) {
  EXPECT_EQ(RunBenchmark(4, 8), 10 + 20);
  EXPECT_FLOAT_EQ(QualityManager::GetResolutionFactor(), .8f);
}

}  // namespace vantor::shell
