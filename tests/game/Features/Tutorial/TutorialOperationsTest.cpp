#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Systems/TutorialSystem.h"
#include "tests/Support/Story.h"
#include "tests/Support/TutorialPlayer.h"

namespace vantor::test {

using tutorial::TutorialStepEvent;

// With the parameter, the player also taps, drags and presses Escape at random.
struct TutorialOperationsTest : Story, testing::WithParamInterface<bool> {
  void SetUp() override {
    if (GetParam()) TutorialPlayer::BeforeEachMove = TutorialPlayer::TouchAtRandom;
  }
  static void StartAt(int step) {
    GameDriver::StoreTutorialPlayer(step);
    GameDriver::Start();
  }
  static void PlayToDebriefing() {
    TutorialPlayer::PlayUntil([] { return Ui::IsShown("BackToHQ"); });
  }
};

TEST_P(TutorialOperationsTest, TheFirstEndsWithARestart) {
  StartAt(0);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_13);
  const Ref<tutorial::TutorialSystem> system = tutorial::TutorialSystem::Instance;
  TutorialPlayer::PlayUntil([&] { return !system; });
}

TEST_P(TutorialOperationsTest, TheSecondTeachesCallingUnitsIn) {
  StartAt(2);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep03_08_H_2);
  PlayToDebriefing();
}

TEST_P(TutorialOperationsTest, TheThirdTeachesTowing) {
  StartAt(4);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep05_04);
  PlayToDebriefing();
}

TEST_P(TutorialOperationsTest, TheForestFireTeachesTheHelicopter) {
  StartAt(6);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSFU_04);
  PlayToDebriefing();
}

TEST_P(TutorialOperationsTest, TheCrashTeachesTheShearsAndTheHelicopter) {
  StartAt(8);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSRU_04);
  PlayToDebriefing();
}

INSTANTIATE_TEST_SUITE_P(, TutorialOperationsTest, testing::Bool(), [](const auto& info) { return info.param ? "Restless" : "Obedient"; });

}  // namespace vantor::test
