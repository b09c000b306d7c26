#include "game/Backend/Mock/MockServer.h"
#include "game/Core/Random.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Shell/SceneManager.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Story.h"
#include "tests/content/ServerData.h"

namespace vantor::test {

using backend::mock::MockServer;

// Depots stand on both sides of the street that runs along x = 173, six tiles apart. The HQ takes a part of the eastern side.
static void BuildEveryDepot(MockServer& server) {
  constexpr int streetX = 173, firstY = 101, lastY = 147, depotWidth = 6, depotDepth = 8, behindHq = 115;
  auto& built = server.State.Constructions.Constructions;
  auto& counters = server.State.PlayerStatus.Counters;
  counters.FallowAccessed +=
      static_cast<int>(std::ranges::count_if(built, [](const auto& entry) { return entry.second.TypeId.starts_with("CA_"); }));
  std::erase_if(built, [](const auto& entry) {
    const auto& construction = entry.second;
    return construction.TypeId.starts_with("B_DEPOT") || construction.TypeId.starts_with("CA_") || construction.Position.X == streetX;
  });
  const auto build = [&](const std::string& typeId, Vector2I position, GridRotation rotation, int level) {
    auto& construction = built[server.State.Constructions.NextConstructionId++];
    construction.TypeId = typeId;
    construction.Position = position;
    construction.Rotation = rotation;
    construction.Level = level;
    construction.CollectedAt = server.GetSeconds();
  };
  for (int y = firstY; y <= lastY; y += 2) build("D_STREET_01", {streetX, y}, GridRotation::South, 1);

  std::vector<std::pair<Vector2I, GridRotation>> lots{{{streetX + 2, firstY}, GridRotation::West}};
  for (int y = firstY; y < lastY; y += depotWidth) lots.push_back({{streetX - depotDepth, y}, GridRotation::East});
  for (int y = behindHq; y < lastY; y += depotWidth) lots.push_back({{streetX + 2, y}, GridRotation::West});
  for (int y = firstY; y < lastY; y += depotWidth) lots.push_back({{streetX - 2 * depotDepth, y}, GridRotation::West});  // without a street
  size_t next = 0;
  for (const auto& type : server.GameData.Buildings) {
    if (type.BaseData.UnitTypeId.empty()) continue;
    const auto& [position, rotation] = lots.at(next++);
    build(type.BaseData.TypeId, position, rotation, int(type.Levels.size()));
  }
  counters.DepotsBuilt = static_cast<int>(next);
}

void GameDriver::StoreRichPlayer(int researchLevel) {
  constexpr int hqLevelWithAllAreas = 7;
  BeginOnce();
  const auto server = GameServer::Current ? GameServer::Current->Rules : New<MockServer>();
  BuildEveryDepot(*server);
  for (auto& [id, construction] : server->State.Constructions.Constructions)
    if (construction.TypeId == "B_HQ") construction.Level = hqLevelWithAllAreas;
  server->State.PlayerStatus.Level = 30;
  server->State.PlayerStatus.Credits = 100'000;
  if (researchLevel > 1)
    for (const auto& unit : content::Ids(content::LoadServerData("vehicles")))
      if (!unit.starts_with("S_")) server->State.Research[unit].Level = researchLevel;
  server->Save();
}

static const shell::LoadingScreenManager& LoadingScreens() { return *shell::SceneManager::Instance->LoadingScreenManager; }

void GameDriver::StartOperation(const std::string& id, int difficulty) {
  if (!shell::SceneManager::Instance) {
    StoreRichPlayer();
    Story::Enter();
  }
  Story::Send(operations::RealTimeOperationAction::StartRealTimeOperationAtLevel, "start " + id + " " + std::to_string(difficulty));
  Until([] { return LoadingScreens().IsShown(); });
  core::Random::Seed(1 + GTEST_FLAG_GET(random_seed));  // an operation goes the same way whatever happened at the HQ
  BeginLoadedOperation();
}

void GameDriver::BeginLoadedOperation() {
  Until([] { return Ui::IsShown("TapToStart"); });
  Ui::Tap("StartEvent/Touch");
  Until([] { return !LoadingScreens().IsShown(); });
  Step(2);
}

void GameDriver::ReachDebriefing() {
  Until([] { return Ui::IsShown("BackToHQ") && !LoadingScreens().LoadingScreen->IgnoreTouch; });
  Step(2);
}

void GameDriver::LeaveOperation() {
  ReachDebriefing();
  Ui::Tap("BackToHQ");
  ReachHq();
}

}  // namespace vantor::test
