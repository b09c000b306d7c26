#include "tests/Support/GameDriver.h"

#include "engine/Binding/BoundPath.h"
#include "engine/Graphics/Camera.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "engine/Widgets/Widgets.h"
#include "game/Core/Random.h"
#include "game/Features/Features.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::test {

namespace fs = std::filesystem;
using shell::SceneManager;

static void BeginOnce() {
  static bool hasBegun = false;
  if (std::exchange(hasBegun, true)) return;
  Time::SetUtc(1'780'000'000'000);
  core::Random::Seed(1);
  RegisterFeatures();
  if (std::getenv("VANTOR_TEST_SERVER")) static const tests::GameServer server;
}

void GameDriver::Start() {
  BeginOnce();
  World::Load(SceneManager::FirstScene, LoadMode::Single);
  Step();
}

void GameDriver::ReachHq() {
  Until([] {
    return SceneManager::Instance && shell::LoadingSystem::IsHQLoaded && !SceneManager::Instance->LoadingScreenManager->IsShown() &&
           Ui::IsShown("HUD_HQ") && !Read("Block.WholeBlockActive").As<bool>();
  });
}

void GameDriver::Restart() {
  const Ref<SceneManager> old = SceneManager::Instance;
  old->RestartGame();
  Until([&] { return !old && SceneManager::Instance; });
}

// What the dying objects write is taken back.
void GameDriver::Kill() {
  const TemporaryFolder copy;
  const auto& stored = Files::Persistent().GetRoot();
  fs::create_directories(stored);
  fs::copy(stored, copy.Path, fs::copy_options::recursive);
  World::Clear();
  ResetFeatures();
  fs::remove_all(stored);
  fs::copy(copy.Path, stored, fs::copy_options::recursive);
  Preferences::Load();
}

void GameDriver::Step(int frames) {
  for (int i = 0; i < frames; ++i) {
    Ui::Step();
    Preferences::Save();
  }
}

void GameDriver::Until(const std::function<bool()>& condition, int mostFrames) {
  for (int i = 0; i < mostFrames && !condition(); ++i) Step();
  if (!condition()) throw InvalidOperationError("This does not come about.");
}

void GameDriver::TapGround(glm::vec3 place) {
  const auto camera = Camera::GetMain();
  const auto shown = camera ? camera->ToScreen(place) : std::nullopt;
  const glm::vec2 point = shown.value_or(glm::vec3(-1));
  if (point != glm::clamp(point, glm::vec2(0), Widgets::GetScreenSize())) throw InvalidOperationError("This place is not in the picture.");
  if (const auto widget = Widgets::Find(point))
    throw InvalidOperationError("This place is covered by " + widget->GetObject().GetPath() + ".");
  Ui::Tap(point);
}

Value GameDriver::Read(const std::string& path, std::string_view windowId) {
  const auto bound = New<BoundPath>();
  if (windowId.empty())
    bound->Bind(shell::GameContextBehaviour::Instance->GetGameRootContext(), path, {});
  else
    bound->Bind(shell::WindowManager::Instance->GetWindow(windowId)->Context, path, {});
  if (!bound->GetFault().empty()) throw KeyNotFoundError(bound->GetFault());
  return bound->GetValue();
}

}  // namespace vantor::test
