/*
 * Starts the game and moves it on frame by frame under the test's control. Start must come first,
 * because the other methods step the scene it loads.
 */
#include "tests/Support/Play.h"

#include "engine/Scene/World.h"
#include "game/Features/Features.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"

namespace vantor::test {

void Play::Start() {
  RegisterFeatures();
  World::Load(shell::SceneManager::FirstScene, LoadMode::Single);
  Step();
}

void Play::ReachHq() {
  Until([] { return shell::LoadingSystem::IsHQLoaded && !shell::SceneManager::Instance->LoadingScreenManager->IsShown(); });
}

void Play::Step(int frames) {
  // Every frame lasts a thirtieth of a second of game time, so the default limit of 3000 frames in
  // Until is 100 s.
  for (int i = 0; i < frames; ++i) World::Step(1 / 30.f);
}

void Play::Until(const std::function<bool()>& condition, int mostFrames) {
  for (int i = 0; i < mostFrames && !condition(); ++i) Step();
  // Checked once more, so that a condition met by the very last step still counts.
  if (!condition()) throw InvalidOperationError("This does not come about.");
}

}  // namespace vantor::test
