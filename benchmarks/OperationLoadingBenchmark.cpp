#include <benchmark/benchmark.h>
#include <unistd.h>

#include <fstream>

#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Features.h"
#include "game/Features/Operations/Contexts/OperationMapWindowContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/GameRootContext.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor {

namespace {

namespace fs = std::filesystem;
using operations::RealTimeOperationAction;
using realtimeoperations::GameSession;

constexpr float FrameSeconds = 1 / 30.f;

// The whole game, with a new player in the HQ.
class PlayedGame {
 public:
  PlayedGame() {
    fs::remove_all(folder);
    fs::create_directories(folder);
    Files::Persistent() = Files(folder);
    backend::mock::MockServer::NewPlayersGetTutorial = false;
    RegisterFeatures();
    World::Clear();
    ResetFeatures();
    World::Load(shell::SceneManager::FirstScene, LoadMode::Single);
    StepUntil([] { return shell::LoadingSystem::IsHQLoaded && !Screens()->IsShown(); });
  }
  ~PlayedGame() {
    World::Clear();
    fs::remove_all(folder);
  }

  void Start(const std::string& eventId) const {
    ui::GameWindowContext::GetEventManager()->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, eventId);
    StepUntil([] { return GameSession::Instance().GetOperation() && !Screens()->LoadingScreen->IgnoreTouch; });
    Screens()->LoadingScreen->Touch();
    StepUntil([] { return !Screens()->IsShown(); });
  }
  void GiveUp() const {
    ui::GameWindowContext::GetEventManager()->QueueEvent(RealTimeOperationAction::CancelRealTimeOperation);
    StepUntil([] { return !GameSession::Instance().GetOperation() && Screens()->IsShown() && !Screens()->LoadingScreen->IgnoreTouch; });
    Screens()->LoadingScreen->BackToHq();
    StepUntil([] { return !Screens()->IsShown(); });
  }
  static void StepUntil(const std::function<bool()>& isDone) {
    constexpr int mostFrames = 10000;
    for (int frame = 0; !isDone(); ++frame) {
      if (frame == mostFrames) throw InvalidOperationError("The game does not get on.");
      World::Step(FrameSeconds);
    }
  }

 private:
  static Ptr<shell::LoadingScreenManager> Screens() { return shell::SceneManager::Instance->LoadingScreenManager; }

  fs::path folder = fs::temp_directory_path() / "vantor-operation-benchmark";
};

double GetResidentMegabytes() {
  double size = 0, pages = 0;
  std::ifstream("/proc/self/statm") >> size >> pages;
  return pages * static_cast<double>(getpagesize()) / (1 << 20);
}

// Also reports how much the program's memory has grown from the second operation to the last.
void LoadingOfAnOperation(benchmark::State& state) {
  const PlayedGame game;
  std::vector<double> megabytes;
  for (auto _ : state) {
    game.Start("001_E");
    state.PauseTiming();
    game.GiveUp();
    megabytes.push_back(GetResidentMegabytes());
    state.ResumeTiming();
  }
  state.counters["Megabytes"] = megabytes.back();
  state.counters["Growth"] = megabytes.back() - megabytes[1];
}
BENCHMARK(LoadingOfAnOperation)->Unit(benchmark::kMillisecond)->Iterations(20);

// From the HUD's command until the map's window is loaded and has run for a frame.
void OpeningOfTheOperationMap(benchmark::State& state) {
  const PlayedGame game;
  const auto hud = shell::GameContextBehaviour::Instance->GetGameRootContext()->RescueBase->UI;
  const auto getWindow = [] { return shell::WindowManager::Instance->GetWindow(operations::OperationMapWindowContext::WindowId); };
  for (auto _ : state) {
    hud->OpenOperationMap();
    PlayedGame::StepUntil([&] { return getWindow() && getWindow()->Loaded; });
    World::Step(FrameSeconds);
    state.PauseTiming();
    As<operations::OperationMapWindowContext>(getWindow()->Context)->OnClose();
    for (int frame = 0; frame < 30; ++frame) World::Step(FrameSeconds);
    state.ResumeTiming();
  }
}
BENCHMARK(OpeningOfTheOperationMap)->Unit(benchmark::kMillisecond)->Iterations(1)->Name("FirstOpeningOfTheOperationMap");
BENCHMARK(OpeningOfTheOperationMap)->Unit(benchmark::kMillisecond)->Iterations(20);

}  // namespace

}  // namespace vantor
