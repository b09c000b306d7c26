#include "game/Features/GameRootContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Units/Contexts/UnitProviderContext.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

struct UnitsStoryTest : PlacingFixture {
  static int GetFreeEngines() { return Root()->RealTime->RescueTeamContext->GetAvailableUnits("F_CAR_RW"); }

  template <class Data>
  static Ptr<Data> Engines(int count, bool forErrand) {
    auto data = New<Data>();
    data->AutoMission = forErrand;
    data->UnitTypeQuantities["F_CAR_RW"] = count;
    return data;
  }
};

TEST_F(UnitsStoryTest, TheOverviewFollowsDepotsAndBlocks) {
  ASSERT_EQ(GetFreeEngines(), 2);
  for (const char* typeId : {"B_HQ", "B_DEPOT_F_CAR_RW"}) {
    Earn(50000, 1000);
    const auto construction = Find(typeId);
    Upgrade(*construction);
    PassTime(static_cast<int>(construction->UpgradeTime) + 1);
  }
  EXPECT_EQ(Find("B_DEPOT_F_CAR_RW")->UnitProvider->UnitCount, 3);

  GameDriver::Restart();
  GameDriver::ReachHq();
  Send(units::UnitAction::BlockUnits, Engines<units::BlockUnitsData>(2, true));
  EXPECT_EQ(Find("B_DEPOT_F_CAR_RW")->UnitsInDepot, 1);
  Ui::Tap("Units");
  GameDriver::Settle();
  GameDriver::Picture("RescueTeamOverview");
  EXPECT_FALSE(Ui::IsShown("Corner/Small"));
  EXPECT_EQ(Ui::FindAll("Counts/Available").front()->GetObject().Get<Label>()->GetText(), "1/3");
  Ui::Tap(Ui::Find("NoUnits/Locked")->GetScreenCentre());
  GameDriver::Settle();
  EXPECT_TRUE(GameDriver::IsOpen("RescueTeamOverview")) << "a vehicle of a higher level leads nowhere";
}

TEST_F(UnitsStoryTest, AnOperationNeverFreesTheUnitsOfAnErrand) {
  Send(units::UnitAction::BlockUnits, Engines<units::BlockUnitsData>(1, true));
  Send(operations::RealTimeOperationEvent::SpecialCarCalling, std::string("F_CAR_RW"));
  EXPECT_EQ(GetFreeEngines(), 0);
  for (int i = 0; i < 2; ++i) Send(operations::RealTimeOperationEvent::UnitCallBackRequest, std::string("F_CAR_RW"));
  EXPECT_EQ(GetFreeEngines(), 1);

  const auto tooMany = ExpectLogged("Less units blocked (0) than should be freed (3)");
  Send(units::UnitAction::FreeUnits, Engines<units::FreeUnitsData>(3, false));
  EXPECT_EQ(GetFreeEngines(), 1);
}

TEST_F(UnitsStoryTest, AVisitShowsTheHostsVehiclesAndLeavesTheOwnUnitsAlone) {
  constexpr int playerWithLargeHq = 102;
  const auto describeOverview = [] {
    std::string text;
    for (const auto& [type, depot] : Root()->RealTime->RescueTeamContext->ConstructionList)
      text += Format("{0}: {1} free, built {2}, for sale {3}\n", type, Root()->RealTime->RescueTeamContext->GetAvailableUnits(type),
                     depot->Built.Get(), depot->AvailableInShop.Get());
    return text;
  };
  Send(units::UnitAction::BlockUnits, Engines<units::BlockUnitsData>(1, true));
  const auto atHome = describeOverview();

  Send(visiting::VisitPlayerAction::VisitPlayer, New<visiting::VisitPlayerData>(playerWithLargeHq));
  GameDriver::Until([] { return Find("B_DEPOT_F_CAR_DL") && !Ui::IsShown("LoadingScreen"); });
  EXPECT_GT(Find("B_DEPOT_F_CAR_DL")->UnitsInDepot, 0);
  EXPECT_EQ(describeOverview(), atHome);
  Send(operations::RealTimeOperationAction::RemoveEvent, std::string("001_E"));
  PassTime(125);  // an event is chosen while the own depots are gone

  Send(visiting::VisitPlayerAction::LeavePlayer);
  GameDriver::Until([] { return !Find("B_DEPOT_F_CAR_DL") && !Ui::IsShown("LoadingScreen"); });
  GameDriver::Settle();
  EXPECT_EQ(describeOverview(), atHome);
  EXPECT_EQ(Find("B_DEPOT_F_CAR_RW")->UnitsInDepot, 1);
}

}  // namespace vantor::test
