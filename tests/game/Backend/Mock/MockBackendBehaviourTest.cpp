/*
 * Runs the whole game on its offline backend and checks that a changed flag outlives a restart,
 * even if saving fails for a while. Requests are answered in later frames, so the helpers keep
 * stepping the game until a backend or an answer is there.
 */
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Mock/MockBackendBehaviour.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "tests/Support/GameDriver.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using backend::mock::MockBackendBehaviour;

// Null until the scene contains the behaviour, which is why Start waits for it.
static Ptr<IBackend> GetBackend() {
  const auto behaviour = World::Find<MockBackendBehaviour>();
  return behaviour ? behaviour->GetBackend() : nullptr;
}

static void Start() {
  GameDriver::Start();
  GameDriver::Until([] { return GetBackend() != nullptr; });
}

static std::string GetFlag() {
  Answer<Ptr<backend::playerstatus::PlayerFlagResponseData>> answer;
  GetBackend()->PlayerStatus->GetPlayerFlag(answer, {});
  GameDriver::Until([&] { return answer.Value.has_value(); });
  return answer->Flag;
}

TEST(MockBackendBehaviourTest, ServesAGameWithoutAServerAndTheNextOneToo) {
  Start();
  GetBackend()->PlayerStatus->ChangeFlag("polen", {}, {});
  GameDriver::Step(2);
  EXPECT_EQ(GetFlag(), "polen");
  GameDriver::Kill();
  Start();
  EXPECT_EQ(GetFlag(), "polen");
}

TEST(MockBackendBehaviourTest, TellsThePlayerWhenNothingCanBeSavedAndTriesAgain) {
  const auto provoked = ExpectLogged("could not be saved");
  Start();
  // A folder with the journal's name keeps the file from being written. The flag is still served
  // from memory meanwhile.
  std::filesystem::create_directory(Files::Persistent().GetRoot() / "offline.journal");  // in the way
  GetBackend()->PlayerStatus->ChangeFlag("polen", {}, {});
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  EXPECT_EQ(GetFlag(), "polen");

  std::filesystem::remove(Files::Persistent().GetRoot() / "offline.journal");
  // Leaves enough frames for another attempt at saving before the game is killed.
  GameDriver::Step(40);
  GameDriver::Kill();
  Start();
  EXPECT_EQ(GetFlag(), "polen");
}

}  // namespace vantor::test
