#include <chrono>
#include <csignal>
#include <iostream>
#include <thread>

#include "engine/Audio/AudioDevice.h"
#include "engine/Graphics/ParticleSystem.h"
#include "engine/Graphics/SceneView.h"
#include "engine/Input/Input.h"
#include "engine/Presentation/Presenter.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "engine/Widgets/MessageBox.h"
#include "engine/Widgets/Widgets.h"
#include "game/Camera/CameraUtils.h"
#include "game/Core/Localization.h"
#include "game/Core/StartOptions.h"
#include "game/Diagnostics/Tools/TakeScreenshot.h"
#include "game/Features/Features.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartFailure.h"

using namespace vantor;
using shell::QualityManager;
using shell::StartFailure;
using Clock = std::chrono::steady_clock;

static constexpr float frameTime = 1 / 30.f;

static volatile std::sig_atomic_t mustEnd = 0;

static bool GoesOn(int frame) {
  if (mustEnd) World::Quit();
  return !World::HasQuit() && frame < StartOptions::Current().Frames.value_or(INT_MAX);
}

// Runs as fast as possible, unless a real server is answering in real time.
static void PlayWithoutWindow() {
  bool isOnline = false;
  for (int frame = 0; GoesOn(frame); ++frame) {
    const bool hasServer = !StartOptions::Current().Server.empty();  // a stored address is only known once the game has started
    if (hasServer && !std::exchange(isOnline, true)) Time::FollowSystemClock();
    const auto next = Clock::now() + std::chrono::duration<float>(frameTime);
    World::Step(frameTime);
    if (isOnline) std::this_thread::sleep_until(next);
  }
}

static void Draw(Presenter& presenter) {
  static DrawList widgets;
  widgets.Clear();
  Widgets::Paint(widgets);
  ParticleSystem::DrawnShare = QualityManager::GetParticleShare();
  auto scene = SceneView::Collect();
  scene.Light.Shadows &= QualityManager::GetSetting().Shadows;
  scene.SmoothEdges = QualityManager::GetSetting().SmoothEdges;
  if (QualityManager::GetLevel() <= shell::QualityLevel::Low) scene.Grading = glm::mat4(1);
  scene.Resolution = QualityManager::GetSceneResolution();
  presenter.Draw(scene, widgets);
}

static void PlayInWindow() {
  AudioDevice::Get().Open();
  World::Step(0);  // begins the music, so that it is ready when the window is
  const auto& options = StartOptions::Current();
  Presenter presenter({.Size = options.Size});
  diagnostics::TakeScreenshot::SaveScreen = [&](const std::string& path, int sizeFactor) {
    auto scene = SceneView::Collect();
    scene.Resolution = static_cast<float>(sizeFactor);
    presenter.Draw(scene, {});
    Presenter::Save(presenter.CaptureScene(), path);
  };
  camera::CameraUtils::DrawnScene = [&] { return presenter.CaptureScene(); };
  Time::FollowSystemClock();
  std::signal(SIGPIPE, SIG_IGN);  // play outlives whoever reads the console

  bool isFullscreen = false;
  auto last = Clock::now();
  for (int frame = 0; GoesOn(frame); ++frame) {
    if (QualityManager::HasFrameLimit) std::this_thread::sleep_until(last + std::chrono::duration<float>(frameTime));
    const auto now = Clock::now();
    const float passed = std::chrono::duration<float>(now - last).count();
    last = now;
    Input::Feed(presenter.PollInput());
    World::Step(std::min(passed, .25f), [&] { Draw(presenter); });  // a long hitch must not make the game jump ahead
    if (Input::IsKeyPressed("F10")) presenter.SetFullscreen(isFullscreen = !isFullscreen);
  }
  camera::CameraUtils::DrawnScene = nullptr;
  diagnostics::TakeScreenshot::SaveScreen = nullptr;
  if (!options.Screenshot.empty()) presenter.Save(presenter.CaptureScreen(), options.Screenshot);
}

// The last game still saves and sends for some seconds after its window has closed.
static bool WaitForLastGame() {
  for (int attempt = 0; attempt < 50; ++attempt) {
    if (Files::Persistent().Lock()) return true;
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
  }
  return false;
}

static void Play() {
  const auto& options = StartOptions::Current();
  if (!WaitForLastGame()) throw Error(core::Localization::Get("Error.AlreadyRunning"));
  if (options.Reset) Files::Persistent().Clear();
  for (const int end : {SIGINT, SIGTERM, SIGHUP}) std::signal(end, [](int) { mustEnd = 1; });

  RegisterFeatures();
  if (!World::LoadNow(shell::SceneManager::FirstScene, LoadMode::Single)) throw Error(StartFailure::DescribeDamage());
  options.Headless ? PlayWithoutWindow() : PlayInWindow();
  World::Clear();
  try {
    Preferences::Save();
  } catch (const std::exception& error) {
    Console::Error(error.what());
  }
}

// In the game's own window, because many desktops have no tool that shows messages.
static void ShowFailure(const std::string& reason) try {
  if (!Types::Find("MessageBox")) RegisterFeatures();
  World::Clear();
  Presenter presenter({.Size = StartOptions::Current().Size});
  MessageBox::Show("Error.Title", reason, &World::Quit);
  while (!World::HasQuit() && !mustEnd) {
    std::this_thread::sleep_for(std::chrono::duration<float>(frameTime));
    Input::Feed(presenter.PollInput());
    World::Step(frameTime, [&] { Draw(presenter); });
  }
} catch (const std::exception&) {  // perhaps the window is what fails
  Presenter::ShowFatalError(reason);
}

static int Fail(const std::string& reason, bool needsDialog) {
  std::cerr << reason << '\n';
  const auto& options = StartOptions::Current();
  const bool isAttended = !options.Headless && !options.Frames;
  if (needsDialog && isAttended) ShowFailure(reason);
  return 1;
}

int main(int count, char** arguments) {
  try {
    StartOptions::Current() = StartOptions::Read({arguments + 1, arguments + count});
  } catch (const Error& error) {
    return Fail(error.what(), false);
  }
  if (StartOptions::Current().Help) {
    std::cout << StartOptions::HelpText;
    return 0;
  }
  try {
    Play();
  } catch (const std::exception& error) {
    return Fail(error.what(), true);
  }
  return StartFailure::Reason.empty() ? 0 : Fail(StartFailure::Reason, !StartFailure::WasShown);
}
