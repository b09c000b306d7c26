#include <benchmark/benchmark.h>

#include <nlohmann/json.hpp>

#include "engine/Core/Console.h"
#include "engine/Core/Json.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Resources.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Features.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartOptions.h"

namespace vantor {

namespace fs = std::filesystem;

static constexpr int constructionCount = 250;

// The game's content, but who begins to play already has a large headquarters.
class LargeHq {
 public:
  LargeHq() {
    fs::remove_all(folder);
    fs::create_directories(folder);
    fs::copy(Resources::GetRoot(), folder / "content", fs::copy_options::recursive);
    Resources::SetRoot(folder / "content");
    Files::Persistent() = Files(folder / "persistent");

    auto player = ParseJson(*Resources::Read("server/newplayer.json"));
    auto& constructions = player["constructions"];
    const auto add = [&](const std::string& type, int x, int y) {
      constructions.push_back({{"identifier", type}, {"x_coordinate", x}, {"y_coordinate", y}, {"rotation", "s"}});
    };
    const std::array depots{"F_CAR_RW", "P_CAR_SW", "R_CAR_RW", "T_CAR_KF", "F_CAR_DL", "R_CAR_NA"};
    for (int i = 0; i < 42; ++i) add(std::string("B_DEPOT_") + depots[i % 6], 121 + i % 7 * 7, 101 + i / 7 * 8);
    for (int i = 0; constructions.size() < constructionCount; ++i) add(i % 2 ? "D_TREE_01" : "D_FLOWERS_01", 170 + i % 12, 130 + i / 12);
    Files(folder / "content").Write("server/newplayer.json", player.dump());

    shell::StartOptions::Current().Headless = true;
    backend::mock::MockServer::NewPlayersGetTutorial = false;
    RegisterFeatures();
  }
  ~LargeHq() { fs::remove_all(folder); }

  static void Reach() {
    World::Clear();
    ResetFeatures();
    World::Load(shell::SceneManager::FirstScene, LoadMode::Single);
    do {
      World::Step(1 / 30.f);
    } while (!shell::LoadingSystem::IsHQLoaded || shell::SceneManager::Instance->LoadingScreenManager->IsShown());
  }

 private:
  fs::path folder = fs::temp_directory_path() / "vantor-hq-benchmark";
};

static const LargeHq& Prepare() {
  static const LargeHq prepared;
  return prepared;
}

static void FromStartToLargeHq(benchmark::State& state) {
  Prepare();
  for (auto _ : state) LargeHq::Reach();
}
BENCHMARK(FromStartToLargeHq)->Unit(benchmark::kMillisecond);

static void FrameOfLargeHq(benchmark::State& state) {
  Prepare().Reach();
  for (auto _ : state) World::Step(1 / 30.f);
}
BENCHMARK(FrameOfLargeHq)->Unit(benchmark::kMicrosecond);

}  // namespace vantor
