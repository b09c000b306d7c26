/*
 * Plays operations in the full game on a copy of its content, to time frames of a large fire and
 * the loading of an ordinary operation. PlayedGame makes the copy, lets an optional function
 * change it, and only then points the resources to it and starts the game. WriteLargeFire is such
 * a function: it replaces the scene of one event and adjusts the event's records to match. Start
 * and GiveUp send requests as events and step the World until the loading screens allow the next
 * input.
 */
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Core/TextFormat.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Resources.h"
#include "game/Features/Features.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/UI/GameWindowContext.h"

namespace vantor {

namespace {

namespace fs = std::filesystem;
using operations::RealTimeOperationAction;
using realtimeoperations::GameSession;
using realtimeoperations::VantorEnviroment;

constexpr int FireCount = 60, EngineCount = 30;  // each engine brings two persons
constexpr float FrameSeconds = 1 / 30.f;

// The whole game on a copy of its content, with a player in the HQ.
class PlayedGame {
 public:
  // The change is made before the resource root is switched, so the game never reads the unchanged
  // copy. With null the copy stays as shipped. When the constructor returns, the HQ is on view and
  // Start can be called.
  explicit PlayedGame(void (*changeContent)(const Files&) = nullptr) {
    fs::remove_all(folder);
    fs::create_directories(folder);
    fs::copy(shipped, folder / "content", fs::copy_options::recursive);
    if (changeContent) changeContent(Files(folder / "content"));
    Resources::SetRoot(folder / "content");
    Files::Persistent() = Files(folder / "persistent");
    RegisterFeatures();
    World::Clear();
    ResetFeatures();
    World::Load(shell::SceneManager::FirstScene, LoadMode::Single);
    StepUntil([] { return shell::LoadingSystem::IsHQLoaded && !Screens()->IsShown(); });
  }
  // The order matters: the World goes first, then the resources return to the shipped content, and
  // only then is the copy deleted. The root therefore never points to a missing folder, and the
  // next PlayedGame finds the right one to copy from.
  ~PlayedGame() {
    World::Clear();
    Resources::SetRoot(shipped);
    fs::remove_all(folder);
  }

  // Waits twice: until the operation exists and the loading screen takes a touch, and after the
  // touch until the screen has gone. Play has begun when this returns.
  void Start(const std::string& eventId) const {
    ui::GameWindowContext::GetEventManager()->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, eventId);
    StepUntil([] { return GameSession::Instance().GetOperation() && !Screens()->LoadingScreen->IgnoreTouch; });
    Screens()->LoadingScreen->Touch();
    StepUntil([] { return !Screens()->IsShown(); });
  }
  // Leads back to the HQ through the loading screen that follows the end of the operation. The
  // touch state is checked together with the missing operation, because the screen has to be ready
  // before BackToHq is called.
  void GiveUp() const {
    ui::GameWindowContext::GetEventManager()->QueueEvent(RealTimeOperationAction::CancelRealTimeOperation);
    StepUntil([] { return !GameSession::Instance().GetOperation() && Screens()->IsShown() && !Screens()->LoadingScreen->IgnoreTouch; });
    Screens()->LoadingScreen->BackToHq();
    StepUntil([] { return !Screens()->IsShown(); });
  }
  // Runs no frame if the condition already holds, and throws after 10,000 steps, about 333 s of
  // game time, so that a stuck game does not hang the run.
  static void StepUntil(const std::function<bool()>& isDone) {
    constexpr int mostFrames = 10000;
    for (int frame = 0; !isDone(); ++frame) {
      if (frame == mostFrames) throw InvalidOperationError("The game does not get on.");
      World::Step(FrameSeconds);
    }
  }

 private:
  static Ptr<shell::LoadingScreenManager> Screens() { return shell::SceneManager::Instance->LoadingScreenManager; }

  // Initialised before the constructor's body runs, so shipped keeps the root as it was before the
  // switch to the copy.
  fs::path shipped = Resources::GetRoot(), folder = fs::temp_directory_path() / "vantor-operation-benchmark";
};

// Turns the first event into a field of burning containers beside a long street.
void WriteLargeFire(const Files& content) {
  std::string scene = R"(<scene> <use template="operations/Stage"/> <use template="lots/Land" Size="200 200"/>
      <use template="roads/Approach" position="50 0 80"/> <use template="roads/Away" position="50 0 -100" rotation="180"/>)";
  // Eight places along the street at x = 50, from z = -80 to z = 60.
  for (int z = -80; z <= 60; z += 20) scene += Format(R"(<use template="roads/LayBy" position="50 0 {0}"/>)", z);
  scene += R"(<object> <EventGroup Name="Village_Square"/> <use template="operations/View" position="20 0 0"/>
      <object name="Event Area" position="0 36 0"> <BoundsVolume Size="120 2 120"/> </object>)";
  auto targets = nlohmann::json::array();
  for (int i = 0; i < FireCount; ++i) {
    // Six containers to a row, 8 apart both ways. For i = 13 this is Fire13 at x = 1 * -8 + 10 = 2
    // and z = 2 * 8 - 40 = -24. The target added below must use the same name, since that is what
    // ties it to the object.
    scene += Format(R"(<use template="targets/Container" name="Fire{0}" position="{1} 0 {2}"/>)", i, i % 6 * -8 + 10, i / 6 * 8 - 40);
    targets.push_back({{"target_name", Format("Fire{0}", i)}, {"target_type", "Object"}, {"target_state", {"Burning"}},
                       {"target_values", {{{"target_value_id", "Temperature"}, {"target_value", "300"}}}}});
  }
  // Closes the two elements still open in the text: the object that holds the event, and the
  // scene.
  content.Write("scenes/converted_map01_village_new_BaseScene.xml", scene + "</object> </scene>");

  // Reads a whole table, sets one key in the records with this identifier and writes the table
  // back. If no record matches, the content of the table stays the same.
  const auto change = [&](const std::string& table, const char* identifier, const char* key, const nlohmann::json& value) {
    auto records = ParseJson(*content.Read(table));
    for (auto& record : records)
      if (record["identifier"] == identifier) record[key] = value;
    content.Write(table, records.dump());
  };
  change("server/objectives.json", "001_E_O", "targets", targets);
  // An empty list takes the place of the event's own entries, so none of them applies while the
  // fires burn.
  change("server/missions.json", "001_E", "looseCondition", nlohmann::json::array());
}

void SendEverybodyAcrossTheStreet() {
  for (const auto& person : VantorEnviroment::Current().HumanList) {
    const auto place = person->GetPosition();
    // Persons who are still busy keep their actions. The others cross to the far side at the same
    // z: from x = 50 to 85, and from there back to 35, with 60 as the dividing line.
    if (!person->HasAnyActions()) person->Queue<realtimeoperations::ActionGoto>()->Init({place.x < 60 ? 85 : 35, 0, place.z});
  }
}

// Takes the resident pages, the second number in statm, times the page size. If the file cannot be
// read, the result is 0.
double GetResidentMegabytes() {
  double size = 0, pages = 0;
  std::ifstream("/proc/self/statm") >> size >> pages;
  return pages * static_cast<double>(getpagesize()) / (1 << 20);
}

void FrameOfAPlayedOperation(benchmark::State& state) {
  const PlayedGame game(WriteLargeFire);
  game.Start("001_E");
  for (int i = 0; i < EngineCount; ++i) GameSession::Instance().GetOperation()->SpawnUnit("F_CAR_RW");
  // Units need some frames to bring their crews, so timing waits until exactly 2 * 30 = 60 persons
  // are listed.
  PlayedGame::StepUntil([] { return VantorEnviroment::Current().HumanList.size() == 2 * EngineCount; });
  for (int frame = 0; auto _ : state) {
    // Once per second of game time, so that persons who have arrived soon walk again and the load
    // stays even.
    if (frame++ % 30 == 0) SendEverybodyAcrossTheStreet();
    World::Step(FrameSeconds);
  }
  // Counted after the last frame; a low number means that the fires went out and the later frames
  // had less to do.
  state.counters["Fires"] = VantorEnviroment::Current().GetNumberOfBurningObject();
}
BENCHMARK(FrameOfAPlayedOperation)->Unit(benchmark::kMicrosecond)->Iterations(1500);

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
  // Compares with the second operation, because the first also loads what stays in memory. The 20
  // iterations make sure that index 1 exists.
  state.counters["Growth"] = megabytes.back() - megabytes[1];
}
BENCHMARK(LoadingOfAnOperation)->Unit(benchmark::kMillisecond)->Iterations(20);

}  // namespace

}  // namespace vantor
