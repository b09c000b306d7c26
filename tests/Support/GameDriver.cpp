#include "tests/Support/GameDriver.h"

#include <gtest/gtest.h>

#include "engine/Binding/BoundPath.h"
#include "engine/Core/TextValue.h"
#include "engine/Graphics/Camera.h"
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "engine/Widgets/Tween.h"
#include "engine/Widgets/Widgets.h"
#include "game/Backend/IServerBackend.h"
#include "game/Core/Game.h"
#include "game/Core/Localization.h"
#include "game/Core/PerGame.h"
#include "game/Core/Random.h"
#include "game/Features/Features.h"
#include "game/Shell/ApplicationPauseBehavior.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Screen.h"
#include "tests/Support/TemporaryFolder.h"
#include "tests/Support/TextCheck.h"

namespace vantor::test {

namespace fs = std::filesystem;
using shell::SceneManager;

// A new account takes the device's language, whatever was chosen before.
static void SpeakLanguage(const std::string& language) {
  Device::Current().Language = FromText<SystemLanguage>(language);
  Localization::SetLanguage(language);
}

void GameDriver::BeginOnce() {
  static bool hasBegun = false;
  if (std::exchange(hasBegun, true)) return;
  Time::SetUtc(1'780'000'000'000);
  core::Random::Seed(1);
  FailOnLoggedFaults();
  if (!Preferences::Has(shell::IntroVideoContext::ShownPreference)) Preferences::Set(shell::IntroVideoContext::ShownPreference, 1);
  Screen::SetUp();
  if (const char* language = std::getenv("VANTOR_LANGUAGE")) SpeakLanguage(language);
  RegisterFeatures();
  if (std::getenv("VANTOR_TEST_SERVER")) static const GameServer server;
}

void GameDriver::Start() {
  BeginOnce();
  World::Load(SceneManager::FirstScene, LoadMode::Single);
  Step();
}

void GameDriver::ReachHq() {
  Until([] {
    return SceneManager::Instance && shell::LoadingSystem::IsHQLoaded && !SceneManager::Instance->LoadingScreenManager->IsShown() &&
           (Ui::IsShown("HUD_HQ") || IsOpen("DailyScore")) && !Read("Block.WholeBlockActive").As<bool>();
  });
}

// Whatever outlives its game is lost memory, and more of it after each restart.
struct EndingGame {
  const Ref<core::Game> Game = core::Game::Current;
  const Ref<backend::IBackend> Backend = backend::GetBackend();

  ~EndingGame() {
    EXPECT_FALSE(Game) << "Somebody keeps the game that has ended.";
    EXPECT_FALSE(Backend) << "Somebody keeps the backend of the game that has ended.";
  }
};

void GameDriver::Restart() {
  const EndingGame ending;
  const Ref<SceneManager> old = SceneManager::Instance;
  old->RestartGame();
  Until([&] { return !old && SceneManager::Instance; });
}

// Anything that the dying objects write is rolled back.
void GameDriver::Kill() {
  const EndingGame ending;
  const TemporaryFolder copy;
  const auto& stored = Files::Persistent().GetRoot();
  fs::create_directories(stored);
  fs::copy(stored, copy.Path, fs::copy_options::recursive);
  World::Clear();
  core::ResetPerGameState();
  fs::remove_all(stored);
  fs::copy(copy.Path, stored, fs::copy_options::recursive);
  Preferences::Load();
}

void GameDriver::PutAside(int64_t seconds) {
  Input::Feed({.Notices = {WindowNotice::Paused}});
  Step();
  MoveClock(seconds);
  Input::Feed({.Notices = {WindowNotice::Resumed}});
  Step(3);
  Until([] { return bool(SceneManager::Instance); });
}

void GameDriver::Step(int frames) {
  for (int i = 0; i < frames; ++i) Ui::Step();
}

void GameDriver::Until(const std::function<bool()>& condition, int mostFrames, Caller caller) {
  for (int i = 0; i < mostFrames && !condition(); ++i) Step();
  if (!condition()) throw InvalidOperationError(ToText(caller) + ": this does not come about.");
}

static bool IsAnimating() {
  const auto& windows = shell::WindowManager::Instance;
  if (windows && !std::ranges::all_of(windows->GetWindows(), [](const auto& window) { return window->Loaded; })) return true;
  const auto isPlaying = [](const Ptr<Tween>& tween) {
    return tween->IsActive() && tween->IsPlaying() && tween->Loop == TweenLoop::Once && (!tween->Scaled || Time::GetScale() > 0);
  };
  return std::ranges::any_of(World::FindAll<Tween>(), isPlaying) || Ui::IsShown("ClickWall");
}

static bool IsAsking() {
  const auto backend = As<backend::IServerBackend>(GetBackend());
  return backend && backend->IsWaiting();
}

static glm::vec3 GetCameraPosition() {
  const auto camera = Camera::GetMain();
  return camera ? camera->GetObject().GetPosition() : glm::vec3(0);
}

void GameDriver::Settle() {
  constexpr int restingFrames = 12, mostFrames = 150;  // some windows close a moment after their animation
  for (int frame = 0, resting = 0; frame < mostFrames && resting < restingFrames; ++frame) {
    const auto before = GetCameraPosition();
    Step();
    resting = IsAsking() || IsAnimating() || glm::distance(before, GetCameraPosition()) > .01f ? 0 : resting + 1;
  }
}

void GameDriver::Picture(const std::string& name) {
  Screen::Save(name);
  Proofread();
}

void GameDriver::Proofread() {
  for (const auto& fault : TextCheck::Run()) ADD_FAILURE() << "TEXT: " << fault;
}

bool GameDriver::IsOpen(std::string_view windowId) { return shell::WindowManager::Instance->IsWindowAlreadyOpen(windowId); }

std::string GameDriver::ListWindows() {
  std::string list = "Open windows:";
  for (const auto& window : shell::WindowManager::Instance->GetWindows()) list += " " + window->WindowId;
  return list;
}

void GameDriver::MoveClock(int64_t seconds) {
  for (int frame = 0; frame < 100 && IsAsking(); ++frame) Step();  // an answer across the jump would upset the server's time
  // In steps that don't look like a device that was asleep.
  for (const int64_t target = Time::UtcMilliseconds() + seconds * 1000; Time::UtcMilliseconds() < target;) {
    Time::SetUtc(std::min(target, Time::UtcMilliseconds() + 60'000));
    if (const auto& watch = shell::ApplicationPauseBehavior::Instance) watch->OnUpdate();
  }
}

void GameDriver::TapGround(glm::vec3 place) {
  for (; IsOpen("AchievementPopUp"); Settle()) Ui::Tap("AchievementPopUp/Card/Close");  // it may lie over the place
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
