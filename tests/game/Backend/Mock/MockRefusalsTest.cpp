/*
 * Runs a table of forbidden requests against the offline server, one test per row. Each row
 * prepares a fresh state, sends its request and expects a refusal with an exact code and text. The
 * state is written as JSON before and after the request, so a request that takes money or changes
 * a building before it notices the broken rule fails the test. The small helpers ahead of the
 * table produce the states that several rows need.
 */
#include "tests/game/Backend/Mock/MockBackendFixture.h"

namespace vantor::test {

using backend::mock::MockRefusal;
using backend::mock::MockState;

// One broken rule: the request, the state that forbids it, and the server's refusal.
struct Refused {
  const char* Endpoint;
  // Values are texts, as in a form sent to a server. That lets rows pass "one" where a number
  // belongs and expect INVALID_REQUEST.
  HttpFields Fields;
  // Changes the state before the request, and only as far as the rule needs. With more than one
  // rule broken, the order of the server's checks would decide which refusal comes.
  std::function<void(MockState&)> Prepare;
  // Numeric codes have a meaning only together with the endpoint: "2" is a lack of credits for
  // hq/build, but a finished building for hq/finish.
  const char* Code;
  // Compared in full, including the numbers filled in, such as "Required: 400.". A changed price
  // or level in the game data therefore changes the expected text too.
  const char* Text;

  // GoogleTest finds this function by its name and uses it to describe the row of a failed test;
  // otherwise it would print the raw bytes of the struct.
  friend void PrintTo(const Refused& refused, std::ostream* stream) { *stream << refused.Endpoint << ": " << refused.Text; }
};

// For rows that a new player's state already forbids. These helpers stand above the table because
// static variables of a file are initialised from top to bottom, and the table copies them.
static const auto nothing = [](MockState&) {};
// Takes both currencies, so the same state serves rows that pay with credits and rows that pay
// with emeralds. A depot for 400 credits is refused with code 2, and with use_emeralds the missing
// 4 emeralds give code 3.
static const auto poor = [](MockState& state) { state.PlayerStatus.Credits = state.PlayerStatus.EMeralds = 0; };
// Puts player 1 at the head of a syndicate. Invitations and bans then get past the question of
// rights and reach the later rules, such as the one that nobody manages the leader.
static const auto leading = [](MockState& state) {
  state.Syndicate.Syndicate.Id = "1";
  state.Syndicate.Members[1] = "leader";
};
// Turns a change to construction 1 into a change of the whole state. The function is captured by
// value because the returned lambda lives on in the table after this call has ended. With ReadyAt
// at INT64_MAX, for example, the building work never ends and an upgrade is refused with code 3.
static auto building(std::function<void(backend::mock::MockConstruction&)> change) {
  return [=](MockState& state) { change(state.Constructions.Constructions.at(1)); };
}

// An HQ of level 2 allows four areas.
static const auto spread = [](MockState& state) {
  state.Constructions.Constructions.at(1).Level = 2;
  // Four areas are cleared already, so the allowance is used up and the next one is refused with
  // code 6.
  state.PlayerStatus.Counters.FallowAccessed = 4;
};

// Construction 1 is the HQ, 11 the first blocked area, 29 and 30 are the depots.
static const std::vector<Refused> refusals{
    {"hq/build", {{"identifier", "B_CASTLE"}}, nothing, "1", "No construction type found with id 'B_CASTLE'."},
    {"hq/build", {{"identifier", "B_DEPOT_F_CAR_RW"}, {"r", "n"}}, poor, "2", "Not enough credits. Required: 400."},
    {"hq/build", {{"identifier", "B_DEPOT_F_CAR_RW"}, {"r", "n"}, {"use_emeralds", "1"}}, poor, "3", "Not enough emeralds. Required: 4."},
    {"hq/build", {{"identifier", "B_DEPOT_F_CAR_RW"}, {"r", "up"}}, nothing, "INVALID_REQUEST", "Unknown grid rotation: up"},
    {"hq/build", {{"identifier", "B_DEV"}, {"r", "n"}}, nothing, "6", "Requires construction B_HQ with level 2 to upgrade."},
    {"hq/upgrade", {{"item_id", "999"}}, nothing, "1", "No construction found with id 999"},
    {"hq/upgrade", {{"item_id", "one"}}, nothing, "INVALID_REQUEST", "'item_id' is no number: one"},
    {"hq/upgrade",
     {{"item_id", "1"}},
     building([](auto& hq) { hq.TypeId = "B_CASTLE"; }),
     "2",
     "No construction type found with id 'B_CASTLE'."},
    {"hq/upgrade",
     {{"item_id", "1"}},
     building([](auto& hq) { hq.ReadyAt = INT64_MAX; }),
     "3",
     "Build or upgrade already in progress for construction 1"},
    {"hq/upgrade", {{"item_id", "1"}}, building([](auto& hq) { hq.Level = 8; }), "4", "Maximum construction level reached."},
    {"hq/upgrade", {{"item_id", "1"}}, nothing, "5", "Required player level 2 to upgrade (Current: 1)."},
    {"hq/upgrade", {{"item_id", "29"}}, nothing, "6", "Requires construction B_HQ with level 2 to upgrade."},
    {"hq/finish", {{"item_id", "999"}}, nothing, "1", "No construction found with id 999"},
    {"hq/finish", {{"item_id", "1"}}, nothing, "2", "Build already finished for construction with id 1"},
    {"hq/demolish", {{"item_id", "999"}}, nothing, "1", "No construction found with id 999"},
    {"hq/demolish",
     {{"item_id", "1"}},
     building([](auto& hq) { hq.Demolishing = true; }),
     "2",
     "Demolish already in progress for construction 1"},
    {"hq/demolish", {{"item_id", "1"}}, nothing, "5", "Construction 1 can't be demolished."},
    {"hq/demolish", {{"item_id", "11"}}, spread, "6", "The headquarters is too small to clear another area."},
    {"hq/move", {{"item_id", "999"}}, nothing, "1", "No construction found with id 999"},
    {"hq/stock", {{"item_id", "999"}}, nothing, "1", "No construction with id 999 exists."},
    {"hq/stock", {{"item_id", "1"}}, nothing, "2", "Construction with id 1 can't be stored in inventory."},
    {"hq/place", {{"item_id", "1"}}, nothing, "1", "No item with id 1 found in inventory."},
    {"hq/place",
     {{"item_id", "1"}, {"x", "left"}, {"r", "w"}},
     building([](auto& hq) { hq.IsInventory = true; }),
     "INVALID_REQUEST",
     "'x' is no number: left"},
    {"hq/develop", {{"identifier", "TRAM"}}, nothing, "1", "Upgrade of type TRAM doesn't exist."},
    {"hq/develop",
     {{"identifier", "F_CAR_RW"}},
     [](MockState& state) { state.Research["R_CAR_RW"].ReadyAt = INT64_MAX; },
     "2",
     "Upgrade of type R_CAR_RW is already upgrading."},
    {"hq/develop",
     {{"identifier", "F_CAR_RW"}},
     [](MockState& state) { state.Research["F_CAR_RW"].Level = 10; },
     "3",
     "Upgrade of type F_CAR_RW already reached max level."},
    {"hq/develop", {{"identifier", "F_CAR_RW"}}, nothing, "4", "Requires construction B_DEV with level 1 to upgrade."},
    {"hq/complete", {{"identifier", "F_CAR_RW"}}, nothing, "ITEM_NOT_FINISHABLE", "Upgrade of type F_CAR_RW is not upgrading."},
    {"mission/accept", {{"identifier", "PICNIC"}, {"type", "auto"}}, nothing, "1", "No mission for mission type PICNIC found."},
    {"mission/claim", {{"game_id", "7"}}, nothing, "autoMissionsClaimError", "Auto mission not found: 7"},
    {"mission/complete_event", {{"game_id", "7"}}, nothing, "1", "No operation running"},
    {"mission/grant", {{"identifier", "FLYING"}}, nothing, "1", "No achievement found with id FLYING"},
    {"mission/grant", {{"identifier", "PLAYER_LEVEL_01"}}, nothing, "3", "Achievement PLAYER_LEVEL_01 is not reached yet."},
    {"shop/buy", {{"identifier", "SUN"}}, nothing, "2", "Unknown item: SUN"},
    {"shop/buy", {{"identifier", "VantorREP005"}, {"price", "19"}}, nothing, "PRICE_IS_HIGHER", "The price is 20 by now."},
    {"shop/buy", {{"identifier", "VantorREP005"}, {"price", "20"}}, poor, "3", "Not enough emeralds. Required: 20."},
    {"shop/spend", {{"em", "-5"}}, nothing, "INVALID_REQUEST", "Nobody can spend less than nothing."},
    {"syndicates/create", {{"title", "Mine"}}, nothing, "HQ_TOO_LOW", "Requires headquarters of level 2."},
    {"syndicates/modify", {{"title", "Mine"}}, nothing, "FORBIDDEN", "Only leaders change a syndicate."},
    {"syndicates/accept", {{"id", "10001"}}, nothing, "ITEM_MISSING", "There is no such invitation."},
    {"syndicates/accept", {{"id", "10001"}}, leading, "MEMBER_ALREADY", "The player is in a syndicate already."},
    {"syndicates/invite", {{"player_id", "103"}}, leading, "IS_MEMBER", "The player is in a syndicate already."},
    {"syndicates/invite", {{"player_id", "132"}}, leading, "HQ_TOO_LOW", "The player's headquarters is too small."},
    {"syndicates/ban", {{"player_id", "1"}}, leading, "FORBIDDEN", "Nobody manages the leader."},
    {"syndicates/send_forces", {{"json", R"({"forces": []})"}, {"id", "7"}}, nothing, "ITEM_MISSING", "There is no such request."},
    {"hq/fly", {}, nothing, "UNKNOWN_ENDPOINT", "The server does not know 'hq/fly'."},
};

// The fixture already derives from testing::Test, so only the parameter interface is added;
// TestWithParam would bring in a second copy of that base.
class MockRefusalsTest : public MockBackendFixture, public testing::WithParamInterface<Refused> {};
// Every row becomes a test of its own with a new folder and backend, so what one row prepares
// cannot reach the next. A new rule needs only a new row.
INSTANTIATE_TEST_SUITE_P(, MockRefusalsTest, testing::ValuesIn(refusals));

TEST_P(MockRefusalsTest, SayWhyAndChangeNothing) {
  const auto& refused = GetParam();
  const auto& server = backend->GetServer();
  refused.Prepare(server->State);
  // Taken after the preparation, so that only changes made by the request itself count.
  const auto before = WriteJson(server->State);
  try {
    // Asks the server directly and not through a service, so the refusal arrives here as an
    // exception instead of going to an error callback.
    server->Answer(refused.Endpoint, refused.Fields);
    // Reached only if the request was accepted. It ends the test at once, without the comparison
    // below.
    FAIL() << "nothing was refused";
  } catch (const MockRefusal& refusal) {
    EXPECT_EQ(refusal.Code, refused.Code);
    // Both sides are C strings; EXPECT_EQ would compare their addresses and not their text.
    EXPECT_STREQ(refusal.what(), refused.Text);
  }
  // Compared inside EXPECT_TRUE so that a failure does not print two complete game states.
  EXPECT_TRUE(WriteJson(server->State) == before);
}

}  // namespace vantor::test
