#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/LazyItemsBinding.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Friends/Contexts/FriendItemContext.h"
#include "game/Features/Friends/Contexts/FriendsListContext.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/SocialNetwork/Data/SocialSettings.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Features/SocialNetwork/Networks/SocialGameCenter.h"
#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/Story.h"
#include "tests/Support/Ui.h"
#include "tests/game/Features/Syndicate/SyndicateFixture.h"

namespace vantor::test {

// A new player, with the friends window open.
struct FriendStoryTest : SyndicateFixture {
  void SetUp() override {
    Enter();
    Ui::Tap("Side/Friends");
    GameDriver::Until([] { return Ui::IsShown("All/List/Items/Row"); });
    GameDriver::Settle();
  }

  static Ptr<friends::FriendItemContext> FindFriend(const std::string& name) {
    for (const auto& entry : Root()->RescueBase->FriendsList->FriendItems)
      if (entry->Name.Get() == name) return entry;
    return nullptr;
  }

  static void AcceptClaire() {
    Ui::Tap(*Ui::FindAll("Request/Accept").front());
    GameDriver::Until([] { return bool(FindFriend("Claire Morel")); });
    GameDriver::Settle();
  }

  static void OpenMenuOf(const std::string& name) {
    const int index = Root()->RescueBase->FriendsList->AllFriendItems.IndexOf(FindFriend(name));
    Ui::Tap(*Ui::Find("All/List/Items")->GetObject().Get<engine::LazyItemsBinding>()->Reveal(index)->Get<Widget>());
    GameDriver::Until([] { return Ui::IsShown("Entries/Visit"); });
    GameDriver::Settle();
  }
};

TEST_F(FriendStoryTest, AnAcceptedRequestBecomesAFriendAndTheBadgeFalls) {
  GameDriver::Picture("leagues-friends");
  EXPECT_EQ(GameDriver::Read("UI.OpenFriendRequestsCount"), Value(2));
  Press("ShowRequests");
  Press("Tabs/Friends");
  EXPECT_TRUE(Ui::IsShown("All/List"));
  Press("ShowRequests");
  GameDriver::Picture("leagues-requests");
  AcceptClaire();
  EXPECT_EQ(GameDriver::Read("UI.OpenFriendRequestsCount"), Value(1));
  Press("Request/Deny");
  EXPECT_EQ(GameDriver::Read("UI.OpenFriendRequestsCount"), Value(0));
  EXPECT_FALSE(FindFriend("Hanna Brück"));
  EXPECT_TRUE(Ui::IsShown("All/List")) << "without requests the list of all comes back";
}

TEST_F(FriendStoryTest, FriendsShowWhetherTheyAreOnlineAndCanBeRemoved) {
  const auto isOnline = [](const auto& entry) { return entry->IsOnline.Get(); };
  EXPECT_TRUE(std::ranges::any_of(Root()->RescueBase->FriendsList->FriendItems, isOnline));
  OpenMenuOf("Tom Ashby");
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("Entries/Visit"));
  OpenMenuOf("Tom Ashby");
  Press("Entries/Unfriend");
  Press("Okay");
  EXPECT_FALSE(FindFriend("Tom Ashby"));
  EXPECT_EQ(State().Contacts.size(), 5u);
}

TEST_F(FriendStoryTest, AFriendsProfileShowsTheirPast) {
  OpenMenuOf("Jonas Feldkamp");
  Ui::Tap("Entries/Profile");
  GameDriver::Until([] { return Ui::IsShown("PlayerProfile"); });
  GameDriver::Settle();
  GameDriver::Picture("leagues-profile");
  EXPECT_TRUE(Ui::IsShown("FinishedTypes/Items/Type/Won")) << "the kinds of operations that he won";
  EXPECT_TRUE(Ui::Text("Seasons/Last").starts_with("Last season: rank "));
}

TEST_F(FriendStoryTest, TheOwnProfileShowsTheOwnCounters) {
  State().PlayerStatus.Counters.ExtinguishedFires = 7;
  Ptr<player::ProfileData> profile;
  const auto request = New<player::GetProfileData>();
  request->PlayerId = State().PlayerStatus.Id;
  request->Callback = [&](const auto& answer) { profile = answer; };
  Send(player::PlayerAction::GetProfile, request);
  GameDriver::Until([&] { return bool(profile); });
  EXPECT_EQ(profile->Counters[player::Counter::ExtinguishedFires], 7);
}

TEST_F(FriendStoryTest, TheSyndicateTabIsLockedForANewPlayer) {
  Press("Tabs/Syndicate");
  GameDriver::Picture("syndicate-locked");
  EXPECT_EQ(Ui::Text("TooEarly/Text"), "Alliances open when your headquarters reaches level 2.");
  EXPECT_FALSE(Ui::IsShown("Suggestions"));
}

TEST_F(FriendStoryTest, ConnectingFacebookInvitesTheFriendsThereAndKeepsThem) {
  Ui::Tap("Search/Connect");
  GameDriver::Until([] { return bool(FindFriend("Zofia Wrona")); });
  GameDriver::Settle();
  EXPECT_TRUE(FindFriend("Zofia Wrona")->Pending);

  OpenMenuOf("Jonas Feldkamp");
  GameDriver::Picture("leagues-menu");
  EXPECT_EQ(GameDriver::Read("CanBeUnfriended", "PlayerContextMenu"), Value(false));
}

TEST_F(FriendStoryTest, AVisitPaysTheHostsCrateAndLeavesTheOwnHqUnchanged) {
  const auto listConstructions = [] {
    std::multiset<std::string> types;
    for (const int entityId : Root()->EntityManager->EntitiesWithComponent<constructions::ConstructionComponent>())
      types.insert(constructions::GetTypeId(*Root()->EntityManager, entityId));
    return types;
  };
  const auto name = GameDriver::Read("Player.Name");
  const auto constructions = listConstructions();
  const auto stored = WriteJson(State().Constructions);
  const int credits = Credits();

  AcceptClaire();
  OpenMenuOf("Claire Morel");
  Ui::Tap("Entries/Visit");
  ArriveAt("HUD_VisitingHQ/Home");
  GameDriver::Picture("leagues-visit");
  EXPECT_EQ(GameDriver::Read("Player.Name"), Value(std::string("Claire Morel")));
  EXPECT_NE(listConstructions(), constructions);

  ASSERT_TRUE(Root()->SupplyCrate->Available);
  const Vector2I street(173, 115), middle = street + Vector2I(1, 1);
  Send(supplycrate::SupplyCrateEvent::FreeSpawnPositionFound, street);  // into view
  GameDriver::TapGround(constructions::GridWorldConverter().ToWorldPosition(middle) + glm::vec3(0, 1, 0));
  GameDriver::Until([] { return Ui::IsShown("SupplyCrate/Dialog"); }, 90);
  GameDriver::Settle();
  if (Ui::IsShown("Locked/Unlock")) {
    Press("Locked/Unlock");
    Press("Buttons/Pay");
  }
  GameDriver::Until([] { return Ui::IsShown("Open/Collect"); }, 90);
  const int amount = GameDriver::Read("Amount", "SupplyCrate").As<int>();
  Press("Open/Collect");
  GameDriver::Until([] { return !Root()->SupplyCrate->Available; }, 90);

  Ui::Press("Escape");
  ArriveAt("Side/Friends");
  GameDriver::Picture("leagues-home");
  EXPECT_EQ(GameDriver::Read("Player.Name"), name);
  EXPECT_EQ(listConstructions(), constructions);
  EXPECT_EQ(WriteJson(State().Constructions), stored);
  EXPECT_EQ(Credits(), credits + amount);
}

TEST_F(FriendStoryTest, OnlyAFriendCanBeLeft) {
  constexpr int stranger = 103, friendOfMine = 102, asksMe = 105;
  Visit(stranger);
  Send(friends::FriendsUIEvent::SendInvitationClicked, std::string("104"));
  GameDriver::Settle();
  EXPECT_TRUE(Ui::Find("HUD_VisitingHQ/Buttons/AddFriend")->IsUsable()) << "somebody else was asked";
  Press("HUD_VisitingHQ/Buttons/AddFriend");
  Ui::Press("Escape");
  for (const auto& [host, isFriend] : {std::pair(stranger, false), {asksMe, false}, {friendOfMine, true}}) {
    GoHome();
    Visit(host);
    EXPECT_EQ(Ui::IsShown("HUD_VisitingHQ/Buttons/Unfriend"), isFriend) << host;
  }
}

TEST_F(FriendStoryTest, AdviceWaitsForTheOwnHqThoughTheHostHasFollowedIt) {
  constexpr int hostWithTrainingCentre = 103;
  State().Registry["Hints"] = R"({"OneTimeHints": {"OneTimeHint_ConstructionArea": true, "OneTimeHint_EducationCenter": true}})";
  Earn(1);  // the server stores its state with an answer
  GameDriver::Restart();
  GameDriver::ReachHq();
  Send(tutorial::OneTimeHintEvents::BuildResearch);
  Visit(hostWithTrainingCentre);
  GameDriver::Until([] { return GameDriver::Read("Supervisors.SkipEnabled").As<bool>(); });  // he explains the visit
  Ui::Tap("HUD_Supervisor/Big");
  GoHome();
  GameDriver::Until([] { return GameDriver::Read("Supervisors.HintText") == Value(std::string("Vantor_HINT_BUILD_RESARCH")); });
}

// Only a server throttles requests, and knows other accounts.
struct OnlineFriendStory : FriendStoryTest {
  GameServer server;
};

TEST_F(OnlineFriendStory, AVisitOutlastsThrottledRequestsBothWays) {
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/visit"};
  Visit(102);
  GameDriver::Picture("leagues-visit-large");
  EXPECT_EQ(GameDriver::Read("Player.Name"), Value(std::string("Jonas Feldkamp")));

  server.RefuseNext = {"hq/visit", "hq/get", "user/counters"};
  for (int tap = 0; tap < 2; ++tap) Root()->UI->OnLeavePlayer();  // both within one slow frame
  ArriveAt("Side/Friends");
  EXPECT_TRUE(server.RefuseNext.empty());
  EXPECT_EQ(GameDriver::Read("Player.Name"), Value(State().PlayerStatus.Name));
}

TEST_F(OnlineFriendStory, WhoCannotBeRemovedIsListedAgain) {
  const auto refused = ExpectLogged("refused to unfriend");
  server.RefuseNext = {"social/cancel"};
  OpenMenuOf("Tom Ashby");
  Press("Entries/Unfriend");
  Press("Okay");
  GameDriver::Until([] { return GameDriver::IsOpen("Information") && FindFriend("Tom Ashby"); }, 300);
}

TEST_F(OnlineFriendStory, ARequestIsAnsweredAtOnceAndOpenAgainIfTheServerRefusesThat) {
  const auto refused = ExpectLogged("refused to answer player");
  const auto& requests = Root()->RescueBase->FriendsList->FriendRequestItems;
  for (const bool isAccepted : {true, false}) {
    const auto* button = isAccepted ? "Request/Accept" : "Request/Deny";
    server.FramesToAnswer = 1'000'000;
    server.RefuseNext = {isAccepted ? "social/accept" : "social/cancel"};
    Ui::Tap(*Ui::FindAll(button).front());
    GameDriver::Step(5);
    EXPECT_EQ(requests.GetCount(), 1);
    EXPECT_EQ(bool(FindFriend("Claire Morel")), isAccepted);
    server.FramesToAnswer = 1;
    GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
    GameDriver::Settle();
    EXPECT_EQ(requests.GetCount(), 2);
    EXPECT_FALSE(FindFriend("Claire Morel"));
    Press("Okay");
  }
}

TEST_F(OnlineFriendStory, WhoCannotBeVisitedKeepsNobodyFromPlaying) {
  server.RefuseNext = {"hq/visit"};
  Send(vantor::visiting::VisitPlayerAction::VisitPlayer, New<vantor::visiting::VisitPlayerData>(102));
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); }, 300);
  GameDriver::Settle();
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Player.Gone"));
  Press("Okay");
  EXPECT_FALSE(Ui::IsShown("Hourglass"));
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("Side/Friends"));
  Visit(102);
}

TEST_F(OnlineFriendStory, ARefusedInvitationCanBeSentAgain) {
  const auto refused = ExpectLogged("refused to ask player");
  constexpr const char* button = "HUD_VisitingHQ/Buttons/AddFriend";
  Visit(103);
  server.RefusalCode = "UNSPECIFIED_ERROR";
  server.RefuseNext = {"social/request"};
  Press(button);
  Press("Okay");
  EXPECT_FALSE(GameDriver::IsOpen("Information")) << "there is nothing else to say";
  EXPECT_TRUE(Ui::Find(button)->IsUsable());
  Press(button);
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Friendship.Add.Friend"));
  Press("Okay");
  EXPECT_FALSE(Ui::Find(button)->IsUsable());
}

TEST_F(OnlineFriendStory, AFoundPlayerWhoseInvitationIsRefusedCanBeInvitedAgain) {
  const auto refused = ExpectLogged("refused to ask player");
  constexpr const char* button = "Found/Items/Row/Invite";
  Ui::Type("Search/Field", "pilar");
  Press("Search/Find");
  GameDriver::Until([] { return Ui::IsShown(button); });
  server.RefusalCode = "UNSPECIFIED_ERROR";
  server.RefuseNext = {"social/request"};
  Press(button);
  Press("Invitation/Dialog/Frame/Content/Send");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  Press("Okay");
  GameDriver::Until([] { return Ui::IsShown(button); });
}

TEST_F(OnlineFriendStory, AFacebookAccountOfAnotherPlayerIsOnlyTakenOverOnRequest) {
  server.RefusalCode = "UID_DIFFER";
  server.RefuseNext = {"user/fb_connect"};
  Press("Search/Connect");
  GameDriver::Picture("facebook-other-account");
  EXPECT_FALSE(Ui::IsShown("Hourglass"));
  Press("No");
  EXPECT_TRUE(Ui::IsShown("Search/Connect")) << "signed out again";
  EXPECT_EQ(backend::auth::AuthStorage::FB_PlayerID.Get(), "");
}

TEST_F(OnlineFriendStory, WhoeverCannotBeLinkedToFacebookMayTryAgain) {
  const auto provoked = ExpectLogged("refused to connect Facebook");
  server.RefuseNext = {"user/fb_connect"};
  Press("Search/Connect");
  Press("Okay");
  Press("Search/Connect");
  GameDriver::Until([] { return !backend::auth::AuthStorage::FB_PlayerID.Get().empty(); });
}

TEST_F(OnlineFriendStory, WhoHasLinkedFacebookGetsIntoTheGameAgain) {
  Press("Search/Connect");
  GameDriver::Until([] { return !backend::auth::AuthStorage::FB_PlayerID.Get().empty(); }, 400);
  GameDriver::Settle();
  for (int start = 0; start < 2; ++start) {
    GameDriver::Kill();
    Enter();
  }
}

TEST_F(OnlineFriendStory, AThrottledLinkToFacebookIsRepeated) {
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"social/link"};
  Press("Search/Connect");
  GameDriver::Until([&] { return std::ranges::count(server.Endpoints, "social/link") == 2; }, 400);
}

TEST_F(OnlineFriendStory, ARefusedSearchIsExplainedAndMayBeRepeated) {
  const auto provoked = ExpectLogged("refused to");
  for (int i = 0; i < 2; ++i) {  // until what was read at the start is out of date
    Time::Advance(200);
    GameDriver::Settle();
  }
  Ui::Type("Search/Field", "pilar");
  server.RefuseNext = {"league/ops"};
  Press("Search/Find");
  GameDriver::Until([] { return Ui::IsShown("Information"); });
  Press("Okay");
  Press("Search/Find");
  GameDriver::Until([] { return Ui::IsShown("Found/Items/Row/Invite"); });
}

TEST_F(OnlineFriendStory, TheGameServicesLinkTheirAccounts) {
  Send(socialnetwork::SocialNetworkUIEvent::ConnectToNetworkClicked, socialnetwork::SocialNetworkType::GooglePlay);
  GameDriver::Until([&] { return std::ranges::count(server.Endpoints, "user/gp_connect") == 1; }, 90);

  const auto gameCenter = New<socialnetwork::SocialGameCenter>(Events());
  gameCenter->Login();
  GameDriver::Until([&] { return std::ranges::count(server.Endpoints, "user/gc_connect") == 1; }, 90);
}

TEST_F(OnlineFriendStory, ManyFacebookFriendsAreLookedUpThirtyAMinute) {
  auto& ids = socialnetwork::SocialSettings::Current().LocalFriendIds;
  while (ids.size() < 75) ids.push_back("stranger" + std::to_string(ids.size()));
  const auto countLookUps = [&] { return std::ranges::count(server.Endpoints, "social/search"); };
  Press("Search/Connect");
  GameDriver::Until([&] { return countLookUps() == 1; }, 90);
  EXPECT_FALSE(FindFriend("Zofia Wrona")) << "the last ids come first";
  for (int second = 0; second < 200; ++second) Ui::Step(1);
  EXPECT_EQ(countLookUps(), 3);
  EXPECT_TRUE(FindFriend("Zofia Wrona"));
}

TEST_F(OnlineFriendStory, AnotherFacebookUserIsTurnedAway) {
  backend::auth::AuthStorage::FB_PlayerID.Set("somebody else");
  const auto refused = ExpectLogged("Login does not fit connected FB account");
  Press("Search/Connect");
  GameDriver::Picture("facebook-wrong-account");
  EXPECT_TRUE(Ui::IsShown("Information"));
  EXPECT_EQ(std::ranges::count(server.Endpoints, "user/fb_connect"), 0);
}

TEST_F(FriendStoryTest, AFoundPlayerIsInvited) {
  Ui::Type("Search/Field", "pilar");
  Ui::Tap("Search/Find");
  GameDriver::Until([] { return Ui::IsShown("Found/Items/Row/Invite"); });
  GameDriver::Picture("leagues-found");
  Press("Found/Items/Row/Invite");
  GameDriver::Picture("leagues-invite");
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("Invitation"));
  Press("Found/Items/Row/Invite");
  Ui::Tap("Invitation/Dialog/Frame/Content/Send");
  GameDriver::Until([] { return bool(FindFriend("Pilar Soto")); });
  Press("Search/Find");
  EXPECT_FALSE(Ui::IsShown("Found/Items/Row/Invite")) << "not twice";
}

}  // namespace vantor::test
