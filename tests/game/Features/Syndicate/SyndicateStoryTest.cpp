#include <gmock/gmock.h>

#include <climits>

#include "tests/game/Features/Syndicate/SyndicateFixture.h"

namespace vantor::test {

using testing::ElementsAre;

struct SyndicateStoryTest : SyndicateFixture {
  static void OpenTab() {
    PressHud("Side/Friends");
    Press("Tabs/Syndicate");
  }
  static void CloseTab() {
    Ui::Press("Escape");
    GameDriver::Settle();
  }
  static void Found(std::string_view title) {
    Ui::Type("Inputs/Name", title);
    Press("Founding/Found");
  }
  static void Manage(std::string_view button) {
    PressHud("Buttons/Manage");
    GameDriver::Picture("syndicate-admin");
    Press(button);
  }
};

TEST_F(SyndicateStoryTest, HeFindsASyndicateAppliesAndLeavesAgain) {
  OpenTab();
  GameDriver::Picture("syndicate-suggestions");
  EXPECT_EQ(Ui::FindAll("Items/Syndicate").size(), 4u) << "the open ones";
  Press("Suggestions/Search");
  Ui::Type("Finding/Name", "nobody");
  Press("Finding/Search");
  EXPECT_TRUE(Ui::IsShown("Finding/Empty"));
  Ui::Type("Finding/Name", "");
  Press("Finding/Back");
  Press("Suggestions/Search");
  EXPECT_EQ(Ui::FindAll("Items/Syndicate").size(), 4u) << "until he searches";
  EXPECT_FALSE(Ui::IsShown("Finding/Empty"));
  Ui::Type("Finding/Name", "night");
  Press("Finding/Search");
  GameDriver::Picture("syndicate-search");
  Press("Items/Syndicate");
  Press("Buttons/Back");
  EXPECT_THAT(GetTexts("Syndicate/Title"), ElementsAre("NightShift"));
  Press("Items/Syndicate");
  Ui::Press("Escape");  // also returns to the page before
  GameDriver::Settle();
  EXPECT_THAT(GetTexts("Syndicate/Title"), ElementsAre("NightShift"));
  Press("Items/Syndicate");
  GameDriver::Picture("syndicate-other");
  Press("Buttons/Apply");
  EXPECT_TRUE(Ui::IsShown("Buttons/Applied"));

  PassTime(secondsToAnAnswer);
  GameDriver::Until([] { return Ui::IsShown("Mine"); }, 2000);  // with the next refresh
  GameDriver::Settle();
  GameDriver::Picture("syndicate-mine");
  EXPECT_EQ(Ui::FindAll("Items/Member").size(), 6u);
  EXPECT_EQ(Ui::Text("Member/Role"), "President");
  EXPECT_FALSE(Ui::IsShown("Buttons/Settings"));

  Press("Buttons/Leave");
  Press("Okay");
  EXPECT_TRUE(Ui::IsShown("Suggestions"));
  EXPECT_EQ(GameDriver::Read("Player.HasSyndicate"), Value(false));
}

TEST_F(SyndicateStoryTest, AnApplicationIsAnsweredThoughTheGameWasStartedAgainMeanwhile) {
  Send(syndicate::SyndicateUIEvent::Apply, std::string("10001"));
  GameDriver::Settle();
  GameDriver::Kill();
  Enter();
  PassTime(secondsToAnAnswer);
  GameDriver::Until([] { return GameDriver::Read("Player.HasSyndicate") == Value(true); }, 2000);
}

TEST_F(SyndicateStoryTest, HeFoundsOneLetsSomebodyInAndHandsItOver) {
  const int credits = Credits();
  OpenTab();
  Press("Suggestions/Found");
  Found("Help");
  EXPECT_TRUE(Ui::IsShown("Information"));
  Press("Okay");
  Press("Types/OnRequest/Free");
  Press("Fields/ChooseEmblem");
  GameDriver::Picture("syndicate-emblems");
  Ui::Tap(*Ui::FindAll("Emblems/Emblem").at(6));
  GameDriver::Settle();
  Ui::Type("Inputs/Name", "Rescuers");
  Press("Inputs/Check");
  GameDriver::Picture("syndicate-founding");
  EXPECT_TRUE(Ui::IsShown("Hints/Free"));
  Found("Rescuers");
  EXPECT_EQ(Ui::Text("About/Title"), "Rescuers");
  EXPECT_EQ(State().Syndicate.Syndicate.IconId, 7);
  EXPECT_EQ(Credits(), credits - 10000);
  Press("Buttons/Leave");
  GameDriver::Picture("syndicate-leave");
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value(std::string("Syndicate.Leave.LastMember")));
  Press("Buttons/No");

  Press("Buttons/Settings");
  Ui::Type("Inputs/Description", "Fire & Rescue");
  EXPECT_TRUE(Ui::IsShown("Inputs/Forbidden")) << "what is wrong with it";
  GameDriver::Picture("syndicate-forbidden");
  Ui::Type("Inputs/Description", "We never sleep");
  GameDriver::Picture("syndicate-settings");
  State().Syndicate.Syndicate.IconId = 5;  // another leader's choice
  Press("Editing/Save");
  EXPECT_EQ(Ui::Text("About/Description"), "We never sleep");
  EXPECT_EQ(State().Syndicate.Syndicate.IconId, 5);
  CloseTab();

  Wait(secondsToNews);
  const int applicant = State().Syndicate.Applicants.begin()->first;
  ToggleChat();
  Send(supervisors::SupervisorsEvent::ShowHintSmall, std::string("Friends.None"));
  GameDriver::Settle();
  GameDriver::Picture("syndicate-applicant");
  EXPECT_GE(Ui::Find("Corner/Small")->GetArea().Min.x, Ui::Find("ChatPanel")->GetArea().Max.x) << "a hint leaves the panel free";
  Send(supervisors::SupervisorsEvent::DismissHint);
  Press("Application/Confirm");
  EXPECT_FALSE(Ui::IsShown("Application/Confirm"));
  ToggleChat();

  Visit(applicant);
  for (int promotions = 0; promotions < 3; ++promotions) Manage("Actions/Promote");
  GameDriver::Picture("syndicate-handover");
  EXPECT_EQ(State().Syndicate.Members.at(applicant), "vice") << "not before the warning is confirmed";
  Press("Warning/Confirm");
  EXPECT_EQ(State().Syndicate.Members.at(applicant), "leader");
  EXPECT_EQ(State().Syndicate.Members.at(State().PlayerStatus.Id), "vice");
  EXPECT_FALSE(Ui::IsShown("Buttons/Manage"));
}

TEST_F(SyndicateStoryTest, AnInvitedHostJoinsAndIsExpelledAgain) {
  constexpr int host = 135;  // in no syndicate
  OpenTab();
  Press("Suggestions/Found");
  Found("Rescuers");
  CloseTab();
  Visit(host);
  Press("Buttons/Invite");
  Press("Okay");
  EXPECT_FALSE(Ui::IsShown("Buttons/Invite")) << "he has the invitation";
  Wait(secondsToAnAnswer);

  Ui::Tap("HUD_VisitingHQ/Home");
  ArriveAt("HUD_HQ/Side");
  OpenTab();
  Ui::Tap(*Ui::FindAll("Items/Member").back());
  GameDriver::Settle();
  GameDriver::Picture("syndicate-member-menu");
  Press("Entries/Manage");
  Press("Actions/Promote");
  EXPECT_EQ(State().Syndicate.Members.at(host), "senior");
  CloseTab();

  Visit(host);
  Manage("Actions/Ban");
  Press("Okay");
  EXPECT_FALSE(State().Syndicate.Members.contains(host));
  EXPECT_TRUE(Ui::IsShown("Buttons/Invite"));
}

TEST_F(SyndicateStoryTest, TwoLeadersRaiseAMemberByOneRank) {
  constexpr int member = 135;
  OpenTab();
  Press("Suggestions/Found");
  Found("Rescuers");
  State().Syndicate.Members[member] = "officer";
  Wait(1);
  const auto manage = [] {
    Ui::Tap(*Ui::FindAll("Items/Member").back());
    GameDriver::Settle();
    Press("Entries/Manage");
  };
  manage();
  State().Syndicate.Members[member] = "senior";  // by another leader
  Press("Actions/Promote");
  EXPECT_EQ(State().Syndicate.Members[member], "senior");
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Syndicate.RankHasChanged"));
  Press("Okay");
  manage();
  State().Syndicate.Members[member] = "officer";
  Wait(1);
  EXPECT_EQ(GameDriver::Read("UserAdminRights.Role", "SyndicateUserAdmin"), Value("Officer")) << "the open window follows";
}

TEST_F(SyndicateStoryTest, WhoIsExpelledManagesNobodyAnyMore) {
  OpenTab();
  Press("Suggestions/Found");
  Found("Rescuers");
  State().Syndicate.Members[135] = "officer";
  Wait(1);
  Ui::Tap(*Ui::FindAll("Items/Member").back());
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("Entries/Manage"));
  Expel();
  Wait(1);
  EXPECT_FALSE(Ui::IsShown("Entries/Manage"));
}

TEST_F(SyndicateStoryTest, WhoHasDeclinedCanBeInvitedAgain) {
  constexpr int host = 135;
  OpenTab();
  Press("Suggestions/Found");
  Found("Rescuers");
  CloseTab();
  const auto invite = [] {
    Visit(host);
    Press("Buttons/Invite");
    const auto text = GameDriver::Read("Text", "Information").As<std::string>();
    Press("Okay");
    Ui::Tap("HUD_VisitingHQ/Home");
    ArriveAt("HUD_HQ/Side");
    return text;
  };
  const auto invited = invite();
  EXPECT_EQ(invite(), "Syndicate.ItemExists") << "he has not answered";
  State().Syndicate.Invited.clear();
  EXPECT_EQ(invite(), invited);
}

TEST_F(SyndicateStoryTest, AVisitorOpensTheHostsSyndicateButBeginsNoSecondVisit) {
  Visit(102);
  Press("PlayerBar");
  GameDriver::Until([] { return Ui::IsShown("Card/Syndicate"); });
  GameDriver::Settle();
  Press("Card/Syndicate");
  GameDriver::Until([] { return Ui::IsShown("Other/About"); });
  GameDriver::Settle();
  Press("Tabs/Friends");
  Ui::Tap(*Ui::FindAll("Items/Row").front());
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("Entries/Visit"));
}

TEST_F(SyndicateStoryTest, StrangersTextsAreShownAsTheyAre) {
  const std::string title = "{0} <b>" + std::string(40, 'W'), description = "{1}\n{{" + std::string(300, 'm');
  JoinNightShift();
  State().Syndicate.Syndicate.Title = title;
  State().Syndicate.Syndicate.Description = description;
  State().Syndicate.Log.back().Parameters["title"] = title;
  Wait(1);
  ToggleChat();
  EXPECT_THAT(GetTexts("Entry/Text"), testing::Contains(title + " has accepted you."));
  ToggleChat();
  OpenTab();
  EXPECT_EQ(Ui::Text("About/Title"), title);
  EXPECT_EQ(Ui::Text("About/Description"), description);
}

TEST_F(SyndicateStoryTest, WhoLeavesIsRidOfItsChatAndOfItsNameInTheProfile) {
  JoinNightShift();
  PressHud("PlayerBar");
  GameDriver::Until([] { return Ui::IsShown("Card/Syndicate"); });
  Ui::Press("Escape");
  GameDriver::Settle();
  ToggleChat();
  EXPECT_TRUE(Ui::IsShown("ChatPanel"));
  State().Syndicate.Log.clear();
  Send(syndicate::SyndicateUIEvent::Leave);
  Wait(1);
  EXPECT_FALSE(Ui::IsShown("ChatPanel"));
  PressHud("PlayerBar");
  GameDriver::Until([] { return Ui::IsShown("PlayerProfile/Dialog"); });
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("Card/Syndicate"));
}

TEST_F(SyndicateStoryTest, AnExpelledMemberIsToldAndSeesSuggestionsAndABlankForm) {
  JoinNightShift();
  ToggleChat();
  Press("ChatPanel/Request");
  Expel();
  Wait(1);
  EXPECT_FALSE(GameDriver::IsOpen("RequestSyndicateUnits"));
  GameDriver::Picture("syndicate-expelled");
  EXPECT_EQ(Ui::Text("Information/Dialog/Frame/Content/Text"), "You are no longer a member of NightShift.");
  Press("Okay");
  ToggleChat();
  OpenTab();
  EXPECT_FALSE(Ui::FindAll("Items/Syndicate").empty());
  Press("Suggestions/Found");
  EXPECT_EQ(GameDriver::Read("RescueBase.Syndicate.Edit.Title"), Value(""));
  EXPECT_TRUE(Ui::IsShown("Types/Open/Free")) << "a founder chooses the type";
}

TEST_F(SyndicateStoryTest, WhoIsExpelledWhileTheGameIsClosedIsToldAtTheNextStartOnly) {
  JoinNightShift();
  WaitUntilStored("syndicate_title", "\"NightShift\"");
  const auto startAgain = [] {
    GameDriver::Kill();
    Enter();
    GameDriver::Settle();
  };
  Expel();
  Server().Save();
  startAgain();
  GameDriver::Picture("syndicate-expelled-meanwhile");
  EXPECT_EQ(Ui::Text("Information/Dialog/Frame/Content/Text"), "You are no longer a member of NightShift.");
  Press("Okay");
  WaitUntilStored("syndicate_title", "\"\"");
  startAgain();
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
}

TEST_F(SyndicateStoryTest, ARefusedFoundingIsExplainedAndCostsNothing) {
  for (auto& [id, construction] : State().Constructions.Constructions)
    if (construction.TypeId.starts_with("B_DEPOT")) construction.Level = 1;
  const int credits = Credits();
  OpenTab();
  Press("Suggestions/Found");
  Found("Rescuers");
  EXPECT_EQ(Ui::Text("Founding/Error"), "Upgrade one of your depots before you create an alliance.");
  EXPECT_EQ(Credits(), credits);
}

TEST_F(SyndicateStoryTest, AFounderIsAskedForEmeraldsIfAnotherDeviceHasSpentHisCredits) {
  auto& balance = State().PlayerStatus;
  const int emeralds = balance.EMeralds = 200;
  Earn(0);
  GameDriver::Settle();
  balance.Credits = 0;
  OpenTab();
  Press("Suggestions/Found");
  Found("Rescuers");
  EXPECT_EQ(Ui::Text("Founding/Error"), "You can't pay for this at the moment.");
  EXPECT_EQ(Credits(), 0);
  EXPECT_EQ(balance.EMeralds, emeralds);
  Press("Founding/Found");
  GameDriver::Picture("syndicate-founding-emeralds");
  EXPECT_EQ(balance.EMeralds, emeralds);
  const int price = GameDriver::Read("Emeralds", "InsufficientCredits").As<int>();
  Press("Buttons/Pay");
  EXPECT_EQ(Ui::Text("About/Title"), "Rescuers");
  EXPECT_EQ(balance.EMeralds, emeralds - price);
  EXPECT_EQ(Emeralds(), balance.EMeralds);
}

TEST_F(SyndicateStoryTest, AnInvitationIsSeenAfterTheNextOperation) {
  PassTime(2 * secondsToNews);
  GameDriver::StartOperation("002_E");
  EndOperation(operations::MissionOutcome::Bronze);
  GameDriver::Until([] { return Ui::IsShown("HUD_HQ/Chat"); }, 100);

  OpenTab();
  Press("Suggestions/Search");
  Ui::Type("Finding/Name", "night");
  Press("Finding/Search");
  Press("Items/Syndicate");
  GameDriver::Picture("syndicate-invited");
  EXPECT_EQ(Ui::Text("Facts/Type"), "You are invited to join");
}

struct BusyServerSyndicateStory : SyndicateStoryTest {
  GameServer server;
};

TEST_F(BusyServerSyndicateStory, HeJoinsAndLeavesInTheEnd) {
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"syndicates/suggest", "syndicates/apply", "syndicates/leave"};
  OpenTab();
  GameDriver::Until([] { return Ui::IsShown("Items/Syndicate"); });
  Send(syndicate::SyndicateUIEvent::Apply, std::string("10001"));
  GameDriver::Until([] { return !State().Syndicate.Applications.empty(); });
  Wait(secondsToAnAnswer);
  EXPECT_FALSE(State().Syndicate.Members.empty());
  Send(syndicate::SyndicateUIEvent::Leave);
  GameDriver::Until([] { return State().Syndicate.Members.empty(); });
}

TEST_F(BusyServerSyndicateStory, WhoIsLeavingIsNotAskedAgainUnlessItWasRefused) {
  JoinNightShift();
  OpenTab();
  const auto leave = [] {
    Press("Buttons/Leave");
    Ui::Tap("Okay");
    GameDriver::Until([] { return !GameDriver::IsOpen("Information"); });
    Ui::Tap("Buttons/Leave");
  };
  server.FramesToAnswer = 40;
  server.RefusalCode = "FORBIDDEN";
  server.RefuseNext = {"syndicates/leave"};
  leave();
  GameDriver::Until([this] { return server.RefuseNext.empty(); });
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  Press("Okay");
  GameDriver::Until([] { return GameDriver::Read("Syndicate.MySyndicate.CanLeave", "TabMenu_Friends") == Value(true); });
  leave();
  GameDriver::Until([] { return Ui::IsShown("Suggestions"); });
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
}

TEST_F(BusyServerSyndicateStory, FoundingIsOfferedAgainOnlyAfterARefusal) {
  OpenTab();
  GameDriver::Until([] { return Ui::IsShown("Items/Syndicate"); });
  Press("Suggestions/Found");
  Ui::Type("Inputs/Name", "Rescuers");
  server.FramesToAnswer = 20;
  for (const auto* refused : {"syndicates/titlecheck", "syndicates/create"}) {
    server.RefuseNext = {refused};
    Ui::Tap("Founding/Found");
    GameDriver::Step(3);
    EXPECT_FALSE(Ui::Find("Founding/Found")->Interactable);
    GameDriver::Until([] { return Ui::Find("Founding/Found")->Interactable; });
  }
  server.Endpoints.clear();
  Ui::Tap("Founding/Found");
  Ui::Tap("Founding/Found");
  GameDriver::Until([] { return Ui::IsShown("Mine"); });
  EXPECT_EQ(std::ranges::count(server.Endpoints, "syndicates/create"), 1);
}

TEST_F(BusyServerSyndicateStory, WhoHasLeftTheFormIsToldWhyItWasRefused) {
  struct Case {
    std::string Refused, Code, WayOut, Reason;
  };
  const std::vector<Case> cases{{"syndicates/create", "PAYMENT_FAILED", "Founding/Back", "You can't pay for this at the moment."},
                                {"syndicates/create", "TITLE_INVALID", "Tabs/Friends", "This name is not available."},
                                {"syndicates/titlecheck", "1", "Frame/Close", "That did not work (1)."}};
  for (const auto& [refused, code, wayOut, reason] : cases) {
    if (!GameDriver::IsOpen("TabMenu_Friends")) PressHud("Side/Friends");
    Press("Tabs/Syndicate");
    GameDriver::Until([] { return Ui::IsShown("Items/Syndicate"); });
    Press("Suggestions/Found");
    EXPECT_FALSE(Ui::IsShown("Founding/Error"));
    Ui::Type("Inputs/Name", "Rescuers");
    server.FramesToAnswer = 60;
    server.RefusalCode = code;
    server.RefuseNext = {refused};
    Ui::Tap("Founding/Found");
    GameDriver::Step(3);
    Ui::Tap(wayOut);
    GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
    EXPECT_EQ(Ui::Text("Information/Dialog/Frame/Content/Text"), reason);
    server.FramesToAnswer = 1;
    GameDriver::Settle();
    Press("Okay");
  }
}

TEST_F(BusyServerSyndicateStory, WhoIsExpelledWhileHeEditsIsToldNothingElse) {
  OpenTab();
  Press("Suggestions/Found");
  Found("Rescuers");
  Press("Buttons/Settings");
  Ui::Type("Inputs/Description", "Hello");
  Expel();
  server.RefusalCode = "NO_SYNDICATE";
  server.RefuseNext = {"syndicates/modify"};
  Ui::Tap("Editing/Save");
  const auto isTold = [] {
    EXPECT_FALSE(Ui::IsShown("Editing/Error"));
    return GameDriver::IsOpen("Information");
  };
  GameDriver::Until(isTold, 100);
  EXPECT_EQ(Ui::Text("Information/Dialog/Frame/Content/Text"), "You are no longer a member of Rescuers.");
}

TEST_F(BusyServerSyndicateStory, ALateAnswerAboutANameSaysNothingAboutTheNext) {
  OpenTab();
  GameDriver::Until([] { return Ui::IsShown("Items/Syndicate"); });
  Press("Suggestions/Found");
  for (const auto& [next, isFree] : {std::pair("Helpers", false), {"Rescuers", true}}) {
    Ui::Type("Inputs/Name", "Rescuers");
    server.FramesToAnswer = INT_MAX;
    Ui::Tap("Inputs/Check");
    Ui::Type("Inputs/Name", next);
    server.FramesToAnswer = 1;
    GameDriver::Step(60);
    EXPECT_EQ(Ui::IsShown("Hints/Free"), isFree) << next;
  }
}

TEST_F(BusyServerSyndicateStory, ARefusedSearchIsExplainedAndMayBeRepeated) {
  const auto provoked = ExpectLogged::Maybe("refused to");
  OpenTab();
  GameDriver::Until([] { return Ui::IsShown("Items/Syndicate"); });
  Press("Suggestions/Search");
  Ui::Type("Finding/Name", "night");
  server.RefuseNext = {"syndicates/search"};
  Press("Finding/Search");
  GameDriver::Until([] { return Ui::IsShown("Information"); });
  Press("Okay");
  Press("Finding/Search");
  GameDriver::Until([] { return GetTexts("Syndicate/Title") == std::vector<std::string>{"NightShift"}; });

  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"syndicates/search"};
  Press("Finding/Search");
  GameDriver::Until([this] { return std::ranges::count(server.Endpoints, "syndicates/search") == 4; });
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("Information")) << "a busy server is asked again";
}

TEST_F(BusyServerSyndicateStory, ARefusedApplicationMayBeRepeatedAndALateAnswerOpensNothing) {
  OpenTab();
  GameDriver::Until([] { return Ui::IsShown("Items/Syndicate"); });
  Press("Items/Syndicate");
  GameDriver::Until([] { return Ui::IsShown("Buttons/Apply"); });
  server.RefusalCode = "SYNDICATE_FULL";
  server.RefuseNext = {"syndicates/apply"};
  Press("Buttons/Apply");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  Press("Okay");
  GameDriver::Until([] { return Ui::IsShown("Buttons/Apply"); });

  Press("Buttons/Back");
  server.FramesToAnswer = 40;
  Ui::Tap(*Ui::FindAll("Items/Syndicate").front());
  Ui::Press("Escape");
  GameDriver::Step(90);
  EXPECT_FALSE(GameDriver::IsOpen("TabMenu_Friends"));
}

TEST_F(BusyServerSyndicateStory, AMemberWhoseAllianceIsRefusedAtTheStartSeesItWithTheNextRefresh) {
  JoinNightShift();
  GameDriver::Kill();
  const auto refused = ExpectLogged("The alliance can't be read");
  server.RefuseNext = {"syndicates/get"};
  Enter();
  EXPECT_EQ(GameDriver::Read("Player.HasSyndicate"), Value(false));
  GameDriver::Until([] { return GameDriver::Read("Player.HasSyndicate") == Value(true); }, 2500);
}

TEST_F(BusyServerSyndicateStory, WhoHasLeftIsNoMemberThoughNothingCanBeReadAgain) {
  JoinNightShift();
  const auto refused = ExpectLogged("The alliance can't be read");
  server.RefuseNext = {"syndicates/get"};
  Send(syndicate::SyndicateUIEvent::Leave);
  GameDriver::Until([this] { return server.RefuseNext.empty(); });
  GameDriver::Settle();
  EXPECT_EQ(GameDriver::Read("Player.HasSyndicate"), Value(false));
}

TEST_F(BusyServerSyndicateStory, PlayGoesOnWhileTheChatServiceIsDown) {
  JoinNightShift();
  const auto provoked = ExpectLogged("syndicates/chat");
  for (int i = 0; i < 3; ++i) {
    (i == 1 ? server.LoseNextAnswer : server.RefuseNext) = {"syndicates/chat"};
    Send(syndicate::SyndicateUIEvent::ReloadMySyndicate);
    GameDriver::Until([this] { return server.RefuseNext.empty() && server.LoseNextAnswer.empty(); });
    GameDriver::Step(60);
    EXPECT_FALSE(GameDriver::IsOpen("FatalError") || GameDriver::IsOpen("Information"));
  }
}

TEST_F(BusyServerSyndicateStory, AnInvitationTappedTwiceIsAcceptedOnce) {
  Wait(2 * secondsToNews);
  ToggleChat();
  server.FramesToAnswer = 20;
  const auto accept = Ui::Find("Invitation/Accept")->GetScreenCentre();
  for (int i = 0; i < 12; ++i) {  // also between the server's agreement and the alliance's arrival
    Ui::Tap(accept);
    GameDriver::Step(5);
  }
  GameDriver::Until([] { return GameDriver::Read("Player.SyndicateName") == Value("NightShift"); });
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
  EXPECT_EQ(std::ranges::count(server.Endpoints, "syndicates/accept"), 1);
}

}  // namespace vantor::test
