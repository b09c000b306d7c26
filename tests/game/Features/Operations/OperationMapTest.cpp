#include "engine/Scene/World.h"
#include "game/Features/Harbor/Events/HarborEvent.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"
#include "game/Features/Operations/Contexts/DebugOperationContext.h"
#include "game/Features/Operations/Results/MedalWindowContext.h"
#include "game/Features/Operations/Results/OperationResultDefeatWindowContext.h"
#include "game/Features/Operations/Results/OperationResultWindowContext.h"
#include "game/Features/Operations/Util/EventLookup.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/WindowManager.h"
#include "tests/game/Features/Operations/OperationMapFixture.h"

namespace vantor::test {

struct OperationMapTest : OperationMapFixture {
  static void UpgradeHq() {
    const auto hq = Find("B_HQ");
    Earn(50000, 1000);
    Upgrade(*hq);
    PassTime(static_cast<int>(hq->UpgradeTime) + 1);
    hq->OnUpgradeIconClicked();
    CloseNews();
  }
  static void Open(const char* windowId, const Ptr<Context>& window) {
    shell::WindowManager::Instance->OpenWindow(windowId, window);
    GameDriver::Settle();
    GameDriver::Picture(windowId);
  }
};

TEST_F(OperationMapTest, ANewAreaBringsTwoEventsAndIsHighlightedUntilItWasSeen) {
  UpgradeHq();
  const auto area = Model().Areas[Model().AreaCount - 1];
  EXPECT_EQ(area->AreaName.Get(), "converted_map02_highway");
  EXPECT_EQ(area->Events.GetCount(), 2);
  EXPECT_TRUE(area->IsActive);
  OpenMap();
  GameDriver::Picture("map-new-area");
  GameDriver::Until([&] { return !area->IsActive; }, 150);
}

TEST_F(OperationMapTest, ASignPointsToEventsOutOfView) {
  OpenMap();
  EXPECT_FALSE(Ui::IsShown("EdgeHint"));
  for (int i = 0; i < 2; ++i) Ui::Drag({1000, 150}, {300, 560});
  GameDriver::Picture("map-far");
  const auto sign = Ui::Find("EdgeHint")->GetScreenCentre();
  EXPECT_NEAR(sign.x, 1280 * .15f, 1);
  EXPECT_NEAR(sign.y, 720 * .85f, 1);

  Ui::Tap("Controls/Rewards");
  GameDriver::Settle();
  GameDriver::Picture("map-rewards");
  Ui::Tap("RewardInformation/Frame/Close");
  Ui::Tap("Controls/Close");
  GameDriver::Settle();
  EXPECT_EQ(Camera::GetMain()->GetObject().Name, "Camera");
  OpenMap();
  EXPECT_EQ(Camera::GetMain()->GetObject().Name, "MapCamera");
}

TEST_F(OperationMapTest, NewEventsCanBePlayedButForOneThatAdvertisesADepot) {
  for (int round = 0; round < 20; ++round) {
    ClearMap();
    PassTime(1000);
    ASSERT_EQ(GetEvents().size(), 3u);
    int locked = 0;
    for (const auto& area : Model().Areas)
      for (const auto& event : area->Events) {
        locked += event->Locked;
        EXPECT_THAT(event->ServerId.Get(), testing::Not(testing::HasSubstr("Tut_")));
      }
    EXPECT_LE(locked, 1);
  }
  EXPECT_EQ(State().LastTenSpawnedEvents.size(), 10u);
}

TEST_F(OperationMapTest, TheTutorialPlacesOnlyWhatItNames) {
  ClearMap();
  TutorialState::IsTutorialActive = true;
  Send(RealTimeOperationAction::RequestNewEvent);
  for (int i = 0; i < 2; ++i) Send(RealTimeOperationEvent::RequestTutorialEvent, std::string("173Tut_M02"));
  EXPECT_EQ(GetEvents(), (Slots{{"173Tut_M02", 1}}));
  EXPECT_EQ(State().GetCurrentEventCount(), 1);
}

TEST_F(OperationMapTest, AStoredMapIsRepairedAtTheStart) {
  auto& entries = *State().GetServerEvents(0);
  entries[1].EventIdentifier = "999_E";
  entries[2].EventSlot = 0;
  State().SaveAreaEvents();
  PlayAgainAfter(1);
  EXPECT_EQ(GetEvents(), (Slots{{"001_E", 0}, {"002_E", 1}}));
  EXPECT_EQ(State().GetAvailableEventSlots(), 1);
}

TEST_F(OperationMapTest, ARefusedStartLeadsBackToTheMap) {
  const auto refused = ExpectLogged("No operation found");
  OpenMap();
  TapEvent("001_E");
  operations::EventLookup::FindEventByServerId("001_E", State().Areas)->OperationIdComponent->OperationId = "gone";
  Ui::Tap("Buttons/Start");
  GameDriver::Until([] { return Ui::IsShown("Information") && !Ui::IsShown("LoadingScreen"); }, 120);
  EXPECT_THAT(Ui::Text("Information/Dialog/Frame/Content/Text"), testing::HasSubstr("301"));
}

TEST_F(OperationMapTest, TheDevelopersListStartsAnEventAtAnyStrength) {
  Model().ShowDebugOperations();
  EXPECT_EQ(Model().DebugOperations[0]->DebugOperationText.Get(), "  001BF_S_M01 @ Village_Farm");
  Model().DebugOperations[0]->OnDebugOperation();
  EXPECT_EQ(Model().DebugOperations[3]->DebugOperationText.Get(), "  Strength needed 250");
  Model().DebugOperations[3]->OnDebugOperation();
  GameDriver::Step();
  EXPECT_EQ(operations::EventLookup::FindEventByServerId("001BF_S_M01", State().Areas)->GetData().Difficulty, 4);
}

TEST_F(OperationMapTest, OneCloseEndsTheHourglassHoweverEarlyItComes) {
  using hourglass::HourglassEvents;
  Events()->QueueEvent(HourglassEvents::OpenWindow);
  Events()->QueueEvent(HourglassEvents::OpenWindow);
  Send(HourglassEvents::CloseWindow);
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("Hourglass"));

  Send(HourglassEvents::CloseWindow);
  Send(HourglassEvents::OpenWindow);
  GameDriver::Settle();
  GameDriver::Picture("Hourglass");
  EXPECT_TRUE(Ui::IsShown("Hourglass"));
}

TEST_F(OperationMapTest, TheResultWindowsShowWhatTheyAreGiven) {
  Open("Medal", New<operations::MedalWindowContext>(realtimeoperations::MedalType::MEDAL_GOLD));
  EXPECT_EQ(Ui::Text("Medal/Name"), "Gold");
  Send(operations::MedalEvent::PopupClosed);
  EXPECT_FALSE(Ui::IsShown("Medal"));

  const auto defeat = New<operations::OperationResultDefeatWindowContext>();
  defeat->Name = "001_E_T";
  defeat->Reason = "LoadingScreen.Result2";
  Open("OperationResultDefeat", defeat);
  defeat->Close();

  const auto result = New<operations::OperationResultWindowContext>();
  result->OperationId = "001_E_T";
  result->Credits = 1250;
  Open("OperationResult", result);
  EXPECT_EQ(Ui::Text("Rewards/Credits"), "1,250");
}

TEST_F(OperationMapTest, TheOldHarborAppearsOnRequest) {
  Send(harbor::HarborEvent::Show);
  EXPECT_TRUE(World::FindObject("Harbor Old"));
}

}  // namespace vantor::test
