#include "game/Backend/AutoMissions/AutoEventRegistryData.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Game/UnitPool.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/HelicopterButtonContext.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/PlaneButtonContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/SquadVoices.h"
#include "game/Shell/SceneManager.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

namespace vantor::test {

using operations::RealTimeOperationEvent;
using realtimeoperations::GameSession;
using realtimeoperations::RealTimeContext;
using realtimeoperations::SquadType;
using realtimeoperations::VantorEnviroment;
using testing::ElementsAre;

static realtimeoperations::OperationAlertingContext& CallInPanel() { return *Story::Root()->RealTime->AlertingContext; }

TEST(OperationScreenTest, ThePoolTakesRequiredUnitsOutOfThePresetAndLosesThemFirst) {
  operations::OperationData operation;
  operation.UnitsPreset = {"F_CAR_LF", "F_CAR_LF", "F_CAR_LF", "P_CAR_SW"};
  const auto planes = operation.RequiredUnits.emplace_back(New<backend::automissions::ServerUnitRequirement>());
  planes->TypeId = "F_CAR_LF";
  planes->Count = 2;
  realtimeoperations::UnitPool pool(operation);
  for (const char* called : {"F_CAR_LF", "P_CAR_SW", "T_CAR_KF"}) pool.OnUnitCalledIn(called);
  EXPECT_THAT(pool.minimalUnitPool, ElementsAre("F_CAR_LF"));
  EXPECT_THAT(pool.extraUnitPool, ElementsAre("F_CAR_LF"));
}

TEST(OperationScreenTest, NoUnitsMenuOpensOverTheListOfVehicles) {
  GameDriver::StartOperation("001_E");
  OperationPlayer::CallIn("F_CAR_RW");
  const auto firefighter = OperationPlayer::WaitForIdle(realtimeoperations::SquadType::SQUAD_FIREFIGHTER);
  OperationPlayer::Order(firefighter, realtimeoperations::CommandType::CMD_EQUIP_HOSE);
  Ui::Tap("AlarmFW");
  GameDriver::Step(90);
  EXPECT_TRUE(CallInPanel().ShowOrderList);
  EXPECT_FALSE(GameDriver::IsOpen("ringmenu"));

  const auto car = As<realtimeoperations::Human>(firefighter)->ConnectedCar.Lock();
  car->StatusIcon->ShowTecInfo = true;
  car->StatusIcon->UpdateIcons();
  OperationPlayer::BringIntoView(car->GetPosition());
  GameDriver::Settle();
  ASSERT_TRUE(CallInPanel().ShowOrderList);
  Ui::Tap(car->GetName() + "/StatusIcons/RingMenu");
  GameDriver::Settle();
  EXPECT_TRUE(GameDriver::IsOpen("ringmenu"));
  EXPECT_FALSE(CallInPanel().ShowOrderList);
}

TEST(OperationScreenTest, PayIsSplitIntoBoosterAndSpeedBonus) {
  struct Case {
    int Total, RepeatFactor;
    float BoosterFactor;
    int Booster, Speed;
  };
  for (const auto& [total, repeatFactor, boosterFactor, booster, speed] :
       {Case{100, 1, 0, -1, 60}, Case{101, 1, 2, 51, 10}, Case{300, 3, 2, 50, 10}, Case{100, 0, 0, -1, 60}, Case{30, 1, 0, -1, 0}}) {
    const auto debriefing = New<realtimeoperations::LoadingScreenFinishEventContext>();
    debriefing->RewardCredits = 40;
    debriefing->TotalRewardCredits = total;
    debriefing->SplitPay(repeatFactor, boosterFactor);
    EXPECT_EQ(std::pair(debriefing->BoosterCredit.Get(), debriefing->BonusTimeCredit.Get()), std::pair(booster, speed))
        << total << " / " << repeatFactor;
  }
}

TEST(OperationScreenTest, NoMoreUnitsComeThanTheOperationAdmits) {
  GameDriver::StartOperation("001_E");
  EXPECT_FALSE(OperationPlayer::CallIn("F_CAR_LB")) << "the village has no water";
  const auto& operation = *GameSession::Instance().Operation;
  const int room = operation.OperationData->MaxVehicles;
  for (int i = 0; i < room; ++i) EXPECT_TRUE(OperationPlayer::CallIn("R_CAR_RW"));
  EXPECT_TRUE(operation.UnitPool->IsFull("R_CAR_RW"));
  EXPECT_FALSE(Ui::IsShown("FastAlarm"));
  GameDriver::Picture("no-room");
  EXPECT_TRUE(OperationPlayer::CallIn("F_CAR_RW")) << "nobody else there can put out the fire";
  EXPECT_TRUE(operation.UnitPool->IsFull("F_CAR_RW"));
  EXPECT_EQ(CallInPanel().UnitsMaximum, room + 1) << "not \"4 of 3\"";
}

TEST(OperationScreenTest, ASecondPresetJoinsTheUnitsThatStillWait) {
  GameDriver::StartOperation("001_E");
  const auto& session = GameSession::Instance();
  for (const char* type : {"F_CAR_RW", "R_CAR_RW"})
    Story::Send(RealTimeOperationEvent::PresetUnitsCalledIn, New<List<std::string>>(2, type));
  GameDriver::Until([&] { return session.Operation->CalledUnits == std::map<std::string, int>{{"F_CAR_RW", 2}, {"R_CAR_RW", 2}}; }, 300);
  EXPECT_EQ(session.NumberOfOtherSpawns, 0);
}

TEST(OperationScreenTest, AHelicopterButtonHighlightsItsTargetsUntilItIsPressedAgain) {
  GameDriver::StartOperation("001_E");
  const auto item = New<inventory::ItemUpdateData>();
  item->TypeId = "S_CAR_LH_05";
  item->Amount = 2;
  Story::Send(inventory::InventoryEvent::ItemUpdated, item);
  EXPECT_EQ(CallInPanel().FireHeli->Count - CallInPanel().FireHeli->FreeCount, 2);

  Ui::Tap("FireHelicopter");
  GameDriver::Step(2);
  GameDriver::Picture("helicopter-armed");
  EXPECT_TRUE(realtimeoperations::PendingOrder::Current().IsTarget(*OperationPlayer::Find("Container_01")));
  Ui::Tap("FireHelicopter");
  GameDriver::Step(2);
  EXPECT_TRUE(realtimeoperations::PendingOrder::Current().GetTargets().empty());

  Ui::Tap("FireHelicopter");
  Ui::Tap("AlarmFW");
  GameDriver::Step(2);
  EXPECT_FALSE(CallInPanel().FireHeli->IsChoosing) << "the list of vehicles has ended the choice";

  Ui::Tap("FireHelicopter");
  GameDriver::Step(2);
  EXPECT_FALSE(CallInPanel().ShowOrderList) << "it would cover targets";
  OperationPlayer::Tap(OperationPlayer::Find("Container_01"));
  GameDriver::Step(2);
  EXPECT_FALSE(CallInPanel().FireHeli->IsChoosing) << "the tap on a target ends the choice";
}

TEST(OperationScreenTest, TheRescueHelicopterFetchesThePersonThatItsButtonCounts) {
  GameDriver::StartOperation("002_E");
  const auto operation = GameSession::Instance().Operation;
  Ui::Tap("FireHelicopter");
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Small/Bubble/Text"), "Only for a fire.");
  EXPECT_FALSE(CallInPanel().FireHeli->IsChoosing) << "nothing burns";

  const int stock = CallInPanel().RescueHeli->Count;
  EXPECT_EQ(CallInPanel().RescueHeli->WarningCount, 0) << "the patient is not in danger yet";
  const auto patient = As<realtimeoperations::Human>(OperationPlayer::Find("Injured_01"));
  patient->GetHealthComponent()->NewInjury = true;
  GameDriver::Until([] { return CallInPanel().RescueHeli->WarningCount == 1; }, 30);

  Ui::Tap("RescueHelicopter");
  GameDriver::Step(2);
  GameDriver::Picture("rescue-helicopter-armed");
  ASSERT_TRUE(OperationPlayer::Tap(patient));
  GameDriver::Step(90);
  GameDriver::Picture("rescue-helicopter");
  EXPECT_EQ(CallInPanel().RescueHeli->Count, stock - 1);
  EXPECT_EQ(CallInPanel().UnitsCalledIn, 0);
  GameDriver::Until([&] { return operation->GetObjectives().front()->GetCurrentState() == 1; });
}

struct HelicopterCallTest : ProvingGround {};

TEST_F(HelicopterCallTest, ComesBackFromAFireThatWasOutOnArrival) {
  Begin({{"FarBin Object Burning Temperature=300", "PowerBox Defect DefectElectricity"}});
  const int stock = CallInPanel().FireHeli->Count;
  Ui::Tap("FireHelicopter");
  ASSERT_TRUE(OperationPlayer::Tap(Find("FarBin")));
  GameDriver::Until([&] { return !VantorEnviroment::Current().AircraftList.empty(); });
  EXPECT_EQ(CallInPanel().FireHeli->Count, stock - 1);
  PutOut("FarBin");
  GameDriver::Until([&] { return CallInPanel().FireHeli->Count == stock; });
  GameDriver::Until([&] { return VantorEnviroment::Current().AircraftList.empty(); });
}

TEST_F(HelicopterCallTest, AFireIsOfferedToOneHelicopterOnlyUntilThatHasGone) {
  Begin({{"FarBin Object Burning Temperature=300", "PowerBox Defect DefectElectricity"}});
  const int stock = CallInPanel().FireHeli->Count;
  const auto isOffered = [&] {
    Ui::Tap("FireHelicopter");
    return realtimeoperations::PendingOrder::Current().IsTarget(*Find("FarBin"));
  };
  ASSERT_TRUE(isOffered() && OperationPlayer::Tap(Find("FarBin")));
  EXPECT_FALSE(isOffered());

  const auto fire = Find("FarBin")->Get<realtimeoperations::FireComponent>();
  fire->OnExtinguish();
  GameDriver::Until([&] { return CallInPanel().FireHeli->Count == stock && VantorEnviroment::Current().AircraftList.empty(); });
  fire->Shield = 0;
  EXPECT_TRUE(isOffered());
}

TEST_F(HelicopterCallTest, TwoHelicoptersDontShareAFire) {
  Begin({{"FarBin Object Burning Temperature=300", "PowerBox Defect DefectElectricity"}});
  auto& session = GameSession::Instance();
  session.SpecialForceTargets = {Find("FarBin"), Find("FarBin")};
  for (int i = 0; i < 2; ++i) session.Operation->SpawnUnit("S_CAR_LH");
  GameDriver::Until([] { return VantorEnviroment::Current().AircraftList.size() == 1; }, 30);
  GameDriver::Until([&] { return !Find("FarBin")->IsBurning(); });
}

TEST_F(HelicopterCallTest, ARescuerWhoCanHelpIsNamedForWhoeverIsOutOfReach) {
  Begin({{"Patient Person Injured", "Climber Person BHRescue", "Swimmer Person Drowning"}});
  const auto askFor = [](const char* person) {
    Ui::Tap("RescueHelicopter");
    GameDriver::Step(2);
    EXPECT_TRUE(OperationPlayer::Tap(Find(person)));
    GameDriver::Settle();
    return Ui::Text("Small/Bubble/Text");
  };
  EXPECT_EQ(askFor("Climber"), "Only a winch helicopter gets there.");
  EXPECT_EQ(askFor("Swimmer"), "Somebody is in the water. Only a rescue boat gets there.");
  EXPECT_TRUE(CallInPanel().RescueHeli->HasTarget);

  Find("Patient")->BlockedBySpecialForce = true;
  GameDriver::Step(2);
  GameDriver::Picture("helicopter-unneeded");
  EXPECT_FALSE(CallInPanel().RescueHeli->HasTarget);
  Ui::Tap("RescueHelicopter");
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Small/Bubble/Text"), "Somebody is in the water. Only a rescue boat gets there.");
  EXPECT_FALSE(CallInPanel().RescueHeli->IsChoosing);
}

struct HopelessOperationTest : ProvingGround {
  static void LoseAllDoctors() {
    while (OperationPlayer::CallIn("R_CAR_NA")) OperationPlayer::WaitForIdle(SquadType::SQUAD_DOCTOR);
    for (const auto& unit : VantorEnviroment::Current().GetAllSquads())
      if (const auto doctor = As<realtimeoperations::Human>(unit); doctor && doctor->GetSquadType() == SquadType::SQUAD_DOCTOR)
        doctor->SetInjured(true, realtimeoperations::VantorInjuryType::INJURED_LAYING, .9f);
  }
};

TEST_F(HopelessOperationTest, LeavesAHelicopterTimeToFetchTheLastPatient) {
  Begin({{"Patient Person Injured", "PowerBox Defect DefectElectricity"}});
  LoseAllDoctors();
  CallInPanel().RescueHeli->Count = 1;
  Ui::Tap("RescueHelicopter");
  GameDriver::Step(2);
  ASSERT_TRUE(OperationPlayer::Tap(OperationPlayer::Find("Patient")));
  GameDriver::Until([] { return GetOperation()->GetObjectives().front()->GetCurrentState() == 1; });
  EXPECT_FALSE(Ui::IsShown("Okay"));
}

TEST_F(HopelessOperationTest, NeedsThePoliceForAThugAlsoIfATacticalUnitIsThere) {
  Begin({{"Thug Person Gangster", "PowerBox Defect DefectElectricity"}});
  for (const auto& [vehicle, isPoliceMissing] : {std::pair{"P_CAR_SEK", true}, {"P_CAR_SW", false}}) {
    GetOperation()->SpawnUnit(vehicle);
    Play(1);
    EXPECT_EQ(GetOperation()->UnitPool->IsVital("P_CAR_SW"), isPoliceMissing);
  }
}

TEST_F(HopelessOperationTest, BeginsAgainByOneTapWhenNobodyIsLeftForATask) {
  Begin({{"Patient Person Injured"}});
  const auto lost = GetOperation();
  LoseAllDoctors();
  Play(5);
  EXPECT_FALSE(Ui::IsShown("Okay")) << "the rescue helicopter can fetch them";
  CallInPanel().RescueHeli->Count = 0;
  GameDriver::Until([] { return Ui::IsShown("Okay"); }, 300);
  GameDriver::Picture("nobody-left");
  Ui::Tap("Okay");
  GameDriver::BeginLoadedOperation();
  EXPECT_NE(GetOperation(), lost);
  EXPECT_EQ(CallInPanel().UnitsCalledIn, 0);
}

TEST(OperationScreenTest, ThePlanesButtonComesWithThePlaneAndRestsAfterADrop) {
  GameDriver::StartOperation("141_E");
  const auto tree = OperationPlayer::Find("Tree_01");
  EXPECT_FALSE(Ui::IsShown("Plane"));
  ASSERT_TRUE(OperationPlayer::CallIn("F_CAR_LF"));
  GameDriver::Until([] { return Ui::IsShown("Plane") && CallInPanel().Plane->Cooldown == 0; }, 300);
  EXPECT_TRUE(CallInPanel().Plane->Glow);

  Ui::Tap("FireHelicopter");
  OperationPlayer::PressPlaneButton();
  GameDriver::Picture("plane-armed");
  EXPECT_FALSE(CallInPanel().FireHeli->IsChoosing) << "the next tap is for the plane";
  ASSERT_TRUE(realtimeoperations::PendingOrder::Current().IsTarget(*tree));
  ASSERT_TRUE(OperationPlayer::Tap(tree));
  GameDriver::Until([] { return CallInPanel().Plane->Cooldown > 0; }, 600);
  OperationPlayer::PressPlaneButton();
  EXPECT_TRUE(realtimeoperations::PendingOrder::Current().GetTargets().empty());
  GameDriver::Step(60);
  GameDriver::Picture("plane-reloading");
  GameDriver::Until([] { return CallInPanel().Plane->Cooldown == 0; });

  for (const auto& fire : VantorEnviroment::Current().GetBurningObjects()) fire->Get<realtimeoperations::FireComponent>()->OnExtinguish();
  GameDriver::Step(2);
  EXPECT_EQ(CallInPanel().Plane->Cooldown, 1) << "there is nothing to put out";
  OperationPlayer::PressPlaneButton();
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Small/Bubble/Text"), "Only for a fire, but not for a burning car.");
}

TEST(OperationScreenTest, TheDebriefingShowsWhatTheFastAlarmCost) {
  Story::Enter();
  hqlevel::CurrentHqLevelData::GetInstance().QuickScalingFactor = 1.235f;  // for a price with a fraction
  GameDriver::StartOperation("001_E");
  const int price = CallInPanel().CallInPresetCost;
  OperationPlayer::PressFastAlarm();
  const auto& session = GameSession::Instance();
  GameDriver::Until([&] { return !session.Operation->CalledUnits.empty() && session.NumberOfOtherSpawns == 0; });
  session.Operation->SetOperationResult(realtimeoperations::OperationResult::MR_SUCCESS);
  GameDriver::ReachDebriefing();
  EXPECT_EQ(Story::Debriefing().UnitCosts, price);
}

TEST(OperationScreenTest, TheThirdWinMultipliesEveryPartOfThePay) {
  for (int win = 1; win <= 3; ++win) {
    GameDriver::StartOperation("145_E", 3);
    OperationPlayer::PressFastAlarm();
    GameDriver::Until([] { return GameSession::Instance().NumberOfOtherSpawns == 0; });
    auto& operation = *GameSession::Instance().Operation;
    operation.OperationTime = 400.f / float(win);
    operation.Bonus.ExpBonus = 12;
    operation.SetOperationResult(realtimeoperations::OperationResult::MR_SUCCESS);
    GameDriver::ReachDebriefing();
    GameDriver::Picture("win-" + std::to_string(win));
    Ui::Tap("Details");
    if (win == 3) GameDriver::Picture("win-details");

    const auto& pay = Story::Debriefing();
    const int factor = win == 3 ? 2 : 1;
    EXPECT_EQ(Ui::IsShown("PayDetails/Repeat"), factor > 1);
    EXPECT_EQ((pay.RewardCredits + pay.LeagueRewardCoin + pay.BonusTimeCredit) * factor, pay.TotalRewardCredits);
    EXPECT_EQ((pay.RewardExperience + pay.LeagueRewardXP + pay.BonusTimeXP + pay.ActionBonusExperience) * factor,
              pay.TotalRewardExperience);
    EXPECT_EQ(pay.PlayerTotalCredits, Story::Credits());
    GameDriver::LeaveOperation();
  }
}

TEST(OperationScreenTest, ABalanceThatHoldsTheRewardAlreadyIsNotRaisedByItAgain) {
  GameDriver::StartOperation("145_E", 3);
  const int before = Story::Credits();
  GameSession::Instance().Operation->SetOperationResult(realtimeoperations::OperationResult::MR_SUCCESS);
  GameDriver::Until([&] {
    Story::Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());  // as a late answer to a call does
    return Story::Credits() > before;
  });
  GameDriver::ReachDebriefing();
  const auto& pay = Story::Debriefing();
  EXPECT_GT(pay.TotalRewardCredits, 0);
  EXPECT_EQ(pay.PlayerTotalCredits, before + pay.TotalRewardCredits);
}

TEST(OperationScreenTest, UnitsAnswerInTheVoiceOfTheirKindAndKeepIt) {
  using enum realtimeoperations::VoiceFeedbackType;
  using realtimeoperations::SquadVoices;
  GameDriver::StartOperation("202_E");
  const auto operation = GameSession::Instance().Operation;
  const auto boat = operation->SpawnUnit("R_CAR_RB"), engine = operation->SpawnUnit("F_CAR_RW");
  const auto firefighter = OperationPlayer::WaitForIdle(realtimeoperations::SquadType::SQUAD_FIREFIGHTER);
  for (const auto& [unit, selection, command] :
       {std::tuple{boat, "SelectionHeliBoats", "CommandButtonVehicle"}, std::tuple{engine, "SelectionVehicles", "CommandButtonVehicle"},
        std::tuple{firefighter, "SelectionPersonal", "CommandButtonPersonal"}}) {
    const auto gender = SquadVoices::GetGender(unit);
    EXPECT_THAT(gender, testing::AnyOf("Man", "Woman"));
    EXPECT_EQ(SquadVoices::GetClipName(unit, SELECTION), selection + gender);
    EXPECT_EQ(SquadVoices::GetClipName(unit, FEEDBACK), command + gender);
  }
}

}  // namespace vantor::test
