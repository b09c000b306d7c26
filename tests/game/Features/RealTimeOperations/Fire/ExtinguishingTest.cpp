#include "engine/Animation/Animator.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionChangeEquipment.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithCannon.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishwithHeli.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionHydrantInUse.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionEnterCar.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdCoolDownWithHose.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithCannon.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithExtinguisher.h"
#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithHose.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/MonitorAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Aircraft.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/WaterJet/GeometryProvider.h"
#include "tests/game/Features/RealTimeOperations/Fire/FireFixture.h"

namespace vantor::test {

struct ExtinguishingTest : FireFixture {
  static Ptr<GeometryProvider> Jet(const Ptr<VantorGameObject>& unit) { return unit->GetObject().GetBelow<GeometryProvider>(true); }
  static Ptr<Human> Hoseman(glm::vec3 position) { return Firefighter(EquipmentType::EQUIP_FIREHOSE, position); }
};

TEST_F(ExtinguishingTest, TheExtinguisherIsForSmallFires) {
  const auto bin = Put("Container"), house = Put("Building", {0, 0, -25});
  const auto firefighter = Firefighter(EquipmentType::EQUIP_EXTINGUISHER, {12, 0, 6});
  EXPECT_FALSE(Accepts<CmdExtinguishWithExtinguisher>(firefighter, bin));
  SetOnFire(bin, .4f);
  SetOnFire(house, .1f);
  EXPECT_FALSE(Accepts<CmdExtinguishWithExtinguisher>(firefighter, house));

  Order<CmdExtinguishWithExtinguisher>(firefighter, bin);
  Until([&] { return firefighter->EquipmentBehaviour->Particles->GetParticleCount() > 0; });
  Wait(1.5f);
  float gap = 100;
  const auto batches = firefighter->EquipmentBehaviour->Particles->GetBatches();
  for (const auto& foam : *batches.at(0).Particles) gap = std::min(gap, glm::distance(foam.Position, bin->GetTop()));
  EXPECT_LT(gap, 1.5f);
  UntilIdle(firefighter);
  EXPECT_FALSE(bin->IsBurning());
  EXPECT_FALSE(firefighter->IsInjured());
  EXPECT_FALSE(firefighter->EquipmentBehaviour->Particles->IsPlaying());
}

TEST_F(ExtinguishingTest, NobodyStopsOnSomebodyWhoLiesThere) {
  const auto bin = Put("Container");
  const auto walkThere = [&] {
    SetOnFire(bin, .4f);
    const auto firefighter = Firefighter(EquipmentType::EQUIP_EXTINGUISHER, {0, 0, 20});
    Order<CmdExtinguishWithExtinguisher>(firefighter, bin);
    UntilIdle(firefighter);
    EXPECT_FALSE(bin->IsBurning());
    const auto stop = firefighter->GetPosition();
    firefighter->GetObject().Destroy();
    return stop;
  };
  const auto stop = walkThere();
  auto& health = *Person("F_PERS_FWM", stop)->GetHealthComponent();
  health.SetHealthForInjury(.9f, VantorInjuryType::INJURED_LAYING);
  EXPECT_GT(glm::distance(walkThere(), stop), 1.5f);
  health.IsInjured = false;
  health.CheckedByDoc = true;
  EXPECT_GT(glm::distance(walkThere(), stop), 1.5f) << "a treated patient lies there until the ambulance crew comes";
}

TEST_F(ExtinguishingTest, AHydrantFeedsOneHoseUntilItsFirefighterMovesOn) {
  const auto west = Put("Building", {-25, 0, 0}), east = Put("Building", {25, 0, 0});
  const auto westHydrant = Put<SimpleObject>("Hydrant", {-20, 0, 15}), eastHydrant = Put<SimpleObject>("Hydrant", {20, 0, 15});
  const auto first = Hoseman({-10, 0, 20}), second = Hoseman({0, 0, 20});
  SetOnFire(west, .3f);
  SetOnFire(east, .1f);

  Order<CmdExtinguishWithHose>(first, west);
  EXPECT_FALSE(Accepts<CmdExtinguishWithHose>(second, west));
  EXPECT_EQ(CmdExtinguishWithHose().FindObstacle({nullptr, first, west}), Obstacle::Taken) << "he is at it already";
  Until([&] { return Jet(first)->GetActive() && !Jet(first)->start; });
  EXPECT_LT(glm::distance(Jet(first)->GetTargetHitPoint(), west->GetPosition()), 8);

  Order<CmdExtinguishWithHose>(first, east);
  Wait(.1f);
  Order<CmdExtinguishWithHose>(second, west);
  Wait(4);  // the first one's packing up must not free the hydrant again
  EXPECT_TRUE(westHydrant->HasAction<ActionHydrantInUse>());
  EXPECT_EQ(first->AttachedHydrant.Lock(), eastHydrant);
  UntilIdle(first);
  UntilIdle(second);
  EXPECT_FALSE(west->IsBurning() || east->IsBurning());
  Wait(2);
  EXPECT_FALSE(Jet(first)->GetActive() || Jet(second)->GetActive());
}

TEST_F(ExtinguishingTest, AnInjuredFirefightersHydrantIsFreeForAnother) {
  const auto house = Put("Building"), hydrant = Put("Hydrant", {5, 0, 15});
  const auto first = Hoseman({5, 0, 20}), second = Hoseman({0, 0, 20});
  SetOnFire(house, .3f);
  Order<CmdExtinguishWithHose>(first, house);
  Until([&] { return Jet(first)->GetActive(); });
  first->SetInjured(true, VantorInjuryType::INJURED_LAYING, .4f);
  Wait(.1f);
  Order<CmdExtinguishWithHose>(second, house);
  UntilIdle(second);
  EXPECT_FALSE(house->IsBurning());
}

TEST_F(ExtinguishingTest, AnOrderRightAfterTheLastFireIsNotLost) {
  const auto bin = Put("Container"), tree = Put("Tree", {15, 0, 0});
  Put<SimpleObject>("Hydrant", {5, 0, 10});
  const auto firefighter = Hoseman({5, 0, 14});
  SetOnFire(bin, .2f);
  Order<CmdExtinguishWithHose>(firefighter, bin);
  UntilIdle(firefighter);
  SetOnFire(tree, .2f);
  Order<CmdExtinguishWithHose>(firefighter, tree);
  UntilIdle(firefighter);
  EXPECT_FALSE(tree->IsBurning());
}

TEST_F(ExtinguishingTest, AHoseThatComesTooLateCoolsUntilTheLastFireIsOut) {
  const auto house = Put("Building"), tree = Put("Tree", {9, 0, 0});
  Put<SimpleObject>("Hydrant", {9, 0, 14});
  const auto firefighter = Hoseman({9, 0, 18});
  SetOnFire(house, 1);
  SetOnFire(tree, .1f);
  Order<CmdExtinguishWithHose>(firefighter, tree);
  Fire(tree).OnExtinguish();
  Wait(90);
  EXPECT_TRUE(firefighter->IsCurrentAction<ActionExtinguishWithHose>());
  EXPECT_FALSE(tree->IsBurning());
  EXPECT_EQ(CmdCoolDownWithHose().FindLeastObstacle(firefighter), Obstacle::Taken) << "by himself";

  Fire(house).OnExtinguish();
  EXPECT_LT(UntilIdle(firefighter), .2f);
  EXPECT_FALSE(firefighter->GetAnimatorBool("ExtinguishHose"));
}

TEST_F(ExtinguishingTest, TheWaterStopsWhenItsTargetVanishes) {
  const auto bin = Put("Container");
  Put<SimpleObject>("Hydrant", {5, 0, 10});
  const auto firefighter = Hoseman({5, 0, 14});
  SetOnFire(bin, .9f);
  Order<CmdExtinguishWithHose>(firefighter, bin);
  Until([&] { return Jet(firefighter)->GetActive(); });
  bin->GetObject().DestroyNow();
  Wait(2);
  EXPECT_FALSE(Jet(firefighter)->GetActive());
  EXPECT_FALSE(firefighter->CheckAnimationName("ExtinguishHose"));
}

TEST_F(ExtinguishingTest, TheCannonSpraysWhatIsInRangeOnceItHasTurned) {
  const auto tanker = Vehicle("F_CAR_TL");
  const auto near = Put("Building", {0, 0, -28}), far = Put("Building", {35, 0, 0});
  SetOnFire(near, .3f);
  SetOnFire(far, .1f);
  EXPECT_FALSE(Accepts<CmdExtinguishWithCannon>(tanker, far));

  Order<CmdExtinguishWithCannon>(tanker, near);
  Wait(.3f);
  EXPECT_FALSE(Jet(tanker)->start || Jet(tanker)->GetActive());
  Until([&] { return Jet(tanker)->GetActive(); });
  EXPECT_LT(tanker->WaterCannon->GetObject().GetForward().z, -.7f);
  UntilIdle(tanker);
  EXPECT_FALSE(near->IsBurning());
  Wait(2);
  EXPECT_FALSE(Jet(tanker)->GetActive());
  EXPECT_GT(tanker->WaterCannon->GetObject().GetForward().z, .99f);
}

TEST_F(ExtinguishingTest, TheHelicopterPutsOutItsTargetAndCoolsTheFiresAroundIt) {
  const auto house = Put("Building"), tree = Put("Tree", {6, 0, 0});
  SetOnFire(house, 1);
  SetOnFire(tree, 1);
  GameSession::Instance().SpecialForceTargets = {house};
  const auto helicopter = Place("Objects/Vehicle/Vehicle_Squad/S_CAR_LH", {30, 10, 0})->Get<Aircraft>();
  Until([&] { return Fire(tree).isExtinguishedByHeli; });
  Until([&] { return !helicopter->HasAction<ActionExtinguishwithHeli>(); });
  EXPECT_FALSE(house->IsBurning());
  EXPECT_NEAR(Fire(tree).GetTemperatureShare(), .45f, .03f);
  EXPECT_FALSE(Fire(tree).isExtinguishedByHeli);
}

TEST_F(ExtinguishingTest, WhoeverIsCalledBackWhileGettingInClosesTheDoor) {
  constexpr int rearDoor = 2;  // the animator's layer
  const auto engine = Vehicle("F_CAR_RW");
  const auto firefighter = Person("F_PERS_FWM", {3, 0, 0});
  firefighter->Queue<ActionEnterCar>(ActionInsertMode::AIM_NEWLIST)->Init(engine);
  Until([&] { return engine->GetAnimator()->IsIn("Down", rearDoor); });
  firefighter->ClearActions();
  Wait(1.5f);
  EXPECT_TRUE(engine->GetAnimator()->IsIn("Up", rearDoor));
}

TEST_F(ExtinguishingTest, TheDoorCountsOnlyThoseWhoReallyStandAtIt) {
  const auto engine = Vehicle("F_CAR_RW");
  const auto served = Person("F_PERS_FWM", {4, 0, 0}), calledAway = Person("F_PERS_FWM", {-4, 0, 0});
  for (const auto& person : {served, calledAway})
    person->Queue<ActionChangeEquipment>(ActionInsertMode::AIM_NEWLIST)->Init(EquipmentType::EQUIP_SHEARS, engine);
  calledAway->ClearActions();
  Wait(.2f);
  EXPECT_EQ(engine->GetAnimatorInteger("UsingDoor"), 1);
  UntilIdle(served);
  EXPECT_EQ(served->Equipment, EquipmentType::EQUIP_SHEARS);
  EXPECT_EQ(engine->GetAnimatorInteger("UsingDoor"), 0);
}

}  // namespace vantor::test
