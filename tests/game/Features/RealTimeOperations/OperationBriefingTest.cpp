#include "engine/Graphics/Pictures.h"
#include "engine/Widgets/Label.h"
#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Core/Localization.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/SceneManager.h"
#include "tests/Support/GameDriver.h"

namespace vantor::test {

using backend::realtimeoperations::ServerRealTimeOperationObjective;
using backend::realtimeoperations::TargetStates;
using realtimeoperations::LoadingScreenMedals;
using realtimeoperations::MedalType;
using shell::GameBehaviour;
using shell::SceneManager;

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
  game->EntityManager->AddComponent<shop::MapIconComponent>(event)->Name = "BuildingFire";
  game->EntityManager->AddComponent<operations::OperationDataComponent>(event)->Data = MakeOperation();
  auto team = New<locking::RescueTeamRequirement>();
  team->TypeId = "T_CAR_AW";
  team->Count = 20;
  game->EntityManager->AddComponent<locking::LockedByRescueTeamsComponent>(event)->RequiredRescueTeams = {team};

  SceneManager::Instance->LoadingScreenManager->LoadingScreen->LoadingScreenSprite = "Supervisor/chief";  // as the last debriefing left it
  game->EventManager->QueueEvent(operations::RealTimeOperationEvent::OperationSelected, event);
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Event/Title"), "The barn is burning");
  EXPECT_THAT(Ui::Text("Tasks/Description"), testing::StartsWith("Smoke is rising from a barn"));
  EXPECT_EQ(Ui::Text("Objectives/Objective/Text"), "Put out the fire");
  EXPECT_EQ(Ui::Text("Buttons/LacksUnits"), "Build or upgrade the depots of the missing units.");
  EXPECT_EQ(Ui::Text("Gold/Time"), "01m 35s");
  EXPECT_TRUE(GameDriver::Read("StartEvent.AchievedSilver", "LoadingScreen").As<bool>());
  EXPECT_FALSE(GameDriver::Read("StartEvent.AchievedGold", "LoadingScreen").As<bool>());
  EXPECT_EQ(GameDriver::Read("StartEvent.Objectives", "LoadingScreen").As<int>(), 2);
  EXPECT_FALSE(GameDriver::Read("LoadingShowBackgroundImage", "LoadingScreen").As<bool>());
  EXPECT_EQ(GameDriver::Read("LoadingScreenSprite", "LoadingScreen").ToText(), "");
}

// Who starts can call them back.
TEST(OperationBriefingTest, TellsWhichUnitsAreAway) {
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto game = GameBehaviour::Instance->GetGame();
  const auto units = player::GetPlayerComponent<units::AvailableUnitsComponent>();
  units->SetBlockedUnitsByRent("R_CAR_NA", units->GetExistingOwnedUnits("R_CAR_NA"));
  units->SetBlockedUnitsByAutoMission("F_CAR_RW", units->GetExistingOwnedUnits("F_CAR_RW"));
  game->EventManager->QueueEvent(units::UnitEvent::AvailableUnitsChanged, int(player::PlayerEntity::Id));
  const int event = game->EntityManager->CreateEntity();
  const auto requirements = game->EntityManager->AddComponent<locking::LockedByRescueTeamsComponent>(event);
  for (const char* type : {"F_CAR_RW", "R_CAR_NA", "R_CAR_RW"}) {
    const auto& team = requirements->RequiredRescueTeams.emplace_back(New<locking::RescueTeamRequirement>());
    team->TypeId = type;
    team->Count = 1;
  }
  game->EventManager->QueueEvent(operations::RealTimeOperationEvent::OperationSelected, event);
  GameDriver::Settle();
  GameDriver::Picture("briefing-units-away");
  std::vector<std::string> hindrances;
  for (const auto& text : Ui::FindAll("Hindrance/Text")) hindrances.push_back(text->GetObject().Get<Label>()->GetText());
  EXPECT_THAT(hindrances, testing::ElementsAre("On an errand", "Lent out"));
  EXPECT_FALSE(Ui::IsShown("Buttons/LacksUnits"));
  EXPECT_TRUE(Ui::Find("Buttons/Start")->IsUsable());
}

TEST(OperationBriefingTest, EveryTaskHasItsTextAndEveryTypeOfEventItsPicture) {
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto operation = MakeOperation();
  auto& target = *operation->Objectives.front()->Targets.front();
  operation->Objectives.front()->Targets.resize(1);
  for (const auto state : ValuesOf<TargetStates>()) {
    using enum backend::realtimeoperations::TargetTypes;
    target.Type = state == TargetStates::Drowning ? Person : Bomb;
    target.TargetStates = {state};
    const std::string name = operations::OperationUtils::GetStartEventObjectiveContexts(*operation).at(0)->Name;
    EXPECT_TRUE(Localization::Exists("Objective." + name)) << name;
    EXPECT_TRUE(Pictures::Exists("Briefing/Objective/" + name)) << name;
  }
  for (const auto type : ValuesOf<backend::realtimeoperations::RealTimeEventType>())
    EXPECT_TRUE(Pictures::Exists("Briefing/emergency_" + ToName(type))) << ToName(type);
}

TEST(OperationBriefingTest, WritesMedalTimes) {
  EXPECT_EQ(LoadingScreenMedals::FormatBonusTime(0), "00m 00s");
  EXPECT_EQ(LoadingScreenMedals::FormatBonusTime(3599), "59m 59s");
  EXPECT_EQ(LoadingScreenMedals::FormatBonusTime(3725), "01h 02m 05s");
}

}  // namespace vantor::test
