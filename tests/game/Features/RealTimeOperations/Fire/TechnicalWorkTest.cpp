#include "game/Features/RealTimeOperations/Actions/Technical/ActionDefuse.h"
#include "game/Features/RealTimeOperations/Actions/Technical/ActionRepair.h"
#include "game/Features/RealTimeOperations/Actions/Technical/ActionTowCar.h"
#include "game/Features/RealTimeOperations/Actions/Technical/ActionUseMissionObject.h"
#include "game/Features/RealTimeOperations/Actions/Technical/ActionUseShears.h"
#include "game/Features/RealTimeOperations/Commands/Technical/CmdRepair.h"
#include "game/Features/RealTimeOperations/Commands/Technical/CmdTowCar.h"
#include "game/Features/RealTimeOperations/Commands/Technical/CmdUseShears.h"
#include "game/Features/RealTimeOperations/Objects/ComponentUse.h"
#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "tests/game/Features/RealTimeOperations/Fire/FireFixture.h"

namespace vantor::test {

struct TechnicalWorkTest : FireFixture {
  static Ptr<Human> Cutter() { return Firefighter(EquipmentType::EQUIP_SHEARS, {-10, 0, 8}); }
};

TEST_F(TechnicalWorkTest, TheEngineerRepairsEveryKindOfDefect) {
  const auto engineer = Person("T_PERS_ING", {0, 0, 10}), colleague = Person("T_PERS_ING", {0, 0, 20});
  const auto repairs = Count(DefectBehaviourEvent::DefectRemoved);
  float x = -30;
  for (const char* kind : {"Hydrant", "PowerBox", "GasPipe", "Barrier", "Lift"}) {
    SCOPED_TRACE(kind);
    const auto object = Put<SimpleObject>(kind, {x += 12, 0, 0});
    EXPECT_FALSE(Accepts<CmdRepair>(engineer, object));
    object->Get<DefectComponent>()->SetDefect(true);
    Order<CmdRepair>(engineer, object);
    EXPECT_FALSE(Accepts<CmdRepair>(colleague, object));
    Until([&] { return engineer->IsCurrentAction<ActionRepair>(); });
    EXPECT_LT(glm::distance(engineer->GetPosition(), object->GetPosition()), 4);
    EXPECT_NEAR(UntilIdle(engineer), 20, .3f);
    EXPECT_FALSE(object->IsDefect());
  }
  EXPECT_EQ(repairs->Reports, 5);
}

TEST_F(TechnicalWorkTest, AnEngineerWhoIsCalledAwayTakesHisToolsAndLeavesTheDefect) {
  const auto engineer = Person("T_PERS_ING", {0, 0, 5});
  const auto box = Put<SimpleObject>("PowerBox");
  box->Get<DefectComponent>()->SetDefect(true);
  Order<CmdRepair>(engineer, box);
  Until([&] { return engineer->ActionDoneInPercent > .5f; });
  EXPECT_FALSE(engineer->HasEquipmentLinked);
  engineer->ClearActions();
  EXPECT_TRUE(engineer->HasEquipmentLinked);
  EXPECT_EQ(engineer->ActionDoneInPercent, 0);
  EXPECT_TRUE(Accepts<CmdRepair>(engineer, box));
}

TEST_F(TechnicalWorkTest, TheShearsFreeWhoeverIsTrappedWhileNothingCanIgniteTheWreck) {
  const auto firefighter = Cutter();
  const auto freed = Count(TrapPersonBehaviourEvent::PersonFreed);
  const auto truck = Vehicle("T_CAR_AW", {20, 0, 20});
  const auto wreck = Put<Car>("Wreck");
  wreck->SetActive(true);
  Wait(FrameTime);
  const auto driver = wreck->PassengerList.at(0).Lock();
  EXPECT_EQ(CmdTowCar().FindObstacle({nullptr, truck, wreck}), Obstacle::Occupied);

  Order<CmdUseShears>(firefighter, wreck);
  Until([&] { return firefighter->ActionDoneInPercent > 0; });
  wreck->DoDamage(1, true);
  UntilIdle(firefighter);
  EXPECT_FALSE(wreck->IsBurning());
  EXPECT_TRUE(wreck->IsBurnable());
  EXPECT_TRUE(driver->GetObject().IsActive());
  EXPECT_FALSE(driver->GetObject().IsBelow(wreck->GetObject()));
  EXPECT_FALSE(Accepts<CmdUseShears>(firefighter, wreck));
  EXPECT_EQ(CmdTowCar().FindObstacle({nullptr, truck, wreck}), Obstacle::NoStop) << "there is no street here";

  const auto container = Put<OpenableContainerObject>("LockedContainer", {-20, 0, 0});
  container->SetActive(true);
  Wait(FrameTime);
  Order<CmdUseShears>(firefighter, container);
  Until([&] { return firefighter->IsCurrentAction<ActionUseShears>(); });
  EXPECT_GT(UntilIdle(firefighter), 5);
  EXPECT_TRUE(container->WreckedDoorOpened->IsActive());
  EXPECT_EQ(container->GetPassengerCount(), 0);
  EXPECT_EQ(freed->Reports, 2);
}

TEST_F(TechnicalWorkTest, AFenceIsCutOnlyWhenAnObjectiveAsksForIt) {
  const auto firefighter = Cutter();
  const auto fence = Put<SimpleObject>("Fence");
  const auto openings = Count(CutFenceBehaviourEvent::FenceOpened);
  EXPECT_FALSE(Accepts<CmdUseShears>(firefighter, fence));
  fence->IsCuttable = true;
  Order<CmdUseShears>(firefighter, fence);
  UntilIdle(firefighter);
  EXPECT_FALSE(fence->IsSwitchedOn());
  EXPECT_EQ(openings->Reports, 1);
}

TEST_F(TechnicalWorkTest, AMissionObjectIsUsedByOneUnitOnly) {
  const auto lever = Put<SimpleObject>("Fence", {0, 0, .5f});
  const auto first = Person("F_PERS_FWM"), second = Person("F_PERS_FWM", {.5f, 0, 0});
  first->Queue<ActionUseMissionObject>(ActionInsertMode::AIM_NEWLIST)->Init(lever);
  Wait(.5f);
  second->Queue<ActionUseMissionObject>(ActionInsertMode::AIM_NEWLIST)->Init(lever);
  EXPECT_LT(UntilIdle(second), .2f);
  EXPECT_NEAR(UntilIdle(first), 1.5f, .2f);
  EXPECT_TRUE(lever->ComponentUse->UseFinished);
}

}  // namespace vantor::test
