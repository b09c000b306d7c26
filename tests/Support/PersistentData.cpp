#include <gtest/gtest.h>

#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Core/PerGame.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor {

// Every test begins as on a new device, but after the tutorial, and never touches the real save data.
class PersistentData : public testing::Environment {
  void SetUp() override {
    engine::Files::Persistent() = engine::Files(folder.emplace().Path / "persistent");
    backend::mock::MockServer::NewPlayersGetTutorial = false;
  }

  // Ends the game as the program does, so that the leak sanitizer sees what stays behind.
  void TearDown() override {
    World::Clear();
    core::ResetPerGameState();
  }

  std::optional<TemporaryFolder> folder;
};

// The linker routes the game's calls here (--wrap): no test cuts the power, and flushing to the disk would take most of its time.
extern "C" int __wrap_fsync(int) { return 0; }

static const auto* const persistentData = testing::AddGlobalTestEnvironment(new PersistentData);

}  // namespace vantor
