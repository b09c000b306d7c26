/*
 * Walks through the in-game help as a player would, with buttons and entries, and checks which
 * windows are open and what they show. Help() gives the tree of pages, whose root holds the
 * categories and these their pages; Visit opens one page, takes its picture and closes it. Other
 * tests rebuild the tree, raise the headquarters or upgrade a building and expect the help to
 * follow.
 */
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/Help/Contexts/HelpDepartmentContexts.h"
#include "game/Features/Help/Contexts/HelpEventContexts.h"
#include "game/Features/Help/Contexts/HelpGuideContexts.h"
#include "game/Features/Help/Events/HelpEvents.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/RealTimeOperations/Objectives/ObjectiveTypes.h"
#include "game/Shell/WindowManager.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

struct HelpStoryTest : PlacingFixture {
  static help::HelpContext& Help() { return *Root()->Help; }
  static bool Shows(const std::string& windowId) { return GameDriver::IsOpen(windowId); }
  // A missing picture or text is logged, which fails the test.
  static void Visit(help::HelpPageContext& page) {
    // Adds the page's name to failures reported from here on, since one test visits many pages.
    SCOPED_TRACE(page.Name.Get());
    page.Open();
    GameDriver::Settle();
    GameDriver::Picture(page.WindowId);
    Press("Frame/Close");
    EXPECT_FALSE(Shows(page.WindowId));
  }
};

TEST_F(HelpStoryTest, ADepotLeadsToItsVehicleAndCloseEndsTheStack) {
  Press("Settings");
  Press("Help");
  EXPECT_EQ(Help().Root->Children.GetCount(), 7);
  GameDriver::Picture("HelpMainMenu");
  Ui::Tap(*Ui::FindAll("Entries/Entry").at(3));
  GameDriver::Settle();
  Press("Depot/Construction");
  EXPECT_GT(GameDriver::Read("DepotCreditsPerHour", "HelpConstruction").As<int>(), 0);
  Press("Next");
  EXPECT_FALSE(Shows("HelpConstruction"));
  EXPECT_EQ(GameDriver::Read("TypeId", "HelpUnit").As<std::string>(), "F_CAR_RW");
  EXPECT_FALSE(Ui::IsShown("Depot/Construction"));
  // Back goes one step, to the page with the Depot buttons, or the next press would find nothing.
  // Close ends the whole stack, so none of the three windows may remain.
  Press("Back");
  Press("Depot/Personnel");
  Press("Frame/Close");
  for (const char* window : {"HelpUnit", "HelpMenuDepartment", "HelpMainMenu"}) EXPECT_FALSE(Shows(window)) << window;
}

TEST_F(HelpStoryTest, EveryPageOpens) {
  for (const auto& category : Help().Root->Children) {
    Visit(*category);
    for (const auto& page : As<help::HelpMenuContext>(category)->Children) Visit(*page);
  }
  // Create gives null for a kind that has no objective of its own; such kinds are passed over. The
  // pages of the others are filled here by the objective itself and not taken from the tree.
  for (const auto kind : ValuesOf<realtimeoperations::ObjectivesKind>())
    if (const auto objective = realtimeoperations::ObjectiveTypes::Create(kind, nullptr)) {
      const auto page = New<help::HelpObjectiveContext>();
      objective->InitHelpContext(*page);
      EXPECT_FALSE(page->Topics.IsEmpty()) << ToName(kind);
      Visit(*page);
    }
}

TEST_F(HelpStoryTest, OnlyWhatIsWithinReachHasAPageAndAnOpenPageOutlivesItsTree) {
  help::HelpContext::OpenUnitHelp("T_CAR_BH");  // is only described
  GameDriver::Settle();
  EXPECT_FALSE(Shows("HelpUnit"));
  // Instead of a page there is a message, which has to be dismissed before the next one opens.
  Press("Okay");
  help::HelpContext::OpenUnitHelp("F_PERS_FWM");
  const auto oldRoot = Help().Root.Get();
  // Sent twice, so that the open page belongs to a tree that has been replaced more than once. It
  // must still show its unit and lead on to other pages.
  Send(help::HelpAction::UpdateHelp);
  Send(help::HelpAction::UpdateHelp);
  GameDriver::Settle();
  EXPECT_NE(Help().Root.Get(), oldRoot);
  EXPECT_EQ(GameDriver::Read("TypeId", "HelpUnit").As<std::string>(), "F_CAR_RW");
  Press("Last");
  EXPECT_TRUE(Shows("HelpConstruction"));
}

TEST_F(HelpStoryTest, AHigherHqBringsMoreWithinReach) {
  // The backend is raised before the event, so that a listener which asks it for the level already
  // finds 8.
  backend::GetBackend()->HqLevel->SetCurrentHQLevel(8);
  Send(hqlevel::HqLevelEvent::LevelChanged, 8);
  GameDriver::Settle();
  help::HelpContext::OpenUnitHelp("T_CAR_BH");
  GameDriver::Settle();
  EXPECT_TRUE(Shows("HelpUnit"));
}

TEST_F(HelpStoryTest, ABuildingLooksAsItDoesOnTheMap) {
  // Looks the page up anew at each call, because a change of level may replace the contexts.
  const auto getPicture = [] { return Help().GetHelpContextByTypeId<help::HelpConstructionContext>("B_HQ")->Icon.Get(); };
  EXPECT_EQ(getPicture(), "Icons/building/icon_B_HQ_1");
  Earn(10000, 100);
  Upgrade(*Find("B_HQ"));
  PassTime(45);
  GameDriver::Until([] { return Find("B_HQ")->Level == 2; }, 60);
  GameDriver::Settle();
  EXPECT_EQ(getPicture(), "Icons/building/icon_B_HQ_2");
}

TEST_F(HelpStoryTest, AGuideStaysWithinItsPagesAndRemembersTheLastOne) {
  const auto guide = As<help::HelpScreenGuideContext>(As<help::HelpMenuContext>(Help().Root->Children[0])->Children[0]);
  guide->Open();
  GameDriver::Settle();
  // The expected marks on the three pages in order. The last page has no Next button, so Next is
  // pressed twice and the guide goes from page 1 to page 3, which it keeps after closing.
  for (const int marks : {14, 12, 5}) {
    EXPECT_EQ(guide->Page->Items.GetCount(), marks);
    GameDriver::Picture(Format("HelpGuide-{0}", guide->CurrentPage.Get()));
    if (guide->ShowNextButton) Press("Next");
  }
  Press("Back");
  EXPECT_FALSE(Shows("HelpPlayScreen"));
  EXPECT_EQ(guide->CurrentPage, 3);
}

}  // namespace vantor::test
