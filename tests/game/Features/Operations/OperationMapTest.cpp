#include "engine/Scene/World.h"
#include "engine/Storage/Device.h"
#include "game/Backend/RealTimeOperations/RealTimeEventTypeUtil.h"
#include "game/Features/Harbor/Events/HarborEvent.h"
#include "game/Features/Operations/Contexts/DebugOperationContext.h"
#include "game/Features/Operations/Results/DestroyAnimatorRelatedComponents.h"
#include "game/Features/Operations/Results/OperationResultDefeatWindowContext.h"
#include "game/Features/Operations/Results/OperationResultWindowContext.h"
#include "game/Features/Operations/Results/RewardAnimation.h"
#include "game/Features/Operations/Systems/RealTimeServerSystem.h"
#include "game/Features/Operations/Utils/EventEntityFactory.h"
#include "game/Features/Operations/Utils/EventLookup.h"
#include "game/Features/Operations/Utils/SpawnTypeText.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Bindings/PositionTweens.h"
#include "tests/game/Features/Operations/OperationMapFixture.h"

namespace vantor::test {

struct OperationMapTest : OperationMapFixture {
  static void FinishHqUpgrade() {
    const auto hq = Find("B_HQ");
    Earn(50000, 1000);
    Upgrade(*hq);
    PassTime(static_cast<int>(hq->UpgradeTime) + 1);
  }
  static void UpgradeHq() {
    FinishHqUpgrade();
    Find("B_HQ")->OnUpgradeIconClicked();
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
  const auto area = Model().Areas[Model().Areas.GetCount() - 1];
  EXPECT_EQ(area->AreaName.Get(), "converted_map02_highway");
  EXPECT_EQ(area->Events.GetCount(), 2);
  EXPECT_TRUE(area->IsActive);
  Ui::Tap("HUD_HQ/Operations");
  GameDriver::Step(20);
  GameDriver::Picture("map-new-area");
  EXPECT_TRUE(Ui::IsShown("Fade/Pulse"));
  GameDriver::Until([&] { return !area->IsActive; }, 150);
}

TEST_F(OperationMapTest, ANewAreaWorksHoweverLateThePlayerTapsTheUpgradedHq) {
  FinishHqUpgrade();
  const auto highway = State().GetUnlockedAreas().at(1);
  EXPECT_TRUE(Model().FindAreaByEntityId(highway->EntityId)) << "the map shows at once that it is open";
  Send(RealTimeOperationEvent::RequestAreaEvents, highway->EntityId);
  ASSERT_TRUE(Model().FindAreaByEntityId(highway->EntityId));
  EXPECT_EQ(GetEvents().size(), 5u);

  PlayAgainAfter(1);
  Find("B_HQ")->OnUpgradeIconClicked();
  CloseNews();
  EXPECT_EQ(Model().Areas[1]->Events.GetCount(), 4);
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

TEST_F(OperationMapTest, TheMapStaysUnderTheFingerOnATablet) {
  Ui::SetScreen({1280, 960});
  OpenMap();
  const auto getPlace = [] { return Ui::FindAll("Event/Marker").back()->GetScreenCentre(); };
  const auto before = getPlace();
  Ui::Drag({800, 300}, {600, 300});
  GameDriver::Settle();
  EXPECT_NEAR(getPlace().x, before.x - 200, 2);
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

TEST_F(OperationMapTest, TheFestivalBringsItsExtraEventsOnce) {
  shell::GameBehaviour::Instance->AccountVersionNumber = static_cast<int>(shell::AccountVersion::OKTOBERFEST_2018);
  const auto before = GetEvents();
  for (int check = 0; check < 2; ++check) {
    Send(RealTimeOperationAction::RequestExtraEventCheck);
    WaitForServer();
    EXPECT_EQ(GetEvents().size(), before.size() + 2);
  }
  for (const auto& [identifier, slot] : GetEvents()) {
    const auto& spawnType = operations::EventLookup::FindEventByServerId(identifier, State().Areas)->GetData().SpawnType;
    EXPECT_NE(operations::HasSpawnType(spawnType, operations::SpawnTypes::OKTOBERFEST_2018_ON), before.contains(identifier));
  }
}

TEST_F(OperationMapTest, AMissionListsEveryTierAndIsAlwaysLocked) {
  const auto record = New<operations::ServerRealTimeMission>();
  record->Name = "Flood";
  record->RequiredCompletedOperations = {"001_E"};
  for (const int credits : {100, 200, 300}) record->TierRewards.emplace_back().Credits = credits;
  const auto& entities = Root()->EntityManager;
  const auto area = Model().Areas[0];
  entities->AddComponent<operations::OperationAreaMissionComponent>(area->EntityId)->MissionEntity =
      operations::EventEntityFactory::CreateRealTimeMission(*entities, *record, *operations::RealTimeServerSystem::Instance->GetData());
  area->Load();
  area->Mission->OnSelectMission();

  const auto& mission = *Model().SelectedMission.Get();
  EXPECT_EQ(mission.Name.Get(), "Mission.Flood.Name");
  EXPECT_EQ(mission.Rewards.GetCount(), 3);
  EXPECT_EQ(mission.Reward->Credits, 300);
  EXPECT_EQ(mission.Requirements[0]->SpriteName, "001_E");
  EXPECT_TRUE(mission.Locked);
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
  Device::Current().IsDevelopmentBuild = true;
  Model().ShowDebugOperations();
  OpenMap();
  Ui::Tap("Controls/Debug");
  GameDriver::Picture("map-developers");
  EXPECT_EQ(Model().DebugOperations[0]->DebugOperationText.Get(), "  001BF_S_M01 @ Village_Farm");
  Model().DebugOperations[0]->OnDebugOperation();
  EXPECT_EQ(Model().DebugOperations[3]->DebugOperationText.Get(), "  Strength needed 250");
  Model().DebugOperations[3]->OnDebugOperation();
  GameDriver::Step();
  EXPECT_EQ(operations::EventLookup::FindEventByServerId("001BF_S_M01", State().Areas)->GetData().Difficulty, 4);
}

TEST_F(OperationMapTest, ATapPresentsTheMedalOfAnEvent) {
  OpenMap();
  TapEvent("001_E");
  Ui::Tap("Buttons/Back");
  Model().SelectedOperation->SetAchievedMedal(realtimeoperations::MedalType::MEDAL_GOLD);
  GameDriver::Settle();
  Ui::Tap("Pin/Medal");
  GameDriver::Settle();
  GameDriver::Picture("Medal");
  EXPECT_EQ(Ui::Text("Medal/Name"), "Gold");
  Send(operations::MedalEvent::PopupClosed);
  EXPECT_FALSE(GameDriver::IsOpen("Medal"));
}

TEST_F(OperationMapTest, TheResultWindowsShowWhatTheyAreGiven) {
  const auto defeat = New<operations::OperationResultDefeatWindowContext>();
  defeat->Name = "001_E_T";
  defeat->Reason = "LoadingScreen.Result2";
  Open("OperationResultDefeat", defeat);
  defeat->Close();

  const auto result = New<operations::OperationResultWindowContext>();
  result->OperationId = "001_E_T";
  result->Credits = 1250;
  result->Outcome = operations::MissionOutcome::Silver;
  result->SuccessfulTargetStates.Assign(std::vector<std::string>{"douse", "cool", "heal"});
  result->FailedTargetStates.Assign(std::vector<std::string>{"towcar"});
  Open("OperationResult", result);
  EXPECT_EQ(Ui::Text("Rewards/Credits"), "1,250");
  EXPECT_TRUE(Ui::IsShown("Content/Won"));
  EXPECT_EQ(Ui::FindAll("Done/Target").size(), 3u);

  // The gain rises and fades, and starts over when it is shown again.
  auto& gain = World::Find<operations::RewardAnimation>()->GetObject();
  gain.SetActive(false);
  const float start = gain.GetLocalPosition().y;
  gain.SetActive(true);
  GameDriver::Step(90);
  EXPECT_LT(gain.GetLocalPosition().y, start - 30);
  EXPECT_EQ(gain.Get<Widget>()->Alpha, 0);
  gain.SetActive(false);
  EXPECT_NEAR(gain.GetLocalPosition().y, start, .01f);
}

TEST_F(OperationMapTest, AnElementCanEndItsBoundAnimationsForGood) {
  const Ref<ui::TweenOnBoolBinding> binding = Ui::Find("Operations/Icon")->GetObject().GetOrAdd<ui::TweenOnBoolBinding>();
  Ui::Find("HUD_HQ/Operations")->GetObject().GetOrAdd<operations::DestroyAnimatorRelatedComponents>()->TriggerDestruction();
  GameDriver::Step();
  EXPECT_FALSE(binding);
}

TEST_F(OperationMapTest, TheOldHarborAppearsOnRequest) {
  Send(harbor::HarborEvent::Show);
  EXPECT_TRUE(World::FindObject("Harbor Old"));
}

// A player with the largest HQ and every depot.
struct FullOperationMapTest : OperationMapFixture {
  void SetUp() override {
    GameDriver::StoreRichPlayer();
    Enter();
  }
};

TEST_F(FullOperationMapTest, EveryAreaIsOpenAndEveryKindOfVictoryIsCounted) {
  std::map<operations::RealTimeEventType, int> victories;
  for (const auto& area : State().Areas)
    for (const auto& event : area->Events)
      if (operations::IsValidSpawnType(event->GetData().SpawnType)) ++victories[event->GetData().EventType];
  GetBackend()->UserRegistry->Put("finished_events", victories, {}, {});
  PlayAgainAfter(10000);
  EXPECT_EQ(Model().Areas.GetCount(), 8);
  EXPECT_EQ(GetEvents().size(), 9u);

  OpenMap();
  GameDriver::Picture("map-full");
  for (int i = 0; i < 2; ++i) Ui::Drag({1000, 150}, {300, 560});
  GameDriver::Picture("map-full-far");
  Ui::Tap("Controls/Statistics");
  GameDriver::Settle();
  GameDriver::Picture("map-statistics");
  const auto isShowable = [](const auto& entry) {
    return backend::realtimeoperations::RealTimeEventTypeUtil::IsShowable(entry.first, entry.second);
  };
  EXPECT_EQ(std::ssize(Ui::FindAll("Won/Count")), std::ranges::count_if(victories, isShowable));
}

// A new depot or area asks for events of its own, and it is an error if the catalogue has none.
TEST_F(FullOperationMapTest, TheCatalogueHasEventsForEveryNewDepotAndArea) {
  const auto level = Root()->EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(Find("B_HQ")->EntityId);
  for (const auto& [unitType, depot] : Root()->RealTime->RescueTeamContext->ConstructionList)
    for (level->Level = std::max(depot->RequiredConstructionLevel.Get(), 1); level->Level <= 7; ++level->Level) {
      SCOPED_TRACE(Format("{0} at HQ level {1}", unitType, level->Level));
      ClearMap();
      Send(RealTimeOperationEvent::RequestDepotEvent, unitType);
    }
  for (level->Level = 2; level->Level <= 7; ++level->Level) {
    ClearMap();
    Send(RealTimeOperationEvent::RequestAreaEvents, State().Areas[level->Level - 1]->EntityId);
    EXPECT_EQ(GetEvents().size(), 2u) << "HQ level " << level->Level;
  }
}

}  // namespace vantor::test
