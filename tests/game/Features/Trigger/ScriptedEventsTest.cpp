#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

// A script that never fires would only make its event easier, so winning alone does not show that it works.
struct ScriptedEventsTest : testing::TestWithParam<const char*> {};

TEST_P(ScriptedEventsTest, EveryScriptFiresBeforeTheVictory) {
  GameDriver::StartOperation(GetParam());
  const auto operation = realtimeoperations::GameSession::Instance().GetOperation();
  ASSERT_GT(operation->GetTiggerScriptCount(), 0);
  EXPECT_FALSE(operation->HaveAllScriptsFired());
  OperationPlayer::Play([&] { return operation->HaveAllScriptsFired(); });
  EXPECT_TRUE(operation->HaveAllScriptsFired());
}

}  // namespace vantor::test
