#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Trigger/Events/TriggerOperationEvents.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

struct ScriptCounter : Object {
  void OnSupervisorSpoke() { ++Fired; }
  int Fired = 0;
};

// A script that never fires only makes its event easier, so a victory alone does not show that it works.
struct ScriptedEventsTest : testing::TestWithParam<std::string> {};

TEST_P(ScriptedEventsTest, EveryScriptFiresInPlay) {
  GameDriver::StartOperation(GetParam());
  const int scripts = realtimeoperations::GameSession::Instance().Operation->GetTiggerScriptCount();
  ASSERT_GT(scripts, 0);
  const auto counter = New<ScriptCounter>();
  Story::Events()->RegisterListener({trigger::TriggerOperationEvent::TriggerSuperVisor, counter.Get(), &ScriptCounter::OnSupervisorSpoke});

  OperationPlayer::Play([&] { return counter->Fired == scripts; });
  EXPECT_EQ(counter->Fired, scripts);
}

// Between them and TriggerScriptTest every type of condition is played.
INSTANTIATE_TEST_SUITE_P(Operation, ScriptedEventsTest,
                         testing::Values("007_E", "010_E", "012_E", "116_E", "131_E", "136_E", "140_E", "147_E", "115_E", "117_E", "145_E"),
                         [](const auto& info) { return info.param; });

}  // namespace vantor::test
