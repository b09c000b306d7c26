/*
 * Measures operations as a player meets them: loading one, visiting each site, running and drawing
 * frames, and opening the map. PlayedGame brings a new player into the HQ and then drives the game
 * through its own events and loading screens. A request only takes effect as frames go by, so each
 * one is followed by StepUntil with a condition that tells when the next input is possible.
 * Benchmarks that repeat an operation must give it up before they start the next, and they pause
 * the timer for that.
 */
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <fstream>

#include "engine/Graphics/SceneView.h"
#include "engine/Presentation/Presenter.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "engine/Widgets/Widgets.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Core/PerGame.h"
#include "game/Features/Features.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Operations/Contexts/OperationMapWindowContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/GameWindowContext.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor {

namespace {

namespace fs = std::filesystem;
using operations::RealTimeOperationAction;
using realtimeoperations::GameSession;

constexpr float FrameSeconds = 1 / 30.f;

// The largest event of each site.
constexpr std::array SiteEvents{"005_E", "006_E", "007_E", "106_E", "110_E", "116_E", "117_E", "123_E", "130_E",
                                "131_E", "133_E", "145_E", "146_E", "151_E", "152_E", "163_E", "169_E"};

// The whole game, with a new player in the HQ.
class PlayedGame {
 public:
  // The persistent files are redirected to an empty folder before the preferences are loaded and
  // the first scene starts, so that the game finds no earlier player. The constructor returns only
  // when the HQ is loaded and the loading screen has gone, which is the state that Start expects.
  PlayedGame() {
    fs::remove_all(folder);
    fs::create_directories(folder);
    Files::Persistent() = Files(folder);
    Preferences::Load();  // forgets an earlier benchmark's player
    backend::mock::MockServer::NewPlayersGetTutorial = false;
    RegisterFeatures();
    World::Clear();
    core::ResetPerGameState();
    World::Load(shell::SceneManager::FirstScene, LoadMode::Single);
    StepUntil([] { return shell::LoadingSystem::IsHQLoaded && !Screens()->IsShown(); });
  }
  // The World is cleared before the folder is deleted, so that no scene object is left that could
  // still use the files.
  ~PlayedGame() {
    World::Clear();
    fs::remove_all(folder);
  }

  // Works in three stages: request the operation, wait until it exists and the loading screen
  // accepts a touch, then touch it and wait until it has gone. A touch sent earlier would meet a
  // screen that still ignores it. For "001_E" the event carries the text "start 001_E 1".
  void Start(const std::string& eventId) const {
    ui::GameWindowContext::GetEventManager()->QueueEvent(RealTimeOperationAction::StartRealTimeOperationAtLevel, "start " + eventId + " 1");
    StepUntil([] { return GameSession::Instance().Operation && !Screens()->LoadingScreen->IgnoreTouch; });
    realtimeoperations::OperationLoadingContext::Get().OnTouch();
    StepUntil([] { return !Screens()->IsShown(); });
  }
  // Game time, not real time: 20 seconds are about 600 steps of 1/30 s, run as fast as the machine
  // allows.
  void CallUnitsAndWait(float seconds) const {
    shell::FindModel<realtimeoperations::OperationAlertingContext>()->OnFastAlarmButtonPressed();
    for (float time = 0; time < seconds; time += FrameSeconds) World::Step(FrameSeconds);
  }
  // The counterpart of Start. The loading screen comes up again once the operation has gone, and
  // it must accept a touch before the way back to the HQ can be taken. On return the next Start is
  // possible.
  void GiveUp() const {
    ui::GameWindowContext::GetEventManager()->QueueEvent(RealTimeOperationAction::CancelRealTimeOperation);
    StepUntil([] { return !GameSession::Instance().Operation && Screens()->IsShown() && !Screens()->LoadingScreen->IgnoreTouch; });
    realtimeoperations::OperationLoadingContext::Get().OnBackToHQ();
    StepUntil([] { return !Screens()->IsShown(); });
  }
  // Tests before each step, so a condition that already holds costs no frame. After 10,000 steps,
  // about 333 s of game time, it throws, so that a game that is stuck ends the run instead of
  // hanging it.
  static void StepUntil(const std::function<bool()>& isDone) {
    constexpr int mostFrames = 10000;
    for (int frame = 0; !isDone(); ++frame) {
      if (frame == mostFrames) throw InvalidOperationError("The game does not get on.");
      World::Step(FrameSeconds);
    }
  }

 private:
  static Ptr<shell::LoadingScreenManager> Screens() { return shell::SceneManager::Instance->LoadingScreenManager; }

  // The process id keeps benchmark programs that run at the same time out of each other's folder.
  fs::path folder = fs::temp_directory_path() / ("vantor-operation-benchmark-" + std::to_string(getpid()));
};

// The second number in statm is the count of resident pages. With pages of 4096 bytes, 25,600 of
// them give 100 megabytes. If the file cannot be read, the result is 0.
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
    // Lets units set out and act for a while, so that the memory figure covers an operation in use
    // and not just a loaded one.
    game.CallUnitsAndWait(20);
    game.GiveUp();
    megabytes.push_back(GetResidentMegabytes());
    state.ResumeTiming();
  }
  state.counters["Megabytes"] = megabytes.back();
  // Index 1 is the second operation, so what the first one loads for good does not count as
  // growth. This needs at least two rounds, which the fixed number of iterations provides.
  state.counters["Growth"] = megabytes.back() - megabytes[1];
}
BENCHMARK(LoadingOfAnOperation)->Unit(benchmark::kMillisecond)->Iterations(20);

// From the start request until play begins, on the first visit of a site.
void LoadingOfASite(benchmark::State& state) {
  const PlayedGame game;
  state.SetLabel(SiteEvents.at(state.range(0)));
  for (auto _ : state) game.Start(SiteEvents.at(state.range(0)));
}
// One run for each index into SiteEvents, each with a PlayedGame of its own. The single iteration
// keeps it a first visit, and Start needs no GiveUp after it.
BENCHMARK(LoadingOfASite)->DenseRange(0, SiteEvents.size() - 1)->Unit(benchmark::kMillisecond)->Iterations(1);

// Without drawing, but with the HUD and the indicators of 16 warnings around the view.
void FrameOfARunningOperation(benchmark::State& state) {
  constexpr int warnings = 16;
  const PlayedGame game;
  game.Start("001_E");
  for (int i = 0; i < warnings; ++i) {
    const auto warning = New<ui::StatusIconEventData>();
    warning->GameObject = SceneObject::Create("Warning");
    // Spreads the warnings evenly on a circle of radius 300 around the origin, 360 / 16 = 22.5
    // degrees apart. The one with i = 4 is turned by 90 degrees and stands at (0, 0, -300).
    warning->GameObject->SetPosition(glm::angleAxis(glm::radians(360.f * i / warnings), glm::vec3(0, 1, 0)) * glm::vec3(300, 0, 0));
    warning->IconName = "FireWarning";
    ui::GameWindowContext::GetEventManager()->QueueEvent(operations::RealTimeOperationEvent::AddHintIcon, warning);
  }
  constexpr int firstFrames = 600;  // in which the offline server stores a new player's records
  for (int i = 0; i < firstFrames; ++i) World::Step(FrameSeconds);
  for (auto _ : state) World::Step(FrameSeconds);
  // If the operation ended on the way, some of the frames were not those of a running operation,
  // so the result is reported as an error.
  if (!GameSession::Instance().Operation) state.SkipWithError("The operation has ended.");
}
BENCHMARK(FrameOfARunningOperation)->Unit(benchmark::kMicrosecond)->Iterations(600);

// A whole frame with its HUD at 1280 x 720, measured as `vantor_gallery depots=250` measures its own. Needs a display.
void DrawingOfASite(benchmark::State& state) {
  constexpr int warmUpFrames = 10;
  if (!std::getenv("DISPLAY")) return state.SkipWithError("There is no display; use xvfb-run.");
  static auto* const presenter = new Presenter({});  // never closed: the driver may be gone before static objects are
  // Handed to World::Step, which thereby includes the drawing in the frame. The widget list is new
  // each time, so nothing of the previous frame is painted again.
  const auto draw = [] {
    presenter->PollInput();
    DrawList widgets;
    Widgets::Paint(widgets);
    presenter->Draw(SceneView::Collect(), widgets);
  };
  const PlayedGame game;
  state.SetLabel(SiteEvents.at(state.range(0)));
  game.Start(SiteEvents.at(state.range(0)));
  for (float time = 0; time < 5; time += FrameSeconds) World::Step(FrameSeconds);  // fires grow and smoke rises
  // The first drawn frames stay outside the measurement, since they may have to prepare resources
  // that later frames find ready.
  for (int frame = 0; frame < warmUpFrames; ++frame) World::Step(FrameSeconds, draw);
  for (auto _ : state) World::Step(FrameSeconds, draw);
  // A rate is divided by the elapsed time, which is real time here because of UseRealTime: 60
  // frames in 1.5 s are reported as 40.
  state.counters["FramesPerSecond"] = benchmark::Counter(static_cast<double>(state.iterations()), benchmark::Counter::kIsRate);
  state.counters["Megabytes"] = GetResidentMegabytes();
}
BENCHMARK(DrawingOfASite)
    ->DenseRange(0, SiteEvents.size() - 1)
    ->Unit(benchmark::kMillisecond)
    ->Iterations(60)
    ->UseRealTime()
    ->MeasureProcessCPUTime();

// From the HUD's command until the map's window is loaded and has run for a frame.
void OpeningOfTheOperationMap(benchmark::State& state) {
  const PlayedGame game;
  const auto hud = shell::FindModel<ui::WindowUIContext>();
  const auto getWindow = [] { return shell::WindowManager::Instance->GetWindow(operations::OperationMapWindowContext::WindowId); };
  for (auto _ : state) {
    hud->OpenWindow(operations::OperationMapWindowContext::WindowId);
    // The window may not exist in the first frames, so it is looked up anew for each test and
    // checked before Loaded is read.
    PlayedGame::StepUntil([&] { return getWindow() && getWindow()->Loaded; });
    World::Step(FrameSeconds);
    // Closing and one second of game time are not measured; they let the window go, so that the
    // next round opens it again.
    state.PauseTiming();
    As<operations::OperationMapWindowContext>(getWindow()->Context)->OnClose();
    for (int frame = 0; frame < 30; ++frame) World::Step(FrameSeconds);
    state.ResumeTiming();
  }
}
// The same function is registered twice: a single iteration shows the first opening by itself,
// while the 20 iterations below give an average in which it hardly counts.
BENCHMARK(OpeningOfTheOperationMap)->Unit(benchmark::kMillisecond)->Iterations(1)->Name("FirstOpeningOfTheOperationMap");
BENCHMARK(OpeningOfTheOperationMap)->Unit(benchmark::kMillisecond)->Iterations(20);

}  // namespace

}  // namespace vantor
