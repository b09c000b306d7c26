/*
 * Tests the physics world by itself, with colliders known only by their ids. The fixture lays out
 * flat ground, a house on it and a trigger sphere around the house's roof, and the tests work out
 * from these sizes what rays, sweeps, overlaps and steps should report. Trigger events come from
 * comparing one Step with the one before.
 */
#include "engine/Physics/PhysicsWorld.h"

namespace vantor::engine {

// Has to stay outside the unnamed namespace, since the matchers find it through the namespace of
// TriggerEvent.
bool operator==(const TriggerEvent& a, const TriggerEvent& b) {
  return a.Enters == b.Enters && a.Trigger == b.Trigger && a.Other == b.Other;
}

namespace {

using ::testing::ElementsAre;
using ::testing::IsEmpty;

// Starts at height 100, so a hit at height y has the distance 100 - y.
Ray Down(float x, float z) { return {{x, 100, z}, {0, -1, 0}}; }

std::vector<ColliderId> Ids(const std::vector<Hit>& hits) {
  std::vector<ColliderId> ids;
  for (auto& hit : hits) ids.push_back(hit.Collider);
  return ids;
}

class PhysicsWorldTest : public ::testing::Test {
 protected:
  PhysicsWorld world;
  // Two triangles at height 0, reaching 50 to each side. The members below use world and square,
  // so the order of declaration matters.
  MeshShape square{{{-50, 0, -50}, {-50, 0, 50}, {50, 0, 50}, {-50, 0, -50}, {50, 0, 50}, {50, 0, -50}}};
  ColliderId ground = world.Add(square, {}, {.Layer = 1});
  ColliderId house = world.Add(CuboidShape{{4, 6, 4}}, {{0, 3, 0}}, {.Layer = 12});
  ColliderId area = world.Add(SphereShape{5}, {{0, 6, 0}}, {.Layer = 3, .IsTrigger = true});
};

TEST_F(PhysicsWorldTest, RaysMeetWhatTheFilterLetsThroughNearestFirst) {
  EXPECT_THAT(Ids(world.CastRayAll(Down(0, 0), 1000)), ElementsAre(area, house, ground));
  EXPECT_THAT(Ids(world.CastRayAll(Down(0, 0), 1000, {.Triggers = false})), ElementsAre(house, ground));
  EXPECT_THAT(Ids(world.CastRayAll(Down(0, 0), 1000, {.Layers = 1 << 1 | 1 << 3})), ElementsAre(area, ground));
  // The sphere's top is at 6 + 5 = 11, distance 89, and the house's at 6, distance 94. A length of
  // 92 ends between them.
  EXPECT_THAT(Ids(world.CastRayAll(Down(0, 0), 92)), ElementsAre(area));
  EXPECT_FALSE(world.CastRay(Down(80, 0), 1000));

  auto hit = world.CastRay(Down(1, -1), 1500, {.Triggers = false});
  ASSERT_TRUE(hit);
  EXPECT_EQ(hit->Collider, house);
  EXPECT_NEAR(hit->Distance, 94, 0.001);
  EXPECT_NEAR(glm::distance(hit->Point, {1, 6, -1}), 0, 0.001);
  EXPECT_NEAR(hit->Normal.y, 1, 0.001);
}

TEST_F(PhysicsWorldTest, SweptAndRestingShapesHaveABody) {
  QueryFilter solids{.Triggers = false};
  // The house ends at x = 2. A sphere of radius 1 at 2.9 still touches it, one at 3.1 passes by.
  EXPECT_THAT(Ids(world.SweepAll(SphereShape{1}, Down(2.9f, 0), 1500, solids)), ElementsAre(house, ground));
  EXPECT_THAT(Ids(world.SweepAll(SphereShape{1}, Down(3.1f, 0), 1500, solids)), ElementsAre(ground));
  // The height of 2 includes the round ends: the centre stops 1 above the roof, at 7, after 93.
  EXPECT_NEAR(world.SweepAll(CapsuleShape{0.5f, 2}, Down(0, 0), 1500, solids).front().Distance, 93, 0.01);

  EXPECT_THAT(world.Overlap(SphereShape{2}, {{3.9f, 3, 0}}), ElementsAre(house, area));
  EXPECT_THAT(world.Overlap(SphereShape{2}, {{4.1f, 3, 0}}, solids), IsEmpty());
  EXPECT_THAT(world.Overlap(CuboidShape{{1, 1, 1}}, {{20, 0.4f, 0}}), ElementsAre(ground));
}

TEST_F(PhysicsWorldTest, CollidersCanBeMovedTurnedChangedAndSwitchedOff) {
  Placement turned{{10, 3, 0}, glm::angleAxis(glm::radians(45.f), glm::vec3(0, 1, 0))};
  world.Move(house, turned);
  EXPECT_NEAR(PhysicsWorld::GetBounds(CuboidShape{{4, 6, 4}}, turned).Size().x, 4 * std::sqrt(2.f), 0.001);
  // Turned by 45 degrees, the house reaches 2 * sqrt(2) = 2.83 along x, up to 12.83. The point
  // (11.9, 1.9) would be inside it unturned, but now lies past a slanted side.
  EXPECT_EQ(world.CastRay(Down(12.7f, 0), 1000)->Collider, house);
  EXPECT_EQ(world.CastRay(Down(11.9f, 1.9f), 1000)->Collider, ground);

  world.SetEnabled(house, false);
  EXPECT_EQ(world.CastRay(Down(10, 0), 1000)->Collider, ground);
  // A change of shape and layer does not switch a collider on again, and it keeps its place.
  world.Change(house, CuboidShape{{20, 1, 20}}, {.Layer = 5});
  EXPECT_EQ(world.CastRay(Down(10, 0), 1000)->Collider, ground);
  world.SetEnabled(house, true);
  EXPECT_EQ(world.CastRay(Down(17, 0), 1000, {.Layers = 1 << 5})->Collider, house);
}

TEST_F(PhysicsWorldTest, TriggersTellWhoComesAndGoes) {
  world.Remove(house);
  // Takes up the state without the house; its events are not looked at.
  world.Step();
  CapsuleShape person;
  auto standing = world.Add(person, {{20, 6, 0}}), lying = world.Add(CuboidShape{}, {{20, 6, 0}});
  world.SetEnabled(lying, false);
  EXPECT_THAT(world.Step(), IsEmpty());

  world.Move(standing, {{4, 6, 0}});
  world.Move(lying, {{4, 6, 0}});
  EXPECT_THAT(world.Step(), ElementsAre(TriggerEvent{true, area, standing}));
  EXPECT_THAT(world.Step(), IsEmpty());

  // One goes and the other comes in the same step, and the exit is listed first.
  world.SetEnabled(standing, false);
  world.SetEnabled(lying, true);
  EXPECT_THAT(world.Step(), ElementsAre(TriggerEvent{false, area, standing}, TriggerEvent{true, area, lying}));

  // A removed collider leaves without an event.
  world.Remove(lying);
  EXPECT_THAT(world.Step(), IsEmpty());
}

}  // namespace
}  // namespace vantor::engine
