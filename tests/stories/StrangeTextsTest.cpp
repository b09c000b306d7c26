/*
 * Fills the mock server's neighbouring players and syndicates with extreme names and texts, then
 * walks the screens that show them and fails on faults the text check reports. SetUp plants the
 * parameter's strings in the server data, and the test body adds the loan comment and chat line,
 * which only exist once the player has joined a syndicate. After each step LookAt lets the game
 * settle and checks what is on screen, so the order of presses and closes decides which screen
 * each check sees.
 */
#include <nlohmann/json.hpp>

#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Chat/Data/ChatMessage.h"
#include "game/Features/Chat/Events/ChatEvents.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Shell/GameBehaviour.h"
#include "tests/Support/TextCheck.h"
#include "tests/game/Features/Syndicate/SyndicateFixture.h"

namespace vantor::test {

// What other players may have stored past their own game's forms.
struct StrangeText {
  std::string Kind, Name, Text;
};

static std::string ListControlCharacters() {
  std::string all;
  // Starts at 1 to leave out the null character, so the loop adds 31 characters, 1 to 31.
  for (char letter = 1; letter < ' '; ++letter) all += letter;
  return all + "\x7f\u0080\u0085\u009f\u00ad\u200b\u200f\u2028\u202e\u2069\ufeff";
}

struct StrangeTextsTest : SyndicateFixture, testing::WithParamInterface<StrangeText> {
  void SetUp() override {
    SyndicateFixture::SetUp();
    auto& neighbours = const_cast<backend::mock::NeighboursData&>(Server().GameData.Neighbours);
    for (auto& player : neighbours.Players) {
      player.Name = GetParam().Name;
      // Dumping turns the text into a quoted JSON string with line breaks and control characters
      // escaped, so the registry entry stays parseable.
      Server().GetRegistry(player.Id)["flag"] = nlohmann::json(GetParam().Text).dump();
    }
    for (auto& syndicate : neighbours.Syndicates) {
      syndicate.Title = GetParam().Name;
      syndicate.Description = GetParam().Text;
      syndicate.IconId = 99'999;
    }
  }
  static void LookAt(const char* screen) {
    GameDriver::Settle();
    // Overlong text is expected with 100,000 letters, so only that fault is ignored. ADD_FAILURE
    // doesn't stop the test, so later screens are still checked.
    for (const auto& fault : TextCheck::Run())
      if (!fault.ends_with("longer than a line")) ADD_FAILURE() << screen << ": " << fault;
  }
  static void Close() {
    Ui::Press("Escape");
    GameDriver::Settle();
  }
};

TEST_P(StrangeTextsTest, AreShownOnEveryScreenLikeOthers) {
  PressHud("Side/Friends");
  LookAt("friends");
  Press("ShowRequests");
  LookAt("requests");
  Press("Tabs/Syndicate");
  LookAt("suggestions");
  Press("Items/Syndicate");
  LookAt("syndicate");
  Close();
  Close();

  PressHud("Side/Leaderboards");
  for (const auto* board : {"PlayerLadder", "SyndicateLadder", "PlayerLeague"}) {
    Press(std::string("Tabs/") + board);
    LookAt(board);
  }
  Close();

  JoinNightShift();
  State().UnitLoans.Loans.at(0).Comment = GetParam().Text;
  Wait(secondsToNews);
  PressHud("Side/Friends");
  Press("Tabs/Syndicate");
  LookAt("members");
  Close();
  ToggleChat();
  const auto line = New<chat::ChatTextMessage>();
  line->Nick = GetParam().Name;
  line->Message = GetParam().Text;
  // The line goes straight into the game's event queue, not through the mock server, and LookAt
  // settles before checking.
  shell::GameBehaviour::Instance->GetGame()->EventManager->QueueEvent(chat::ChatEvents::NewMessageReceived, line);
  LookAt("log and chat");
  Press("Request/Lend");
  LookAt("lending");
  Close();
  ToggleChat();
  Visit(102);
  LookAt("visit");
}

// Kind becomes the test name's suffix, so it must be unique and alphanumeric. Cutting the control
// characters to 30 keeps only the single bytes 1 to 30, so no multi-byte character is split.
INSTANTIATE_TEST_SUITE_P(, StrangeTextsTest,
                         testing::Values(StrangeText{"long", std::string(100'000, 'W'), std::string(100'000, 'W')},
                                         StrangeText{"wide", std::string(30, 'W'),
                                                     "A description of WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW"},
                                         StrangeText{"breaks", std::string(30, '\n'), std::string(100'000, '\n')},
                                         StrangeText{"controls", ListControlCharacters().substr(0, 30), ListControlCharacters() + "Hello"}),
                         [](const auto& test) { return test.param.Kind; });

}  // namespace vantor::test
