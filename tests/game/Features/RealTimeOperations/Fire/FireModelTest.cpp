#include "engine/Graphics/Model.h"
#include "engine/Graphics/ParticleSystem.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExplosionComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireParticleActivation.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/TargetGlow.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/game/Features/RealTimeOperations/Fire/FireFixture.h"

namespace vantor::test {

struct FireModelTest : FireFixture {
  static int CountParticles(const Ptr<VantorGameObject>& object, std::string_view group) {
    int count = 0;
    for (const auto& effect : object->GetObject().FindPath(group)->GetAllBelow<ParticleSystem>()) count += effect->GetParticleCount();
    return count;
  }
  static void Water(const Ptr<VantorGameObject>& object, float strength, float seconds) {
    for (; seconds > 0; seconds -= FrameTime) {
      object->ReceiveEnergy(VantorEnergyType::VantorIT_WATERGUN, strength);
      World::Step(FrameTime);
    }
  }
};

TEST_F(FireModelTest, HeatIgnitesUnlessTheObjectIsProtected) {
  enum class Before { Nothing, Invulnerable, Cooled };
  const struct {
    Before State;
    float Heat;
    bool IsExplosion;
    float Shield, TemperatureShare;
  } cases[] = {
      {Before::Nothing, 10, false, 192.5f, 0},     {Before::Nothing, 1000, false, 0, .15f},   {Before::Nothing, .4f, true, 0, .4f},
      {Before::Invulnerable, 1000, false, 200, 0}, {Before::Invulnerable, .4f, true, 0, .4f}, {Before::Cooled, 1000, false, 200, 0},
      {Before::Cooled, .4f, true, 200, 0},
  };
  float x = 0;
  for (const auto& [state, heat, isExplosion, shield, temperatureShare] : cases) {
    SCOPED_TRACE(x);
    const auto bin = Put("Container", {x += 20, 0, 0});
    Fire(bin).FireResistance = .25f;
    if (state == Before::Invulnerable) Fire(bin).invulnerableTime = 5;
    if (state == Before::Cooled) Water(bin, 50, 2);
    bin->DoDamage(heat, isExplosion);
    EXPECT_FLOAT_EQ(Fire(bin).Shield, shield);
    EXPECT_FLOAT_EQ(Fire(bin).GetTemperatureShare(), temperatureShare);
    EXPECT_TRUE(Fire(bin).IsInsideHotRange());
  }
}

TEST_F(FireModelTest, OnlyAFullBurnWearsItsNeighboursDown) {
  const auto house = Put("Building"), near = Put("Tree", {9, 0, 0}), far = Put("Tree", {30, 0, 0});
  Fire(near).Shield = 100;
  SetOnFire(house, .1f);
  Wait(20);
  EXPECT_TRUE(house->IsHalfBurn);
  EXPECT_TRUE(Fire(near).IsInsideHotRange());
  EXPECT_NEAR(Fire(near).Shield, 100, 4);  // it doesn't regenerate either

  Fire(house).Temperature = Fire(house).MaxTemperature;
  EXPECT_NEAR(Until([&] { return near->IsBurning(); }), 100 / Fire(house).BurnObjectDamage, 3);
  EXPECT_TRUE(Fire(near).WasBurning);
  EXPECT_FALSE(Fire(far).IsInsideHotRange());
}

TEST_F(FireModelTest, WaterPutsItOutOnceAndLeavesSoot) {
  const auto house = Put("Building");
  const auto ends = Count(FireBehaviourEvent::StopBurning);
  SetOnFire(house, .6f);
  EXPECT_GT(CountParticles(house, "burn_full"), 0);
  Wait(12);
  EXPECT_EQ(house->SmudRange, 1);

  Water(house, 65, 11);
  EXPECT_TRUE(house->IsHalfBurn);
  EXPECT_GT(CountParticles(house, "burn_half"), 0);
  Water(house, 65, 7);
  EXPECT_FALSE(house->IsBurning());
  EXPECT_EQ(Fire(house).Shield, Fire(house).MaxShield);
  EXPECT_GT(Fire(house).invulnerableTime, 5);

  Wait(8);
  EXPECT_EQ(ends->Reports, 1);
  EXPECT_EQ(house->SmudRange, 1);
  EXPECT_EQ(house->Get<Model>()->Soot, 1);
  for (const char* group : {"burn_half", "burn_full"}) EXPECT_FALSE(house->GetObject().FindPath(group)->IsActive());
}

TEST_F(FireModelTest, FlamesThatAreDyingDownFlareUpAgain) {
  const auto house = Put("Building");
  SetOnFire(house, .6f);
  Fire(house).Temperature = 100;
  house->UpdateState();
  Fire(house).Temperature = 1000;
  Wait(10);
  EXPECT_GT(CountParticles(house, "burn_full"), 0);
}

TEST_F(FireModelTest, TheTimeForWhichItWasHiddenDoesNotCount) {
  const auto house = Put("Building");
  house->SetActive(false);
  Wait(60);
  house->SetActive(true);
  SetOnFire(house, .2f);
  EXPECT_NEAR(Fire(house).GetTemperatureShare(), .2f, .01f);
}

TEST_F(FireModelTest, AChildFollowsItsParentAndTakesNoHeat) {
  const auto house = Put("Building");
  const auto porchObject = SceneFile::BuildTemplate("targets/Container");
  porchObject->SetParent(&house->GetObject());
  const auto porch = porchObject->Get<BurnableObject>();
  Wait(1);
  porch->DoDamage(1, true);
  EXPECT_FALSE(porch->IsBurning());
  SetOnFire(house, .8f);
  EXPECT_TRUE(porch->IsFullBurn);
  EXPECT_GT(CountParticles(porch, "burn_full"), 0);
  EXPECT_EQ(house->GetChildrenBurnableObjects().size(), 1u);
}

TEST_F(FireModelTest, StagedFlamesOutliveFireUpdatesUntilTheyAreStopped) {
  const auto tree = Put("Tree");
  tree->StartParticleEffectWithoutBurning(true);
  Wait(10);
  EXPECT_FALSE(tree->IsBurning());
  EXPECT_GT(CountParticles(tree, "burn_full"), 0);
  tree->StopParticleEffectWithoutBurning();
  Wait(10);
  EXPECT_EQ(CountParticles(tree, "burn_full"), 0);
}

TEST_F(FireModelTest, ACarThatIgnitesBecomesAWreckOnce) {
  const auto car = Put<Car>("Car");
  for (int round = 0; round < 2; ++round) {
    car->DoDamage(.1f, true);
    EXPECT_TRUE(car->IsBurning());
    Water(car, 500, 3);
    Wait(3);
  }
  EXPECT_EQ(car->CarFunction, VantorCarFunction::ECF_WRECK);
  EXPECT_EQ(VantorEnviroment::Current().TowCarList.size(), 1u);
}

TEST_F(FireModelTest, AnOverheatedTankWarnsAndExplodesUnlessAHelicopterHasClaimedIt) {
  const auto tank = Put("GasTank"), tree = Put("Tree", {8, 0, 0});
  const auto explosion = tank->Get<ExplosionComponent>();
  tank->BlockedBySpecialForce = true;
  SetOnFire(tank, .5f);
  EXPECT_FALSE(tank->StatusIcon->ShowExplosionInfo);
  Fire(tank).Temperature = Fire(tank).MaxTemperature;
  Wait(3);
  EXPECT_TRUE(tank->StatusIcon->ShowExplosionInfo);
  EXPECT_FALSE(explosion->IsExploded());

  const Ptr<Human> persons[] = {Person("Person", {0, 0, 8}), Person("Person", {0, 0, -6}), Person("Person", {-7, 0, 0})};
  tank->BlockedBySpecialForce = false;
  Until([&] { return explosion->IsExploded(); });
  EXPECT_TRUE(explosion->IntactState->IsActive());
  Wait(1);
  EXPECT_TRUE(explosion->DestroyedState->IsActive());
  EXPECT_GE(Fire(tree).GetTemperatureShare(), explosion->FireStrength);
  EXPECT_FALSE(persons[0]->IsInjured());
  EXPECT_TRUE(persons[1]->IsInjured());
  EXPECT_TRUE(persons[2]->IsInjured());
}

TEST_F(FireModelTest, PlaceholdersFollowTheQualityLevel) {
  using enum shell::QualityLevel;
  const std::tuple<const char*, shell::QualityLevel, bool> cases[] = {{"", None, true},
                                                                      {"Vantor_512", None, false},
                                                                      {"Vantor_512", Low, true},
                                                                      {"Vantor_1024", Low, false},
                                                                      {"Vantor_1024", High, true},
                                                                      {"Vantor_2048", Medium, false},
                                                                      {"Vantor_2048", High, true}};
  SceneObject placeholder;
  for (const auto& [tag, level, isActivated] : cases) {
    placeholder.Tag = tag;
    shell::QualityManager::SetLevel(level);
    EXPECT_EQ(FireParticleActivation::NeedsActivation(placeholder), isActivated) << tag << " " << ToName(level);
  }
}

TEST_F(FireModelTest, FlamesFollowTheTemperatureWithoutDriftingInSize) {
  const auto house = Put("Building");
  SetOnFire(house, .1f);
  const auto getSizeAt = [&](float temperatureShare) {
    Fire(house).Temperature = temperatureShare * Fire(house).MaxTemperature;
    house->UpdateState();
    return house->GetObject().FindPath("burn_half")->GetBelow<ParticleSystem>()->GetObject().GetLocalScale().y;
  };
  const float small = getSizeAt(.1f);
  EXPECT_GT(getSizeAt(.9f), 1.3f * small);
  EXPECT_NEAR(getSizeAt(.1f), small, .001f);
}

TEST_F(FireModelTest, ACarThatExplodesKillsWhoeverIsInside) {
  const auto car = Put<Car>("Car");
  const auto driver = Person("Man");
  car->LoadPassenger(driver);
  driver->GetHealthComponent()->Invulnerable = true;
  car->GetObject().Add<ExplosionComponent>()->StartExplosion();
  Wait(1);
  driver->UpdateWhenInactive(FrameTime);
  EXPECT_TRUE(driver->IsDead());
  EXPECT_EQ(VantorEnviroment::Current().GetNumberOfDeadPersons(false), 1);
}

TEST_F(FireModelTest, AFreedDriverNoLongerSharesHisWrecksHighlight) {
  const auto wreck = Put<Car>("Wreck");
  wreck->SetActive(true);
  Wait(1);
  const auto driver = wreck->UnloadPassenger(wreck->GetObject(), 3);
  TargetGlow::Paint(*wreck, glm::vec4(1));
  EXPECT_EQ(driver->Renderers.front()->Highlight.a, 0);
}

}  // namespace vantor::test
