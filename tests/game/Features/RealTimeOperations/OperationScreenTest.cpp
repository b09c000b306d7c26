#include "game/Backend/AutoMissions/AutoEventRegistryData.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitPool.h"
#include "game/Shell/GameRootContext.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using operations::RealTimeOperationEvent;
using realtimeoperations::RealTimeContext;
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
  for (const char* called : {"F_CAR_LF", "P_CAR_SW", "T_CAR_KF"}) pool.Remove(called);
  EXPECT_THAT(pool.minimalUnitPool, ElementsAre("F_CAR_LF"));
  EXPECT_THAT(pool.extraUnitPool, ElementsAre("F_CAR_LF"));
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
  const int room = CallInPanel().VehicleMaximum;
  for (int i = 0; i < room; ++i) EXPECT_TRUE(OperationPlayer::CallIn("R_CAR_RW"));
  EXPECT_TRUE(CallInPanel().IsUnitCategoryFull("F_CAR_RW"));
  EXPECT_FALSE(Ui::IsShown("FastAlarm"));
}

TEST(OperationScreenTest, ASecondPresetJoinsTheUnitsThatStillWait) {
  GameDriver::StartOperation("001_E");
  const auto screen = Story::Root()->RealTime;
  for (const char* type : {"F_CAR_RW", "R_CAR_RW"})
    Story::Send(RealTimeOperationEvent::PresetUnitsCalledIn, New<List<std::string>>(2, type));
  GameDriver::Until([&] { return screen->Operation->CalledUnits == std::map<std::string, int>{{"F_CAR_RW", 2}, {"R_CAR_RW", 2}}; }, 300);
  EXPECT_EQ(screen->GetNumberOfOtherSpawns(), 0);
}

TEST(OperationScreenTest, AHelicopterButtonHighlightsItsTargetsUntilItIsPressedAgain) {
  GameDriver::StartOperation("001_E");
  const auto item = New<inventory::ItemUpdateData>();
  item->TypeId = "S_CAR_LH_05";
  item->Amount = 2;
  Story::Send(inventory::InventoryEvent::ItemUpdated, item);
  EXPECT_EQ(CallInPanel().FireHeliCount - CallInPanel().FreeFireHeliCount, 2);

  Ui::Tap("FireHelicopter");
  GameDriver::Step(2);
  GameDriver::Picture("helicopter-armed");
  EXPECT_TRUE(VantorEnviroment::Current().IsHighlighted(*OperationPlayer::Find("Container_01")));
  Ui::Tap("FireHelicopter");
  GameDriver::Step(2);
  EXPECT_TRUE(VantorEnviroment::Current().HighlightedObjects.empty());

  Ui::Tap("FireHelicopter");
  OperationPlayer::Tap(OperationPlayer::Find("Container_01"));
  GameDriver::Step(2);
  EXPECT_FALSE(CallInPanel().HiglightFHButton) << "the tap on a target ends the choice";
}

}  // namespace vantor::test
