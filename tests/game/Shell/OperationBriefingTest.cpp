#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/OperationBriefing.h"
#include "tests/Support/GameDriver.h"

namespace vantor::shell {

using backend::realtimeoperations::ServerRealTimeOperationObjective;
using backend::realtimeoperations::TargetStates;
using realtimeoperations::LoadingScreenMedals;
using realtimeoperations::MedalType;
using test::GameDriver;
using test::Ui;

static Ptr<operations::OperationData> MakeOperation() {
  auto operation = New<operations::OperationData>();
  operation->MapName = "converted_map06_forest";
  operation->Difficulty = 2;
  operation->BonusTimeGold = 95;
  operation->AchievedMedal = MedalType::MEDAL_SILVER;
  operation->LooseConditions = {{"MAX_PERSON_DIED", 1}};
  auto objective = New<ServerRealTimeOperationObjective>();
  for (const auto state : {TargetStates::Burning, TargetStates::Injured, TargetStates::Injured}) {
    auto target = New<ServerRealTimeOperationObjective::Target>();
    target->TargetStates = {state};
    objective->Targets.push_back(target);
  }
  operation->Objectives = {objective};
  return operation;
}

TEST(OperationBriefingTest, ASelectedOperationTellsWhatItIsAbout) {
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto game = GameBehaviour::Instance->GetGame();
  const int event = game->EntityManager->CreateEntity();
  game->EntityManager->AddComponent<shop::ItemViewComponent>(event)->Name = "173Tut_M02_T";
  game->EntityManager->AddComponent<operations::OperationDataComponent>(event)->Data = MakeOperation();

  game->EventManager->QueueEvent(operations::RealTimeOperationEvent::OperationSelected, event);
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Tasks/Title"), "The barn is burning");
  EXPECT_THAT(Ui::Text("Tasks/Description"), testing::StartsWith("Smoke is rising from a barn"));
  EXPECT_EQ(Ui::Text("Objectives/Objective/Text"), "Put out the fire");
  EXPECT_EQ(Ui::Text("Gold/Time"), "01m 35s");
  EXPECT_TRUE(GameDriver::Read("StartEvent.AchievedSilver", "LoadingScreen").As<bool>());
  EXPECT_FALSE(GameDriver::Read("StartEvent.AchievedGold", "LoadingScreen").As<bool>());
  EXPECT_EQ(GameDriver::Read("StartEvent.Objectives", "LoadingScreen").As<int>(), 2);
  EXPECT_FALSE(GameDriver::Read("LoadingShowBackgroundImage", "LoadingScreen").As<bool>());
}

TEST(OperationBriefingTest, WritesMedalTimes) {
  EXPECT_EQ(LoadingScreenMedals::FormatBonusTime(0), "00m 00s");
  EXPECT_EQ(LoadingScreenMedals::FormatBonusTime(3599), "59m 59s");
  EXPECT_EQ(LoadingScreenMedals::FormatBonusTime(3725), "01h 02m 05s");
}

}  // namespace vantor::shell
