/*
 * Measures the game with a large headquarters: the start, a single frame, the gathering of what is
 * drawn, and long lists in the shop and the ladder. Prepare builds a changed copy of the content
 * once per process, and Reach restarts the game on it until the headquarters is on view. The
 * benchmarks share this copy and the global World, so each goes through Reach before it looks for
 * models or windows. After that they send events and step the World until the awaited state shows.
 */
#include <benchmark/benchmark.h>

#include <nlohmann/json.hpp>

#include "engine/Core/Console.h"
#include "engine/Core/Json.h"
#include "engine/Graphics/SceneView.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Resources.h"
#include "engine/Widgets/LazyItemsBinding.h"
#include "engine/Widgets/ScrollView.h"
#include "engine/Widgets/Widgets.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Core/PerGame.h"
#include "game/Core/StartOptions.h"
#include "game/Features/Features.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Shop/Contexts/ShopCategoryContext.h"
#include "game/Features/Shop/Contexts/ShopContext.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Utils/ShopItemEntity.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/WindowModels.h"

namespace vantor {

namespace fs = std::filesystem;

static constexpr int constructionCount = 250;

// The game's content, except that a new player starts with a large headquarters.
class LargeHq {
 public:
  // What an interrupted run left behind is deleted first, so that old files do not mix with the
  // new copy. The resource root and the persistent files are redirected before RegisterFeatures,
  // which therefore already runs on the changed content.
  LargeHq() {
    fs::remove_all(folder);
    fs::create_directories(folder);
    fs::copy(Resources::GetRoot(), folder / "content", fs::copy_options::recursive);
    Resources::SetRoot(folder / "content");
    Files::Persistent() = Files(folder / "persistent");

    auto player = ParseJson(*Resources::Read("server/newplayer.json"));
    // A reference into player, so that whatever add appends is part of the dump written below.
    auto& constructions = player["constructions"];
    const auto add = [&](const std::string& type, int x, int y) {
      constructions.push_back({{"identifier", type}, {"x_coordinate", x}, {"y_coordinate", y}, {"rotation", "s"}});
    };
    const std::array depots{"F_CAR_RW", "P_CAR_SW", "R_CAR_RW", "T_CAR_KF", "F_CAR_DL", "R_CAR_NA"};
    // Seven columns 7 apart and six rows 8 apart, with each of the six types used seven times. For
    // i = 9 this gives B_DEPOT_T_CAR_KF at x = 121 + 2 * 7 = 135 and y = 101 + 1 * 8 = 109.
    for (int i = 0; i < 42; ++i) add(std::string("B_DEPOT_") + depots[i % 6], 121 + i % 7 * 7, 101 + i / 7 * 8);
    // Fills up to 250 in total, counting what the file already had, so the number of plants
    // depends on the content. They stand in rows of twelve: i = 13 is a tree at (171, 131).
    for (int i = 0; constructions.size() < constructionCount; ++i) add(i % 2 ? "D_TREE_01" : "D_FLOWERS_01", 170 + i % 12, 130 + i / 12);
    Files(folder / "content").Write("server/newplayer.json", player.dump());

    StartOptions::Current().Headless = true;
    backend::mock::MockServer::NewPlayersGetTutorial = false;
    RegisterFeatures();
  }
  ~LargeHq() { fs::remove_all(folder); }

  static void Reach() {
    World::Clear();
    core::ResetPerGameState();
    World::Load(shell::SceneManager::FirstScene, LoadMode::Single);
    // At least one step runs before the state is tested. The loading screen is asked only once
    // IsHQLoaded is set, and both conditions must hold before the loop ends.
    do {
      World::Step(1 / 30.f);
    } while (!shell::LoadingSystem::IsHQLoaded || shell::SceneManager::Instance->LoadingScreenManager->IsShown());
  }

 private:
  fs::path folder = fs::temp_directory_path() / "vantor-hq-benchmark";
};

// The first caller pays for copying the content, and later callers get the same object, whose
// folder is deleted when the program exits. Calls stand outside the timed loops so that the
// copying is not measured.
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

// What the renderer is given, without the rendering itself.
static void PictureOfLargeHq(benchmark::State& state) {
  Prepare().Reach();
  DrawList widgets;
  for (auto _ : state) {
    widgets.Clear();
    Widgets::Paint(widgets);
    benchmark::DoNotOptimize(SceneView::Collect());
  }
}
BENCHMARK(PictureOfLargeHq)->Unit(benchmark::kMicrosecond);

// The shop's list of decorations, with further trees up to 200 cards.
class LongShopList {
 public:
  static constexpr int CardCount = 200;

  LongShopList() {
    Prepare().Reach();
    shop = shell::FindModel<shop::ShopContext>();
    const auto tree = GetBackend()->ConstructionTypes->GetConstructionType("D_TREE_01");
    // Relies on FireImmediately having the new item added to SubContexts before it returns, since
    // only that growth ends the loop.
    while (shop->ShopDecorationCategory->SubContexts.size() < CardCount)
      shop->EventManager->FireImmediately(shop::ShopEvent::ShopItemAdded, shop::CreateShopItem(*shop->EntityManager, *tree));
  }

  // Returns the number of frames it took.
  int Open() const {
    auto list = New<shop::OpenShopData>();
    list->Category = shop::ShopItemCategory::Decoration;
    shop->EventManager->FireImmediately(shop::ShopAction::OpenShop, list);
    int frames = 0;
    // The cards may arrive over several frames, so the World is stepped until all 200 are there.
    // If they are there at once, no step is run and the result is 0.
    for (; shop->ShopDecorationCategory->Items.GetCount() < CardCount; ++frames) World::Step(1 / 30.f);
    return frames;
  }

  void Close() const { shop->EventManager->FireImmediately(shop::ShopAction::CloseShop); }

 private:
  Ptr<shop::ShopContext> shop;
};

// The frame count matters to the player too: nine frames are 0.3 s.
static void OpenLongShopList(benchmark::State& state) {
  const LongShopList list;
  for (auto _ : state) {
    // Overwritten in each round, so the report shows the frames of the last opening. Closing the
    // shop is part of the measured time.
    state.counters["frames"] = list.Open();
    list.Close();
  }
}
BENCHMARK(OpenLongShopList)->Unit(benchmark::kMillisecond);

static void ScrollLongShopList(benchmark::State& state) {
  // The temporary ends with this statement, but the shop it has opened belongs to the running game
  // and stays open.
  LongShopList().Open();
  const auto view =
      shell::WindowManager::Instance->GetWindow("Shop")->Root->GetObject().FindPath("Lists/Offers/Decorations/Scroll")->Get<ScrollView>();
  int frame = 0;
  for (auto _ : state) {
    // Advances by 1/200 per frame, from 0.005 up to 0.995, and jumps back to 0 at frame 200.
    view->SetNormalizedPosition({0, static_cast<float>(++frame % 200) / 200});
    World::Step(1 / 30.f);
  }
}
BENCHMARK(ScrollLongShopList)->Unit(benchmark::kMicrosecond);

// From the request until the first rows stand in the window. The rows are added to the ladder that the service has cached.
static void OpenLongLadder(benchmark::State& state) {
  constexpr int rowCount = 1000, framesToClose = 30;
  Prepare().Reach();
  GetBackend()->Leagues->GetPlayerLadder(
      [](const auto& ladder) {
        // Copies the first row until there are 1000, so the ladder needs at least one row to begin
        // with. Starting from 10 rows, the first copy gets Id 1010 and the next 1011; no two
        // copies share an Id because the size grows with each. A ladder that already has 1000 rows
        // stays as it is.
        for (auto& rows = ladder->Players; rows.size() < rowCount;) {
          const auto row = New<backend::leagues::ServerLeagueOpsPlayerData>(*rows.front());
          row->Id = rowCount + static_cast<int>(rows.size());
          rows.push_back(row);
        }
      },
      {});
  const auto events = shell::GameContextBehaviour::Instance->GetGameRootContext()->EventManager;
  // Window, root and list may each still be absent in the first frames, so each is checked before
  // the next is reached. A correct count is not enough: the first item must also have its object.
  const auto isShown = [] {
    const auto window = shell::WindowManager::Instance->GetWindow("Leaderboards");
    const auto list = window && window->Root ? window->Root->GetObject().GetBelow<engine::LazyItemsBinding>() : nullptr;
    return list && list->GetItemCount() == rowCount && list->GetItemObject(0);
  };
  for (auto _ : state) {
    events->QueueEvent(leaderboards::LeaderboardEvent::Open);
    ui::WindowModels::Open("Leaderboards");
    do {
      World::Step(1 / 30.f);
    } while (!isShown());

    // Closing and the second of game time after it are left out of the measurement, and give the
    // window time to go before the next request.
    state.PauseTiming();
    events->FireImmediately(leaderboards::LeaderboardEvent::Close);
    for (int frame = 0; frame < framesToClose; ++frame) World::Step(1 / 30.f);
    state.ResumeTiming();
  }
}
BENCHMARK(OpenLongLadder)->Unit(benchmark::kMillisecond)->Iterations(20);

}  // namespace vantor
