#include <chrono>
#include <csignal>
#include <iostream>
#include <thread>

#include "engine/Audio/AudioDevice.h"
#include "engine/Graphics/SceneView.h"
#include "engine/Input/Input.h"
#include "engine/Presentation/Presenter.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "engine/Widgets/Widgets.h"
#include "game/Camera/CameraUtils.h"
#include "game/Features/Features.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartOptions.h"

using namespace vantor;
using shell::QualityManager;
using shell::StartOptions;

static constexpr float frameTime = 1 / 30.f;

static volatile std::sig_atomic_t mustEnd = 0;

static bool GoesOn(int frame) {
  if (mustEnd) World::Quit();
  return !World::HasQuit() && frame < StartOptions::Current().Frames.value_or(INT_MAX);
}

static void PlayWithoutWindow() {
  for (int frame = 0; GoesOn(frame); ++frame) {
    World::Step(frameTime);
    Preferences::Save();
  }
}

static void Draw(Presenter& presenter) {
  static DrawList widgets;
  widgets.Clear();
  Widgets::Paint(widgets);
  auto scene = SceneView::Collect();
  scene.Light.Shadows &= QualityManager::GetSetting().Shadows;
  scene.SmoothEdges = QualityManager::GetSetting().SmoothEdges;
  scene.Resolution = QualityManager::GetResolutionFactor();
  presenter.Draw(scene, widgets);
}

static void PlayInWindow() {
  using Clock = std::chrono::steady_clock;
  const auto& options = StartOptions::Current();
  Presenter presenter({.Size = options.Size});
  camera::CameraUtils::DrawnScene = [&] { return presenter.CaptureScene(); };
  AudioDevice::Get().Open();
  Time::FollowSystemClock();

  bool isFullscreen = false;
  auto last = Clock::now();
  for (int frame = 0; GoesOn(frame); ++frame) {
    if (QualityManager::HasFrameLimit) std::this_thread::sleep_until(last + std::chrono::duration<float>(frameTime));
    const auto now = Clock::now();
    const float passed = std::chrono::duration<float>(now - last).count();
    last = now;
    Input::Feed(presenter.PollInput());
    World::Step(std::min(passed, .25f), [&] { Draw(presenter); });  // after a hitch play goes on where it was
    if (Input::IsKeyPressed("F10")) presenter.SetFullscreen(isFullscreen = !isFullscreen);
    Preferences::Save();
  }
  camera::CameraUtils::DrawnScene = nullptr;
  if (!options.Screenshot.empty()) presenter.Save(presenter.CaptureScreen(), options.Screenshot);
}

int main(int count, char** arguments) try {
  auto& options = StartOptions::Current();
  options = StartOptions::Read({arguments + 1, arguments + count});
  if (options.Help) {
    std::cout << StartOptions::HelpText;
    return 0;
  }
  if (options.Reset) std::filesystem::remove_all(Files::Persistent().GetRoot());
  std::signal(SIGINT, [](int) { mustEnd = 1; });
  std::signal(SIGTERM, [](int) { mustEnd = 1; });

  RegisterFeatures();
  World::Load(shell::SceneManager::FirstScene, LoadMode::Single);
  options.Headless ? PlayWithoutWindow() : PlayInWindow();
  World::Clear();
  Preferences::Save();
  return 0;
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
