#include "game/Features/Player/Utils/PlayerProfileUtils.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

static constexpr int host = 102;

// What the player looks up, and waits for.
struct Look {
  const char* Name;
  void (*Begin)();
  bool (*IsThere)();
  bool IsFromVisit = false;

  friend void PrintTo(const Look& look, std::ostream* stream) { *stream << look.Name; }
};

struct WaitStory : Story, testing::WithParamInterface<Look> {
  static constexpr int framesToAnswer = 300;

  GameServer server;
};

TEST_P(WaitStory, WhoGivesUpPlaysOnAndTheLateAnswerChangesNothing) {
  const auto& look = GetParam();
  if (look.IsFromVisit) Visit(host);
  server.FramesToAnswer = framesToAnswer;
  GameDriver::Until([] { return Time::FrameCount() % framesToAnswer == 1; });
  look.Begin();
  GameDriver::Step(60);
  EXPECT_TRUE(GameDriver::IsOpen("Hourglass"));
  EXPECT_FALSE(Ui::IsShown("Hourglass/Shade/Reason")) << "most answers come sooner";
  GameDriver::Until([] { return Ui::IsShown("Hourglass/Shade/Reason"); }, framesToAnswer);
  GameDriver::Picture(std::string("hourglass-") + look.Name);
  Ui::Tap("Hourglass/Shade/Back");
  GameDriver::Step(5);
  EXPECT_FALSE(GameDriver::IsOpen("Hourglass"));
  GameDriver::Step(2 * framesToAnswer);
  EXPECT_FALSE(look.IsThere());
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
  EXPECT_EQ(visiting::Visit::IsOn, look.IsFromVisit);

  server.FramesToAnswer = 1;
  look.Begin();
  GameDriver::Until(look.IsThere);
}

INSTANTIATE_TEST_SUITE_P(
    , WaitStory,
    testing::Values(Look{"Visit", [] { Story::Send(visiting::VisitPlayerAction::VisitPlayer, New<visiting::VisitPlayerData>(host)); },
                         [] { return Ui::IsShown("HUD_VisitingHQ/Home"); }},
                    Look{"WayHome", [] { Ui::Tap("HUD_VisitingHQ/Home"); }, [] { return Ui::IsShown("HUD_HQ/Operations"); }, true},
                    Look{"Profile", [] { player::PlayerProfileUtils::FetchProfile(host); },
                         [] { return GameDriver::IsOpen("PlayerProfile"); }}),
    [](const auto& look) { return look.param.Name; });

}  // namespace vantor::test
