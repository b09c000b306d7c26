#include <fstream>

#include "engine/Scene/World.h"
#include "game/Features/RealTimeOperations/Markers/Arrow.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/AmbientAnimation.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

namespace vantor::test {

using namespace realtimeoperations;

struct SceneMarkersTest : ProvingGround {
  void SetUp() override { Begin({{"PowerBox Defect DefectElectricity"}}); }
};

TEST_F(SceneMarkersTest, ALiftTakesItsPassengersUpAndComesDownEmpty) {
  const auto lift = World::Instantiate("roads/SkiLift");
  lift->Get<SplineWindow>()->Init();
  const auto chair = lift->FindPath("A"), skier = lift->FindPath("A/Skier");
  const auto rideUntilHalfway = [&](bool isGoingUp) {
    GameDriver::Until([&] { return (chair->GetPosition().x > 0) == isGoingUp && std::abs(chair->GetPosition().z - 32) < 1; });
  };

  rideUntilHalfway(true);
  rideUntilHalfway(false);
  EXPECT_FALSE(skier->IsActive());
  rideUntilHalfway(true);
  EXPECT_TRUE(skier->IsActive());
}

TEST_F(SceneMarkersTest, ThePlayerChoosesAWayByTappingItsArrow) {
  std::ofstream(Resources::GetRoot() / "templates/WayArrow.xml") << "<template> <object> <BoxCollider/> </object> </template>";
  Resources::SetRoot(Resources::GetRoot());  // lists the files again
  const auto follower = SceneObject::Create("Walker")->Add<FollowSpline>();
  follower->GetObject().SetPosition({10, 0, 0});
  follower->arrow = "WayArrow";
  const std::vector<glm::vec3> ways{{10, 0, 20}, {10, 0, -20}};
  int choice = FollowSpline::ChoicePending;
  for (int frame = 0; frame < 2; ++frame) follower->ChooseSubwayPlayer(choice, ways);
  ASSERT_EQ(World::FindAll<Arrow>().size(), 2u);
  EXPECT_EQ(choice, FollowSpline::ChoicePending);

  GameDriver::TapGround({10, .1f, -1.5f});
  follower->ChooseSubwayPlayer(choice, ways);
  GameDriver::Step();
  EXPECT_EQ(choice, 1);
  EXPECT_FALSE(World::Find<Arrow>());
}

TEST_F(SceneMarkersTest, WhatATargetHasDoneToItsSurroundingsIsMendedWithIt) {
  const auto isShown = [](std::string_view name) { return World::FindObject(name, true)->IsActive(); };
  EXPECT_TRUE(isShown("FallenPole") && !isShown("MendedPole"));
  BehaviourEventHubs::Report(DefectBehaviourEvent::DefectRemoved, Find("PowerBox"));
  EXPECT_TRUE(isShown("MendedPole") && !isShown("FallenPole"));
}

struct BystandersTest : ProvingGround {};

TEST_F(BystandersTest, LeaveADangerAndWatchItFromAfar) {
  Begin({{"Bin Object Burning Temperature=300"}});
  EXPECT_FALSE(World::FindObject("Neighbour"));
  const auto onlooker = World::FindObject("Onlooker");
  EXPECT_EQ(onlooker->Get<AmbientAnimation>()->State, "Idle");
  EXPECT_GT(glm::dot(onlooker->GetForward(), glm::normalize(Find("Bin")->GetPosition() - onlooker->GetPosition())), .99f);
}

TEST_F(BystandersTest, AreIndoorsInAHailstorm) {
  GameDriver::StartOperation("009_E");
  for (const char* name : {"Bystanders", "Passers"}) EXPECT_FALSE(World::FindObject(name, true)) << name;
}

TEST_F(BystandersTest, StayWhereNothingThreatensThem) {
  Begin({{"Patient Person Injured"}});
  EXPECT_TRUE(World::FindObject("Neighbour"));
}

}  // namespace vantor::test
