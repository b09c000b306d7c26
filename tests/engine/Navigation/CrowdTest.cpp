/*
 * Steps a crowd on a flat square with a house in the middle and checks where its walkers get to
 * and how long they take. The mesh holds ground and obstacles, and the crowd finds and follows
 * ways on it. A changed obstacle counts after mesh.Update, and a new destination is worked on in
 * the following steps.
 */
#include "engine/Navigation/Crowd.h"

namespace vantor::engine {
namespace {

class CrowdTest : public ::testing::Test {
 protected:
  CrowdTest() {
    mesh.AddObstacle({{{0, 2, 0}}, {4, 4, 10}});
    mesh.Update();
    WalkerSettings fireman{.Speed = 2};
    walker = *crowd.Add({-10, 0, 0}, fireman);
  }
  // Seconds until the walker is at the end of its way.
  float Walk(float limit = 60) {
    float time = 0;
    // A pending path keeps the loop going whatever the remaining distance says. A walker that does
    // not arrive gives about the limit.
    for (; time < limit && (crowd.IsPathPending(walker) || crowd.GetRemainingDistance(walker) > 0.1f); time += 1 / 30.f)
      crowd.Step(1 / 30.f);
    return time;
  }
  float DistanceTo(glm::vec3 point) { return glm::distance(crowd.GetPosition(walker), point); }

  // Two triangles form a square of 60x60. The mesh stands before the crowd because members are
  // initialised in this order and the crowd is built on it.
  WalkableMesh mesh{{{{{-30, 0, -30}, {-30, 0, 30}, {30, 0, 30}, {-30, 0, -30}, {30, 0, 30}, {30, 0, -30}}}}};
  Crowd crowd{mesh};
  WalkerId walker;
};

TEST_F(CrowdTest, WalksAroundTheHouseAtItsSpeedAndStopsAtTheGoal) {
  crowd.SetDestination(walker, {10, 0, 0});
  EXPECT_TRUE(crowd.IsPathPending(walker));
  crowd.Step(1);
  EXPECT_NEAR(glm::length(crowd.GetVelocity(walker)), 2, 0.01);
  float length = crowd.GetRemainingDistance(walker);
  EXPECT_GT(length, 20);
  // At speed 2 the time is half the length of the way.
  EXPECT_NEAR(Walk(), length / 2, 1);
  EXPECT_LT(DistanceTo({10, 0, 0}), 0.11f);
  crowd.Step(5);
  EXPECT_LT(DistanceTo({10, 0, 0}), 0.11f);
}

TEST_F(CrowdTest, ReachesAsNearAsItCan) {
  // The goal is inside the house, whose wall is at x = -2, so the walker stops a little outside
  // it.
  crowd.SetDestination(walker, {-0.5f, 0, 0});
  Walk();
  EXPECT_NEAR(crowd.GetPosition(walker).x, -2.4f, 0.3f);
}

TEST_F(CrowdTest, StandsWithoutSpeedAndGoesOnWithIt) {
  crowd.SetDestination(walker, {-10, 0, 20});
  crowd.Step(2);
  // The huge acceleration brings the walker to a halt within the next 0.1 seconds.
  crowd.Change(walker, {.Speed = 0, .Acceleration = 999});
  crowd.Step(0.1f);
  auto stop = crowd.GetPosition(walker);
  crowd.Step(3);
  EXPECT_LT(DistanceTo(stop), 0.05f);
  EXPECT_TRUE(crowd.HasPath(walker));
  crowd.Change(walker, {.Speed = 4});
  EXPECT_LT(Walk(), 6);
  EXPECT_LT(DistanceTo({-10, 0, 20}), 0.11f);
}

TEST_F(CrowdTest, FindsANewWayWhenAnObstacleComesDownEvenOnItself) {
  crowd.SetDestination(walker, {-20, 0, 0});
  crowd.Step(1);
  mesh.AddObstacle({{{-15, 1, 0}}, {1, 2, 20}});
  mesh.Update();
  // The straight rest would take about 4 seconds; more than 10 proves the detour around the wall.
  EXPECT_GT(Walk(), 10);
  EXPECT_LT(DistanceTo({-20, 0, 0}), 0.11f);

  mesh.AddObstacle({{{-20, 1, 0}}, {8, 2, 8}});
  mesh.Update();
  crowd.Step(1);
  crowd.SetDestination(walker, {-10, 0, -20});
  Walk();
  EXPECT_LT(DistanceTo({-10, 0, -20}), 0.11f);
}

TEST_F(CrowdTest, SomebodyStandingRightInFrontHoldsNobodyUp) {
  for (const float aside : {0.f, 0.05f, 0.3f}) {
    const WalkerId bystander = *crowd.Add({-10 + aside, 0, 0.5f}, {.Radius = 0.2f, .Speed = 0});
    crowd.SetDestination(walker, {-10, 0, 10});
    // 10 units take 5 seconds at speed 2, which leaves 1.5 for getting past.
    EXPECT_LT(Walk(), 6.5f) << aside;
    crowd.SetDestination(walker, {-10, 0, 0});
    crowd.Remove(bystander);
    Walk();
  }
}

TEST_F(CrowdTest, WalkersPassEachOther) {
  WalkerId other = *crowd.Add({-10, 0, 20}, {.Speed = 2, .AvoidancePriority = 0});
  crowd.SetDestination(other, {-10, 0, 0});
  crowd.SetDestination(walker, {-10, 0, 20});
  float nearest = 100;
  // 450 steps are 15 seconds, enough for 20 units at speed 2 and a sidestep.
  for (int i = 0; i < 450; ++i) {
    crowd.Step(1 / 30.f);
    nearest = std::min(nearest, DistanceTo(crowd.GetPosition(other)));
  }
  EXPECT_GT(nearest, 0.5f);
  EXPECT_LT(DistanceTo({-10, 0, 20}), 0.11f);
}

}  // namespace
}  // namespace vantor::engine
